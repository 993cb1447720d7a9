import type { RefObject } from 'react';
import type { HostInstance } from 'react-native';

/** A browser has one focus for the keyboard and the screen reader. */
export function focusOnElement(ref: RefObject<HostInstance | null>): void {
  ref.current?.focus();
}
