import { type RefObject, useInsertionEffect, useLayoutEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';

import { getBrowserElement } from '@/device/platform/platform';

import { canTakeFocus, findControls } from './findControls';

/**
 * For a region that closes by itself or by its own button. It returns the keyboard's focus to the control that had it
 * before, or else to the nearest control. Pass the returned ref to the region. On a phone, the screen reader does this
 * by itself.
 */
export function useReturnedFocus(isOpen = true): RefObject<HostInstance | null> {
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
      const surroundings = getAncestors(element);
      const page = element.parentElement?.closest('main, [role="dialog"], [role="region"]');
      // By then the new content is there, and may already have the focus.
      queueMicrotask(() => {
        const current = document.activeElement;
        if (current && current !== document.body && !element.contains(current)) return;
        // If the page around it has gone, too, the page below returns the focus to its own control.
        if (page?.isConnected === false) return;
        getReturnTarget(origin.current, surroundings, element)?.focus({ preventScroll: true });
      });
    };
  }, [isOpen]);

  return region;
}

function getAncestors(element: Element): Element[] {
  const parent = element.parentElement;
  return parent ? [parent, ...getAncestors(parent)] : [];
}

function getReturnTarget(origin: Element | null, surroundings: Element[], left: Element): HTMLElement | undefined {
  if (origin instanceof HTMLElement && origin.isConnected && canTakeFocus(origin)) return origin;
  for (const element of surroundings) {
    const control = element.isConnected && findControls(element).find((found) => !left.contains(found));
    if (control) return control;
  }
  return undefined;
}
