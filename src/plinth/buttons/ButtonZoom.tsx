/*
 * Stacks two buttons and a thin line into one control for zooming in and out. Each button takes
 * its icon and texts from a shared table, then the caller's props, then its own style. The
 * remaining props go to the wrapper.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '../theme/colors';
import { ELEVATIONS } from '../theme/elevations';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { Button, type ButtonProps } from './Button';

/**
 * Defaults that `zoomInProps` and `zoomOutProps` can replace one by one: a new
 * `accessibilityLabel` leaves icon and hint as they are.
 */
export const BUTTON_PROPS_BY_TYPE = {
  zoomIn: { centerIcon: 'IconPlus', accessibilityLabel: 'Zoom In', accessibilityHint: 'Increase zoom level' },
  zoomOut: { centerIcon: 'IconMinus', accessibilityLabel: 'Zoom Out', accessibilityHint: 'Decrease zoom level' },
} as const;

export type ButtonZoomProps = ComponentProps<typeof View> & {
  /**
   * `style` is left out because the buttons' corners must match those of the wrapper.
   */
  zoomInProps?: Omit<ButtonProps, 'style'>;
  zoomOutProps?: Omit<ButtonProps, 'style'>;
};

export function ButtonZoom({ zoomInProps, zoomOutProps, ...props }: ButtonZoomProps) {
  return (
    <View style={styles.wrapper} {...props}>
      <Button palette="light" size="large" {...BUTTON_PROPS_BY_TYPE.zoomIn} {...zoomInProps} style={styles.zoomIn} />
      <View style={styles.separator} />
      <Button palette="light" size="large" {...BUTTON_PROPS_BY_TYPE.zoomOut} {...zoomOutProps} style={styles.zoomOut} />
    </View>
  );
}

/**
 * Clears all corners first; each button then rounds only its two outer ones, so the pair meets
 * flat at the separator.
 */
const square = { height: SIZES[10], paddingHorizontal: 0, borderRadius: 0 };

const styles = StyleSheet.create({
  wrapper: { width: SIZES[10], borderRadius: RADIUS.medium, ...ELEVATIONS[8] },
  separator: { height: 1, backgroundColor: COLORS.NEUTRAL_3 },
  zoomIn: { ...square, borderTopLeftRadius: RADIUS.medium, borderTopRightRadius: RADIUS.medium },
  zoomOut: { ...square, borderBottomLeftRadius: RADIUS.medium, borderBottomRightRadius: RADIUS.medium },
});
