/*
 * Lays out one row of placeholder blocks that swing between two colors, with the blocks at odd
 * places delayed by half the swing's duration.
 */
import { StyleSheet, View } from 'react-native';

import { SIZES } from '../theme/sizes';
import { SwingingView } from './SwingingView';

type LoadingPlaceholderRowProps = {
  height: number | undefined;
  gap: number;
  columnCount: number;
  columnWidth: number | undefined;
  borderRadius: number;
  colors: readonly [string, string];
  speed: number;
};

export function LoadingPlaceholderRow(props: LoadingPlaceholderRowProps) {
  // The caller may pass an undefined height, which falls back to the default here.
  const { height = SIZES[4], gap, columnCount, columnWidth, borderRadius, colors, speed } = props;
  const [backgroundColor, foregroundColor] = colors;
  // Only undefined makes the blocks share the row equally; a given width, even 0, is used as it
  // is. With four blocks and a speed of 600, the delays below are 0, 300, 0 and 300 ms.
  const width = columnWidth === undefined ? { flex: 1 } : { width: columnWidth };
  return (
    <View style={[styles.row, { height, gap }]}>
      {Array.from({ length: columnCount }, (_, index) => (
        <SwingingView
          // biome-ignore lint/suspicious/noArrayIndexKey: blocks have nothing but their place
          key={index}
          swing={{
            from: { backgroundColor },
            to: { backgroundColor: foregroundColor },
            duration: speed,
            // Every other block runs half a sweep behind, so that light seems to wander over the row.
            delay: index % 2 ? speed / 2 : 0,
          }}
          style={[width, { backgroundColor, borderRadius }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
});
