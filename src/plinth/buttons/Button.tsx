import type { ComponentProps, ReactNode } from 'react';
import {
  type DimensionValue,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';

import type { IconName } from '../icons/allIcons';
import { Icon } from '../icons/Icon';
import { BodyText } from '../text/texts';
import { canHover } from '../theme/canHover';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { keepStyle } from '../theme/keepStyle';
import { OPACITY } from '../theme/opacity';
import { getAriaState, getStateLook, getTouchReach, type StateLooks } from '../theme/pressables';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { TRANSITIONS } from '../theme/transitions';
import { BusyContent } from './BusyContent';
import type { ButtonPalette } from './ButtonPalette';
import { type ButtonSize, buttonSizes } from './buttonSizes';
import { isPressy, type UiEventState } from './isPressy';

export type ButtonProps = Omit<ComponentProps<typeof Pressable>, 'children' | 'style' | 'disabled'> & {
  palette?: ButtonPalette;
  size?: ButtonSize;
  /** Shows dots in place of the content and takes no presses, in the colours of a button at rest. */
  isLoading?: boolean;
  disabled?: boolean;
  width?: DimensionValue;
  leftIcon?: IconName;
  centerIcon?: IconName;
  rightIcon?: IconName;
  /** Draws what comes last in the row. */
  rightElement?: (state: UiEventState) => ReactNode;
  children?: ReactNode;
  /** Of the visible box: the area that takes the touches may be larger. */
  style?: StyleProp<ViewStyle>;
};

export function Button({
  palette = 'primary',
  size = 'medium',
  isLoading = false,
  disabled = false,
  width,
  leftIcon,
  centerIcon,
  rightIcon,
  rightElement,
  children,
  style,
  accessibilityState,
  ...props
}: ButtonProps) {
  const { height, label, iconWidth } = buttonSizes[size];
  const isBlocked = disabled || isLoading;
  const ownHeight = StyleSheet.flatten(style)?.height;
  const drawnHeight = typeof ownHeight === 'number' ? ownHeight : height;

  const renderContent = (state: UiEventState) => {
    const isPressed = isPressy(canHover ? state : { pressed: state.pressed });
    const look = getButtonLook(palette, size, { disabled, pressed: isPressed });
    const content = (
      <>
        {leftIcon && <ButtonIcon name={leftIcon} color={look.color} width={24} side="left" />}
        {centerIcon && <ButtonIcon name={centerIcon} color={look.color} width={iconWidth} />}
        {children !== undefined && (
          <BodyText sizeMatch={[label]} style={look.label}>
            {children}
          </BodyText>
        )}
        {rightIcon && <ButtonIcon name={rightIcon} color={look.color} width={iconWidth} side="right" />}
        {rightElement?.(state)}
      </>
    );
    return (
      <View style={[look.box, drawnHeight !== height && { minHeight: drawnHeight }, style]}>
        {isLoading && !disabled ? <BusyContent color={look.color}>{content}</BusyContent> : content}
      </View>
    );
  };

  return (
    <Pressable
      accessible
      accessibilityRole="button"
      {...props}
      {...getAriaState({ disabled: isBlocked, busy: isLoading, ...accessibilityState })}
      {...(isLoading && { 'aria-label': 'loading...' })}
      disabled={isBlocked}
      style={[styles.pressable, getTouchReach(drawnHeight, width !== undefined), width !== undefined && { width }]}
    >
      {renderContent}
    </Pressable>
  );
}

type ButtonIconProps = {
  name: IconName;
  color: string | undefined;
  width: number;
  /** Where the icon stands beside the label; alone it needs no distance. */
  side?: 'left' | 'right';
};

const distances = { left: { marginRight: SIZES[1] }, right: { marginLeft: SIZES[1] } };

export function ButtonIcon({ name, color, width, side }: ButtonIconProps) {
  return (
    <View testID="button-icon" style={side && distances[side]}>
      <Icon name={name} color={color} width={width} height={width} />
    </View>
  );
}

type ButtonLook = {
  box: ViewStyle;
  label: TextStyle;
  /** Of icons and dots; without one they keep their own. */
  color: string | undefined;
};

const baseStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: RADIUS['3xLarge'],
  // Every button has a border, seen or not: none changes its size with its state.
  borderWidth: 1,
  borderColor: 'transparent',
  ...webOnlyStyles({ transition: TRANSITIONS.presets.colors }),
} as const;

/** The margin keeps large or wrapped text off the edges, where it makes the button grow. */
const labelStyle = { flexShrink: 1, marginVertical: SIZES[1], textAlign: 'center' } as const;

export function getButtonLook(
  palette: ButtonPalette,
  size: ButtonSize,
  states: { disabled: boolean; pressed: boolean },
): ButtonLook {
  const color = getStateLook(contentColors[palette], states);
  const name = `button ${palette} ${size} ${states.disabled} ${states.pressed}`;
  return {
    color,
    label: keepStyle(`button label ${color}`, () => ({ ...labelStyle, ...(color && { color }) })),
    box: keepStyle(name, () => {
      const { height, paddingHorizontal } = buttonSizes[size];
      return { ...baseStyle, minHeight: height, paddingHorizontal, ...getStateLook(boxStyles[palette], states) };
    }),
  };
}

const { DARK_KALE, KALE, CREAM } = OPACITY;

function looks(rest?: string, pressed = rest, disabled: string = DARK_KALE.DARK) {
  return { rest, pressed, disabled };
}

/** The colour of a button's label, icons and loading dots. Where there is none, each keeps its own default. */
const contentColors: Readonly<Record<ButtonPalette, StateLooks<'pressed' | 'disabled', string | undefined>>> = {
  primary: looks(COLORS.WHITE),
  primaryLime: looks(COLORS.LIME),
  primaryOutline: looks(COLORS.KALE, COLORS.TEXT_COLOR),
  secondary: looks(COLORS.TEXT_COLOR),
  sweetCorn: looks(COLORS.DARK_KALE),
  caution: looks(COLORS.CAUTION),
  cautionFill: looks(COLORS.CAUTION),
  lime: looks(COLORS.DARK_KALE),
  limeOutline: looks(COLORS.DARK_KALE),
  limeOutlineFull: looks(COLORS.LIME, COLORS.KALE),
  limeOnGreen: looks(COLORS.LIME),
  kale: looks(COLORS.KALE, COLORS.KALE, KALE.LIGHT),
  kaleLightest: looks(COLORS.KALE, COLORS.KALE, KALE.LIGHT),
  forest: looks(COLORS.WHITE),
  oatmeal: looks(),
  quinoa: looks(COLORS.TEXT_COLOR),
  light: looks(COLORS.TEXT_COLOR, COLORS.SPINACH, DARK_KALE.LIGHT),
  cream: looks(COLORS.CREAM, COLORS.CREAM, CREAM.LIGHT),
  outline: looks(),
  white: looks(COLORS.WHITE),
  black: looks(COLORS.WHITE),
  muted: looks(COLORS.TEXT_COLOR, COLORS.KALE, DARK_KALE.LIGHT),
  premium: looks(COLORS.NEUTRAL_6),
  spinach: looks(COLORS.WHITE),
  spinachMuted: looks(COLORS.KALE),
  spinachOutline: looks(COLORS.SPINACH, COLORS.KALE),
  khakiMuted: looks(COLORS.WHITE),
};

type BoxLook = { backgroundColor: string; borderColor?: string; borderWidth?: number };

function fill(backgroundColor: string, borderColor?: string): BoxLook {
  return borderColor ? { backgroundColor, borderColor, borderWidth: 1 } : { backgroundColor };
}

const { DARK_KALE: boxStylesDARK_KALE, KALE: boxStylesKALE, SPINACH, CAUTION, KHAKI, TRANSPARENT } = OPACITY;

const DISABLED = fill(boxStylesDARK_KALE.LIGHTEST);

function boxStylesLooks(rest: BoxLook, pressed: BoxLook, disabled = DISABLED) {
  return { rest, pressed, disabled };
}

/** Background and border of a button. */
export const boxStyles: Readonly<Record<ButtonPalette, StateLooks<'pressed' | 'disabled', BoxLook>>> = {
  primary: boxStylesLooks(fill(COLORS.KALE), fill(COLORS.SPINACH)),
  primaryLime: boxStylesLooks(fill(COLORS.KALE), fill(COLORS.SPINACH)),
  primaryOutline: boxStylesLooks(
    fill(boxStylesKALE.LIGHTEST, COLORS.KALE),
    fill(boxStylesKALE.LIGHTER, COLORS.KALE),
    fill(boxStylesDARK_KALE.LIGHTEST, boxStylesDARK_KALE.LIGHTEST),
  ),
  secondary: boxStylesLooks(fill(TRANSPARENT, COLORS.DARK_KALE), fill(boxStylesKALE.LIGHTER, COLORS.KALE)),
  sweetCorn: boxStylesLooks(fill(COLORS.SWEET_CORN, COLORS.DARK_KALE), fill(COLORS.SWEET_CORN, COLORS.KALE)),
  caution: boxStylesLooks(fill(TRANSPARENT, COLORS.CAUTION), fill(CAUTION.LIGHTER, COLORS.CAUTION)),
  cautionFill: boxStylesLooks(fill(CAUTION.LIGHTER, COLORS.CAUTION), fill(CAUTION.LIGHT, COLORS.CAUTION)),
  lime: boxStylesLooks(fill(COLORS.LIME), fill(COLORS.LIME), fill(COLORS.LIME)),
  limeOutline: boxStylesLooks(fill(COLORS.LIME, COLORS.DARK_KALE), fill(COLORS.LIME_HOVER, COLORS.DARK_KALE)),
  limeOutlineFull: boxStylesLooks(fill(COLORS.KALE, COLORS.LIME), fill(COLORS.LIME_HOVER, COLORS.LIME)),
  limeOnGreen: boxStylesLooks(fill(COLORS.KALE), fill(COLORS.SPINACH)),
  kale: boxStylesLooks(fill(TRANSPARENT, COLORS.KALE), fill(boxStylesKALE.LIGHTER, COLORS.KALE)),
  kaleLightest: boxStylesLooks(fill(boxStylesKALE.LIGHTEST), fill(boxStylesKALE.LIGHTER)),
  forest: boxStylesLooks(fill(COLORS.FOREST), fill(COLORS.SPINACH)),
  oatmeal: boxStylesLooks(
    fill(COLORS.OATMEAL, COLORS.DARK_KALE),
    fill(COLORS.OATMEAL_HOVER, COLORS.DARK_KALE),
    fill(COLORS.OATMEAL, COLORS.DARK_KALE),
  ),
  quinoa: boxStylesLooks(
    fill(COLORS.QUINOA, COLORS.DARK_KALE),
    fill(COLORS.QUINOA_HOVER, COLORS.DARK_KALE),
    fill(COLORS.QUINOA, COLORS.DARK_KALE),
  ),
  light: boxStylesLooks(fill(COLORS.CREAM), fill(COLORS.CREAM), fill(COLORS.CREAM)),
  cream: boxStylesLooks(
    fill(TRANSPARENT, COLORS.CREAM),
    fill(TRANSPARENT, COLORS.CREAM),
    fill(TRANSPARENT, COLORS.CREAM),
  ),
  outline: boxStylesLooks(
    fill(TRANSPARENT, COLORS.BLACK),
    fill(SPINACH.LIGHTEST, COLORS.BLACK),
    fill(TRANSPARENT, COLORS.CHARCOAL),
  ),
  white: boxStylesLooks(fill(TRANSPARENT, COLORS.WHITE), fill(boxStylesKALE.LIGHTER, COLORS.WHITE)),
  black: boxStylesLooks(fill(COLORS.BLACK), fill(COLORS.CHARCOAL)),
  muted: boxStylesLooks(
    fill(boxStylesDARK_KALE.ALMOST_TRANSPARENT, TRANSPARENT),
    fill(boxStylesDARK_KALE.LIGHTEST, TRANSPARENT),
  ),
  premium: boxStylesLooks(fill(COLORS.OLIVE, COLORS.WHITE), fill(boxStylesKALE.LIGHTER, COLORS.WHITE)),
  spinach: boxStylesLooks(fill(COLORS.SPINACH, TRANSPARENT), fill(SPINACH.DARKER, TRANSPARENT)),
  spinachMuted: boxStylesLooks(fill(SPINACH.NEAR_LIGHTEST, TRANSPARENT), fill(SPINACH.LIGHTER, TRANSPARENT)),
  spinachOutline: boxStylesLooks(fill(COLORS.WHITE, COLORS.SPINACH), fill(SPINACH.DARKER, TRANSPARENT)),
  khakiMuted: boxStylesLooks(fill(KHAKI.LIGHTER, TRANSPARENT), fill(KHAKI.LIGHTEST, TRANSPARENT)),
};

const styles = StyleSheet.create({
  pressable: { display: 'flex', borderRadius: RADIUS['3xLarge'], pointerEvents: 'box-only', ...focusRing },
});
