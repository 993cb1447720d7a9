import { createContext } from 'react';
import type { DerivedValue } from 'react-native-reanimated';

import type { IconName } from '../icons/allIcons';

export type CollapsibleOptions = { hideIcon?: boolean; iconName?: IconName };

export type CollapsibleState = {
  collapsed: boolean;
  onCollapse: () => void;
  /** From 0, collapsed, to 1, expanded. */
  transition?: DerivedValue<number>;
  options: CollapsibleOptions;
};

/** What the root tells its members, however deep they stand in it. */
export const CollapsibleContext = createContext<CollapsibleState>({
  collapsed: true,
  onCollapse: () => {},
  options: {},
});
