import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { getItems, getListRoles, useGap } from './stackProps';

export type HStackProps = ComponentProps<typeof View> & {
  /** The space between neighbours and between rows, in px. */
  gap?: number;
  /** Makes all items equally wide, so that this many fill a row. */
  itemsPerRow?: number;
  itemStyle?: StyleProp<ViewStyle>;
};

/** Items side by side, which wrap into the next row. */
export function HStack({ gap: givenGap, itemsPerRow, itemStyle, style, children, ...props }: HStackProps) {
  const gap = Math.max(0, useGap(givenGap));
  const roles = getListRoles(props);
  const width = itemsPerRow ? (`${100 / itemsPerRow}%` as const) : 'auto';
  // Half a gap on either side of each item, taken back at both ends of the row: widths in per cent stay exact.
  return (
    <View style={[styles.box, { paddingHorizontal: gap / 2 }]}>
      <View role={roles.list} {...props} style={[styles.list, { marginHorizontal: -gap, rowGap: gap }, style]}>
        {getItems(children).map(({ key, child }) => (
          <View key={key} role={roles.item} style={[styles.item, { width, paddingHorizontal: gap / 2 }, itemStyle]}>
            {child}
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', flexShrink: 1 },
  list: { flexDirection: 'row', flexWrap: 'wrap' },
  item: { flexShrink: 1 },
});
