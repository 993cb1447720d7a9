import { type ReactNode, useRef, useState } from 'react';
import { type MessageDescriptor, useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { Challenge } from '@/domain/loyalty/loyaltyProfile';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { Carousel, type CarouselCommands } from '@/plinth/carousel';
import { useReturnedFocus } from '@/plinth/focus/useReturnedFocus';
import { IconLink, type IconLinkProps } from '@/plinth/icons';
import { useKeptInView } from '@/plinth/notices';
import { theme, useResponsive } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';

import { LoyaltyOfferCard, LoyaltyOfferTerms } from './LoyaltyOfferCard';

const messages = {
  modal: { id: '+rG6XW', defaultMessage: 'Loyalty offers modal' },
  close: { id: 'JYtkWq', defaultMessage: 'Close modal' },
  previous: { id: 'vRphls', defaultMessage: 'Go to previous offer' },
  next: { id: 'UIqVcH', defaultMessage: 'Go to next offer' },
  dots: { id: 'vBD2TZ', defaultMessage: 'Go to slide' },
} satisfies Record<string, MessageDescriptor>;

interface LoyaltyOffersModalProps {
  offers: readonly Challenge[];
  visible: boolean;
  /** Closes the modal. It gets the ids of the offers that the customer has seen. */
  hideOffersModal: (seenOfferIds: readonly string[]) => void;
}

/** The offers that are new to the customer, one at a time. */
export function LoyaltyOffersModal({ offers, visible, hideOffersModal }: LoyaltyOffersModalProps) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const [openTerms, setOpenTerms] = useState<Challenge>();
  // The offer on view; undefined until the modal opens.
  const activeOfferId = useRef<string>(undefined);
  const seenOfferIds = useRef(new Set<string>());

  const showSlide = (index: number) => {
    const id = offers[index]?.id;
    if (!visible || !id || id === activeOfferId.current) return;
    if (activeOfferId.current) track('loyalty.offer.modal.multiple_swipe');
    activeOfferId.current = id;
    seenOfferIds.current.add(id);
  };
  const close = () => {
    hideOffersModal([...seenOfferIds.current]);
    seenOfferIds.current.clear();
    activeOfferId.current = undefined;
  };
  const exit = () => {
    track('loyalty.offer.modal.exit.cta_tapped', { activeOfferId: activeOfferId.current });
    close();
  };

  return (
    <Modal
      visible={visible}
      size="medium"
      fitHeight
      backdropOpacity={0.8}
      withSafeAreaView={false}
      accessibilityLabel={formatMessage(messages.modal)}
      contentContainerStyle={styles.bare}
      onRequestClose={close}
    >
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <LoyaltyOffersCarousel onActiveSlideIndexChange={showSlide}>
          {offers.map((offer) => (
            <View key={offer.id} style={styles.slide}>
              <LoyaltyOfferCard
                offer={offer}
                referrer="offers-modal"
                onShowTerms={() => setOpenTerms(offer)}
                onNavigate={close}
              />
            </View>
          ))}
        </LoyaltyOffersCarousel>
        <CloseButton accessibilityLabel={formatMessage(messages.close)} onPress={exit} />
      </ScrollView>
      <LoyaltyOfferTerms offer={openTerms} onRequestClose={() => setOpenTerms(undefined)} />
    </Modal>
  );
}

/** A component of its own, so that notices know that it lies in the dialog. */
function CloseButton(props: Pick<IconLinkProps, 'accessibilityLabel' | 'onPress'>) {
  return (
    <IconLink
      ref={useKeptInView()}
      {...props}
      name="IconClose"
      palette="light-semi-transparent"
      width={40}
      height={40}
      style={styles.close}
    />
  );
}

interface LoyaltyOffersCarouselProps {
  children: readonly ReactNode[];
  onActiveSlideIndexChange: (index: number) => void;
}

function LoyaltyOffersCarousel({ children, onActiveSlideIndexChange }: LoyaltyOffersCarouselProps) {
  const { formatMessage } = useIntl();
  const hasArrows = useResponsive().minWidth.isSM && children.length > 1;
  const carousel = useRef<CarouselCommands>(null);
  const [activeIndex, setActiveIndex] = useState(0);
  return (
    <View style={{ marginBottom: children.length > 1 ? spacing[1] : spacing[2] }}>
      <Carousel
        carouselRef={carousel}
        transitionEffect="none"
        layout="compact"
        colors={dotColors}
        navControlAccessibilityLabel={formatMessage(messages.dots)}
        onActiveSlideChange={(index) => {
          setActiveIndex(index);
          onActiveSlideIndexChange(index);
        }}
      >
        {children}
      </Carousel>
      {hasArrows && activeIndex > 0 && (
        <Arrow
          name="IconArrowLeft"
          accessibilityLabel={formatMessage(messages.previous)}
          onPress={() => carousel.current?.goToPrevSlide()}
          style={styles.left}
        />
      )}
      {hasArrows && activeIndex + 1 < children.length && (
        <Arrow
          name="IconArrowRight"
          accessibilityLabel={formatMessage(messages.next)}
          onPress={() => carousel.current?.goToNextSlide()}
          style={styles.right}
        />
      )}
    </View>
  );
}

/** Leaves at the end of the row, and hands the focus on. */
function Arrow({ style, ...props }: IconLinkProps) {
  return (
    <IconLink
      ref={useReturnedFocus()}
      palette="light-semi-transparent"
      width={40}
      height={40}
      iconSize={24}
      {...props}
      style={[styles.arrow, style]}
    />
  );
}

const { colors, spacing, radius } = theme;

const dotColors = {
  active: { idle: colors.WHITE, hover: colors.CREAM },
  inactive: { idle: colors.OPACITY.OATMEAL.DARKER, hover: colors.CREAM },
};

const styles = StyleSheet.create({
  bare: { backgroundColor: 'transparent', elevation: 0, shadowOpacity: 0, boxShadow: 'none' },
  content: { paddingTop: spacing[17] },
  slide: {
    flexGrow: 1,
    overflow: 'hidden',
    marginHorizontal: spacing[4],
    marginBottom: spacing[4],
    borderRadius: radius.xlarge,
    backgroundColor: colors.KALE,
  },
  close: { position: 'absolute', top: spacing[3], right: spacing[4] },
  arrow: { position: 'absolute', bottom: spacing[2] },
  left: { left: spacing[4] },
  right: { right: spacing[4] },
});
