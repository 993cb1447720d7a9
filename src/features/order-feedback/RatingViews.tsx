import type { PropsWithChildren } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { webOnlyProps, webOnlyStyles } from '@/device/platform/platform';
import { Button } from '@/plinth/buttons';
import type { UiEventState } from '@/plinth/buttons/isPressy';
import { Rating } from '@/plinth/choices';
import { IllusSupplyChain } from '@/plinth/illustrations';
import { Image, type ImageSource } from '@/plinth/images';
import { HStack } from '@/plinth/stacks';
import { BodyText, TitleText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';
import { useIsScreenLow } from '@/plinth/theme/useIsScreenLow';
import { Main } from '@/ui/page/PageWrapper';

const { colors, radius, spacing, transitions } = theme;

/** A picture and a few lines in the middle. */
export const LandingContent = Object.assign(Landing, {
  Illustration: LandingIllustration,
  Title: LandingTitle,
  Subtitle: LandingSubtitle,
});

/** On a low screen, a long page scrolls, while the content of others shrinks. */
function Landing({ isLong = false, children }: PropsWithChildren<{ isLong?: boolean }>) {
  const isScrolled = useIsScreenLow() && isLong;
  return (
    <Main style={[styles.landing, useIsHighDialog() && styles.dialog, isScrolled && styles.scrolled]}>{children}</Main>
  );
}

/** A turned phone has a dialog, too, but only a low one. */
function useIsHighDialog(): boolean {
  const { currentBreakpoint, currentHeight } = useResponsive();
  return !currentBreakpoint.isXS && !currentHeight.isXS;
}

function LandingIllustration({ source = IllusSupplyChain }: { source?: ImageSource }) {
  return <Image source={source} alt="" contentFit="contain" style={styles.illustration} />;
}

function LandingTitle({ children }: PropsWithChildren) {
  return (
    <TitleText role="heading" aria-level={1} sizeMatch={['24', '32']} style={styles.centred}>
      {children}
    </TitleText>
  );
}

function LandingSubtitle({ children }: PropsWithChildren) {
  return (
    <BodyText sizeMatch={['18']} style={styles.centred}>
      {children}
    </BodyText>
  );
}

interface RatingWithTitleProps {
  rating: number;
  ratingTitle: string;
  handleRating: (rating: number) => void;
  handleHoverRating: (rating: number) => void;
}

/** The stars, and the word for them. */
export function RatingWithTitle({ rating, ratingTitle, handleRating, handleHoverRating }: RatingWithTitleProps) {
  return (
    <View style={styles.stars}>
      <Rating value={rating} onChange={handleRating} onHover={handleHoverRating} />
      <BodyText aria-live="polite">{ratingTitle}</BodyText>
    </View>
  );
}

interface Card {
  id: string;
  label: string;
  selected: boolean;
}

interface RatingContentProps {
  ratingSubtitle: string;
  ratingHint: string;
  ratingCta: string;
  cards: readonly Card[];
  submitting: boolean;
  handleCardSelection: (id: string, isSelected: boolean) => void;
  handleSubmit: () => void;
}

/** The question about what was good or bad, and the button that submits the rating. */
export function RatingContent({
  ratingSubtitle,
  ratingHint,
  ratingCta,
  cards,
  submitting,
  handleCardSelection,
  handleSubmit,
}: RatingContentProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const isHighDialog = useIsHighDialog();
  const whole = useIsScreenLow() && styles.whole;
  return (
    <View style={[styles.rating, whole]}>
      <TitleText role="heading" aria-level={1} sizeMatch={['24', '32']} style={styles.centred}>
        {ratingSubtitle}
      </TitleText>
      <BodyText sizeMatch={['14']}>{ratingHint}</BodyText>
      <ScrollView bounces={false} style={[styles.cards, isHighDialog && styles.roomForCards, whole]}>
        <HStack itemsPerRow={isXS ? 2 : 3} gap={spacing[4]}>
          {cards.map((card) => (
            <RatingCard key={card.id} {...card} onSelectCard={handleCardSelection} />
          ))}
        </HStack>
      </ScrollView>
      <View style={styles.submit}>
        <Button
          testID="rate-order.submit"
          size="large"
          width="100%"
          isLoading={submitting}
          accessibilityLabel={ratingCta}
          onPress={handleSubmit}
        >
          {ratingCta}
        </Button>
      </View>
    </View>
  );
}

type RatingCardProps = Card & { onSelectCard: (id: string, isSelected: boolean) => void };

function RatingCard({ id, label, selected, onSelectCard }: RatingCardProps) {
  return (
    <Pressable
      testID={`rate-order.card.${id}`}
      role="button"
      accessibilityLabel={label}
      aria-selected={selected}
      {...webOnlyProps({ 'aria-selected': undefined, 'aria-pressed': selected })}
      onPress={() => onSelectCard(id, !selected)}
      style={({ hovered, pressed }: UiEventState) => [
        focusRing,
        styles.card,
        (hovered || pressed) && styles.touchedCard,
        selected && styles.selectedCard,
      ]}
    >
      <BodyText size={4} style={styles.centred}>
        {label}
      </BodyText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  landing: {
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing[4],
    padding: spacing[6],
  },
  scrolled: { justifyContent: 'flex-start', ...webOnlyStyles({ overflowY: 'auto' }) },
  whole: { flexShrink: 0 },
  // The dialog keeps its size from the first tap on a star on.
  dialog: { minHeight: 520 },
  // On a turned phone, it leaves its space to the stars.
  illustration: { flexShrink: 1, width: 200, height: 200, minHeight: 60 },
  centred: { textAlign: 'center' },
  stars: { alignItems: 'center', gap: spacing[2] },
  rating: { width: '100%', flexGrow: 1, flexShrink: 1, alignItems: 'center', gap: spacing[4] },
  cards: { width: '100%', flexGrow: 1, flexShrink: 1 },
  roomForCards: { minHeight: 240 },
  submit: { width: '100%', maxWidth: 400 },
  card: {
    minHeight: 64,
    justifyContent: 'center',
    paddingHorizontal: spacing[3],
    paddingVertical: spacing[2],
    borderRadius: radius.xxlarge,
    borderWidth: 1,
    borderColor: 'transparent',
    backgroundColor: colors.OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
    ...webOnlyStyles({ transition: transitions.presets.colors }),
  },
  touchedCard: { backgroundColor: colors.OPACITY.KALE.LIGHTEST },
  selectedCard: { backgroundColor: colors.OPACITY.SPINACH.NEAR_LIGHTEST, borderColor: colors.SPINACH },
});
