import type { KeyboardEvent } from 'react';

import { webOnlyProps } from '@/device/platform/platform';

export type TabItem = {
  /** The tab's id, which is also the id of its element. */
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
  /** Called with the tab's id, unless it is already open. */
  onOpen?: (id: string) => void;
};

/** The props that make a pressable a tab for screen readers. */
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

/** The position to which each key leads. Beyond the last tab comes the first, and the other way round. */
const targets: Readonly<Record<string, (position: number, count: number) => number>> = {
  ArrowLeft: (position, count) => (position - 1 + count) % count,
  ArrowRight: (position, count) => (position + 1) % count,
  Home: () => 0,
  End: (_, count) => count - 1,
};

/** Props for the row around the tabs: the arrow keys move from tab to tab and, with `opens`, open each one. */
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
