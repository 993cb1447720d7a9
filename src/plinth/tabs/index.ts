export type { TabPalette } from './Tabs';
export {
  Tab,
  TabBar,
  TabBarContainer,
  type TabBarContainerProps,
  type TabBarProps,
  TabButton,
  TabButtonBar,
  type TabButtonBarProps,
  type TabButtonProps,
  TabPanel,
  type TabPanelProps,
  type TabProps,
  Tabs,
} from './Tabs';
export type { TabItem } from './tabProps';
