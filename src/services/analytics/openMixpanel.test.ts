import { getEnvVars } from '@/common/settings/getEnvVars';
import { storage } from '@/device/storage/storage';

import type { MixpanelClient } from './mixpanel';
import { openMixpanel } from './openMixpanel';

jest.mock('expo-crypto', () => ({
  randomUUID: jest.requireActual<typeof import('node:crypto')>('node:crypto').randomUUID,
}));

jest.mock('@/common/settings/getEnvVars', () => ({ getEnvVars: jest.fn(() => ({})) }));

interface Content {
  event?: string;
  properties: Record<string, unknown>;
}

const ask = jest.fn();
const answer = (status: number) => ({ status }) as Response;

/** Reads the events that reached the company, with one list for each request. */
const readRequests = () =>
  ask.mock.calls.map(([url, { body }]): [string, Content[]] => [
    new URL(url).pathname,
    JSON.parse(decodeURIComponent(body.replace('data=', ''))),
  ]);
const readEvents = () => readRequests().flatMap(([path, contents]) => (path === '/track' ? contents : []));

const readStorage = () =>
  storage
    .getAllKeys()
    .map((key) => storage.getString(key))
    .join();

beforeEach(() => {
  jest.useFakeTimers();
  storage.clearAll();
  ask.mockReset().mockResolvedValue(answer(200));
  globalThis.fetch = ask;
});
afterEach(() => jest.useRealTimers());

it('assigns the events of a guest to the customer who then signs in, but not to the next one', async () => {
  const client = openMixpanel('project');
  client.registerSuperProperties({ platform: 'android' });
  client.setUserProperties({ fontScale: 2 });
  client.track('menu.view', { token: 'mine' });
  await client.identify('c1');
  client.track('bag.view');
  client.reset();
  client.track('home.view');
  await jest.advanceTimersByTimeAsync(1000);

  const [menu, identify, bag, home] = readEvents().map(({ event, properties }): Content['properties'] => ({
    event,
    ...properties,
  }));
  const device = menu?.distinct_id;
  expect(menu).toMatchObject({ event: 'menu.view', token: 'project', platform: 'android' });
  expect(identify).toMatchObject({ event: '$identify', distinct_id: 'c1', $anon_distinct_id: device });
  expect(bag).toMatchObject({ event: 'bag.view', distinct_id: 'c1' });
  expect(home).toMatchObject({ event: 'home.view', distinct_id: expect.stringMatching(/^\$device:/) });
  expect(home?.distinct_id).not.toBe(device);
  expect(home).not.toHaveProperty('platform');
  expect(readRequests()[1]).toEqual(['/engage', [{ $token: 'project', $distinct_id: 'c1', $set: { fontScale: 2 } }]]);
});

it('forgets the customer whose session has ended while the app was closed', async () => {
  await openMixpanel('project').identify('c1');
  const client = openMixpanel('project');
  client.startAsGuest();
  client.track('menu.view');
  client.startAsGuest();
  client.track('bag.view');
  await jest.advanceTimersByTimeAsync(1000);
  const [, menu, bag] = readEvents().map(({ properties }) => properties.distinct_id);
  expect(menu).toMatch(/^\$device:/);
  expect(bag).toBe(menu);
});

it.each([
  ['signs out', (client: MixpanelClient) => client.reset(), []],
  ['was signed out while the app was closed', () => openMixpanel('project').startAsGuest(), []],
  ['is followed by another', (client: MixpanelClient) => client.identify('c2'), ['$identify']],
])('leaves nothing of a customer on the device who %s, also when the company is blocked', async (_, leave, events) => {
  ask.mockRejectedValue(new Error('Blocked'));
  const client = openMixpanel('project');
  await client.identify('c1');
  for (let index = 0; index < 60; index += 1) client.setUserProperties({ $email: 'june@ostrel.example' });
  await jest.advanceTimersByTimeAsync(1000);
  leave(client);
  expect(readStorage()).not.toMatch(/\bc1\b|june/);
  client.track('home.view');
  await jest.advanceTimersByTimeAsync(1000);

  ask.mockReset().mockResolvedValue(answer(200));
  await jest.advanceTimersByTimeAsync(60_000);
  expect(readEvents().map(({ event }) => event)).toEqual([...events, 'home.view']);
});

it('sends the last events of a customer once, also during a slow batch', async () => {
  let finish = () => {};
  ask.mockReturnValueOnce(new Promise((resolve) => (finish = () => resolve(answer(200)))));
  const client = openMixpanel('project');
  await client.identify('c1');
  await jest.advanceTimersByTimeAsync(1000);
  client.track('bag.view');
  client.reset();
  expect(readStorage()).not.toMatch(/\bc1\b/);
  finish();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(readEvents().map(({ event }) => event)).toEqual(['$identify', 'bag.view']);
});

it.each([
  [undefined, 'https://api.mixpanel.com/track'],
  ['api-eu.mixpanel.com', 'https://api-eu.mixpanel.com/track'],
  ['https://events.ostrel.example', 'https://events.ostrel.example/track'],
])('with the host %s, sends the events to %s', async (MIXPANEL_HOST, url) => {
  jest.mocked(getEnvVars).mockReturnValue({ MIXPANEL_HOST });
  openMixpanel('project').track('menu.view');
  await jest.advanceTimersByTimeAsync(1000);
  expect(ask).toHaveBeenCalledWith(url, expect.anything());
});

it.each([
  ['can’t be reached', () => Promise.reject(new Error('Offline'))],
  ['can’t cope', async () => answer(503)],
])('keeps the events while the company %s, and sends one batch at a time', async (_, fail) => {
  ask.mockImplementationOnce(fail);
  const client = openMixpanel('project');
  client.track('menu.view');
  await jest.advanceTimersByTimeAsync(1000);
  client.track('bag.view');
  await jest.advanceTimersByTimeAsync(59_000);
  expect(ask).toHaveBeenCalledTimes(1);

  // The next run of the app finds these events.
  let finish = () => {};
  ask.mockReturnValueOnce(new Promise((resolve) => (finish = () => resolve(answer(200)))));
  jest.clearAllTimers();
  const next = openMixpanel('project');
  next.start();
  await jest.advanceTimersByTimeAsync(1000);
  next.track('home.view');
  await jest.advanceTimersByTimeAsync(5000);
  const [[, [lost]] = ['', []], [, repeated] = ['', []], ...others] = readRequests();
  expect(repeated.map(({ event }) => event)).toEqual(['menu.view', 'bag.view']);
  expect(repeated[0]).toEqual(lost);
  expect(others).toEqual([]);

  finish();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(readEvents().map(({ event }) => event)).toEqual(['menu.view', 'menu.view', 'bag.view', 'home.view']);
});

it('loses only the oldest events while the company is away for long', async () => {
  ask.mockResolvedValue(answer(503));
  const client = openMixpanel('project');
  for (let index = 0; index <= 500; index += 1) client.track(`event ${index}`);
  await jest.advanceTimersByTimeAsync(1000);
  ask.mockReset().mockResolvedValue(answer(200));
  await jest.advanceTimersByTimeAsync(120_000);
  const events = readEvents().map(({ event }) => event);
  expect([events[0], events.at(-1), events.length]).toEqual(['event 1', 'event 500', 500]);
});

it('sends the others when one event is damaged', async () => {
  storage.set('mixpanel-reports/1/a', '{"id":"a","endpo');
  storage.set('mixpanel-reports/2/b', 'null');
  storage.set('mixpanel-identity', '{"deviceId":');
  openMixpanel('project').track('menu.view');
  await jest.advanceTimersByTimeAsync(2000);
  expect(readEvents().map(({ event }) => event)).toEqual(['menu.view']);
  expect(storage.getAllKeys()).toEqual(['mixpanel-identity']);
});

const refuse = () => {
  throw new Error('Refused');
};

it.each([
  ['has no room', () => jest.spyOn(Storage.prototype, 'setItem').mockImplementation(refuse)],
  ['is blocked', () => jest.spyOn(window, 'localStorage', 'get').mockImplementation(refuse)],
  ['is missing', () => jest.spyOn(window, 'localStorage', 'get').mockReturnValue(null as never)],
])('sends the events once, and under one identity, when the storage %s', async (_, spy) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const refusal = spy();
  const client = openMixpanel('project');
  client.track('menu.view');
  client.track('bag.view');
  await jest.advanceTimersByTimeAsync(120_000);
  refusal.mockRestore();
  const [menu, bag, ...others] = readEvents();
  expect([menu?.event, bag?.event, others]).toEqual(['menu.view', 'bag.view', []]);
  expect(bag?.properties.distinct_id).toBe(menu?.properties.distinct_id);
});
