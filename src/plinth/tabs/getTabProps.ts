import { webOnlyProps } from '@/device/platform/webOnlyProps';

import type { TabItem } from './TabItem';

export type TabState = Omit<TabItem, 'isFluid' | 'label'> & {
  isActive: boolean;
  /** Is told the id of a tab that is not open yet. */
  onOpen?: (id: string) => void;
};

/** What makes a pressable a tab for everybody who does not see it. */
export function getTabProps({ id, panelId, isActive, isDisabled = false, onOpen, ...tab }: TabState) {
  return {
    id,
    role: 'tab',
    'aria-label': tab['aria-label'],
    'aria-selected': isActive,
    disabled: isDisabled,
    onPress: () => !isActive && onOpen?.(id),
    ...webOnlyProps({ 'aria-controls': panelId }),
  } as const;
}
