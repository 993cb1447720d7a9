/*
 * Renders a pressable icon whose colors follow its state. A palette holds looks for the icon and
 * for the box behind it, and on each change that `Pressable` reports, `getBackground` and
 * `getColor` pick from them. `disabled` and `isLoading` stop presses, while `ariaDisabled` changes
 * only the look and what screen readers say. An icon smaller than a comfortable touch target gets
 * an invisible area around it that takes presses too.
 */
import { type ComponentProps, type ComponentRef, useImperativeHandle, useRef } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';

import { BusyContent } from '../motion/BusyContent';
import { canHover } from '../theme/canHover';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { linkKeyProps } from '../theme/keyProps';
import { OPACITY } from '../theme/opacity';
import { getAriaState, getStateLook, type StateLooks, withoutPresses } from '../theme/pressables';
import { RADIUS } from '../theme/radius';
import { TRANSITIONS } from '../theme/transitions';
import type { IconName } from './allIcons';
import { Icon } from './Icon';
import { useDisabledMark } from './useDisabledMark';

/**
 * The box has no look for `disabled`, because `getBackground` passes no state at all then. Focus
 * changes only the icon here; the ring around the box comes from `browserStyle`.
 */
type IconLinkLooks = {
  icon: StateLooks<'disabled' | 'pressed' | 'focused' | 'hovered', string>;
  box: StateLooks<'pressed' | 'hovered', string>;
};

const { CREAM, CHARCOAL, BLACK, KALE_HOVER, OATMEAL, WHITE, DARK_KALE } = COLORS;

const faint = { rest: OPACITY.TRANSPARENT, hovered: OPACITY.DARK_KALE.ALMOST_TRANSPARENT };

const tinted = {
  rest: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  hovered: OPACITY.DARK_KALE.LIGHTEST,
  pressed: OPACITY.DARK_KALE.LIGHTER,
};

const creamIcon = { rest: CREAM, disabled: OPACITY.DARK_KALE.LIGHTER };

/**
 * Has no `rest`, so a palette that spreads it in must give its own.
 */
const oatmealPress = { hovered: OPACITY.OATMEAL.LIGHTER, pressed: OPACITY.OATMEAL.LIGHTER };

/**
 * `satisfies` checks each palette's shape and still keeps the keys literal, which
 * `IconLinkPalette` is derived from.
 */
export const iconLinkPalettes = {
  light: {
    icon: { rest: CHARCOAL, hovered: BLACK, focused: CHARCOAL, pressed: BLACK, disabled: OPACITY.DARK_KALE.LIGHT },
    box: { ...faint, pressed: OPACITY.DARK_KALE.LIGHTEST },
  },
  'light-semi-transparent': {
    icon: { rest: DARK_KALE, disabled: OPACITY.DARK_KALE.LIGHT },
    box: { rest: OPACITY.WHITE.DARKER, hovered: OPACITY.WHITE.DARKEST, pressed: WHITE },
  },
  'lighter-semi-transparent': {
    icon: { rest: WHITE, disabled: OPACITY.WHITE.LIGHT },
    box: { rest: OPACITY.WHITE.LIGHT, hovered: OPACITY.WHITE.DARK, pressed: OPACITY.WHITE.DARKER },
  },
  kale: {
    icon: creamIcon,
    box: { rest: COLORS.KALE, hovered: KALE_HOVER, pressed: KALE_HOVER },
  },
  cream: {
    icon: creamIcon,
    box: { rest: OPACITY.TRANSPARENT, hovered: OPACITY.CREAM.ALMOST_TRANSPARENT, pressed: OPACITY.CREAM.LIGHTEST },
  },
  'oatmeal-semi-transparent': {
    icon: { rest: WHITE, disabled: OPACITY.DARK_KALE.LIGHTER },
    box: { rest: OPACITY.OATMEAL.DARK, ...oatmealPress },
  },
  'oatmeal-almost-transparent': {
    icon: creamIcon,
    box: { rest: OPACITY.OATMEAL.ALMOST_TRANSPARENT, ...oatmealPress },
  },
  'dark-kale': {
    icon: { rest: DARK_KALE, hovered: BLACK, focused: CHARCOAL, pressed: BLACK, disabled: OPACITY.DARK_KALE.LIGHTER },
    box: tinted,
  },
  muted: {
    icon: { rest: CHARCOAL, hovered: BLACK, focused: CHARCOAL, pressed: BLACK, disabled: OPACITY.DARK_KALE.LIGHT },
    box: tinted,
  },
  dark: {
    icon: { rest: OATMEAL, disabled: OPACITY.OATMEAL.LIGHT },
    box: { rest: OPACITY.TRANSPARENT, hovered: OPACITY.OATMEAL.ALMOST_TRANSPARENT, pressed: OPACITY.OATMEAL.LIGHTEST },
  },
  premium: {
    icon: { rest: CREAM, disabled: OPACITY.KALE.LIGHTER },
    box: { rest: OPACITY.KALE.DARKER, hovered: OPACITY.KALE.LIGHTEST, pressed: OPACITY.KALE.LIGHTER },
  },
} as const satisfies Record<string, IconLinkLooks>;

export type IconLinkPalette = keyof typeof iconLinkPalettes;

export type IconLinkProps = Omit<ComponentProps<typeof Pressable>, 'children' | 'style' | 'disabled'> & {
  name: IconName;
  palette?: IconLinkPalette;
  /** The width of the round box. By default, it fits the icon. */
  width?: number;
  height?: number;
  /**
   * Used for both the width and the height of the icon. 0 counts as not given.
   */
  iconSize?: number;
  /** Replaces the palette's icon color in all states. */
  color?: string;
  strokeWidth?: number;
  /** Shows dots in place of the icon and ignores presses. It keeps the focus. */
  isLoading?: boolean;
  disabled?: boolean;
  /** Looks disabled, and screen readers say so, but the button takes presses, for example to explain itself. */
  ariaDisabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

type PressTarget = ComponentRef<typeof Pressable>;

/**
 * React Native itself reports only `pressed`; the browser adds the other two, hence they are
 * optional.
 */
type PressableState = { pressed: boolean; hovered?: boolean; focused?: boolean };

/**
 * The length in px that the shorter side should at least reach for touches.
 */
const TOUCH_SIZE = 44;

const ICON_SIZE = 24;

/** A round button with only an icon. */
export function IconLink({
  name,
  palette = 'light',
  width,
  height,
  iconSize,
  color,
  strokeWidth,
  isLoading = false,
  disabled = false,
  ariaDisabled = false,
  style,
  ref,
  ...props
}: IconLinkProps) {
  const target = useRef<PressTarget>(null);
  // The component needs the element itself for `useDisabledMark`, so the caller's ref is handed
  // the same element instead of being attached directly.
  useImperativeHandle(ref, () => target.current as PressTarget);
  // Covers the states that are announced as disabled while `Pressable` isn't really disabled. With
  // `disabled` set as well, the mark is off.
  useDisabledMark(target, (ariaDisabled || isLoading) && !disabled);
  const looksDisabled = disabled || ariaDisabled;
  const looks = iconLinkPalettes[palette];
  // `undefined` lets `Icon` choose its own default size, which 0 would suppress.
  const size = iconSize || undefined;
  // The shorter side decides, as one distance serves all four sides. Without any sizes, it is (44
  // - 24) / 2 = 10; with a box of 40 by 32, it is (44 - 32) / 2 = 6; a box of 48 by 48 would give
  // -2 and gets 0.
  const reach = Math.max(0, (TOUCH_SIZE - Math.min(width ?? size ?? ICON_SIZE, height ?? size ?? ICON_SIZE)) / 2);

  // A button that takes no presses or says it is disabled shouldn't react to the pointer, so its
  // box gets no state.
  const getBackground = ({ pressed, hovered = false }: PressableState) =>
    getStateLook(looks.box, looksDisabled || isLoading ? {} : { pressed, hovered: hovered && canHover });
  // Loading isn't treated as disabled here, so the dots keep the normal icon color. A given
  // `color` wins over every state.
  const getColor = ({ pressed, focused = false, hovered = false }: PressableState) =>
    color ?? getStateLook(looks.icon, { disabled: looksDisabled, pressed, focused, hovered: hovered && canHover });

  // The order of the spreads matters: callers can replace the test id or the hit slop through
  // `props`, but the announced state and the blocking of presses come later and overrule them.
  return (
    <Pressable
      ref={target}
      testID="ot-icon-link"
      accessibilityRole="button"
      hitSlop={reach}
      {...linkKeyProps}
      {...props}
      {...getAriaState({ disabled: looksDisabled || isLoading, busy: isLoading })}
      {...(isLoading && withoutPresses)}
      // On a phone, `false` would overrule `ariaDisabled`, and screen readers wouldn't call the button disabled.
      disabled={disabled || undefined}
      style={(state) => [styles.box, browserStyle, { width, height, backgroundColor: getBackground(state) }, style]}
    >
      {(state) => {
        const tint = getColor(state);
        const icon = <Icon name={name} color={tint} width={size} height={size} strokeWidth={strokeWidth} />;
        // The empty view extends `reach` px beyond the box on each side. Being a child of the
        // button, it passes its clicks on to it in a browser, where `hitSlop` has no effect.
        return (
          <>
            {isLoading ? <BusyContent color={tint}>{icon}</BusyContent> : icon}
            <View style={webOnlyStyles({ position: 'absolute', inset: -reach })} />
          </>
        );
      }}
    </Pressable>
  );
}

/**
 * Placed before the computed colors and the caller's `style`, so both can overrule it.
 */
const browserStyle = [focusRing, webOnlyStyles({ transition: TRANSITIONS.presets.colors })];

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', borderRadius: RADIUS['3xLarge'] },
});
