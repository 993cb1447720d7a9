/*
 * Checks which lifecycle callbacks a dialog reports, and in which order, when opening, closing,
 * window events and silence come in different sequences. Each case is a list of step names, run
 * one by one against a fresh hook.
 */
import { act, renderHook } from '@testing-library/react';

import { useModalMachineIntegration } from './useModalMachineIntegration';

function setUp() {
  const calls: string[] = [];
  const callbacks = {
    onShowing: () => calls.push('showing'),
    onShown: () => calls.push('shown'),
    onDismissing: () => calls.push('dismissing'),
    onDismissed: () => calls.push('dismissed'),
  };
  const { result, rerender } = renderHook(
    ({ visible }) => useModalMachineIntegration({ visible, animationType: 'fade', ...callbacks }),
    { initialProps: { visible: false } },
  );
  const steps = {
    open: () => rerender({ visible: true }),
    close: () => rerender({ visible: false }),
    // Stands in for the window's own report. It reads result.current at the time of the call, so
    // it uses the latest render's functions.
    windowShown: () => act(() => result.current.modalServiceHelpers.sendShowEvent()),
    windowGone: () => act(() => result.current.modalServiceHelpers.sendDismissEvent()),
    wait: () => act(() => jest.advanceTimersByTime(1000)),
  };
  return { calls, steps };
}

// The fake clock has to be in place before setUp renders the hook, or wait couldn't move the
// machine's timers.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const WHOLE_LIFE = ['showing', 'shown', 'dismissing', 'dismissed'];

it.each([
  ['an opening and a closing', ['open', 'windowShown', 'close', 'windowGone'], WHOLE_LIFE],
  ['a closing that the window never reports', ['open', 'windowShown', 'close', 'wait', 'windowGone'], WHOLE_LIFE],
  ['a closing while it opens', ['open', 'close', 'windowShown', 'windowGone'], WHOLE_LIFE],
  ['a closing before a window that never came', ['open', 'close', 'wait', 'wait'], WHOLE_LIFE],
  [
    'an opening while it closes',
    ['open', 'windowShown', 'close', 'open', 'windowGone', 'windowShown'],
    [...WHOLE_LIFE, 'showing', 'shown'],
  ],
  ['no window yet', ['open', 'wait'], ['showing']],
  ['no opening at all', ['close', 'wait'], []],
] as const)('reports each step once and in order for %s', (_, names, expected) => {
  const { calls, steps } = setUp();
  for (const name of names) steps[name]();
  expect(calls).toEqual(expected);
});
