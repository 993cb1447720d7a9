import { act, screen } from '@testing-library/react';

import type { AwsWafTokenRef } from '@/domain/gift-cards/awsWafToken';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderInApp } from '@/ui/testing/renderInApp';

import { AwsWafWebView } from './AwsWafWebView';

const holder: AwsWafTokenRef = { current: async () => '' };

const getPage = () => screen.getByTitle<HTMLIFrameElement>('Firewall').contentWindow;

function say(message: object, { source = getPage(), origin = window.origin } = {}) {
  const data = JSON.stringify(message);
  return act(async () => window.dispatchEvent(new MessageEvent('message', { data, origin, source })));
}

beforeEach(async () => {
  fakeOrderApi({});
  jest.useFakeTimers({ advanceTimers: true });
  await renderInApp(<AwsWafWebView generateAwsWafTokenRef={holder} />);
});
afterEach(() => jest.useRealTimers());

it('waits for the token of its own request: an older one may have run out', async () => {
  const first = holder.current();
  await say({ eventName: 'TOKEN', request: 1, token: 'first' });
  expect(await first).toBe('first');

  const second = holder.current();
  await say({ eventName: 'TOKEN', request: 2, token: 'forged' }, { source: window });
  await say({ eventName: 'TOKEN', request: 2, token: 'forged' }, { origin: 'https://elsewhere.example' });
  await say({ eventName: 'TOKEN', request: 2, token: 'second' });
  expect(await second).toBe('second');
  expect(JSON.stringify(readTrackedEvents())).not.toContain('second');
});

it('gives the latest token when no other comes in time', async () => {
  const first = holder.current();
  await say({ eventName: 'TOKEN', request: 1, token: 'first' });
  await first;
  const second = holder.current();
  await say({ eventName: 'ERROR', request: 2, error: 'Blocked' });
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(await second).toBe('first');
});
