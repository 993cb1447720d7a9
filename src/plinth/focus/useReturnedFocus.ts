import { type RefObject, useInsertionEffect, useLayoutEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';

import { getBrowserElement } from '@/device/platform/platform';

import { checkIfInReach, PAGES } from './findControls';
import { focusOnPlace } from './focusOnBeginning';
import { prepareSuccessor } from './prepareSuccessor';

/**
 * For a region that closes by itself or by its own button. It returns the keyboard's focus to the control that had it
 * before, or else to the nearest control. Pass the returned ref to the region. On a phone, the screen reader does this
 * by itself.
 *
 * With `toPage`, the page or dialog around the region gets the focus. This is for content that other content follows, whose
 * first button must not be pressed by the same key.
 *
 * With `toFields`, only a text field gets the focus back. From a button, the tab key goes on, but the second half of a
 * double press doesn't reach it.
 */
export function useReturnedFocus(
  isOpen = true,
  { toPage = false, toFields = false } = {},
): RefObject<HostInstance | null> {
  const region = useRef<HostInstance>(null);
  const origin = useRef<Element>(null);

  // An insertion effect runs before a field in the region can take the focus itself.
  useInsertionEffect(() => {
    if (isOpen) origin.current = globalThis.document?.activeElement ?? null;
  }, [isOpen]);

  useLayoutEffect(() => {
    const element = getBrowserElement(region.current);
    if (!isOpen || !element) return;
    const rememberOrigin = ({ relatedTarget }: FocusEvent) => {
      if (relatedTarget instanceof Element && !element.contains(relatedTarget)) origin.current = relatedTarget;
    };
    element.addEventListener('focusin', rememberOrigin);
    return () => {
      element.removeEventListener('focusin', rememberOrigin);
      if (!element.contains(document.activeElement)) return;
      const findSuccessor = prepareSuccessor(element);
      const page = toPage ? element.closest<HTMLElement>(PAGES) : null;
      // By then the new content is there, and may already have the focus.
      queueMicrotask(() => {
        const current = document.activeElement;
        if (current && current !== document.body && !element.contains(current)) return;
        // If the page around it has gone, too, the page below returns the focus to its own control.
        if (page && checkIfInReach(page)) return focusOnPlace(page);
        const successor = findSuccessor(origin.current);
        successor?.focus({ preventScroll: true });
        if (toFields && !successor?.matches('input, textarea')) successor?.blur();
      });
    };
  }, [isOpen, toPage, toFields]);

  return region;
}
