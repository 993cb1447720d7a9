import { type RefObject, useInsertionEffect, useLayoutEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';

import { getBrowserElement } from '@/device/platform/platform';

import { canTakeFocus, findControls } from './findControls';

/**
 * For what closes by itself or by its own button: gives the keyboard's focus back to where it came from, or, if that has
 * gone too, to the nearest control. The region gets the returned ref; a phone's screen reader finds its way alone.
 */
export function useReturnedFocus(isOpen = true): RefObject<HostInstance | null> {
  const region = useRef<HostInstance>(null);
  const origin = useRef<Element>(null);

  // Before a field in the region can take the focus by itself.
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
      // What takes its place is there by then, and may have taken the focus.
      queueMicrotask(() => {
        const current = document.activeElement;
        if (current && current !== document.body && !element.contains(current)) return;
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
