import type { KeyboardEvent } from 'react';

import { webOnlyProps } from '@/device/platform/webOnlyProps';

const STEPS: Readonly<Record<string, number>> = { ArrowUp: -1, ArrowDown: 1 };

/** For the view around a list: the arrow keys, which only a browser has, go one row up or down. */
export function getArrowKeyProps(moveBy: (step: number) => void): object {
  const handleKey = (event: KeyboardEvent) => {
    const step = STEPS[event.key];
    if (!step) return;
    event.preventDefault();
    moveBy(step);
  };
  return webOnlyProps({ onKeyDown: handleKey });
}
