/*
 * Lays out children in a column, each wrapped in its own view. The children are flattened first,
 * so the index that decides on dividers counts visible items.
 */
import type { ComponentProps, ReactNode } from 'react';
import { type ColorValue, View } from 'react-native';

import { COLORS } from '../theme/colors';
import { getItems, getListRoles, useGap } from './stackProps';

export type VStackProps = ComponentProps<typeof View> & {
  /** The space between neighbours, in px. A divider is in its middle. */
  gap?: number;
  hasDivider?: boolean;
  dividerColor?: ColorValue;
  /** Drawn after every child, including the last. */
  divider?: ReactNode;
};

/** Items below each other. */
export function VStack({
  gap: givenGap,
  hasDivider = false,
  dividerColor = COLORS.GRAY,
  divider,
  style,
  children,
  ...props
}: VStackProps) {
  const wholeGap = useGap(givenGap);
  // A line needs space on both sides: half as padding above it, half as the list's gap below it,
  // so a gap of 16 becomes 8 and 8. The breakpoint's gutter is not halved, but used whole on each
  // side.
  const gap = hasDivider && givenGap !== undefined ? wholeGap / 2 : wholeGap;
  const roles = getListRoles(props);
  const items = getItems(children);
  const dividedStyle = { borderBottomWidth: 1, borderBottomColor: dividerColor, paddingBottom: gap };
  return (
    <View role={roles.list} {...props} style={[{ gap }, style]}>
      {items.map(({ key, child }, index) => (
        <View key={key} role={roles.item} style={hasDivider && index < items.length - 1 && dividedStyle}>
          {child}
          {divider}
        </View>
      ))}
    </View>
  );
}
