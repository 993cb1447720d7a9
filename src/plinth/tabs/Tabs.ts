import { Tab } from './Tab';
import { TabBar } from './TabBar';
import { TabBarContainer } from './TabBarContainer';
import { TabButtonBar } from './TabButtonBar';
import { TabPanel } from './TabPanel';

/** Switches between parts of one screen. The screen keeps the id of the open tab. */
export const Tabs = { Bar: TabBar, ButtonBar: TabButtonBar, Tab, BarContainer: TabBarContainer, Panel: TabPanel };
