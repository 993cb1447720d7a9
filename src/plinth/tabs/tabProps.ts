import type { KeyboardEvent } from 'react';

import { webOnlyProps } from '@/device/platform/platform';

export type TabItem = {
  /** Also the element's own id. */
  id: string;
  /** The id of the panel that the tab opens. */
  panelId: string;
  label: string;
  'aria-label'?: string;
  isDisabled?: boolean;
  /** Shares the row's width with the others. A bar of tab buttons decides this for all of them. */
  isFluid?: boolean;
};

type TabState = Omit<TabItem, 'isFluid' | 'label'> & {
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

const TABS = '[role="tab"]:not([aria-disabled="true"])';

/** Where each key leads from a position among so many tabs: past one end begins the other. */
const targets: Readonly<Record<string, (position: number, count: number) => number>> = {
  ArrowLeft: (position, count) => (position - 1 + count) % count,
  ArrowRight: (position, count) => (position + 1) % count,
  Home: () => 0,
  End: (_, count) => count - 1,
};

/** For the row around tabs: the arrow keys, which only a browser has, go from tab to tab and open it if asked to. */
export function getTabKeyProps({ opens }: { opens: boolean }): object {
  const handleKey = (event: KeyboardEvent<HTMLElement>) => {
    const tabs = [...event.currentTarget.querySelectorAll<HTMLElement>(TABS)];
    const position = tabs.findIndex((tab) => tab.matches(':focus'));
    const tab = position < 0 ? undefined : tabs[targets[event.key]?.(position, tabs.length) ?? -1];
    if (!tab) return;
    event.preventDefault();
    tab.focus();
    if (opens) tab.click();
  };
  return webOnlyProps({ onKeyDown: handleKey });
}
