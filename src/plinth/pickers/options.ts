import type { KeyboardEvent } from 'react';

import { webOnlyProps } from '@/device/platform/platform';

export type OptionValue = string | number;

/** What can be chosen. Its value tells it apart from the others in its list. */
export type Option<Value extends OptionValue = OptionValue> = { value: Value; label: string };

/** Lists of options by the name of their group. */
export type OptionGroups<Value extends OptionValue = OptionValue> = Readonly<Record<string, readonly Option<Value>[]>>;

/** One name for the screen reader out of a control's own name and what it stands for. */
export function getSpokenLabel(...parts: readonly (string | undefined)[]): string {
  return parts.filter(Boolean).join(', ');
}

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
