/*
 * Draws a link as two nested texts: the outer one carries colour and underline, the inner one the
 * focus, the role and the press. The hover and focus state is read from the inner text and comes
 * back as the outer one's colour. A press runs the caller's handler first and then opens the
 * address, if there is one. Without either, or when disabled, the link gets no role, `href` or
 * handler, and only its look remains.
 */
import { type ComponentRef, useRef } from 'react';
import { type GestureResponderEvent, Text } from 'react-native';

import { getLinkWebAttributes, webOnlyProps, webOnlyStyles } from '@/device/platform/platform';

import { separateTexts } from '../text/separateTexts';
import { BodyText, type BodyTextProps } from '../text/texts';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { OPACITY } from '../theme/opacity';
import { getStateLook, type PressableState, usePressableState } from '../theme/pressables';
import { openWebPage } from './openWebPage';

export type TextLinkProps = Omit<BodyTextProps, 'ref' | 'onPress'> & {
  /** A page that opens over the app. "#" means that there is none. */
  href?: string;
  /** Runs before the page opens. */
  onPress?: (event: GestureResponderEvent) => void;
  /**
   * Adds web attributes to the inner text. The press itself takes the same path with or without
   * it.
   */
  newTab?: boolean;
  /** Whether the link leads to the current page. */
  active?: boolean;
  palette?: LinkPalette;
  /** Whether it opens a dialog. */
  accessibilityHasPopup?: boolean;
};

/** A link inside a text. Without an address and a handler, the element around it gets the presses. */
export function TextLink({
  href = '#',
  onPress,
  newTab = false,
  disabled = false,
  active = false,
  palette = 'primary',
  underline = true,
  style,
  testID,
  role,
  accessibilityRole = 'link',
  tabIndex,
  accessibilityLabel,
  accessibilityHint,
  accessibilityHasPopup,
  children,
  ...props
}: TextLinkProps) {
  // Ties the state to the inner text, the element that takes focus and presses.
  const anchor = useRef<ComponentRef<typeof Text>>(null);
  const state = usePressableState(anchor);
  // An empty address counts as none, just like "#", so neither reaches `openWebPage`.
  const hasAddress = href !== '' && href !== '#';
  // True for an address without a handler too: `press` is then still attached, and opens the page.
  const hasOnPress = !disabled && (hasAddress || onPress !== undefined);

  // `preventDefault` has to come before the `await`: a browser decides on following the `href` as
  // soon as the event is over, and would leave the app's page. It is also called for "#", which
  // would otherwise change the address and scroll.
  const press = async (event: GestureResponderEvent) => {
    onPress?.(event);
    event.preventDefault();
    if (hasAddress) await openWebPage(href);
  };

  return (
    <BodyText
      {...props}
      underline={underline}
      accessibilityState={{ disabled }}
      style={[getConditionalStyles(state, palette, { hasOnPress, active, disabled }), underlineOffset, style]}
    >
      <Text
        ref={anchor}
        testID={testID}
        tabIndex={tabIndex}
        accessibilityLabel={accessibilityLabel}
        accessibilityHint={accessibilityHint}
        aria-disabled={disabled || undefined}
        style={[focusRing, disabled && notAllowed]}
        {...webOnlyProps({ 'aria-haspopup': accessibilityHasPopup ? 'dialog' : undefined })}
        {...(newTab && getLinkWebAttributes())}
        // With `href`, a browser's keyboard can reach and press the link. `onPress` still handles the press.
        {...(hasOnPress && { ...webOnlyProps({ href }), role, accessibilityRole, onPress: press })}
      >
        {separateTexts(children)}
      </Text>
    </BodyText>
  );
}

const underlineOffset = webOnlyStyles({ textUnderlineOffset: 3 });

const notAllowed = webOnlyStyles({ cursor: 'not-allowed' });

/**
 * The keys are the palette names that callers can use, so a new entry here extends `LinkPalette`
 * as well. Only `primary` tells focus from hover by colour.
 */
const paletteStyles = {
  primary: { rest: COLORS.TEXT_COLOR, hovered: COLORS.SPINACH, focused: COLORS.NEUTRAL_2 },
  primaryWithCautionHover: { rest: COLORS.TEXT_COLOR, hovered: COLORS.CAUTION, focused: COLORS.CAUTION },
  kale: { rest: COLORS.KALE, hovered: COLORS.KALE_HOVER, focused: COLORS.KALE_HOVER },
  'sweet-corn': { rest: COLORS.SWEET_CORN, hovered: COLORS.SQUASH, focused: COLORS.SQUASH },
  white: { rest: COLORS.WHITE, hovered: COLORS.SWEET_CORN, focused: COLORS.SWEET_CORN },
  caution: { rest: COLORS.CAUTION, hovered: OPACITY.CAUTION.DARK, focused: OPACITY.CAUTION.DARK },
} as const;

/**
 * Shared by the palettes: a disabled or active link looks the same in each of them.
 */
const generalStyles = { disabled: OPACITY.DARK_KALE.LIGHT, active: COLORS.SPINACH } as const;

export type LinkPalette = keyof typeof paletteStyles;

type LinkFlags = { hasOnPress: boolean; active: boolean; disabled: boolean };

export function getConditionalStyles(
  { isFocused, isHovered }: Pick<PressableState, 'isFocused' | 'isHovered'>,
  palette: LinkPalette,
  { hasOnPress, active, disabled }: LinkFlags,
) {
  const looks = { ...paletteStyles[palette], ...generalStyles };
  // Focus and hover count only when there is something to press. A hovered `caution` link without
  // a handler or address therefore keeps its `rest` colour, and does not promise a press that does
  // nothing.
  const states = { disabled, active, focused: hasOnPress && isFocused, hovered: hasOnPress && isHovered };
  return { color: getStateLook(looks, states) };
}
