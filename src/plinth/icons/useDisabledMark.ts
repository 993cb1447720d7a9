import { type RefObject, useEffect } from 'react';

/** Browsers' pressables say that they are disabled only when they take no presses; this one says it all the same. */
export function useDisabledMark(ref: RefObject<unknown>, isMarked: boolean): void {
  useEffect(() => {
    const element = ref.current;
    if (!isMarked || typeof Element === 'undefined' || !(element instanceof Element)) return;
    element.setAttribute('aria-disabled', 'true');
    return () => element.removeAttribute('aria-disabled');
  }, [ref, isMarked]);
}
