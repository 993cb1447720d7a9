import type { ComponentProps } from 'react';
import { View } from 'react-native';

export type TabPanelProps = Omit<ComponentProps<typeof View>, 'id'> & {
  tabId: string;
  panelId: string;
  isActive: boolean;
};

/** What a tab opens. The panels of the other tabs are not there at all, so that they take no room between the rest. */
export function TabPanel({ tabId, panelId, isActive, ...props }: TabPanelProps) {
  return isActive ? <View id={panelId} role="tabpanel" aria-labelledby={tabId} {...props} /> : null;
}
