import { act, renderHook } from '@testing-library/react';
import { useNetworkState } from 'expo-network';
import { AppState } from 'react-native';

import { useReturn } from './useReturn';

jest.mock('expo-network', () => ({ useNetworkState: jest.fn() }));

afterEach(() => jest.restoreAllMocks());

it('hears when the app is in front again, or online again, and nothing else', () => {
  const network = jest.mocked(useNetworkState).mockReturnValue({});
  const listen = jest.spyOn(AppState, 'addEventListener');
  const onReturn = jest.fn();
  const { rerender } = renderHook(() => useReturn(onReturn));
  const goTo = (state: 'active' | 'background') =>
    act(() => {
      jest.spyOn(AppState, 'currentState', 'get').mockReturnValue(state);
      for (const [, listener] of listen.mock.calls) listener(state);
    });
  const setOnline = (isInternetReachable: boolean) => {
    network.mockReturnValue({ isInternetReachable });
    rerender();
  };
  const count = (happen: () => void) => {
    onReturn.mockClear();
    happen();
    return onReturn.mock.calls.length;
  };

  // The first report only tells the current state, so it is no return.
  expect([() => setOnline(true), () => setOnline(false), () => setOnline(true)].map(count)).toEqual([0, 0, 1]);
  expect([() => goTo('background'), () => goTo('active')].map(count)).toEqual([0, 1]);
});

it('hears a return from the memory of a browser, which freezes the page right after it was hidden', async () => {
  jest.mocked(useNetworkState).mockReturnValue({});
  const onReturn = jest.fn();
  renderHook(() => useReturn(onReturn));
  // React works as it does in a browser: not at once, but in tasks of its own.
  jest.replaceProperty(globalThis as { IS_REACT_ACT_ENVIRONMENT?: boolean }, 'IS_REACT_ACT_ENVIRONMENT', false);
  const visibility = jest.spyOn(document, 'visibilityState', 'get');
  for (const state of ['hidden', 'visible'] as const) {
    visibility.mockReturnValue(state);
    document.dispatchEvent(new Event('visibilitychange'));
    // Between the two events, only microtasks get their turn.
    await Promise.resolve();
  }
  expect(onReturn).toHaveBeenCalledTimes(1);
});
