import { type RefObject, useEffect } from 'react';

import { getBrowserElement } from '@/device/platform/platform';

/** Browsers' pressables say that they are disabled only when they take no presses; this one says it all the same. */
export function useDisabledMark(ref: RefObject<unknown>, isMarked: boolean): void {
  useEffect(() => {
    const element = getBrowserElement(ref.current);
    if (!isMarked || !element) return;
    element.setAttribute('aria-disabled', 'true');
    return () => {
      // By now the pressable may say it by itself.
      if (!element.matches(':disabled')) element.removeAttribute('aria-disabled');
    };
  }, [ref, isMarked]);
}
