import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { HostInstance } from 'react-native';

/** The open regions, the latest last. */
const openRegions: Element[] = [];

/** The Escape key closes the region that opened last, unless another page covers it. */
export function useCloseRequest(region: RefObject<HostInstance | null>, isOpen: boolean, close?: () => void): void {
  const handleEscape = useEffectEvent((event: KeyboardEvent) => {
    event.preventDefault();
    close?.();
  });

  useEffect(() => {
    const element: unknown = region.current;
    if (!isOpen || !(element instanceof Element)) return;
    const handleKey = (event: KeyboardEvent) => {
      if (event.key !== 'Escape' || event.defaultPrevented || event.isComposing || event.repeat) return;
      const onTop = openRegions.findLast((open) => !open.closest('[inert]'));
      if (onTop === element) handleEscape(event);
    };
    openRegions.push(element);
    document.addEventListener('keydown', handleKey);
    return () => {
      openRegions.splice(openRegions.indexOf(element), 1);
      document.removeEventListener('keydown', handleKey);
    };
  }, [region, isOpen]);
}
