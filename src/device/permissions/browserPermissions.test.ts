import { locationPermission } from './locationPermission';
import { pushNotificationPermission } from './pushNotificationPermission';

// jsdom has neither of these.
const query = jest.fn();
const getCurrentPosition = jest.fn();
const requestPermission = jest.fn();
Object.assign(navigator, { permissions: { query }, geolocation: { getCurrentPosition } });
Object.assign(globalThis, { Notification: { permission: 'default', requestPermission } });

const find = (found: () => void) => found();
const fail = (_: () => void, notFound: () => void) => notFound();

it.each([
  ['prompt', find, 'granted'],
  ['granted', fail, 'granted'],
  ['denied', fail, 'denied'],
  // The guest closed the prompt.
  ['prompt', fail, 'undetermined'],
])('tells a refused location from one that was not found', async (state, answer, status) => {
  query.mockResolvedValue({ state });
  getCurrentPosition.mockImplementation(answer);
  expect(await locationPermission.request()).toEqual({ status, canAskAgain: status === 'undetermined' });
});

it('waits ten seconds for the guest to answer the question for the location', async () => {
  jest.useFakeTimers();
  query.mockResolvedValue({ state: 'prompt' });
  getCurrentPosition.mockImplementation(() => {});
  const answer = locationPermission.request();
  await jest.advanceTimersByTimeAsync(10_000);
  jest.useRealTimers();
  expect(await answer).toEqual({ status: 'undetermined', canAskAgain: true });
});

it('asks for notifications', async () => {
  requestPermission.mockResolvedValue('denied');
  expect(await pushNotificationPermission.read()).toEqual({ status: 'undetermined', canAskAgain: true });
  expect(await pushNotificationPermission.request()).toEqual({ status: 'denied', canAskAgain: false });
});
