import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { SIZES } from '../../theme/sizes';

/** The frame of the chip: the stepper stands below it. */
export function ActiveIngredientPressableContainer({ style, ...props }: ComponentProps<typeof View>) {
  // Merged into its parent, the view could not be measured.
  return <View collapsable={false} {...props} style={[styles.frame, style]} />;
}

const styles = StyleSheet.create({
  frame: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, marginRight: SIZES[1] },
});
