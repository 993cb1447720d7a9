import { act } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { readSentEvents } from '@/services/outside/sentEvents';

import { tellSandbox } from '../e2e/sandbox';
import { open, see } from './phone';

const push = (url: string) => tellSandbox({ push: { title: 'News', url, tapped: true } });

it('follows a push message into the running app, and one that starts it', async () => {
  await open('/');
  await see('Order now');
  await push('https://order.ostrel.example/locations');
  await see('Gramercy');
  await push('/hudson-square/menu');
  await open('/');
  await see('Orchard Frost');
});

it('follows a link that reaches the running app, and reports it without its secrets', async () => {
  const listen = jest.mocked(Linking.addEventListener).mockClear();
  await open('/');
  await see('Order now');
  const url = 'ostrel-order://locations?code=secret&from=mail';
  await act(async () => {
    for (const [, hear] of listen.mock.calls) hear({ url });
  });
  await see('Gramercy');
  const reports = readSentEvents().filter(({ details }) => details[0] === 'deep_link_opened');
  expect(reports.map(({ details }) => details[1])).toEqual([
    { url: 'ostrel-order://locations?code=[hidden]&from=mail' },
  ]);
});
