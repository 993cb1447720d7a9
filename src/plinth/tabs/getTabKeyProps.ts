import type { KeyboardEvent } from 'react';

import { webOnlyProps } from '@/device/platform/webOnlyProps';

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
