export { Tab, type TabProps } from './Tab';
export { TabBar, type TabBarProps } from './TabBar';
export { TabBarContainer, type TabBarContainerProps } from './TabBarContainer';
export { TabButton, type TabButtonProps } from './TabButton';
export { TabButtonBar, type TabButtonBarProps } from './TabButtonBar';
export type { TabItem } from './TabItem';
export { TabPanel, type TabPanelProps } from './TabPanel';
export { Tabs } from './Tabs';
export type { TabPalette } from './tabPalettes';
