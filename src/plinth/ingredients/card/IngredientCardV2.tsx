import { type ComponentProps, type ReactNode, use } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

import { IconLink, type IconLinkProps } from '../../icons/IconLink';
import { FadeView } from '../../images/FadeView';
import { getSelectedRowState } from '../../pickers/pickerLook';
import { BodyText, type BodyTextProps } from '../../text/texts';
import { COLORS } from '../../theme/colors';
import { focusRing } from '../../theme/focusRing';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { TRANSITIONS } from '../../theme/transitions';
import { IngredientPicture, type IngredientPictureProps } from '../IngredientPicture';
import { useAutoFocusWeb } from '../useAutoFocusWeb';
import { WarningChip, type WarningChipProps } from '../WarningChip';
import { CardContext } from './CardContext';
import { IngredientCardContainer } from './IngredientCardContainer';
import { IngredientCardPortionStepper } from './IngredientCardPortionStepper';
import { IngredientCardQuantity } from './IngredientCardQuantity';
import { IngredientCardQuantityStepperContainer } from './IngredientCardQuantityStepperContainer';
import { type CardSize, useCardSize } from './useCardSize';

/**
 * The parts of an ingredient's card. Place the press surface, the image container and the labels into the container, in
 * this order. A stepper, a menu or the quantity belongs into the image container.
 */
export const IngredientCardV2 = {
  Container: IngredientCardContainer,
  Pressable: IngredientCardPressable,
  Image: IngredientCardImage,
  ImageContainer: IngredientCardImageContainer,
  LabelContainer: IngredientCardLabelContainer,
  Label: IngredientCardLabel,
  NoticeLabel: IngredientCardNoticeLabel,
  Quantity: IngredientCardQuantity,
  QuantityStepper: {
    StepperButton: IngredientCardQuantityStepperButton,
    Label: IngredientCardQuantityStepperLabel,
    Container: IngredientCardQuantityStepperContainer,
  },
  PortionStepper: IngredientCardPortionStepper,
  UpsellBadge: IngredientCardUpsellBadge,
};

export function IngredientCardNoticeLabel(props: Omit<WarningChipProps, 'chipStyle'>) {
  return <WarningChip {...props} chipStyle={{ marginHorizontal: 'auto', flexShrink: 1 }} />;
}

export function IngredientCardLabel({ style, ...props }: BodyTextProps) {
  return (
    <BodyText sizeMatch={['12', '16', '22']} maxFontSizeMultiplier={1.6} {...props} style={[styles.name, style]} />
  );
}

export function IngredientCardQuantityStepperLabel({ quantity }: { quantity: number }) {
  return (
    <BodyText sizeMatch={['22']} maxFontSizeMultiplier={1.2} style={styles.count}>
      {quantity}
    </BodyText>
  );
}

type IngredientCardImageContainerProps = ViewProps & {
  /** The same value as on the press surface. */
  isNestedElementFocused?: boolean;
};

/** The layer with the picture and its controls. It takes no presses itself, so that the surface below gets them. */
function IngredientCardImageContainer({
  isNestedElementFocused = false,
  style,
  ...props
}: IngredientCardImageContainerProps) {
  return <View {...props} style={[styles.layer, isNestedElementFocused ? styles.open : styles.closed, style]} />;
}

type IngredientCardLabelContainerProps = {
  /** Keeps all cards of a row at the same height when warnings appear and disappear. */
  withMinHeight?: boolean;
  children: ReactNode;
};

/** The name and the warnings, under the picture. */
export function IngredientCardLabelContainer({ withMinHeight = false, children }: IngredientCardLabelContainerProps) {
  return <View style={[styles.column, withMinHeight && styles.high]}>{children}</View>;
}

type IngredientCardQuantityStepperButtonProps = Pick<
  IconLinkProps,
  'accessibilityLabel' | 'disabled' | 'ariaDisabled' | 'onPress'
> & {
  variation: 'increase' | 'decrease';
  palette?: 'spinach';
  size?: CardSize;
  /** Moves the keyboard's focus to this control when it appears. */
  autoFocusWeb?: boolean;
};

export function IngredientCardQuantityStepperButton({
  variation,
  palette,
  size,
  autoFocusWeb = false,
  ...props
}: IngredientCardQuantityStepperButtonProps) {
  const { diameter, icon } = useCardSize(size);
  return (
    <IconLink
      {...props}
      {...useAutoFocusWeb(autoFocusWeb)}
      name={variation === 'increase' ? 'IconPlus2' : 'IconMinus2'}
      palette={palette === 'spinach' ? 'kale' : 'dark-kale'}
      iconSize={icon}
      width={diameter}
      height={diameter}
    />
  );
}

type IngredientCardImageProps = Omit<IngredientPictureProps, 'imageWidth'> & {
  imageWidth?: number;
  aspectRatioX?: number;
  aspectRatioY?: number;
};

export function IngredientCardImage({
  imageWidth = 230,
  aspectRatioX = 26,
  aspectRatioY = 23,
  style,
  ...props
}: IngredientCardImageProps) {
  const { isMuted } = use(CardContext);
  return (
    <IngredientPicture
      {...props}
      imageWidth={imageWidth}
      style={[styles.tile, { aspectRatio: aspectRatioX / aspectRatioY }, isMuted && styles.muted, style]}
    />
  );
}

type IngredientCardUpsellBadgeProps = {
  /** Fades the badge in and out. */
  show: boolean;
  /** A `floating` one lies over the lower edge of the picture. */
  variant?: 'default' | 'floating';
  /** The price. */
  children: ReactNode;
};

export function IngredientCardUpsellBadge({ show, variant = 'default', children }: IngredientCardUpsellBadgeProps) {
  return (
    <FadeView
      show={show}
      duration={TRANSITIONS.short}
      style={[styles.badge, variant === 'floating' && styles.floating]}
    >
      <BodyText sizeMatch={['12', '12', '16']} maxFontSizeMultiplier={1.6}>
        {children}
      </BodyText>
    </FadeView>
  );
}

type IngredientCardPressableProps = Omit<ComponentProps<typeof Pressable>, 'children' | 'style'> & {
  /** True while a stepper or a menu is open on the picture. Its buttons take their presses, this surface all others. */
  isNestedElementFocused?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The surface that takes the presses on the whole card. */
export function IngredientCardPressable({
  isNestedElementFocused = false,
  disabled,
  'aria-selected': isSelected = false,
  onPressIn,
  onPressOut,
  style,
  ...props
}: IngredientCardPressableProps) {
  const { setIsPressed } = use(CardContext);
  return (
    <Pressable
      accessibilityRole="button"
      {...getSelectedRowState(isSelected ?? false)}
      {...props}
      disabled={disabled === true}
      onPressIn={(event) => {
        setIsPressed(true);
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        setIsPressed(false);
        onPressOut?.(event);
      }}
      style={[styles.surface, focusRing, !isNestedElementFocused && styles.above, style]}
    />
  );
}

const styles = StyleSheet.create({
  name: { textAlign: 'center' },
  count: { minWidth: 18, textAlign: 'center' },
  layer: { zIndex: 1 },
  open: { pointerEvents: 'box-none' },
  closed: { pointerEvents: 'none' },
  // Presses on the texts go through to the card.
  column: { gap: SIZES[2], paddingHorizontal: SIZES[1], pointerEvents: 'none' },
  high: { minHeight: 60 },
  tile: { width: '100%', borderRadius: RADIUS.large, backgroundColor: COLORS.WHITE, pointerEvents: 'none' },
  muted: { opacity: 0.4 },
  badge: {
    alignSelf: 'center',
    paddingVertical: 2,
    paddingHorizontal: SIZES[2],
    borderRadius: RADIUS.medium,
    backgroundColor: COLORS.OATMEAL,
    pointerEvents: 'none',
  },
  floating: { position: 'absolute', bottom: SIZES[2] },
  surface: { ...StyleSheet.absoluteFill, borderRadius: RADIUS.large },
  above: { zIndex: 1 },
});
