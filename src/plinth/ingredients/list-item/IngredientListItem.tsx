/*
 * Holds the parts from which an ingredient's row is put together, and gathers them in one object
 * for callers. A container lays its children out in a line: a picture or an icon, then the name
 * with its labels, then a button or a stepper. None of the parts keeps state: the caller passes
 * the quantity, the selection and the muting as props, and hears of presses through callbacks. The
 * picture and the icon share one round tile, so names line up whichever of them a row has.
 */
import type { ComponentProps, ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';

import type { IconName } from '../../icons/allIcons';
import { Icon } from '../../icons/Icon';
import { MovableView, type MovableViewProps } from '../../notices/MovableView';
import { QuantityStepperV2 } from '../../quantity/QuantityStepperV2';
import { BodyText } from '../../text/texts';
import { COLORS } from '../../theme/colors';
import { focusRing } from '../../theme/focusRing';
import { OPACITY } from '../../theme/opacity';
import { SIZES } from '../../theme/sizes';
import { TRANSITIONS } from '../../theme/transitions';
import { IngredientPicture } from '../IngredientPicture';
import { WarningChip, type WarningChipProps } from '../WarningChip';

/** The diameter of the picture, and of the icon's background when there is none. */
export const IMAGE_SIZE = 64;

/**
 * Half of the side as radius makes a circle: 64 / 2 = 32.
 */
const listItemTile = {
  width: IMAGE_SIZE,
  height: IMAGE_SIZE,
  borderRadius: IMAGE_SIZE / 2,
  backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
} as const;

/** The parts of an ingredient's row: its picture, its name with the labels, and its buttons or a stepper. */
export const IngredientListItem = {
  Pressable,
  Container: IngredientListItemContainer,
  ContentContainer: IngredientListItemContentContainer,
  Icon: IngredientListItemIcon,
  Image: IngredientListItemImage,
  Title: IngredientListItemTitle,
  Button: IngredientListItemButton,
  NoticeLabel: IngredientListItemNoticeLabel,
  QuantityStepper: IngredientListItemQuantityStepper,
};

/**
 * Must stay a function declaration, as must the other parts below. The object above refers to them
 * before their lines are reached, which works only because declarations are hoisted; a `const`
 * here would throw as the module loads. `chipStyle` is left out of the props and set after the
 * spread, so the margin is the same in every row.
 */
export function IngredientListItemNoticeLabel(props: Omit<WarningChipProps, 'chipStyle'>) {
  return <WarningChip {...props} chipStyle={{ marginBottom: 2 }} />;
}

/**
 * Centres an icon of 32 px in the tile of 64 px, which leaves 16 px on each side.
 */
export function IngredientListItemIcon({ name }: { name: IconName }) {
  return (
    <View style={[listItemTile, styles.centred]}>
      <Icon name={name} width={32} height={32} />
    </View>
  );
}

export function IngredientListItemTitle({ children }: { children: ReactNode }) {
  return (
    <BodyText sizeMatch={['22']} maxFontSizeMultiplier={1.3} style={styles.name}>
      {children}
    </BodyText>
  );
}

/** The name and its labels, which wrap into the next line. */
export function IngredientListItemContentContainer({ children }: { children: ReactNode }) {
  return <View style={styles.area}>{children}</View>;
}

type IngredientListItemContainerProps = Pick<MovableViewProps, 'children'> & {
  /**
   * Fades the row only. Buttons inside it still take presses unless they are disabled themselves.
   */
  isMuted?: boolean;
  dataSet?: Record<string, string>;
};

/**
 * Hands `dataSet` on only if there is one, so that the view doesn't get the prop as an explicit
 * `undefined`. The muted style comes second in the list and so overrides the row's opacity of 1.
 * As the row names that 1 itself, the fade has a value at both ends.
 */
export function IngredientListItemContainer({ isMuted = false, dataSet, children }: IngredientListItemContainerProps) {
  return (
    <MovableView {...(dataSet && { dataSet })} style={[styles.row, isMuted && styles.muted]}>
      {children}
    </MovableView>
  );
}

/**
 * `style` is taken out and declared again below, so that it accepts plain view styles only.
 */
type IngredientListItemButtonProps = Omit<ComponentProps<typeof TouchableOpacity>, 'children' | 'style'> & {
  /** The button's text. */
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/**
 * The order decides who wins. A caller may replace the role, since the props are spread after it.
 * The caller's `style` comes last in its list, so it can change single values of the pill and the
 * focus ring without losing the rest.
 */
export function IngredientListItemButton({ children, style, ...props }: IngredientListItemButtonProps) {
  return (
    <TouchableOpacity accessibilityRole="button" {...props} style={[styles.pill, focusRing, style]}>
      <BodyText sizeMatch={['24']} maxFontSizeMultiplier={1.3} style={styles.text}>
        {children}
      </BodyText>
    </TouchableOpacity>
  );
}

type IngredientListItemImageProps = {
  url: string;
  alt: string;
  /** The width that the image service is asked for, in px. */
  imageWidth: number;
  /** Lights a ring around the picture. */
  isSelected?: boolean;
};

/**
 * The ring is always in the tree, and selection only changes its opacity, so it can fade both in
 * and out. It comes after the picture and therefore lies on top. Its box reaches 1 px beyond the
 * tile on each side, which makes it 66 px wide; of the border's 5 px, 1 lies outside the picture
 * and 4 over its edge.
 */
export function IngredientListItemImage({ url, alt, imageWidth, isSelected = false }: IngredientListItemImageProps) {
  return (
    <View style={listItemTile}>
      <IngredientPicture source={url} imageWidth={imageWidth} alt={alt} style={styles.picture} />
      <MovableView style={[styles.ring, isSelected && styles.lit]} />
    </View>
  );
}

/**
 * The stepper shows the quantity it is given and doesn't count by itself: the callbacks carry no
 * number, and the caller must pass the new quantity back.
 */
type IngredientListItemQuantityStepperProps = {
  quantity: number;
  isDisabled?: boolean;
  onIncrease: () => void;
  onDecrease: () => void;
  increaseButtonAccessibilityLabel?: string;
  decreaseButtonAccessibilityLabel?: string;
};

/**
 * "Less" is disabled at 0, so callers needn't guard against a negative quantity. "More" has no
 * upper limit here: a caller that has one must apply it in `onIncrease`. At quantity 1 both
 * buttons work, at 0 only "more", and with `isDisabled` neither. The number doesn't grow with the
 * system's font size, and its minimum width keeps the buttons in place while the digits fit in it.
 */
export function IngredientListItemQuantityStepper({
  quantity,
  isDisabled = false,
  onIncrease,
  onDecrease,
  increaseButtonAccessibilityLabel,
  decreaseButtonAccessibilityLabel,
}: IngredientListItemQuantityStepperProps) {
  return (
    <QuantityStepperV2.Container style={styles.quantityStepperRow}>
      <QuantityStepperV2.DecreaseButton
        palette="kale/008"
        accessibilityLabel={decreaseButtonAccessibilityLabel}
        isDisabled={isDisabled || quantity === 0}
        onPress={onDecrease}
      />
      <View style={styles.count}>
        <BodyText sizeMatch={['22']} allowFontScaling={false}>
          {quantity}
        </BodyText>
      </View>
      <QuantityStepperV2.IncreaseButton
        palette="kale/008"
        accessibilityLabel={increaseButtonAccessibilityLabel}
        isDisabled={isDisabled}
        onPress={onIncrease}
      />
    </QuantityStepperV2.Container>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  // A long word beside a stepper wraps, so that the stepper doesn't cover it.
  name: { flexShrink: 1, minWidth: 0, color: COLORS.KALE },
  area: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: SIZES[3],
    rowGap: SIZES[2],
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SIZES[4],
    opacity: 1,
    transitionProperty: 'opacity',
    transitionDuration: `${TRANSITIONS.base}ms`,
  },
  muted: { opacity: 0.6 },
  pill: {
    minHeight: SIZES[12],
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: SIZES[1],
    paddingHorizontal: SIZES[4],
    borderRadius: 60,
    backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
  text: { textAlign: 'center', color: COLORS.BLACK },
  picture: { width: '100%', height: '100%', borderRadius: IMAGE_SIZE / 2, pointerEvents: 'none' },
  ring: {
    position: 'absolute',
    top: -1,
    right: -1,
    bottom: -1,
    left: -1,
    borderWidth: 5,
    borderColor: COLORS.LIME,
    borderRadius: IMAGE_SIZE,
    pointerEvents: 'none',
    opacity: 0,
    transitionProperty: 'opacity',
    transitionDuration: `${TRANSITIONS.short}ms`,
    transitionTimingFunction: 'ease-in-out',
  },
  lit: { opacity: 1 },
  quantityStepperRow: { flexDirection: 'row', alignItems: 'center', gap: SIZES[2] },
  count: { minWidth: SIZES[6], alignItems: 'center' },
});
