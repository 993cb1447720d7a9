import { act, renderHook } from '@testing-library/react';

import { getEnvVars } from '@/common/settings/getEnvVars';
import { getStoredText, setStoredText, storage } from '@/device/storage/storage';
import { flagService } from '@/services/flags/flagService';

import { OrderLaunchDarklyProvider, useLaunchDarkly, useLaunchDarklyIntegration } from './OrderLaunchDarklyProvider';
import { useFeatureFlag } from './useFeatureFlag';

jest.mock('@/common/settings/getEnvVars', () => ({ getEnvVars: jest.fn(() => ({})) }));

const radius = 'DEZO-4212-too-far-location-threshold-in-miles';
const survey = 'dezo-4626-momo-rate-order-survey-enabled';
const tips = 'DEZO-1191-permanent-dynamic-tip-values';
const guest = { customer: {}, isLoggingIn: false, hasLoggedOut: false };

/** A service that answers only when it is told to. */
let answer: () => void;
let served = {};

beforeEach(() => {
  jest.useFakeTimers();
  storage.clearAll();
  served = {};
  jest.spyOn(flagService, 'getFlags').mockImplementation(() => served);
  jest.spyOn(flagService, 'identify').mockImplementation(() => new Promise((resolve) => (answer = resolve)));
});

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

function renderFlags<Result>(readFlags: () => Result) {
  return renderHook(readFlags, { wrapper: OrderLaunchDarklyProvider }).result;
}

it.each([
  { stored: { [radius]: 5 }, says: { [radius]: 8 }, key: radius, value: 5 },
  { stored: { [radius]: 0 }, says: { [radius]: 8 }, key: radius, value: 0 },
  { stored: {}, says: { [radius]: 8 }, key: radius, value: 8 },
  { stored: {}, says: {}, key: radius, value: -1 },
  { stored: { [survey]: '' }, says: {}, key: survey, value: '' },
  // The person who edits overrides has typed a text in place of a number.
  { stored: { [radius]: 'five' }, says: { [radius]: 8 }, key: radius, value: 8 },
  { stored: { [tips]: null }, says: { [tips]: ['no', 'record'] }, key: tips, value: {} },
] as const)('reads $value with $stored stored and $says served', ({ stored, says, key, value }) => {
  served = says;
  setStoredText('FEATURE_FLAG_OVERRIDES', JSON.stringify(stored));
  expect(renderFlags(() => useFeatureFlag(key)).current).toEqual(value);
});

it.each([
  ['', false],
  ['key', true],
])('searches for places with Radar in browsers that have its key, whatever is served: "%s"', (RADAR_SDK_KEY, value) => {
  const pickup = 'dezo-4731-radar-pickup-autocomplete';
  const delivery = 'dezo-4823-enable-radar-delivery-address-predictions';
  served = { [pickup]: false, [delivery]: false };
  jest.mocked(getEnvVars).mockReturnValue({ RADAR_SDK_KEY });
  const flags = renderFlags(() => [useFeatureFlag(pickup), useFeatureFlag(delivery)]);
  expect(flags.current).toEqual([value, value]);
  jest.mocked(getEnvVars).mockReturnValue({});
});

it('keeps overrides on the device until they are cleared', () => {
  setStoredText('FEATURE_FLAG_OVERRIDES', 'no JSON');
  const flags = renderFlags(() => ({ ...useLaunchDarkly(), radius: useFeatureFlag(radius) }));
  expect(flags.current.flagOverrides).toEqual({});

  act(() => {
    flags.current.overrideFeatureFlag(radius, 5);
    flags.current.overrideFeatureFlag(survey, 'Enabled');
  });
  expect(flags.current.radius).toBe(5);
  expect(flags.current.flagOverrides).toEqual({ [radius]: 5, [survey]: 'Enabled' });

  act(() => flags.current.clearFeatureFlagOverrides());
  expect(flags.current.radius).toBe(-1);
  expect(getStoredText('FEATURE_FLAG_OVERRIDES')).toBe('{}');
});

function useProgress() {
  const { isLaunchDarklyReady, isLaunchDarklyTargetingContextSet } = useLaunchDarkly();
  return [isLaunchDarklyReady, isLaunchDarklyTargetingContextSet];
}

it('is ready as soon as the service answers, and has a context once it knows the customer', async () => {
  const { result, rerender } = renderHook(
    ({ isLoggingIn }) => {
      useLaunchDarklyIntegration({ ...guest, isLoggingIn });
      return useProgress();
    },
    { wrapper: OrderLaunchDarklyProvider, initialProps: { isLoggingIn: true } },
  );
  await act(async () => answer());
  expect(result.current).toEqual([true, false]);

  rerender({ isLoggingIn: false });
  await act(async () => answer());
  expect(result.current).toEqual([true, true]);
});

it('holds up the start for ten seconds at the most', async () => {
  const progress = renderFlags(() => {
    useLaunchDarklyIntegration(guest);
    return useProgress();
  });
  await act(() => jest.advanceTimersByTimeAsync(9_999));
  expect(progress.current).toEqual([false, false]);
  await act(() => jest.advanceTimersByTimeAsync(1));
  expect(progress.current).toEqual([true, true]);
});

it('asks for the values of the signed-in customer', () => {
  const customer = { id: 'c1', email: 'ada@ostrel.example', firstName: 'Ada', lastName: null };
  const { rerender } = renderHook(useLaunchDarklyIntegration, {
    wrapper: OrderLaunchDarklyProvider,
    initialProps: { ...guest, customer },
  });
  expect(flagService.identify).toHaveBeenLastCalledWith(customer);
  rerender({ ...guest, customer, hasLoggedOut: true });
  expect(flagService.identify).toHaveBeenLastCalledWith({});
});
