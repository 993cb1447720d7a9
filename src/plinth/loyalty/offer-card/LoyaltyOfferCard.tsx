/*
 * Provides the parts from which a card for an offer is composed, gathered in one object so that
 * callers pick and order them as children. The parts share no state: each gets its look from its
 * own props and the styles at the end, and some also ask `match` for a value that suits the
 * breakpoint. In most parts the caller's props are spread after the defaults and `style` comes
 * last, so both can be overridden. The objects near the top can name components declared further
 * down only because function declarations are hoisted; as arrow functions in constants they would
 * throw on loading. For the same reason the progress bar's object has to stay above the card's.
 */
import { type ComponentRef, useRef } from 'react';
import { Dimensions, StyleSheet, type Text, View, type ViewProps } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';

import { Button, type ButtonProps } from '../../buttons/Button';
import { Image, type ImageProps } from '../../images/Image';
import { HStack } from '../../stacks/HStack';
import { BodyText, type BodyTextProps, TitleText, type TitleTextProps } from '../../text/texts';
import { COLORS } from '../../theme/colors';
import { focusRing } from '../../theme/focusRing';
import { getTouchReach, usePressableState } from '../../theme/pressables';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { BODY } from '../../theme/typeScales';
import { useIsScreenLow } from '../../theme/useIsScreenLow';
import { useResponsive } from '../../theme/useResponsive';
import { useWindowReading } from '../../theme/useWindowReading';
import { LoyaltyOfferCardDetailsModal } from './LoyaltyOfferCardDetailsModal';
import offer1x from './pictures/offer-1.jpg';
import offer2x from './pictures/offer-2.jpg';
import offerLarge1x from './pictures/offer-large-1.jpg';
import offerLarge2x from './pictures/offer-large-2.jpg';
import { clampPercentage } from './progress/clampPercentage';
import { getProgressProps } from './progress/getProgressProps';
import { LoyaltyOfferCardProgressBarStep } from './progress/LoyaltyOfferCardProgressBarStep';
import { LoyaltyOfferCardProgressNodeBase } from './progress/LoyaltyOfferCardProgressNodeBase';

/** The picture for offers without their own, in two resolutions. */
export const DefaultImage = [offer1x, offer2x] as const;

/**
 * Used instead of `DefaultImage` when a large picture has no source, with the resolutions in the
 * same order.
 */
export const DefaultImageLarge = [offerLarge1x, offerLarge2x] as const;

/** The guest's progress: an amount, steps, or hurdles that each earn something. */
export const LoyaltyOfferCardProgressBar = {
  Container: LoyaltyOfferCardProgressBarContainer,
  Spend: LoyaltyOfferCardProgressNodeBase,
  Step: LoyaltyOfferCardProgressBarStep,
  HurdleSpend: LoyaltyOfferCardProgressBarHurdleSpend,
} as const;

/** The parts of an offer's card: picture, texts, progress, buttons and terms. */
export const LoyaltyOfferCard = {
  Container: LoyaltyOfferCardContainer,
  ContentContainer: LoyaltyOfferCardContentContainer,
  Image: LoyaltyOfferCardImage,
  Tag: LoyaltyOfferCardTag,
  Label: LoyaltyOfferCardLabel,
  FloatingLabel: LoyaltyOfferCardFloatingLabel,
  Title: LoyaltyOfferCardTitle,
  Text: LoyaltyOfferCardText,
  PressableText: LoyaltyOfferCardPressableText,
  Button: LoyaltyOfferCardButton,
  ProgressBar: LoyaltyOfferCardProgressBar,
  Footer: LoyaltyOfferCardFooter,
  DetailsModal: LoyaltyOfferCardDetailsModal,
} as const;

type LoyaltyOfferCardContainerProps = ViewProps & { rounded?: boolean };

/**
 * Clips its content, so a picture at the edge follows the rounded corners. Without `rounded` the
 * clipping stays and only the radius goes.
 */
export function LoyaltyOfferCardContainer({ rounded = true, style, ...props }: LoyaltyOfferCardContainerProps) {
  return <View {...props} style={[styles.card, rounded && styles.rounded, style]} />;
}

type LoyaltyOfferCardContentContainerProps = ViewProps & { size?: 'small' | 'large' };

export function LoyaltyOfferCardContentContainer({
  size = 'small',
  style,
  ...props
}: LoyaltyOfferCardContentContainerProps) {
  const { match } = useResponsive();
  // Only the large size depends on the breakpoint: SIZES[6] on narrow screens and SIZES[10] on
  // wider ones. The small size has SIZES[6] on both.
  const paddingBottom = size === 'large' ? match([SIZES[6], SIZES[10]]) : SIZES[6];
  return <View {...props} style={[styles.content, { paddingBottom }, style]} />;
}

type LoyaltyOfferCardImageProps = Omit<ImageProps, 'source'> & {
  /** Without a picture, the card shows one of ours. */
  source?: ImageProps['source'];
  /**
   * Chooses the height and the default picture, and is not handed on to `Image`.
   */
  size?: 'small' | 'large';
};

/** In px. In a lower window, the high picture would push the arrows between the offers below the edge. */
const HIGH_PICTURE_WINDOW = 800;

/**
 * Declared outside the component, so that `useWindowReading` gets the same function at every
 * render.
 */
const checkIfHigh = () => Dimensions.get('window').height >= HIGH_PICTURE_WINDOW;

/**
 * Can render nothing at all, so a layout must not count on the picture's room. That return stands
 * after the hooks, because React needs them to run in the same order at every render.
 */
export function LoyaltyOfferCardImage({ source, size = 'small', style, ...props }: LoyaltyOfferCardImageProps) {
  const { match } = useResponsive();
  const isHigh = useWindowReading(checkIfHigh);
  const isLarge = size === 'large';
  const isLow = useIsScreenLow();
  // In a low window, the dialog's button comes first.
  if (isLarge && isLow) return null;
  // The higher picture needs both a wider breakpoint and a window of at least 800: at 800 it is
  // 334 high, at 799 it is 190. A small picture is 190 high regardless.
  const largeHeight = match([190, isHigh ? 334 : 190]);
  return (
    <Image
      source={source || (isLarge ? DefaultImageLarge : DefaultImage)}
      alt=""
      {...props}
      style={[styles.picture, { height: isLarge ? largeHeight : 190 }, style]}
    />
  );
}

/**
 * Ground and text color are kept in pairs, so that a palette cannot change one without the other.
 */
const palettes = {
  'sweet-corn': { ground: { backgroundColor: COLORS.SWEET_CORN }, text: { color: COLORS.KALE } },
  forest: { ground: { backgroundColor: COLORS.FOREST }, text: { color: COLORS.CREAM } },
} as const;

type LoyaltyOfferCardTagProps = BodyTextProps & { palette?: keyof typeof palettes };

/**
 * The caller's props and style reach the text, not the colored ground around it. The style follows
 * the palette's text color and can therefore replace it.
 */
export function LoyaltyOfferCardTag({ palette = 'sweet-corn', style, ...props }: LoyaltyOfferCardTagProps) {
  const { ground, text } = palettes[palette];
  return (
    <View style={[styles.tag, ground]}>
      <BodyText sizeMatch={['18']} {...props} style={[text, style]} />
    </View>
  );
}

/** How far the guest is with the offer, in a word. */
export function LoyaltyOfferCardLabel({ style, ...props }: BodyTextProps) {
  return <BodyText sizeMatch={['18']} {...props} style={[styles.label, style]} />;
}

/** A badge at the card's right edge, over the picture. */
export function LoyaltyOfferCardFloatingLabel(props: BodyTextProps) {
  // Takes no room in the layout and is placed against its parent's top and right edges, so it
  // belongs directly inside the card's container. It touches the right edge, which is why only its
  // left corners are round.
  return (
    <View style={styles.floatingLabel}>
      <BodyText sizeMatch={['14']} {...props} />
    </View>
  );
}

/**
 * A heading of level 3 unless the caller passes another level, since the props follow these
 * defaults.
 */
export function LoyaltyOfferCardTitle({ style, ...props }: TitleTextProps) {
  return <TitleText role="heading" aria-level={3} sizeMatch={['24']} {...props} style={[styles.title, style]} />;
}

/** A text that can end with a `PressableText`. */
export function LoyaltyOfferCardText({ style, ...props }: BodyTextProps) {
  return <BodyText sizeMatch={['16']} {...props} style={[styles.text, style]} />;
}

/**
 * The component needs the ref for itself, so callers cannot pass one.
 */
type LoyaltyOfferCardPressableTextProps = Omit<BodyTextProps, 'ref'>;

/** A text that can be pressed, inside another text or alone. */
export function LoyaltyOfferCardPressableText({ style, ...props }: LoyaltyOfferCardPressableTextProps) {
  const text = useRef<ComponentRef<typeof Text>>(null);
  // The hover state is read through the ref, which is why `ref` is set after the spread props
  // below. The touch reach is computed from the line height of size 16, even if a caller passes
  // another `sizeMatch`.
  const { isHovered } = usePressableState(text);
  return (
    <BodyText
      sizeMatch={['16']}
      underline
      accessibilityRole="button"
      {...props}
      ref={text}
      style={[styles.text, getTouchReach(BODY[16].lineHeight), innerRing, isHovered && styles.hovered, style]}
    />
  );
}

// The area that takes presses is larger than the text, so the ring is moved closer to the text.
const innerRing = [focusRing, webOnlyStyles({ outlineColor: COLORS.CREAM, outlineOffset: -8 })];

type LoyaltyOfferCardButtonProps = ButtonProps & {
  /** Makes the button share the row's width equally with the others. */
  fluid?: boolean;
};

/**
 * With `fluid`, a wrapper takes the share of the row, while the props, including any style, still
 * go to the button inside it.
 */
export function LoyaltyOfferCardButton({ fluid = false, ...props }: LoyaltyOfferCardButtonProps) {
  const button = <Button palette="light" {...props} />;
  return fluid ? <View style={styles.fluid}>{button}</View> : button;
}

type LoyaltyOfferCardProgressBarContainerProps = ViewProps & { size?: 'small' | 'large' };

export function LoyaltyOfferCardProgressBarContainer({
  size = 'small',
  style,
  ...props
}: LoyaltyOfferCardProgressBarContainerProps) {
  const { match } = useResponsive();
  // The large size gets more room above it on wider screens; otherwise the margin is SIZES[4].
  const marginTop = size === 'large' ? match([SIZES[4], SIZES[8]]) : SIZES[4];
  return <View {...props} style={[styles.progress, { marginTop }, style]} />;
}

type LoyaltyOfferCardProgressBarHurdleSpendProps = {
  hurdles: readonly Hurdle[];
  percentageCompleted: number;
  accessibilityLabel?: string;
};

/**
 * The overall percentage describes only the group, through `getProgressProps`. The nodes are
 * filled from their own hurdles, so the caller has to keep the two in agreement.
 */
export function LoyaltyOfferCardProgressBarHurdleSpend({
  hurdles,
  percentageCompleted,
  accessibilityLabel,
}: LoyaltyOfferCardProgressBarHurdleSpendProps) {
  // An outcome of NaN leaves the label out, while 0 is still shown as "0". With three hurdles, the
  // first two labels are aligned `right-center` and the last one `right`.
  return (
    <HStack itemsPerRow={hurdles.length} gap={SIZES[1]} {...getProgressProps(percentageCompleted, accessibilityLabel)}>
      {hurdles.map((hurdle, index) => (
        <LoyaltyOfferCardProgressNodeBase
          // biome-ignore lint/suspicious/noArrayIndexKey: hurdles have nothing but their place
          key={index}
          percentageCompleted={getHurdlePercentage(hurdle)}
          label={Number.isNaN(hurdle.outcome) ? undefined : String(hurdle.outcome)}
          labelAlignment={index === hurdles.length - 1 ? 'right' : 'right-center'}
        />
      ))}
    </HStack>
  );
}

/**
 * One section of the way, not a running total. With hurdles at 100 and 250, the goals are 100 and
 * 150. A guest who has reached 160 has a progress of 100 in the first and 60 in the second, which
 * is filled to 40 percent.
 */
export type Hurdle = {
  /** The reached and the needed amount, both counted from the previous hurdle. */
  progress: number;
  goal: number;
  /** What the guest earns with this hurdle. */
  outcome: number;
};

/**
 * The comparison has to come before the division, because 0 / 0 is NaN. Otherwise the share is
 * computed and clamped: 30 of 120 gives 25.
 */
export function getHurdlePercentage({ progress, goal }: Pick<Hurdle, 'progress' | 'goal'>): number {
  // A goal of 0 counts as reached.
  return progress === goal ? 100 : clampPercentage((progress / goal) * 100);
}

type LoyaltyOfferCardFooterProps = ViewProps & { size?: 'small' | 'medium' };

export function LoyaltyOfferCardFooter({ size = 'small', style, ...props }: LoyaltyOfferCardFooterProps) {
  const { match } = useResponsive();
  // Only the medium size depends on the breakpoint; the small one keeps SIZES[4].
  const paddingBottom = size === 'medium' ? match([SIZES[6], SIZES[10]]) : SIZES[4];
  return <View {...props} style={[styles.footer, { paddingBottom }, style]} />;
}

/**
 * The footer's automatic top margin takes up the free height of the card, which keeps the footer
 * at the bottom when the content above is short. The picture ignores pointers, so presses on it
 * are not caught by the image.
 */
const styles = StyleSheet.create({
  title: { paddingVertical: 2, color: COLORS.CREAM },
  text: { color: COLORS.CREAM },
  label: { color: COLORS.SWEET_CORN },
  card: { flexGrow: 1, overflow: 'hidden', backgroundColor: COLORS.KALE },
  rounded: { borderRadius: RADIUS.large },
  fluid: { flex: 1 },
  progress: { width: '100%' },
  content: { alignItems: 'flex-start', rowGap: SIZES[2], paddingTop: SIZES[4], paddingHorizontal: SIZES[4] },
  tag: { maxWidth: '100%', paddingHorizontal: SIZES[2], borderRadius: 50 },
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SIZES[4],
    minHeight: SIZES[14],
    marginTop: 'auto',
    paddingHorizontal: SIZES[4],
  },
  picture: { width: '100%', pointerEvents: 'none' },
  floatingLabel: {
    position: 'absolute',
    top: SIZES[4],
    right: 0,
    zIndex: 1,
    maxWidth: '90%',
    paddingVertical: SIZES[2],
    paddingHorizontal: SIZES[4],
    borderTopLeftRadius: RADIUS.small,
    borderBottomLeftRadius: RADIUS.small,
    backgroundColor: COLORS.SWEET_CORN,
  },
  hovered: { color: COLORS.GRAY },
});
