/*
 * Provides the row around tabs, with the tab list role, the key handling from getTabKeyProps and a
 * line along the bottom.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { getTabKeyProps } from './getTabKeyProps';

export type TabBarContainerProps = { style?: StyleProp<ViewStyle>; children?: ReactNode };

/**
 * The caller's style comes last, so its border colour replaces the gray, as TabBar does with its
 * palette.
 */
export function TabBarContainer({ style, children }: TabBarContainerProps) {
  return (
    <View role="tablist" {...getTabKeyProps({ opens: true })} style={[styles.row, style]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: SIZES[1],
    borderBottomWidth: 1,
    borderBottomColor: COLORS.GRAY,
  },
});
