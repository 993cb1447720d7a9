import { createActor } from 'xstate';

import { getStoredText, storage } from '@/device/storage/storage';

import { createCounterMachine } from './placedOrdersCounter';

const startCounter = () => createActor(createCounterMachine('count')).start();

beforeEach(() => storage.clearAll());
afterEach(() => jest.restoreAllMocks());

it.each([
  [undefined, [], 0, null],
  ['7', ['INCREMENT', 'INCREMENT'], 9, '9'],
  ['abc', ['DECREMENT'], -1, '-1'],
  ['7', ['RESET'], 0, '0'],
] as const)('goes on from %j', (stored, types, value, text) => {
  if (stored) storage.set('count', stored);
  const counter = startCounter();
  for (const type of types) counter.send({ type });
  expect([counter.getSnapshot().context.value, getStoredText('count')]).toEqual([value, text]);
});

it('goes on counting when the storage fails', () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const refuse = () => {
    throw new Error('Full');
  };
  jest.spyOn(storage, 'getString').mockImplementationOnce(refuse);
  const write = jest.spyOn(storage, 'set').mockImplementationOnce(refuse);
  const counter = startCounter();
  counter.send({ type: 'INCREMENT' });
  counter.send({ type: 'INCREMENT' });
  expect(counter.getSnapshot().context.value).toBe(2);
  expect(write).toHaveBeenLastCalledWith('count', '2');
});
