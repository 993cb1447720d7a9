/*
 * Draws a button in two layers: a Pressable that takes the touches, and inside it a visible box
 * whose colors follow palette, size and state. Pressable hands its state to `renderContent`, which
 * works out whether the button looks pressed, asks `getButtonLook` for the styles, and lays out
 * icons, label and right element in one row. `getButtonLook` reads two tables, `contentColors` and
 * `boxStyles`, so a new palette needs an entry in both. Loading and `ariaDisabled` don't set the
 * native `disabled`, and so the button can keep the focus.
 */
import { type ComponentProps, type ComponentRef, type ReactNode, useImperativeHandle, useRef } from 'react';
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
import { useDisabledMark } from '../icons/useDisabledMark';
import { BusyContent } from '../motion/BusyContent';
import { useKeptInView } from '../notices/noticeRoom';
import { BodyText } from '../text/texts';
import { canHover } from '../theme/canHover';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { keepStyle } from '../theme/keepStyle';
import { linkKeyProps } from '../theme/keyProps';
import { OPACITY } from '../theme/opacity';
import { getAriaState, getStateLook, getTouchReach, type StateLooks, withoutPresses } from '../theme/pressables';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { TRANSITIONS } from '../theme/transitions';
import type { ButtonPalette } from './ButtonPalette';
import { type ButtonSize, buttonSizes } from './buttonSizes';
import { isPressy, type UiEventState } from './isPressy';

/**
 * Three props of Pressable are replaced. `children` and `style` can't be functions of the press
 * state here: the colors come from the palette, and only `rightElement` is given the state.
 */
export type ButtonProps = Omit<ComponentProps<typeof Pressable>, 'children' | 'style' | 'disabled'> & {
  palette?: ButtonPalette;
  size?: ButtonSize;
  /** Shows dots in place of the content and ignores presses, but keeps the focus and the usual colors. */
  isLoading?: boolean;
  /**
   * The only one of the three blocking props that reaches Pressable as `disabled`.
   */
  disabled?: boolean;
  /** Looks disabled, and screen readers say so, but the button keeps the focus and takes presses. */
  ariaDisabled?: boolean;
  /**
   * Goes to the Pressable, not to the visible box inside it.
   */
  width?: DimensionValue;
  /**
   * Drawn 24 wide whatever the `size`, while the other two icons take their width from
   * `buttonSizes`.
   */
  leftIcon?: IconName;
  centerIcon?: IconName;
  rightIcon?: IconName;
  /** Draws the last element of the row. */
  rightElement?: (state: UiEventState) => ReactNode;
  /**
   * Only undefined leaves out the label. Null or an empty string still draws a text element with
   * its margins.
   */
  children?: ReactNode;
  /** The style of the visible box. The area that takes touches may be larger. */
  style?: StyleProp<ViewStyle>;
};

/**
 * Kept outside the component, so that each render passes the same object to `useKeptInView`.
 */
const nextToNotice = { margin: SIZES[2] };

type PressTarget = ComponentRef<typeof Pressable>;

export function Button({
  palette = 'primary',
  size = 'medium',
  isLoading = false,
  disabled = false,
  ariaDisabled = false,
  width,
  leftIcon,
  centerIcon,
  rightIcon,
  rightElement,
  children,
  style,
  accessibilityState,
  ref,
  ...props
}: ButtonProps) {
  const { height, label, iconWidth } = buttonSizes[size];
  const target = useRef<PressTarget>(null);
  // The button needs the element for itself, so it holds its own ref and hands the same element on
  // to the caller's. Without a dependency list, this is renewed after every render.
  useImperativeHandle(ref, () => target.current as PressTarget);
  // A button that is really disabled needs no mark, so `disabled` switches it off even while
  // loading.
  useDisabledMark(target, (isLoading || ariaDisabled) && !disabled);
  // Loading is left out on purpose of this value: a loading button keeps its usual colors.
  const looksDisabled = disabled || ariaDisabled;
  // A height in the caller's style counts only as a number. With `height: 40`, `drawnHeight` is
  // 40; with `'50%'` or none, it is the height of the `size`. The touch reach and the check for
  // large buttons below both build on it.
  const ownHeight = StyleSheet.flatten(style)?.height;
  const drawnHeight = typeof ownHeight === 'number' ? ownHeight : height;
  // A screen has few of this size, and they are what one needs next.
  useKeptInView(drawnHeight >= buttonSizes.large.height, nextToNotice, target);

  // Given to Pressable as its child, so that it runs again with the new state when a press or
  // hover begins or ends.
  const renderContent = (state: UiEventState) => {
    // Where the device can't hover, `isPressy` gets to see nothing but `pressed`. While loading,
    // the result is false whatever the state, so the box doesn't react to a finger or pointer.
    const isPressed = !isLoading && isPressy(canHover ? state : { pressed: state.pressed });
    const look = getButtonLook(palette, size, { disabled: looksDisabled, pressed: isPressed });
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
    // The caller's `style` comes last and so overrules palette and height. The dots appear only if
    // the button doesn't look disabled: with both `isLoading` and `ariaDisabled`, the content
    // stays, though presses are still ignored.
    return (
      <View style={[look.box, drawnHeight !== height && { minHeight: drawnHeight }, style]}>
        {isLoading && !looksDisabled ? <BusyContent color={look.color}>{content}</BusyContent> : content}
      </View>
    );
  };

  // The order of the spreads matters. The caller's props may replace the role and the key props,
  // but not the aria state or what loading sets, which come later. Within the aria state,
  // `accessibilityState` has the last word: a key that it holds wins, even if its value is
  // undefined.
  return (
    <Pressable
      accessible
      accessibilityRole="button"
      {...linkKeyProps}
      {...props}
      {...getAriaState({ disabled: looksDisabled || isLoading, busy: isLoading, ...accessibilityState })}
      {...(isLoading && { 'aria-label': 'loading...', ...withoutPresses })}
      ref={target}
      // On a phone, `false` would overrule `ariaDisabled`, and screen readers wouldn't call the button disabled.
      disabled={disabled || undefined}
      style={[styles.pressable, getTouchReach(drawnHeight, width !== undefined), width !== undefined && { width }]}
    >
      {renderContent}
    </Pressable>
  );
}

type ButtonIconProps = {
  name: IconName;
  /**
   * Undefined leaves the icon in its own default color.
   */
  color: string | undefined;
  /**
   * Used as the height too, so the icon's area is square.
   */
  width: number;
  /** The icon's side of the label. An icon without a label needs no spacing. */
  side?: 'left' | 'right';
};

/**
 * The margin is on the side that faces the label: an icon on the left gets it on its right.
 */
const distances = { left: { marginRight: SIZES[1] }, right: { marginLeft: SIZES[1] } };

export function ButtonIcon({ name, color, width, side }: ButtonIconProps) {
  return (
    <View testID="button-icon" style={side && distances[side]}>
      <Icon name={name} color={color} width={width} height={width} />
    </View>
  );
}

/**
 * What `getButtonLook` returns for one combination of palette, size and state.
 */
type ButtonLook = {
  box: ViewStyle;
  label: TextStyle;
  /** The color of icons and dots. Without one, they keep their own. */
  color: string | undefined;
};

/**
 * Comes first in the box style, so it holds only where the size or the palette's look doesn't say
 * otherwise. A look without a border color leaves the transparent border in place.
 */
const baseStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: RADIUS['3xLarge'],
  // Every button has a border, even if it is invisible, so that its size stays the same in all states.
  borderWidth: 1,
  borderColor: 'transparent',
  ...webOnlyStyles({ transition: TRANSITIONS.presets.colors }),
} as const;

/** Large or wrapped text makes the button grow. The margin then keeps it away from the edges. */
const labelStyle = { flexShrink: 1, marginVertical: SIZES[1], textAlign: 'center' } as const;

/**
 * Combines the size's measures with the palette's colors. For `primary` while pressed, the box
 * turns from KALE to SPINACH, while the label stays WHITE, because `colorLooks` got no second
 * color.
 */
export function getButtonLook(
  palette: ButtonPalette,
  size: ButtonSize,
  states: { disabled: boolean; pressed: boolean },
): ButtonLook {
  const color = getStateLook(contentColors[palette], states);
  // Has to contain everything that the box style depends on, as in "button primary medium false
  // true". If another input is added to the style below, it must go into this name too, or
  // different looks would share one name. The label depends on nothing but its color, so the color
  // is enough there.
  const name = `button ${palette} ${size} ${states.disabled} ${states.pressed}`;
  return {
    color,
    label: keepStyle(`button label ${color}`, () => ({ ...labelStyle, ...(color && { color }) })),
    box: keepStyle(name, () => {
      // The height is a minimum, which lets large text stretch the box. The palette's look is
      // spread last, so that its border replaces the transparent one of `baseStyle`.
      const { height, paddingHorizontal } = buttonSizes[size];
      return { ...baseStyle, minHeight: height, paddingHorizontal, ...getStateLook(boxStyles[palette], states) };
    }),
  };
}

const { DARK_KALE, KALE, CREAM, SPINACH, CAUTION, KHAKI, TRANSPARENT } = OPACITY;

/**
 * Without a second color, `pressed` is the same as `rest`. Called with nothing, as for `oatmeal`,
 * both are undefined, but `disabled` is still DARK_KALE.DARK. To set `disabled`, `pressed` has to
 * be written out, even where it repeats `rest`, as for `kale`.
 */
function colorLooks(rest?: string, pressed = rest, disabled: string = DARK_KALE.DARK) {
  return { rest, pressed, disabled };
}

/** The color of a button's label, icons and loading dots. Without one, each keeps its own default. */
const contentColors: Readonly<Record<ButtonPalette, StateLooks<'pressed' | 'disabled', string | undefined>>> = {
  primary: colorLooks(COLORS.WHITE),
  primaryLime: colorLooks(COLORS.LIME),
  primaryOutline: colorLooks(COLORS.KALE, COLORS.TEXT_COLOR),
  secondary: colorLooks(COLORS.TEXT_COLOR),
  sweetCorn: colorLooks(COLORS.DARK_KALE),
  caution: colorLooks(COLORS.CAUTION),
  cautionFill: colorLooks(COLORS.CAUTION),
  lime: colorLooks(COLORS.DARK_KALE),
  limeOutline: colorLooks(COLORS.DARK_KALE),
  limeOutlineFull: colorLooks(COLORS.LIME, COLORS.KALE),
  limeOnGreen: colorLooks(COLORS.LIME),
  kale: colorLooks(COLORS.KALE, COLORS.KALE, KALE.LIGHT),
  kaleLightest: colorLooks(COLORS.KALE, COLORS.KALE, KALE.LIGHT),
  forest: colorLooks(COLORS.WHITE),
  oatmeal: colorLooks(),
  quinoa: colorLooks(COLORS.TEXT_COLOR),
  light: colorLooks(COLORS.TEXT_COLOR, COLORS.SPINACH, DARK_KALE.LIGHT),
  cream: colorLooks(COLORS.CREAM, COLORS.CREAM, CREAM.LIGHT),
  outline: colorLooks(),
  white: colorLooks(COLORS.WHITE),
  black: colorLooks(COLORS.WHITE),
  muted: colorLooks(COLORS.TEXT_COLOR, COLORS.KALE, DARK_KALE.LIGHT),
  premium: colorLooks(COLORS.NEUTRAL_6),
  spinach: colorLooks(COLORS.WHITE),
  spinachMuted: colorLooks(COLORS.KALE),
  spinachOutline: colorLooks(COLORS.SPINACH, COLORS.KALE),
  khakiMuted: colorLooks(COLORS.WHITE),
};

/**
 * The background is required, since every look fills the box, if only with TRANSPARENT.
 */
type BoxLook = { backgroundColor: string; borderColor?: string; borderWidth?: number };

/**
 * Without a border color, the border keys are missing instead of undefined. An undefined key would
 * overwrite the transparent border when the look is spread over `baseStyle`.
 */
function fill(backgroundColor: string, borderColor?: string): BoxLook {
  return borderColor ? { backgroundColor, borderColor, borderWidth: 1 } : { backgroundColor };
}

/**
 * One object shared by all palettes that don't bring their own disabled box, so it must not be
 * changed in place.
 */
const DISABLED = fill(DARK_KALE.LIGHTEST);

/**
 * A palette passes a third look if its disabled box should differ from the shared one. `lime`
 * passes the same fill three times: its box never changes, and only the content color, from
 * DARK_KALE to DARK_KALE.DARK, shows that it is disabled.
 */
function boxLooks(rest: BoxLook, pressed: BoxLook, disabled = DISABLED) {
  return { rest, pressed, disabled };
}

/** The background and border of a button. */
export const boxStyles: Readonly<Record<ButtonPalette, StateLooks<'pressed' | 'disabled', BoxLook>>> = {
  primary: boxLooks(fill(COLORS.KALE), fill(COLORS.SPINACH)),
  primaryLime: boxLooks(fill(COLORS.KALE), fill(COLORS.SPINACH)),
  primaryOutline: boxLooks(
    fill(KALE.LIGHTEST, COLORS.KALE),
    fill(KALE.LIGHTER, COLORS.KALE),
    fill(DARK_KALE.LIGHTEST, DARK_KALE.LIGHTEST),
  ),
  secondary: boxLooks(fill(TRANSPARENT, COLORS.DARK_KALE), fill(KALE.LIGHTER, COLORS.KALE)),
  sweetCorn: boxLooks(fill(COLORS.SWEET_CORN, COLORS.DARK_KALE), fill(COLORS.SWEET_CORN, COLORS.KALE)),
  caution: boxLooks(fill(TRANSPARENT, COLORS.CAUTION), fill(CAUTION.LIGHTER, COLORS.CAUTION)),
  cautionFill: boxLooks(fill(CAUTION.LIGHTER, COLORS.CAUTION), fill(CAUTION.LIGHT, COLORS.CAUTION)),
  lime: boxLooks(fill(COLORS.LIME), fill(COLORS.LIME), fill(COLORS.LIME)),
  limeOutline: boxLooks(fill(COLORS.LIME, COLORS.DARK_KALE), fill(COLORS.LIME_HOVER, COLORS.DARK_KALE)),
  limeOutlineFull: boxLooks(fill(COLORS.KALE, COLORS.LIME), fill(COLORS.LIME_HOVER, COLORS.LIME)),
  limeOnGreen: boxLooks(fill(COLORS.KALE), fill(COLORS.SPINACH)),
  kale: boxLooks(fill(TRANSPARENT, COLORS.KALE), fill(KALE.LIGHTER, COLORS.KALE)),
  kaleLightest: boxLooks(fill(KALE.LIGHTEST), fill(KALE.LIGHTER)),
  forest: boxLooks(fill(COLORS.FOREST), fill(COLORS.SPINACH)),
  oatmeal: boxLooks(
    fill(COLORS.OATMEAL, COLORS.DARK_KALE),
    fill(COLORS.OATMEAL_HOVER, COLORS.DARK_KALE),
    fill(COLORS.OATMEAL, COLORS.DARK_KALE),
  ),
  quinoa: boxLooks(
    fill(COLORS.QUINOA, COLORS.DARK_KALE),
    fill(COLORS.QUINOA_HOVER, COLORS.DARK_KALE),
    fill(COLORS.QUINOA, COLORS.DARK_KALE),
  ),
  light: boxLooks(fill(COLORS.CREAM), fill(COLORS.CREAM), fill(COLORS.CREAM)),
  cream: boxLooks(fill(TRANSPARENT, COLORS.CREAM), fill(TRANSPARENT, COLORS.CREAM), fill(TRANSPARENT, COLORS.CREAM)),
  outline: boxLooks(
    fill(TRANSPARENT, COLORS.BLACK),
    fill(SPINACH.LIGHTEST, COLORS.BLACK),
    fill(TRANSPARENT, COLORS.CHARCOAL),
  ),
  white: boxLooks(fill(TRANSPARENT, COLORS.WHITE), fill(KALE.LIGHTER, COLORS.WHITE)),
  black: boxLooks(fill(COLORS.BLACK), fill(COLORS.CHARCOAL)),
  muted: boxLooks(fill(DARK_KALE.ALMOST_TRANSPARENT, TRANSPARENT), fill(DARK_KALE.LIGHTEST, TRANSPARENT)),
  premium: boxLooks(fill(COLORS.OLIVE, COLORS.WHITE), fill(KALE.LIGHTER, COLORS.WHITE)),
  spinach: boxLooks(fill(COLORS.SPINACH, TRANSPARENT), fill(SPINACH.DARKER, TRANSPARENT)),
  spinachMuted: boxLooks(fill(SPINACH.NEAR_LIGHTEST, TRANSPARENT), fill(SPINACH.LIGHTER, TRANSPARENT)),
  spinachOutline: boxLooks(fill(COLORS.WHITE, COLORS.SPINACH), fill(SPINACH.DARKER, TRANSPARENT)),
  khakiMuted: boxLooks(fill(KHAKI.LIGHTER, TRANSPARENT), fill(KHAKI.LIGHTEST, TRANSPARENT)),
};

/**
 * With `box-only`, touches go to the Pressable itself and never to its children, so a
 * `rightElement` can't take presses of its own. The radius matches that of the visible box.
 */
const styles = StyleSheet.create({
  pressable: { display: 'flex', borderRadius: RADIUS['3xLarge'], pointerEvents: 'box-only', ...focusRing },
});
