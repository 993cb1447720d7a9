import { logger } from '@/common/logger/logger';

import { createRecorder } from './listeningServices';
import { readSentEvents } from './sentEvents';

const send = createRecorder('Post')('send');

afterEach(() => jest.restoreAllMocks());

it('keeps the last events readable, also from the console', () => {
  for (let number = 1; number <= 510; number++) send(number);
  const events = readSentEvents();
  expect(events).toHaveLength(500);
  expect(events.at(-1)).toEqual({ service: 'Post', operation: 'send', details: [510] });
  expect(globalThis.__telemetry?.readSentEvents()).toEqual(events);
});

it('logs one short line for each event, without data that identifies or locates the guest', () => {
  const info = jest.spyOn(console, 'info').mockImplementation();
  logger.enable('Sent');
  const customer = { name: 'Ada Berg', email: 'ada@ostrel.example', phoneNumber: '555-0100' };
  const location = { id: 'p1', name: '48 Perry St', zip: '10014' };
  send('purchase', { dish: { name: 'Kale' }, customer, location, dlv_city: 'Lund' });
  send('x'.repeat(1000));
  logger.disable('Sent');

  const line = 'Post send ["purchase",{"dish":{"name":"Kale"},"customer":{},"location":{"id":"p1"}}]';
  expect(info).toHaveBeenNthCalledWith(1, '[Sent]', line);
  expect(info.mock.calls[1]?.[1]).toHaveLength(300);
});

it('keeps and shows no events in a build for guests', () => {
  jest.replaceProperty(globalThis as unknown as { __DEV__: boolean }, '__DEV__', false);
  jest.isolateModules(() => {
    jest.doMock('@/common/settings/getEnvVars', () => ({ getEnvVars: () => ({ MIXPANEL_PROJECT_TOKEN: 'token' }) }));
    const isolated = require('./sentEvents') as typeof import('./sentEvents');
    isolated.recordSentEvent({ service: 'Post', operation: 'send', details: [] });
    expect(isolated.readSentEvents()).toEqual([]);
  });
});
