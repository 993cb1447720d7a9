import { act, renderHook } from '@testing-library/react';
import { useIsFocused } from 'expo-router';

import { mixpanel } from '@/services/analytics/mixpanel';
import { readSentEvents } from '@/services/outside/sentEvents';

import { TelemetryProvider, useTelemetry, useTrackEventEffect, useTrackEventOnFocus } from './telemetry';

jest.mock('expo-router', () => ({ useIsFocused: jest.fn(() => true) }));

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

function renderTelemetry() {
  return renderHook(useTelemetry, { wrapper: TelemetryProvider }).result;
}

function readSince(start: number) {
  return readSentEvents()
    .slice(start)
    .map(({ operation, details }) => [operation, ...details]);
}

it('throws without its provider', () => {
  jest.spyOn(console, 'error').mockImplementation();
  expect(() => renderHook(useTelemetry)).toThrow('useTelemetry must be used within a <TelemetryProvider>');
});

it('accepts any payload without an error for the caller', () => {
  const payload = { self: {} };
  payload.self = payload;
  renderTelemetry().current.track('odd', payload);
  expect(readSentEvents().at(-1)?.details).toEqual(['odd', payload]);
});

it('reports the next screen of a guest, without the secrets in its address', () => {
  renderTelemetry().current.track('join-or-sign-in.view', { referrer: '/add-gift-card?giftCardId=NjAx' });
  expect(readSentEvents().at(-1)?.details).toEqual([
    'join-or-sign-in.view',
    { referrer: '/add-gift-card?giftCardId=[hidden]' },
  ]);
});

it('counts as started even when a service never answers', async () => {
  jest.useFakeTimers();
  jest.spyOn(mixpanel, 'initialize').mockReturnValue(new Promise(() => {}));
  const telemetry = renderTelemetry();
  act(() => void telemetry.current.initialize());
  await act(() => jest.advanceTimersByTimeAsync(9_999));
  expect(telemetry.current.isInitialized).toBe(false);
  await act(() => jest.advanceTimersByTimeAsync(1));
  expect(telemetry.current.isInitialized).toBe(true);
});

it.each([
  [
    { firstName: 'Ada', lastName: null, email: 'ada@ostrel.example', trackingUuid: 't1' },
    { $name: 'Ada', $email: 'ada@ostrel.example', $braze_external_id: 't1' },
  ],
  [{ firstName: 'Ada', lastName: 'Berg' }, { $name: 'Ada Berg' }],
  [{ firstName: '' }, {}],
])('reports the details of the customer %j', (user, expected) => {
  const telemetry = renderTelemetry();
  const start = readSentEvents().length;
  act(() => telemetry.current.identify({ id: 'c1', ...user }));

  const [identify, ...properties] = readSince(start);
  expect(identify).toEqual(['identify', 'c1']);
  expect(Object.assign({}, ...properties.map(([, property]) => property))).toEqual({
    app_version: expect.any(String),
    ...expected,
  });
});

it('assigns events to the customer from the identification until the reset', () => {
  jest.spyOn(console, 'info').mockImplementation();
  const telemetry = renderTelemetry();
  const start = readSentEvents().length;
  act(() => {
    telemetry.current.identify({ id: 'c1' });
    telemetry.current.track('logout.success');
    telemetry.current.reset();
    telemetry.current.track('logout.success');
  });
  const events = readSince(start);
  expect(events.filter(([operation]) => operation === 'logEvent')).toEqual([
    ['logEvent', 'sign_out', { userId: 'c1' }],
    ['logEvent', 'sign_out', { userId: undefined }],
  ]);
  expect(events).toContainEqual(['registerSuperProperties', { platform: 'android' }]);
});

it.each([
  ['on mount and whenever it is no longer skipped', useTrackEventEffect],
  ['while the screen has focus', (event: { name: string; skip: boolean }) => useTrackEventOnFocus(event, event)],
])('sends an event %s', (_when, useTracking) => {
  const start = readSentEvents().length;
  const { rerender } = renderHook(useTracking, {
    wrapper: TelemetryProvider,
    initialProps: { name: 'first', skip: false },
  });
  for (const [name, skip] of [
    ['second', false],
    ['third', true],
    ['fourth', false],
  ] as const) {
    rerender({ name, skip });
  }
  expect(readSince(start).map(([, name]) => name)).toEqual(['first', 'fourth']);
});

it('sends an event each time the screen gains focus', () => {
  const start = readSentEvents().length;
  const { rerender } = renderHook(() => useTrackEventOnFocus({ name: 'view' }), { wrapper: TelemetryProvider });
  for (const focus of [false, true]) {
    jest.mocked(useIsFocused).mockReturnValue(focus);
    rerender();
  }
  expect(readSince(start)).toHaveLength(2);
});
