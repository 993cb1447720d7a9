/*
 * Renders the two primer hooks against mocked devices and checks the state they return, what they
 * store and which events they send. A test sets the device's answer first, then calls `start`,
 * which renders a hook and waits until that answer has arrived. Calling `start` again within a
 * test plays the next start of the app: the state machine is new, but storage and the fake clock
 * carry over. The event helpers share one cursor, so what one of them has read doesn't turn up in
 * the next.
 */
import { act, renderHook } from '@testing-library/react';

import type { PermissionResponse } from '@/device/permissions/DevicePermission';
import { locationPermission } from '@/device/permissions/locationPermission';
import { pushNotificationPermission } from '@/device/permissions/pushNotificationPermission';
import { storage } from '@/device/storage/storage';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { TelemetryProvider } from '@/domain/telemetry/telemetry';
import { checkIfBesideSandbox } from '@/services/outside/requests';
import { readSentEvents } from '@/services/outside/sentEvents';

import {
  useLocationPermissionPrimer,
  usePushNotificationPermissionPrimer,
  usePushNotificationPermissionPrimerEnabled,
} from './permissionPrimers';

/**
 * The imports run the mock factories before the constants of this module have values. A function
 * declaration is ready by then, and Jest lets a factory use outside names that begin with "mock".
 */
function mockDevice() {
  return { isAvailable: true, read: jest.fn(), request: jest.fn() };
}
jest.mock('@/device/permissions/locationPermission', () => ({ locationPermission: mockDevice() }));
jest.mock('@/device/permissions/pushNotificationPermission', () => ({ pushNotificationPermission: mockDevice() }));
jest.mock('@/services/outside/requests', () => ({
  ...jest.requireActual('@/services/outside/requests'),
  checkIfBesideSandbox: jest.fn(() => true),
}));
jest.mock('@/domain/flags/useFeatureFlag', () => ({ useFeatureFlag: jest.fn() }));

const location = { usePrimer: useLocationPermissionPrimer, device: jest.mocked(locationPermission) };
const push = { usePrimer: usePushNotificationPermissionPrimer, device: jest.mocked(pushNotificationPermission) };

const undecided: PermissionResponse = { status: 'undetermined', canAskAgain: true };
const granted: PermissionResponse = { status: 'granted', canAskAgain: true };
const refused: PermissionResponse = { status: 'denied', canAskAgain: true };
const refusedForGood: PermissionResponse = { status: 'denied', canAskAgain: false };

const day = 24 * 60 * 60 * 1000;
/**
 * Both keys are written out here, so the tests fail when the hooks start to use other ones and
 * lose what devices have already stored.
 */
const locationSuppressionKey = 'ot-location-permissions-primer-suppressed-until';
const grantTypeKey = 'ot-location-grant-type';

// `mockReset` drops the answer that an earlier test gave to `read`. `request` keeps its answer, so
// a test that calls `onAllow` has to set its own.
beforeEach(() => {
  storage.clearAll();
  jest.useFakeTimers();
  jest.mocked(useFeatureFlag).mockReturnValue('A');
  for (const { device } of [location, push]) device.read.mockReset().mockResolvedValue(undecided);
});
afterEach(() => jest.useRealTimers());

/**
 * How many Mixpanel events have been read so far. The list of sent events keeps growing across
 * tests, so this is never set back.
 */
let alreadyRead = 0;
/**
 * Returns the events since the last call and moves the cursor behind them: after 3 read events and
 * 2 new ones, it returns the last 2, and then nothing until more are sent.
 */
function readEvents() {
  const events = readSentEvents().filter(({ service }) => service === 'Mixpanel');
  const fresh = events.slice(alreadyRead).map(({ details }) => details);
  alreadyRead = events.length;
  return fresh;
}
const readEventNames = () => readEvents().map(([name]) => name);

/**
 * Discards older events, so that the next read covers this start alone. `isLoading` is taken
 * before the empty `act` lets the device's answer through, because it is false afterwards.
 */
async function start({ usePrimer }: typeof location, variants = ['A']) {
  readEvents();
  const { result } = renderHook(() => usePrimer({ variants }), { wrapper: TelemetryProvider });
  const isLoadingFirst = result.current.isLoading;
  await act(async () => {});
  return { result, isLoadingFirst };
}

// The same refusal ends differently for the two kinds: with `canAskAgain`, location counts as
// denied, while push still shows its primer and is denied only once the device won't ask again.
it.each([
  ['location', undecided, location, { isPrimerActive: true }],
  ['location', granted, location, { isPrimerActive: false, isDenied: false }],
  ['location', refused, location, { isPrimerActive: false, isDenied: true }],
  ['push', refused, push, { isPrimerActive: true }],
  ['push', refusedForGood, push, { isPrimerActive: false, isDenied: true }],
])('explains what the device may still ask for: %s, %j', async (_, response, kind, expected) => {
  kind.device.read.mockResolvedValue(response);
  const { result, isLoadingFirst } = await start(kind);
  expect(isLoadingFirst).toBe(true);
  expect(result.current).toMatchObject({ isLoading: false, ...expected });
});

// A failed read goes on to the suppression check like an undecided answer. Storage is empty here,
// so the primer opens.
it('takes a permission that can’t be read for one that is open', async () => {
  push.device.read.mockRejectedValue(new Error('Gone'));
  expect((await start(push)).result.current.isPrimerActive).toBe(true);
});

// A primer needs both an available device and a variant from the caller's list. Variant C opens
// one for B and C, but not for B alone. When it is off, the machine never reads the permission, so
// `isLoading` is false from the beginning and both values equal `isShown`.
it.each([
  ['disabled', true, location, ['A'], false],
  ['A', false, location, ['A'], false],
  ['A', true, location, ['B', 'C'], false],
  ['C', true, location, ['B', 'C'], true],
  ['C', true, push, ['B'], false],
])('shows where the experiment wants it: %s', async (variant, isAvailable, kind, variants, isShown) => {
  jest.mocked(useFeatureFlag).mockReturnValue(variant);
  jest.replaceProperty(kind.device, 'isAvailable', isAvailable);
  const { result, isLoadingFirst } = await start(kind, variants);
  // Puts `isAvailable` back before the expectation, so that a failure can't leave it changed for
  // later tests. The result is already rendered and stays as it is.
  jest.restoreAllMocks();
  expect([isLoadingFirst, result.current.isPrimerActive]).toEqual([isShown, isShown]);
});

it('promises no offers where nobody sends any', async () => {
  expect(renderHook(usePushNotificationPermissionPrimerEnabled).result.current).toBe(true);
  // Only push depends on this answer: its primer goes away, while the one for location still
  // opens.
  jest.mocked(checkIfBesideSandbox).mockReturnValue(false);
  const isPrimerEnabled = renderHook(usePushNotificationPermissionPrimerEnabled).result.current;
  const active = [
    (await start(push)).result.current.isPrimerActive,
    (await start(location)).result.current.isPrimerActive,
  ];
  // Nothing in `beforeEach` resets this mock, so it gets its usual answer back before the
  // expectation can fail.
  jest.mocked(checkIfBesideSandbox).mockReturnValue(true);
  expect([isPrimerEnabled, ...active]).toEqual([false, false, true]);
});

it('leaves a guest who said "Not now" alone for two weeks', async () => {
  const { result } = await start(push);
  act(() => result.current.onSkip());
  expect(result.current).toMatchObject({ isPrimerActive: false, isSkipped: true });
  const payload = { entry_point: 'onboarding', variant: 'A' };
  expect(readEvents()).toEqual([
    ['$experiment_started', { 'Experiment name': 'permission_primer_placement', 'Variant name': 'A' }],
    ['push_notification_primer_shown', payload],
    ['push_notification_primer_dismissed', { ...payload, action: 'not_now' }],
  ]);

  // Skipping stored the time of the skip plus 14 days, and the fake clock stands still by itself.
  // One millisecond before that time the primer is still suppressed. One millisecond later both
  // times are equal, which no longer counts as suppressed.
  jest.setSystemTime(Date.now() + 14 * day - 1);
  expect((await start(push)).result.current).toMatchObject({ isPrimerActive: false, isAlreadyShown: true });
  jest.setSystemTime(Date.now() + 1);
  expect((await start(push)).result.current).toMatchObject({ isPrimerActive: true, isAlreadyShown: false });
});

it.each([
  ['iPhones', undecided],
  ['Android', refused],
])('asks again when a grant for one visit has ended on %s, unless the primer is to stay away', async (_, response) => {
  location.device.request.mockResolvedValue(granted);
  const { result } = await start(location);
  // This `act` is synchronous, so the request is still pending at the next line: the primer stays
  // active below the device's prompt.
  act(() => result.current.onAllow());
  expect(result.current).toMatchObject({ isPrimerActive: true, isRequesting: true });
  await act(async () => {});
  expect(result.current).toMatchObject({ isPrimerActive: false, isRequesting: false });
  expect(readEventNames().slice(-2)).toEqual(['location_primer_cta_tapped', 'location_permission_granted']);

  // The grant above left "allow_once" in storage. Because of it, a refusal that allows asking
  // again leads to the primer and not to `isDenied`. The detection is sent before the primer's own
  // events, since it belongs to the step that leads there.
  location.device.read.mockResolvedValue(response);
  await start(location);
  expect(readEventNames()).toEqual(['location_allow_once_detected', '$experiment_started', 'location_primer_shown']);

  // -1 suppresses the primer forever. This is checked before the stored grant, so no detection is
  // sent either.
  storage.set(locationSuppressionKey, '-1');
  expect((await start(location)).result.current.isAlreadyShown).toBe(true);
  expect(readEventNames()).toEqual([]);
});

// Both answers end as denied, but only a real refusal removes the stored grant. A failed request
// says nothing about the grant, so "allow_once" stays. Neither suppresses the primer, which only a
// skip does.
it.each([
  ['a refusal', async () => refused, undefined],
  ['a failure', () => Promise.reject(new Error('Gone')), 'allow_once'],
])('goes on after %s', async (_, answer, grantType) => {
  storage.set(grantTypeKey, 'allow_once');
  location.device.request.mockImplementation(answer);
  const { result } = await start(location);
  await act(async () => result.current.onAllow());
  expect(result.current).toMatchObject({ isPrimerActive: false, isDenied: true });
  expect(readEventNames().at(-1)).toBe('location_permission_denied');
  expect([storage.getString(grantTypeKey), storage.getString(locationSuppressionKey)]).toEqual([grantType, undefined]);
});
