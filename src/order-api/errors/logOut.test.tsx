import { act, renderHook, waitFor } from '@testing-library/react';
import { reloadAppAsync } from 'expo';
import { useClient } from 'urql';

import { removeStoredText } from '@/device/storage/storage';
import { removeTokens } from '@/services/identity/storedTokens';

import { ApiClientProvider } from '../apiClient';
import { fakeOrderApi } from '../testing/fakeOrderApi';
import { useRegisterApiErrorTracker } from './useRegisterApiErrorTracker';
import { useRegisterApiLogOutHandler } from './useRegisterApiLogOutHandler';

jest.mock('expo', () => ({ ...jest.requireActual('expo'), reloadAppAsync: jest.fn() }));
jest.mock('../cache/storage/entryStore', () => jest.requireActual('../cache/storage/entryStore.ts'));
jest.mock('@/services/identity/storedTokens', () => ({
  ...jest.requireActual('@/services/identity/storedTokens'),
  removeTokens: jest.fn(),
}));

const refusal = { data: null, errors: [{ message: 'No', extensions: { code: 'UNAUTHENTICATED' } }] };
const answer = { data: { getPreferences: null } };
const loggedOut = { data: { logout: { __typename: 'LogoutSuccess', csrf: 'new' } } };

/** The events in the order in which they happened. */
let events: string[];

beforeEach(() => {
  events = [];
  removeStoredText('last-guest-refusal');
  jest.mocked(removeTokens).mockImplementation(async () => void events.push('tokens removed'));
  jest.mocked(reloadAppAsync).mockImplementation(async () => void events.push('reloaded'));
});
afterEach(() => jest.restoreAllMocks());

/** Runs the app for a customer or a guest, and returns a function that asks the API. */
function start(customerId?: string) {
  const { result } = renderHook(
    () => {
      useRegisterApiErrorTracker(({ payload }) => events.push(`${payload.operationName} failed`));
      useRegisterApiLogOutHandler({ customerId, onLoggedOut: (csrfToken) => events.push(`guest ${csrfToken}`) });
      return useClient();
    },
    { wrapper: ApiClientProvider },
  );
  return (name: string) =>
    result.current
      .query(`query ${name} { getPreferences { id } }`, {}, { requestPolicy: 'network-only' })
      .subscribe(() => {});
}

it('logs out once for all that was sent before, and sends the rest after it', async () => {
  let refuseLate = (_: object) => {};
  const api = fakeOrderApi({
    Late: () => new Promise((resolve) => (refuseLate = resolve)),
    One: refusal,
    Two: refusal,
    LogoutCustomer: async () => {
      ask('Next');
      await new Promise((resolve) => setTimeout(resolve, 10));
      return loggedOut;
    },
    Next: () => {
      events.push('Next sent');
      return answer;
    },
  });
  const ask = start('7');
  for (const name of ['Late', 'One', 'Two']) ask(name);
  await waitFor(() => expect(events).toContain('Next sent'));
  refuseLate(refusal);
  await waitFor(() => expect(events).toContain('Late failed'));

  expect(api.names()).toEqual(['Late', 'One', 'Two', 'LogoutCustomer', 'Next']);
  expect(api.requests[3]?.variables).toEqual({ input: { customerId: '7' } });
  expect(events).toEqual(['tokens removed', 'guest new', 'One failed', 'Two failed', 'Next sent', 'Late failed']);
});

it.each([
  ['is refused itself', refusal, ['LogoutCustomer failed']],
  ['brings no new session', { data: { logout: { __typename: 'LogoutSuccess', csrf: '' } } }, []],
])('begins anew as a guest when the log-out %s', async (_, logOutAnswer, before) => {
  const api = fakeOrderApi({ One: refusal, LogoutCustomer: logOutAnswer });
  start('7')('One');
  await waitFor(() => expect(events).toContain('One failed'));
  expect(api.names()).toEqual(['One', 'LogoutCustomer']);
  expect(events).toEqual([...before, 'tokens removed', 'reloaded', 'One failed']);
});

it("signs no customer out by the words of a hotel's page", async () => {
  const headers = new Headers({ 'content-type': 'text/html' });
  const text = async () => '<p>Please login to continue</p>';
  const answerPage = (status: number) => {
    globalThis.fetch = async () => ({ status, headers, text }) as Response;
  };
  const ask = start('7');
  answerPage(200);
  ask('One');
  await waitFor(() => expect(events).toEqual(['One failed']));
  answerPage(401);
  ask('Two');
  await waitFor(() => expect(events).toContain('tokens removed'));
});

it('signs no customer out while the API is out of reach', async () => {
  const api = fakeOrderApi({
    One: refusal,
    Two: new Error('Network request failed'),
    LogoutCustomer: new Error('Lost'),
  });
  const ask = start('7');
  ask('Two');
  ask('One');
  await waitFor(() => expect(events).toContain('One failed'));
  expect(events).toEqual(['Two failed', 'LogoutCustomer failed', 'One failed']);

  api.answers.LogoutCustomer = loggedOut;
  ask('One');
  await waitFor(() => expect(events).toContain('guest new'));
});

it('holds no request back for ever when the log-out gets no answer', async () => {
  jest.useFakeTimers();
  const api = fakeOrderApi({ One: refusal, LogoutCustomer: () => new Promise(() => {}), Next: answer });
  const ask = start('7');
  ask('One');
  await act(() => jest.advanceTimersByTimeAsync(1));
  ask('Next');
  await act(() => jest.advanceTimersByTimeAsync(9_990));
  expect(api.names()).toEqual(['One', 'LogoutCustomer']);
  await act(() => jest.advanceTimersByTimeAsync(20));
  expect(api.names()).toEqual(['One', 'LogoutCustomer', 'Next']);
  jest.useRealTimers();
});

it('ends the signed-in state without a restart when the log-out is refused again', async () => {
  const api = fakeOrderApi({ One: refusal, LogoutCustomer: refusal });
  const ask = start('7');
  ask('One');
  await waitFor(() => expect(events).toContain('reloaded'));
  await waitFor(() => expect(events).toContain('One failed'));
  events = [];
  start('7')('One');
  await waitFor(() => expect(events).toContain('guest undefined'));
  expect(events).not.toContain('reloaded');
  expect(api.names()).toEqual(['One', 'LogoutCustomer', 'One', 'LogoutCustomer']);
});

it('restarts once for a guest who is refused again and again', async () => {
  fakeOrderApi({ One: refusal, Two: refusal });
  start()('One');
  await waitFor(() => expect(events).toEqual(['tokens removed', 'reloaded', 'One failed']));
  start()('Two');
  await waitFor(() => expect(events.slice(3)).toEqual(['tokens removed', 'Two failed']));
});
