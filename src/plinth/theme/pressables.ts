import { type RefObject, useEffect, useState } from 'react';
import type { AccessibilityState, ViewStyle } from 'react-native';

import { getBrowserElement } from '@/device/platform/platform';

import { keepStyle } from './keepStyle';

const REST = { isHovered: false, isActive: false, isFocused: false };

/** How each event changes the element's state. */
const CHANGES: Readonly<Record<string, Partial<typeof REST>>> = {
  pointerenter: { isHovered: true },
  pointerleave: { isHovered: false, isActive: false },
  pointerdown: { isActive: true },
  pointerup: { isActive: false },
  pointercancel: { isHovered: false, isActive: false },
  focus: { isFocused: true },
  blur: { isFocused: false, isActive: false },
};

export type PressableState = typeof REST & { isInteracting: boolean };

/**
 * Follows the pointer and the focus on an element that doesn't report its own state, such as a link inside a text. On a
 * phone, it always returns the state at rest: use a `Pressable` there.
 */
export function usePressableState(ref: RefObject<unknown>): PressableState {
  const [state, setState] = useState(REST);

  useEffect(() => {
    const element = getBrowserElement(ref.current);
    if (!element) return;
    const listening = new AbortController();
    for (const [event, change] of Object.entries(CHANGES)) {
      element.addEventListener(event, () => setState((previous) => ({ ...previous, ...change })), {
        signal: listening.signal,
      });
    }
    return () => listening.abort();
  }, [ref]);

  return { ...state, isInteracting: state.isHovered || state.isActive };
}

/** The same state as separate props, which both phones and browsers understand. Browsers ignore the record. */
export function getAriaState({ busy, checked, disabled, expanded, selected }: AccessibilityState = {}) {
  return {
    'aria-busy': busy,
    'aria-checked': checked,
    'aria-disabled': disabled,
    'aria-expanded': expanded,
    'aria-selected': selected,
  };
}

/** Removes the press handlers of a busy button. `disabled` would make a browser take the focus away. */
export const withoutPresses = {
  onPress: undefined,
  onPressIn: undefined,
  onPressOut: undefined,
  onLongPress: undefined,
} as const;

/** The look at rest, and for each state in which it differs. */
export type StateLooks<State extends string, Look> = Readonly<Partial<Record<State | 'rest', Look>>>;

/**
 * The look for the first state that holds: the caller lists them by rank, such as disabled before pressed. A state
 * without a look of its own changes nothing, and a palette that does not exist has none at all.
 */
export function getStateLook<State extends string, Look>(
  looks: StateLooks<State, Look> | undefined,
  states: Readonly<Partial<Record<State, boolean>>>,
): Look | undefined {
  for (const state in states) {
    if (states[state] && looks?.[state] !== undefined) return looks[state];
  }
  return looks?.rest;
}

/** The size that a thumb needs, in px, even if the drawn element is smaller. */
const TOUCH_SIZE = 44;

/**
 * Lets a low control take touches all around itself without moving its neighbours. `hitSlop` would do the same, but a
 * browser does not know it.
 */
export function getTouchReach(drawnHeight: number, hasWidth = false): ViewStyle {
  return keepStyle(`touch reach ${drawnHeight} ${hasWidth}`, () => {
    const reach = Math.max(0, (TOUCH_SIZE - drawnHeight) / 2);
    // A given width applies to the whole control. With padding at the sides, the drawn part would be narrower.
    return hasWidth ? { paddingVertical: reach, marginVertical: -reach } : { padding: reach, margin: -reach };
  });
}
