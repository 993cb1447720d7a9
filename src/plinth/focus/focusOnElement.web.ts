import type { RefObject } from 'react';
import type { HostInstance } from 'react-native';

/** Moves the focus to an element. In a browser, the keyboard and the screen reader share it. */
export function focusOnElement(ref: RefObject<HostInstance | null>): void {
  ref.current?.focus();
}
