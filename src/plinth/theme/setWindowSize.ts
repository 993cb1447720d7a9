/*
 * Overrides the client size of the root element, then announces it with a resize event.
 */
import { act } from '@testing-library/react';

/** Changes the size of the test's window. */
export function setWindowSize(width: number, height = 800): void {
  // Configurable, so that the next call can define them again.
  Object.defineProperties(document.documentElement, {
    clientWidth: { configurable: true, value: width },
    clientHeight: { configurable: true, value: height },
  });
  // `act` applies the state updates that the event causes before the test goes on.
  act(() => window.dispatchEvent(new Event('resize')));
}
