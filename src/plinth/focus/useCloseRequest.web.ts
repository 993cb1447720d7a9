import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { HostInstance } from 'react-native';

import { checkIfComposing } from './checkIfComposing';
import { addOpenRegion, findTopRegion } from './openRegions';
import type { CloseRequestOptions } from './useCloseRequest';

/** The Escape key and the browser's Back close the region that opened last, unless another page covers it. */
export function useCloseRequest(
  region: RefObject<HostInstance | null>,
  isOpen: boolean,
  close?: () => void,
  { closesOnBack = close !== undefined }: CloseRequestOptions = {},
): void {
  const closeNow = useEffectEvent(() => close?.());
  const checkIfBackCloses = useEffectEvent(() => closesOnBack);

  useEffect(() => {
    const element: unknown = region.current;
    if (!isOpen || !(element instanceof Element)) return;
    const handleKey = (event: KeyboardEvent) => {
      if (event.key !== 'Escape' || event.defaultPrevented || checkIfComposing(event) || event.repeat) return;
      if (findTopRegion()?.element !== element) return;
      event.preventDefault();
      closeNow();
    };
    const removeRegion = addOpenRegion({
      element,
      close: () => closeNow(),
      checkIfBackCloses: () => checkIfBackCloses(),
    });
    document.addEventListener('keydown', handleKey);
    return () => {
      removeRegion();
      document.removeEventListener('keydown', handleKey);
    };
  }, [region, isOpen]);
}
