import { act, renderHook } from '@testing-library/react';

import { BrazeProvider } from '@/services/messaging/BrazeProvider';
import { readSentEvents } from '@/services/outside/sentEvents';

import { TelemetryProvider } from './telemetry';
import { use3rdPartyIntegrations } from './use3rdPartyIntegrations';

const guest: Parameters<typeof use3rdPartyIntegrations>[0] = { isLoggingIn: false, isLoggedIn: false };
const ada = { id: 'c1', trackingUuid: 't1', firstName: 'Ada', email: 'ada@ostrel.example' };
const wanted = [
  'startAsGuest',
  'start',
  'identify',
  'reset',
  'init',
  'destroy',
  'changeUser',
  'forgetCustomer',
  'initialize',
  'setUserId',
];

let start = 0;

/** Gives what the services were told since the last call, without the derived properties. */
function readNews() {
  const news = readSentEvents().slice(start);
  start += news.length;
  return news.filter(({ operation }) => wanted.includes(operation)).map((e) => [e.service, e.operation, ...e.details]);
}

it('starts the services for a guest, and tells them about each sign-in and sign-out', async () => {
  const { result, rerender, unmount } = renderHook(use3rdPartyIntegrations, {
    wrapper: ({ children }) => (
      <TelemetryProvider>
        <BrazeProvider>{children}</BrazeProvider>
      </TelemetryProvider>
    ),
    initialProps: { ...guest, isLoggingIn: true },
  });
  await act(async () => {});
  expect(readNews()).toEqual([
    ['Mixpanel', 'startAsGuest'],
    ['Braze', 'forgetCustomer'],
    ['Mixpanel', 'start'],
    ['Braze', 'init'],
    ['Radar', 'initialize', { autoHandleNotificationDeepLinks: true }],
  ]);
  expect(result.current.isRadarReady).toBe(true);

  rerender(guest);
  expect(readNews()).toEqual([['Snap', 'init', undefined]]);

  rerender({ ...guest, customer: ada, isLoggedIn: true });
  rerender({ ...guest, customer: { ...ada }, isLoggedIn: true });
  expect(readNews()).toEqual([
    ['Braze', 'changeUser', ada],
    ['Mixpanel', 'identify', 'c1'],
    ['Snap', 'init', { firstName: 'Ada', email: 'ada@ostrel.example' }],
    ['Radar', 'setUserId', 't1'],
  ]);

  rerender(guest);
  expect(readNews()).toEqual([
    ['Braze', 'forgetCustomer'],
    ['Mixpanel', 'reset'],
    ['Radar', 'setUserId', undefined],
    ['Snap', 'init', undefined],
  ]);

  unmount();
  expect(readNews()).toEqual([['Braze', 'destroy']]);
});
