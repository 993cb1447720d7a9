import { act, fireEvent, screen } from '@testing-library/react';

import type { AwsWafTokenRef } from '@/domain/gift-cards/awsWafToken';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { findControls } from '@/plinth/focus/findControls';
import { useNoticeBannersStack } from '@/plinth/notices';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderInApp } from '@/ui/testing/renderInApp';

import { AwsWafWebView } from './AwsWafWebView';

const Notices = () => <output>{useNoticeBannersStack().map(({ text }) => text)}</output>;

const holder: AwsWafTokenRef = { current: async () => '' };
const getToken = jest.fn<Promise<string>, []>();

function getFirewall() {
  const page = screen.getByTitle<HTMLIFrameElement>('Firewall').contentWindow as Window;
  return { page, script: page.document.querySelector('script:last-of-type') as Element };
}

function loadFirewall() {
  const { page, script } = getFirewall();
  Object.assign(page, { AwsWafIntegration: { getToken } });
  fireEvent.load(script);
}

beforeEach(async () => {
  fakeOrderApi({});
  jest.useFakeTimers({ advanceTimers: true });
  await renderInApp(
    <>
      <AwsWafWebView generateAwsWafTokenRef={holder} />
      <Notices />
    </>,
  );
});
afterEach(() => jest.useRealTimers());

it('asks for a new token each time: an older one may have run out', async () => {
  getToken.mockResolvedValueOnce('first').mockResolvedValueOnce('second');
  const first = holder.current();
  await act(async () => loadFirewall());
  expect(await first).toBe('first');
  expect(await act(() => holder.current())).toBe('second');
  expect(JSON.stringify(readTrackedEvents())).not.toContain('second');
});

it('gives the latest token when no other comes in time', async () => {
  getToken.mockResolvedValueOnce('first').mockRejectedValueOnce(new Error('Blocked'));
  loadFirewall();
  await act(() => holder.current());
  const second = holder.current();
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(await second).toBe('first');
  // The request goes on, and tells its own outcome.
  expect(screen.getByRole('status').textContent).toBe('');
});

it('loads the script again that could not be loaded with the screen', async () => {
  getToken.mockResolvedValueOnce('first');
  fireEvent.error(getFirewall().script);
  const first = holder.current();
  await act(async () => {});
  await act(async () => loadFirewall());
  expect(await first).toBe('first');
});

it('is no stop for the tab key, which would be lost in it', () => {
  expect(findControls(document.body)).toEqual([]);
});
