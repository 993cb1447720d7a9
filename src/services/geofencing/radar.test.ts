import { act, renderHook } from '@testing-library/react';
import { AppState } from 'react-native';

import { createRadarStyleURL, initializeRadarIfNeeded, radarClient } from './radar';
import { useRadarForegroundTracking } from './useRadarForegroundTracking';

const trackOnce = jest.spyOn(radarClient, 'trackOnce');
const getPermissionsStatus = jest.spyOn(radarClient, 'getPermissionsStatus');
const listen = jest.spyOn(AppState, 'addEventListener');

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
});

it('keeps the first key, also for the map', async () => {
  await initializeRadarIfNeeded('');
  expect(await createRadarStyleURL('mine')).toBe('http://localhost:4001/maps/styles/radar-default-v1?publishableKey=');
  await initializeRadarIfNeeded('first');
  await initializeRadarIfNeeded('second');
  expect(await createRadarStyleURL('mine', 'dark')).toMatch(/\/maps\/styles\/dark\?publishableKey=first$/);
});

const [entered, left] = [{ type: 'entered' }, { type: 'left' }];

it.each([
  [
    'tells what happened, in order',
    'GRANTED_BACKGROUND',
    { status: 'SUCCESS', events: [entered, left] },
    ['SUCCESS', entered, left],
  ],
  ['needs no events', 'GRANTED_FOREGROUND', { status: 'SUCCESS' }, ['SUCCESS']],
  ['respects a refusal', 'DENIED', { status: 'SUCCESS' }, []],
  ['tells of a failure', 'GRANTED_FOREGROUND', new Error('Lost'), ['ERROR']],
])('%s when it tells Radar where the guest is', async (_, permission, answer, expected) => {
  getPermissionsStatus.mockResolvedValue(permission);
  trackOnce.mockImplementation(async () => {
    if (answer instanceof Error) throw answer;
    return answer;
  });
  const news: unknown[] = [];
  const hear = (item: unknown) => void news.push(item);
  const track = { isEnabled: true, onTrackOnce: hear, onGeofenceEvent: hear };
  await act(async () => void renderHook(() => useRadarForegroundTracking(track)));
  expect(news).toEqual(expected);
});

it('tells it again when the app comes back, and never while it is switched off', async () => {
  const { rerender } = renderHook(useRadarForegroundTracking, { initialProps: { isEnabled: false } });
  const [, changeState] = listen.mock.calls[0] ?? [];
  const comeBack = async () => {
    for (const state of ['background', 'active'] as const) {
      jest.spyOn(AppState, 'currentState', 'get').mockReturnValue(state);
      await act(async () => changeState?.(state));
    }
  };
  await comeBack();
  expect(getPermissionsStatus).not.toHaveBeenCalled();

  await act(async () => rerender({ isEnabled: true }));
  expect(getPermissionsStatus).toHaveBeenCalledTimes(1);
  await comeBack();
  expect(getPermissionsStatus).toHaveBeenCalledTimes(2);
});
