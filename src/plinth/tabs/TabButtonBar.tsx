/*
 * Lays out a row of pill tabs and marks as active the one whose id equals activeTabId, while the
 * caller keeps that id and changes it in onChange.
 */
import { StyleSheet } from 'react-native';

import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import type { TabBarProps } from './TabBar';
import { TabBarContainer } from './TabBarContainer';
import { TabButton } from './TabButton';

export type TabButtonBarProps = Omit<TabBarProps, 'palette'> & {
  /** Makes the tabs share the row's width. */
  isFluid?: boolean;
};

export function TabButtonBar({ tabs, activeTabId, onChange, isFluid = false, style }: TabButtonBarProps) {
  // isFluid comes after the spread item, so the bar's value replaces a tab's own, also when it is
  // the default false.
  return (
    <TabBarContainer style={[styles.bar, style]}>
      {tabs.map(({ 'aria-label': ariaLabel, ...tab }) => (
        <TabButton
          key={tab.id}
          {...tab}
          ariaLabel={ariaLabel}
          isFluid={isFluid}
          isActive={tab.id === activeTabId}
          onChange={onChange}
        />
      ))}
    </TabBarContainer>
  );
}

const styles = StyleSheet.create({
  bar: {
    justifyContent: 'space-evenly',
    gap: SIZES[4],
    paddingBottom: SIZES[4],
    borderBottomColor: COLORS.DARK_KALE,
  },
});
