import { act, renderHook } from '@testing-library/react';
import { AppState } from 'react-native';

import { useAutoAdjustBrightness } from './useAutoAdjustBrightness';

let mockBrightness = 0.3;
jest.mock('expo-brightness', () => ({
  isAvailableAsync: async () => true,
  getBrightnessAsync: async () => mockBrightness,
  setBrightnessAsync: async (value: number) => {
    mockBrightness = value;
  },
  restoreSystemBrightnessAsync: async () => {},
}));

it('is bright only while it shows, and gives the guest their own brightness back', async () => {
  const addListener = jest.spyOn(AppState, 'addEventListener');
  const { rerender, unmount } = renderHook((isEnabled) => useAutoAdjustBrightness({ isEnabled, brightness: 1 }), {
    initialProps: true,
  });
  const goTo = (state: 'active' | 'background') =>
    act(() => {
      jest.spyOn(AppState, 'currentState', 'get').mockReturnValue(state);
      addListener.mock.calls[0]?.[1](state);
    });
  const settle = () => act(() => new Promise((resolve) => setTimeout(resolve)));
  await settle();
  expect(mockBrightness).toBe(1);
  goTo('background');
  await settle();
  expect(mockBrightness).toBe(0.3);
  goTo('active');
  await settle();
  expect(mockBrightness).toBe(1);

  rerender(false);
  rerender(true);
  unmount();
  await settle();
  expect(mockBrightness).toBe(0.3);
});
