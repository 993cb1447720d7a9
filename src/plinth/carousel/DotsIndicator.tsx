/*
 * Draws a row of dots, one for each item, with the active one in its own colour. It keeps no state
 * and takes no presses.
 */
import { StyleSheet, View } from 'react-native';

import { SIZES } from '../theme/sizes';
import { dotColors } from './dotColors';

export type DotsIndicatorProps = { active: number; length: number; activeColor?: string; inactiveColor?: string };

/** Shows which of many is in view. */
export function DotsIndicator({
  active,
  length,
  activeColor = dotColors.active.idle,
  inactiveColor = dotColors.inactive.idle,
}: DotsIndicatorProps) {
  // The index counts from 0, so active 2 colours the third dot. An index outside the row colours
  // none, and a length of 0 leaves the row empty.
  return (
    <View aria-hidden style={styles.row}>
      {Array.from({ length }, (_, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is nothing but its position
          key={index}
          style={[styles.dot, { backgroundColor: index === active ? activeColor : inactiveColor }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: SIZES[2] },
  dot: { width: SIZES[2], height: SIZES[2], borderRadius: SIZES[2] },
});
