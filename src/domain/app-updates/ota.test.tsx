/*
 * Tests the update hooks together with the real machine, while the update service and the interval
 * flag are mocked and time is faked. The hooks are rendered inside the provider, then the clock
 * moves, and the tests compare the hooks' values, the calls to the service and the reports.
 * `start` marks where the current test's reports begin, so that those of earlier tests don't
 * count.
 */
import { act, renderHook } from '@testing-library/react';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { readSentEvents } from '@/services/outside/sentEvents';

import { OtaMachineProvider, useIsLoadingOta, useOtaUpdateMachine, useStartOtaObserver } from './OtaMachineProvider';
import { otaService } from './otaService';

jest.mock('@/domain/flags/useFeatureFlag', () => ({ useFeatureFlag: jest.fn() }));
// With isFreshAtStart false, the machine goes through its launch gate, so each render begins with
// a first fetch.
jest.mock('./otaService', () => ({
  otaService: { isFreshAtStart: false, fetchUpdate: jest.fn(), restart: jest.fn() },
}));

/**
 * The machine takes these two functions when its module loads, so the tests change what they
 * answer and don't replace them.
 */
const { fetchUpdate, restart } = jest.mocked(otaService);
const minute = 60_000;
const update = { id: 'u2', targetVersion: '1.1.0' };
const never = () => new Promise<never>(() => {});

let start: number;

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  // The flag counts minutes, so the machine polls hourly until a test sets another value.
  jest.mocked(useFeatureFlag).mockReturnValue(60);
  fetchUpdate.mockReset().mockResolvedValue(undefined);
  start = readSentEvents().length;
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/**
 * AppState follows the page's visibility here, so this sends the app to the background or brings
 * it back.
 */
function show(state: DocumentVisibilityState): Promise<void> {
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
  return act(async () => void document.dispatchEvent(new Event('visibilitychange')));
}

const reports = () =>
  readSentEvents()
    .slice(start)
    .map(({ details }) => String(details[0]).replace('[OTA] ', ''));

function renderOta() {
  return renderHook(
    () => {
      useStartOtaObserver();
      return { isLoading: useIsLoadingOta(), ...useOtaUpdateMachine() };
    },
    { wrapper: OtaMachineProvider },
  );
}

it.each([
  ['finds nothing', async () => undefined, 0, 'Launch Fetch No Update'],
  ['finds an update', async () => update, 0, 'Launch Fetch Update Found'],
  ['fails', () => Promise.reject(new Error('Lost')), 0, 'Launch Fetch Failed'],
  ['never ends', never, 3000, 'Launch Gate Timed Out'],
])('lets the app start when the first look %s', async (_, answer, milliseconds, report) => {
  fetchUpdate.mockImplementation(answer);
  const { result } = renderOta();
  expect(result.current.isLoading).toBe(true);
  // At 2,999 ms the gate is still closed, and the next millisecond reaches its limit of 3,000.
  // Answers that come at once need only that last step.
  if (milliseconds > 0) await wait(milliseconds - 1);
  expect(result.current.isLoading).toBe(true);
  await wait(1);
  expect(result.current.isLoading).toBe(false);
  expect(reports()).toEqual(['Launch Gate Entered', 'Launch Fetch Started', report]);
});

it('looks again at the interval of the moment, and only while the app is in use', async () => {
  const { rerender } = renderOta();
  await wait(59 * minute);
  expect(fetchUpdate).toHaveBeenCalledTimes(1);
  await wait(2 * minute);
  expect(fetchUpdate).toHaveBeenCalledTimes(2);

  // The wait that began at about 60 minutes keeps its hour, so the new interval holds from about
  // 120 on. The count is taken at 121, and ten more minutes bring ten checks.
  jest.mocked(useFeatureFlag).mockReturnValue(1);
  rerender();
  await wait(60 * minute);
  const calls = fetchUpdate.mock.calls.length;
  await wait(10 * minute);
  expect(fetchUpdate.mock.calls.length - calls).toBe(10);

  // The wait ends after a minute, but the machine then stays in 'due'. Ten hidden minutes thus
  // lead to a single check on return, not ten.
  await show('hidden');
  await wait(10 * minute);
  expect(fetchUpdate.mock.calls.length - calls).toBe(10);
  await show('visible');
  expect(fetchUpdate.mock.calls.length - calls).toBe(11);
});

it('restarts the app once the customer agrees, and goes on without when that fails', async () => {
  fetchUpdate.mockResolvedValue(update);
  restart.mockRejectedValue(new Error('Not now'));
  const { result } = renderOta();
  await wait(1);
  expect(result.current).toMatchObject({ availableUpdate: update, updateState: { hasPendingUpdate: true } });

  act(() => result.current.send('RESTART'));
  expect(result.current.updateState).toMatchObject({ hasPendingUpdate: false, isRestartingApp: true });
  await wait(1);
  expect(result.current.updateState).toMatchObject({ isRestartingApp: false, hasFailedToRestartApp: true });
  expect(reports().slice(-2)).toEqual(['Restart Started', 'Restart Failed']);
  // The failure notice lasts 10 s, after which the machine waits for the next check.
  await wait(minute);
  expect(result.current.updateState.hasFailedToRestartApp).toBe(false);
});

it('offers an update that was put off no second time, but the one after it', async () => {
  fetchUpdate.mockResolvedValue(update);
  const { result } = renderOta();
  await wait(1);
  act(() => result.current.send('UPDATE_LATER'));
  // The second fetch brings 'u2' again, whose id is still in the context, so the machine goes back
  // to waiting.
  await wait(61 * minute);
  expect(fetchUpdate).toHaveBeenCalledTimes(2);
  expect(result.current.updateState.hasPendingUpdate).toBe(false);

  fetchUpdate.mockResolvedValue({ id: 'u3' });
  await wait(61 * minute);
  expect(result.current).toMatchObject({ availableUpdate: { id: 'u3' }, updateState: { hasPendingUpdate: true } });
});
