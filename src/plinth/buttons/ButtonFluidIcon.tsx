/*
 * Draws an icon, and over it an optional short text. One `disabled` flag picks the colors of both
 * from the palette, so they change together.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '../icons/Icon';
import { BodyText } from '../text/BodyText';
import { COLORS } from '../theme/colors';
import { getStateLook } from '../theme/getStateLook';
import { OPACITY } from '../theme/opacity';
import { SIZES } from '../theme/sizes';

/**
 * Each state has a pair of colors, because the text lies on the icon and has to stand out from it.
 */
const palettes = {
  lime: {
    rest: { icon: COLORS.LIME, text: { color: COLORS.KALE } },
    disabled: { icon: OPACITY.DARK_KALE.DARK, text: { color: COLORS.LIGHT } },
  },
} as const;

export type ButtonFluidIconProps = ComponentProps<typeof Icon> & {
  palette?: keyof typeof palettes;
  disabled?: boolean;
  /** A word or number on the icon, in its lower right corner unless it is moved. */
  iconText?: string;
  /**
   * Moves the text from its corner: positive `top` is down, positive `left` is to the right. `{
   * top: -4 }` gives a `translateY` of -4 and leaves `translateX` at 0.
   */
  iconTextOffset?: { top?: number; left?: number };
};

/**
 * The remaining props come after the defaults, so a caller's own `width`, `height` or `color`
 * wins.
 */
export function ButtonFluidIcon({
  palette = 'lime',
  disabled = false,
  iconText,
  iconTextOffset: { top = 0, left = 0 } = {},
  ...props
}: ButtonFluidIconProps) {
  const look = getStateLook(palettes[palette], { disabled });
  return (
    <View style={styles.box}>
      <Icon width={SIZES[8]} height={SIZES[8]} color={look?.icon} {...props} />
      {iconText ? (
        <View style={[styles.text, { transform: [{ translateX: left }, { translateY: top }] }]}>
          <BodyText sizeMatch={['18']} allowFontScaling={false} style={look?.text}>
            {iconText}
          </BodyText>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  text: { position: 'absolute', right: 0, bottom: 0 },
});
