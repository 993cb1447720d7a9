/*
 * Explains group ordering on a carousel of cards inside a dialog. The carousel reports its active
 * slide, and that one index drives the dots, the main button's label and what the button does.
 * Going on runs the other way: the button sends a command to the carousel through a ref, and the
 * index changes only when the carousel reports back. Closing the dialog and starting an order are
 * left to the callbacks passed in.
 */
import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';

import type { GroupOrderIntroCardEntry, GroupOrderingContent } from '@/domain/group-order/useGroupOrderingContent';
import { Button } from '@/plinth/buttons';
import { Carousel, type CarouselCommands } from '@/plinth/carousel';
import { useInsets } from '@/plinth/headers/useInsets';
import { ContentfulImage } from '@/plinth/images';
import { Modal } from '@/plinth/modals';
import { BodyText, TitleText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { useIsScreenLow } from '@/plinth/theme/useIsScreenLow';

interface GroupOrderIntroModalProps {
  /**
   * Nothing in the dialog changes this, so the callbacks' owner must set it to false to close the
   * dialog.
   */
  visible: boolean;
  content: GroupOrderingContent;
  /**
   * Called by the main button on the cards before the last one, along with the slide change. On
   * the last card the same button calls `onStartOrder` instead.
   */
  onPrimaryCtaPress: () => void;
  onSecondaryCtaPress: () => void;
  onStartOrder: () => void;
}

/** A dialog that explains group orders on several cards. Only its own buttons close it. */
export function GroupOrderIntroModal({ visible, ...props }: GroupOrderIntroModalProps) {
  const { formatMessage } = useIntl();
  // `visible` stays with the modal and the other props go on to the content. The modal's safe area
  // is switched off because the footer adds the bottom inset itself.
  return (
    <Modal
      visible={visible}
      size="medium"
      fitHeight
      maxWidth={480}
      backdropOpacity={0.8}
      withSafeAreaView={false}
      accessibilityLabel={formatMessage({
        id: 'group-ordering.intro.title',
        defaultMessage: 'Group order introduction',
      })}
      contentContainerStyle={styles.bare}
    >
      <View style={styles.frame}>
        <GroupOrderIntro {...props} />
      </View>
    </Modal>
  );
}

/** The dialog's content. It is mounted only while the dialog is open, so it always starts with the first card. */
function GroupOrderIntro({
  content,
  onPrimaryCtaPress,
  onSecondaryCtaPress,
  onStartOrder,
}: Omit<GroupOrderIntroModalProps, 'visible'>) {
  const { formatMessage } = useIntl();
  // Null until the carousel has mounted, hence the optional call in `goOn`.
  const carousel = useRef<CarouselCommands>(null);
  const [activeIndex, setActiveIndex] = useState(0);
  // The footer takes the larger of this inset and its own padding. The two are not added up, and a
  // device without an inset keeps the normal padding.
  const { bottom } = useInsets();
  const { introCards } = content;
  // With three cards this holds at index 2. An empty list gives -1, which the starting index 0
  // doesn't equal.
  const isLast = activeIndex === introCards.length - 1;
  const goOn = () => {
    onPrimaryCtaPress();
    carousel.current?.goToNextSlide();
  };

  return (
    <>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} style={styles.cards}>
        <Carousel
          carouselRef={carousel}
          transitionEffect="none"
          hideDots
          navControlAccessibilityLabel={formatMessage({ id: 'vBD2TZ', defaultMessage: 'Go to slide' })}
          onActiveSlideChange={setActiveIndex}
        >
          {introCards.map((card, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two cards may have the same title, and they never move
            <GroupOrderIntroCard key={`${card.fields.title}${index}`} {...card.fields} />
          ))}
        </Carousel>
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: Math.max(spacing[6], bottom) }]}>
        <GroupOrderIntroDots total={introCards.length} active={activeIndex} />
        <Button palette="light" size="large" onPress={isLast ? onStartOrder : goOn}>
          {isLast ? content.introModalStartOrderButtonLabel : content.introModalNextButtonLabel}
        </Button>
        <Button size="large" onPress={onSecondaryCtaPress}>
          {content.introModalCancelButtonLabel}
        </Button>
      </View>
    </>
  );
}

function GroupOrderIntroCard({ badge, title, text, image }: GroupOrderIntroCardEntry['fields']) {
  // In the line below, the screen check stands first because it is a hook and has to run on each
  // render. After `image` it would be skipped for cards without a picture. A truthy `imageUrl`
  // also proves that `image` exists, so the alt text can read its fields directly.
  const { match } = useResponsive();
  // A turned phone has only space for the words.
  const imageUrl = !useIsScreenLow() && image?.fields.file?.url;
  return (
    <View>
      {imageUrl && (
        <ContentfulImage
          baseUrl={imageUrl}
          options={{ h: 300, fm: 'webp' }}
          alt={image.fields.title ?? ''}
          contentFit="cover"
          style={{ width: '100%', height: match([190, 220]) }}
        />
      )}
      <View style={styles.texts}>
        {badge && (
          <View style={styles.badge}>
            <BodyText sizeMatch={['18']}>{badge}</BodyText>
          </View>
        )}
        <TitleText sizeMatch={['32']} role="heading" aria-level={2} style={styles.text}>
          {title}
        </TitleText>
        <BodyText style={styles.text}>{text}</BodyText>
      </View>
    </View>
  );
}

/**
 * Draws one dot per card and hides the row from screen readers. With four cards and index 1
 * active, the distances are 1, 0, 1 and 2, so the scales are 0.75, 1, 0.75 and 0.5.
 */
function GroupOrderIntroDots({ total, active }: { total: number; active: number }) {
  return (
    <View aria-hidden style={styles.dots}>
      {Array.from({ length: total }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a dot has only its position
        <GroupOrderIntroDot key={index} distance={Math.abs(index - active)} />
      ))}
    </View>
  );
}

/** A dot's size by its distance from the active one. */
const dotScales = [1, 0.75, 0.5];

function GroupOrderIntroDot({ distance }: { distance: number }) {
  // From distance 3 on the table has no entry, so the dot keeps the smallest scale.
  const scale = dotScales[distance] ?? 0.5;
  // Animates towards the new scale whenever the distance changes. A transform leaves the layout
  // alone, so the neighbouring dots don't shift.
  const size = useAnimatedStyle(() => ({
    transform: [{ scale: withTiming(scale, { duration: theme.transitions.base }) }],
  }));
  return <Animated.View style={[styles.dot, distance === 0 && styles.activeDot, size]} />;
}

/**
 * The component above reads `spacing` only when it renders, after the module has loaded.
 * Module-level code placed above this line couldn't use these names yet.
 */
const { colors, elevations, radius, spacing } = theme;

/**
 * `bare` clears the modal container's background and shadow, so that `frame` draws the visible
 * card. The frame's hidden overflow cuts the pictures to its rounded corners, and the minimum
 * height in `texts` evens out cards with little text.
 */
const styles = StyleSheet.create({
  bare: { backgroundColor: 'transparent', elevation: 0, shadowOpacity: 0, boxShadow: 'none' },
  frame: {
    flexShrink: 1,
    overflow: 'hidden',
    marginTop: spacing[6],
    marginHorizontal: spacing[4],
    borderRadius: radius.xlarge,
    backgroundColor: colors.KALE,
    ...elevations[2],
  },
  cards: { flexGrow: 0 },
  texts: { minHeight: 190, alignItems: 'flex-start', gap: spacing[4], padding: spacing[6] },
  badge: { paddingHorizontal: spacing[2], borderRadius: 40, backgroundColor: colors.LIME },
  text: { color: colors.CREAM },
  footer: { gap: spacing[2], padding: spacing[6], paddingTop: spacing[2] },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: spacing[2], marginBottom: spacing[4] },
  dot: {
    width: spacing[2],
    height: spacing[2],
    borderRadius: spacing[2],
    backgroundColor: colors.OPACITY.OATMEAL.DARKER,
  },
  activeDot: { backgroundColor: colors.WHITE },
});
