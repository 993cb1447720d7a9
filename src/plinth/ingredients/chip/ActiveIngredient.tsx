import { useFocusEffect } from 'expo-router';
import { type ComponentProps, type ReactNode, useCallback, useEffectEvent } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';

import { DoublePressGuard } from '../../buttons/DoublePressGuard';
import { FocusScope } from '../../focus/FocusScope';
import { useReturnedFocus } from '../../focus/useReturnedFocus';
import { IconLink, type IconLinkProps } from '../../icons/IconLink';
import { FadeView } from '../../images/FadeView';
import { Overlay } from '../../modals/Overlay';
import { BodyText, type BodyTextProps } from '../../text/texts';
import { COLORS } from '../../theme/colors';
import { ELEVATIONS } from '../../theme/elevations';
import { focusRing } from '../../theme/focusRing';
import { SIZES } from '../../theme/sizes';
import { useAutoFocusWeb } from '../useAutoFocusWeb';

export const ACTIVE_INGREDIENT_REMOVE_BUTTON_SIZE = SIZES[6];

/** The space inside the chip. */
const PADDING = {
  VERTICAL: SIZES[1],
  HORIZONTAL: SIZES[2],
  /** Keeps the name clear of the button that removes the ingredient. */
  HORIZONTAL_WITH_BUTTON: ACTIVE_INGREDIENT_REMOVE_BUTTON_SIZE + SIZES[4],
} as const;

/** A chip looks the same in both states. */
type ChipState = {
  /** Whether the chip's stepper is open. */
  active?: boolean;
  /** Whether a pointer is over the chip. */
  hovered?: boolean;
};

/** The parts of the chip for an ingredient that is in the dish. `useActiveIngredientFloatingStepper` places its stepper. */
export const ActiveIngredient = {
  Container: ActiveIngredientContainer,
  PressableContainer: ActiveIngredientPressableContainer,
  Pressable: ActiveIngredientPressable,
  Text: ActiveIngredientText,
  RemoveButton: ActiveIngredientRemoveButton,
  QuantityStepper: {
    Overlay: ActiveIngredientQuantityStepperOverlay,
    Container: ActiveIngredientQuantityStepperContainer,
    Button: ActiveIngredientQuantityStepperButton,
    Text: ActiveIngredientQuantityStepperText,
  },
};

/** The row with the chip, and content at its end. When it is removed, another control gets the keyboard's focus. */
export function ActiveIngredientContainer({ style, ...props }: ViewProps) {
  return <View ref={useReturnedFocus()} {...props} style={[styles.row, style]} />;
}

/** The frame of the chip. Its stepper opens below it, or above it at the window's end. */
export function ActiveIngredientPressableContainer({ style, ...props }: ComponentProps<typeof View>) {
  // Android would otherwise merge the view into its parent, and it couldn't be measured.
  return <View collapsable={false} {...props} style={[styles.frame, style]} />;
}

type ActiveIngredientPressableProps = Omit<ComponentProps<typeof TouchableOpacity>, 'style'> &
  ChipState & { style?: StyleProp<ViewStyle> };

/** The pill with the picture and the text. */
export function ActiveIngredientPressable({
  active = false,
  hovered = false,
  style,
  ...props
}: ActiveIngredientPressableProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.7}
      {...props}
      style={[styles.pill, focusRing, (active || hovered) && styles.litPill, style]}
    />
  );
}

type ActiveIngredientTextProps = BodyTextProps & ChipState;

export function ActiveIngredientText({ active = false, hovered = false, style, ...props }: ActiveIngredientTextProps) {
  return (
    <BodyText
      sizeMatch={['18']}
      numberOfLines={1}
      {...props}
      style={[styles.text, (active || hovered) && styles.litText, style]}
    />
  );
}

type ActiveIngredientRemoveButtonProps = Omit<IconLinkProps, 'name'> & ChipState;

export function ActiveIngredientRemoveButton({
  active = false,
  hovered = false,
  style,
  ...props
}: ActiveIngredientRemoveButtonProps) {
  return (
    <IconLink
      palette={active || hovered ? 'kale' : 'muted'}
      iconSize={16}
      width={ACTIVE_INGREDIENT_REMOVE_BUTTON_SIZE}
      height={ACTIVE_INGREDIENT_REMOVE_BUTTON_SIZE}
      {...props}
      name="IconClose"
      style={[styles.removeButton, style]}
    />
  );
}

type ActiveIngredientQuantityStepperOverlayProps = {
  isVisible: boolean;
  /** The position in the window to which the stepper's arrow points. */
  stepperPositionX: number;
  stepperPositionY: number;
  /** Called for a press beside the stepper, and when its screen is left or unmounts, also with a closed stepper. */
  dismiss: () => void;
  /** The label of the area beside the stepper. */
  accessibilityLabel?: string;
  children: ReactNode;
};

/** Covers the whole window while the stepper is open, so that a press beside it only closes it. */
export function ActiveIngredientQuantityStepperOverlay({
  isVisible,
  stepperPositionX,
  stepperPositionY,
  dismiss,
  accessibilityLabel,
  children,
}: ActiveIngredientQuantityStepperOverlayProps) {
  const leave = useEffectEvent(dismiss);
  useFocusEffect(useCallback(() => () => leave(), []));

  if (!isVisible) return null;
  return (
    <Overlay dismiss={dismiss}>
      <FocusScope enabled style={StyleSheet.absoluteFill}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={accessibilityLabel}
          onPress={() => dismiss()}
          style={styles.backdrop}
        />
        <View style={[styles.stepperPlace, { top: stepperPositionY, left: stepperPositionX }]}>{children}</View>
        <DoublePressGuard />
      </FocusScope>
    </Overlay>
  );
}

type ActiveIngredientQuantityStepperContainerProps = {
  isVisible: boolean;
  /** A `static` stepper is placed by its own position, an `anchored` one by its arrow's. */
  variation?: 'static' | 'anchored';
  /** Whether it is above the chip, and its arrow points down. */
  isAbove?: boolean;
  /** The buttons with the quantity between them. */
  children: ReactNode;
};

export function ActiveIngredientQuantityStepperContainer({
  isVisible,
  variation = 'anchored',
  isAbove = false,
  children,
}: ActiveIngredientQuantityStepperContainerProps) {
  return (
    <FadeView
      show={isVisible}
      style={[
        styles.stepperFrame,
        isAbove && styles.frameAbove,
        variation === 'anchored' && { transform: [{ translateX: '-50%' }, { translateY: isAbove ? '-100%' : 0 }] },
      ]}
    >
      <View style={[styles.arrow, isAbove && styles.arrowBelow]} />
      <View style={styles.stepperPill}>{children}</View>
    </FadeView>
  );
}

type ActiveIngredientQuantityStepperButtonProps = Pick<IconLinkProps, 'accessibilityLabel' | 'onPress'> & {
  name: 'IconMinus2' | 'IconPlus2';
  /** Moves the keyboard's focus to this control when it appears. */
  autoFocusWeb?: boolean;
};

function ActiveIngredientQuantityStepperButton({
  autoFocusWeb = false,
  ...props
}: ActiveIngredientQuantityStepperButtonProps) {
  return <IconLink {...props} {...useAutoFocusWeb(autoFocusWeb)} palette="dark" width={SIZES[11]} height={SIZES[11]} />;
}

export function ActiveIngredientQuantityStepperText({ style, ...props }: BodyTextProps) {
  return (
    <BodyText
      sizeMatch={['18']}
      maxFontSizeMultiplier={1.1}
      aria-live="polite"
      {...props}
      style={[styles.count, style]}
    />
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  frame: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, marginRight: SIZES[1] },
  count: { minWidth: SIZES[4], textAlign: 'center', color: COLORS.CREAM },
  text: { flexShrink: 1, color: COLORS.KALE },
  litText: { color: COLORS.CREAM },
  // The frame centers the button vertically.
  removeButton: { position: 'absolute', right: PADDING.HORIZONTAL },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: SIZES[2],
    // Without a picture, the chip has the same height as with one, which is enough for a thumb.
    minHeight: SIZES[11],
    paddingVertical: PADDING.VERTICAL,
    paddingLeft: PADDING.HORIZONTAL,
    paddingRight: PADDING.HORIZONTAL_WITH_BUTTON,
    borderRadius: 64,
  },
  litPill: { backgroundColor: COLORS.KALE },
  stepperFrame: { alignItems: 'center', paddingTop: SIZES[1] },
  frameAbove: { flexDirection: 'column-reverse', paddingTop: 0, paddingBottom: SIZES[1] },
  arrow: {
    width: SIZES[4],
    height: SIZES[4],
    marginBottom: -10,
    borderRadius: 2,
    backgroundColor: COLORS.KALE,
    transform: [{ rotate: '45deg' }],
  },
  arrowBelow: { marginTop: -10, marginBottom: 0 },
  stepperPill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SIZES[2],
    borderRadius: 64,
    backgroundColor: COLORS.KALE,
    ...ELEVATIONS[4],
  },
  backdrop: { ...StyleSheet.absoluteFill, cursor: 'auto' },
  stepperPlace: { position: 'absolute' },
});
