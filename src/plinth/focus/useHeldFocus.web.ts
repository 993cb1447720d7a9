import { type RefObject, useInsertionEffect, useLayoutEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';

import { checkIfInReach } from './findControls';
import { focusOnBeginning } from './focusOnBeginning';
import { prepareSuccessor } from './prepareSuccessor';
import { turnTabRound } from './turnTabRound';

function focus(element: Element | null): void {
  if (element instanceof HTMLElement) element.focus({ preventScroll: true });
}

/**
 * Keeps the keyboard's focus in a region. Afterwards it returns to the control that had it before, unless the region
 * `staysOpen` without holding it.
 */
export function useHeldFocus(
  region: RefObject<HostInstance | null>,
  isHeld: boolean,
  { staysOpen = false } = {},
): void {
  const opener = useRef<Element>(null);
  /** The control in the region that had the focus last. It gets the focus back when the region is in front again. */
  const latest = useRef<Element>(null);

  // An insertion effect runs before a field in the region can take the focus itself.
  useInsertionEffect(() => {
    if (isHeld) opener.current = document.activeElement;
  }, [isHeld]);

  useLayoutEffect(() => {
    const element: unknown = region.current;
    if (!isHeld || !(element instanceof HTMLElement)) return;
    const handleKey = (event: KeyboardEvent) => turnTabRound(event, element);
    element.addEventListener('keydown', handleKey);

    // Both steps wait until the whole page is drawn, since elements that were unreachable can take the focus only then.
    // A region that closes at the same moment returns the focus first.
    queueMicrotask(() => {
      if (!opener.current?.isConnected) opener.current = document.activeElement;
      if (element.contains(document.activeElement)) return;
      if (latest.current?.isConnected) focus(latest.current);
      else if (element.hasAttribute('aria-label')) focus(element);
      else focusOnBeginning(element);
    });
    return () => {
      element.removeEventListener('keydown', handleKey);
      if (element.contains(document.activeElement)) latest.current = document.activeElement;
      const findSuccessor = opener.current?.matches(':not(body)') ? prepareSuccessor(opener.current) : undefined;
      const checkIfLost = () => {
        const current = document.activeElement;
        return !current || current === document.body || element.contains(current);
      };
      queueMicrotask(() => {
        if ((staysOpen && element.isConnected) || !checkIfLost()) return;
        if (findSuccessor && opener.current && checkIfInReach(opener.current)) return focus(opener.current);
        // The opener has gone, or the region opened with its page. Another region that opens now goes first.
        queueMicrotask(() => {
          if (!checkIfLost()) return;
          const successor = findSuccessor?.();
          if (successor) focus(successor);
          else focusOnBeginning();
        });
      });
    };
  }, [region, isHeld, staysOpen]);
}
