import { type RefObject, useEffect } from 'react';

import { getBrowserElement } from '@/device/platform/platform';

/** A browser's pressable is marked as disabled only when it ignores presses. This marks one that still takes them. */
export function useDisabledMark(ref: RefObject<unknown>, isMarked: boolean): void {
  useEffect(() => {
    const element = getBrowserElement(ref.current);
    if (!isMarked || !element) return;
    element.setAttribute('aria-disabled', 'true');
    return () => {
      // By now, the pressable may be disabled and need the mark itself.
      if (!element.matches(':disabled')) element.removeAttribute('aria-disabled');
    };
  }, [ref, isMarked]);
}
