import { type RefObject, useInsertionEffect, useLayoutEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';

import { turnTabRound } from './turnTabRound';

function focus(element: Element | null): void {
  if (element instanceof HTMLElement) element.focus({ preventScroll: true });
}

/** Takes the keyboard's focus into a region, keeps it there, and gives it back to the control that had it. */
export function useHeldFocus(region: RefObject<HostInstance | null>, isHeld: boolean): void {
  const opener = useRef<Element>(null);
  /** The control inside that had it when the region let go: a layer that comes to the front again goes on there. */
  const latest = useRef<Element>(null);

  // Before a field in the region can take the focus by itself.
  useInsertionEffect(() => {
    if (isHeld) opener.current = document.activeElement;
  }, [isHeld]);

  useLayoutEffect(() => {
    const element: unknown = region.current;
    if (!isHeld || !(element instanceof HTMLElement)) return;
    const handleKey = (event: KeyboardEvent) => turnTabRound(event, element);
    element.addEventListener('keydown', handleKey);

    // Both wait until the whole page is drawn: what was out of reach can take the focus only then. What closes in the
    // same moment gives it back first.
    queueMicrotask(() => {
      if (!opener.current?.isConnected) opener.current = document.activeElement;
      if (!element.contains(document.activeElement)) focus(latest.current?.isConnected ? latest.current : element);
    });
    return () => {
      element.removeEventListener('keydown', handleKey);
      if (element.contains(document.activeElement)) latest.current = document.activeElement;
      queueMicrotask(() => {
        const current = document.activeElement;
        if (!current || current === document.body || element.contains(current)) focus(opener.current);
      });
    };
  }, [region, isHeld]);
}
