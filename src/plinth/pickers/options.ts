import type { KeyboardEvent } from 'react';

import { webOnlyProps } from '@/device/platform/platform';

export type OptionValue = string | number;

/** An option. Its value is unique in its list. */
export type Option<Value extends OptionValue = OptionValue> = { value: Value; label: string };

/** Lists of options by the name of their group. */
export type OptionGroups<Value extends OptionValue = OptionValue> = Readonly<Record<string, readonly Option<Value>[]>>;

/** Joins a control's name and its current value to one name for the screen reader. */
export function getSpokenLabel(...parts: readonly (string | undefined)[]): string {
  return parts.filter(Boolean).join(', ');
}

const STEPS: Readonly<Record<string, number>> = { ArrowUp: -1, ArrowDown: 1 };

/** Props for the view around a list: the arrow keys move one row up or down. Only browsers have these keys. */
export function getArrowKeyProps(moveBy: (step: number) => void): object {
  const handleKey = (event: KeyboardEvent) => {
    const step = STEPS[event.key];
    if (!step) return;
    event.preventDefault();
    moveBy(step);
  };
  return webOnlyProps({ onKeyDown: handleKey });
}
