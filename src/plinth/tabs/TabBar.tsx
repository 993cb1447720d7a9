/*
 * Draws a row of tabs from data and marks the one whose id equals the active id. It keeps no
 * selection: the caller must pass the new id back after onChange.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { Tab } from './Tab';
import { TabBarContainer } from './TabBarContainer';
import type { TabItem } from './TabItem';
import { type TabPalette, tabPalettes } from './tabPalettes';

export type TabBarProps = {
  tabs: readonly TabItem[];
  /**
   * Without a match, no tab is active.
   */
  activeTabId?: string;
  onChange: (id: string) => void;
  palette?: TabPalette;
  style?: StyleProp<ViewStyle>;
};

export function TabBar({ tabs, activeTabId, onChange, palette = 'primary', style }: TabBarProps) {
  return (
    <TabBarContainer style={[{ borderBottomColor: tabPalettes[palette].border }, style]}>
      {tabs.map((tab) => (
        <Tab key={tab.id} {...tab} isActive={tab.id === activeTabId} onPress={onChange} palette={palette} />
      ))}
    </TabBarContainer>
  );
}
