import { type RefObject, useEffect, useState } from 'react';

const REST = { isHovered: false, isActive: false, isFocused: false };

/** What each event of an element says about it. */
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
 * Follows the pointer and the focus on an element that cannot tell its own state, such as a link inside a text.
 * On a phone, where elements report to their press handlers alone, it stays at rest: a `Pressable` says more there.
 */
export function usePressableState(ref: RefObject<unknown>): PressableState {
  const [state, setState] = useState(REST);

  useEffect(() => {
    const element = ref.current;
    if (typeof EventTarget === 'undefined' || !(element instanceof EventTarget)) return;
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
