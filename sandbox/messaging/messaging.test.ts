import { Messaging } from './messaging.ts';

test('each message reaches one app, that of its customer', () => {
  const messaging = new Messaging();
  messaging.send({ title: 'To June' }, '1001');
  messaging.send({ title: 'To anybody' });
  const take = (customerId: string) => messaging.take(customerId).map(({ title }) => title);
  expect([take('1002'), take('1001'), take('1001')]).toEqual([['To anybody'], ['To June'], []]);
});
