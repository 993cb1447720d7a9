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
