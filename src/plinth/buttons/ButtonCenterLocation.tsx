/*
 * Draws a round button with a target icon for a map. The caller's style and remaining props go to
 * the wrapper, which places the button, while the press handler, `disabled` and the spoken texts
 * go to the Button inside.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { ELEVATIONS } from '../theme/elevations';
import { SIZES } from '../theme/sizes';
import { Button, type ButtonProps } from './Button';

export const DEFAULT_A11Y_LABEL = 'Center map';
export const DEFAULT_A11Y_HINT = 'Centers map to user location';

type ButtonCenterLocationProps = ComponentProps<typeof View> & Pick<ButtonProps, 'onPress' | 'disabled'>;

export function ButtonCenterLocation({
  onPress,
  disabled,
  style,
  accessibilityLabel = DEFAULT_A11Y_LABEL,
  accessibilityHint = DEFAULT_A11Y_HINT,
  ...props
}: ButtonCenterLocationProps) {
  return (
    <View {...props} style={[styles.wrapper, style]}>
      <Button
        palette="light"
        size="large"
        centerIcon="IconTarget"
        onPress={onPress}
        disabled={disabled}
        accessibilityLabel={accessibilityLabel}
        accessibilityHint={accessibilityHint}
        style={styles.button}
      />
    </View>
  );
}

/**
 * Width and height are both SIZES[10], and the radius is as large, which makes a circle. The
 * numeric `height` also replaces the height of the large size when Button works out its touch
 * reach.
 */
const styles = StyleSheet.create({
  wrapper: { width: SIZES[10] },
  button: { ...ELEVATIONS[8], height: SIZES[10], borderRadius: SIZES[10], paddingHorizontal: 0 },
});
