import { act } from '@testing-library/react';

/** Gives the window of a test another size. */
export function setWindowSize(width: number, height = 800): void {
  Object.defineProperties(document.documentElement, {
    clientWidth: { configurable: true, value: width },
    clientHeight: { configurable: true, value: height },
  });
  act(() => window.dispatchEvent(new Event('resize')));
}
