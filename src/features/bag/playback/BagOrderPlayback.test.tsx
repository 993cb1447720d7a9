/*
 * Renders the playback page with a fixed order on a fixed clock and checks the texts for channel,
 * day and time, and when the guest can go back. All fade and timer durations are zero, and each
 * case overrides just the props it is about.
 */
import { fireEvent, screen } from '@testing-library/react';

import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { renderInApp } from '@/ui/testing/renderInApp';

import { BagOrderPlayback, type BagOrderPlaybackProps } from './BagOrderPlayback';

const goBack = jest.fn();

const order: BagOrderPlaybackProps = {
  products: [
    { id: '1', name: 'North Pier', quantity: 3 },
    { id: '2', name: 'Lemonade', quantity: 1 },
  ],
  wantedTime: new Date(2026, 2, 4, 12, 31),
  isWantedTimeAsap: true,
  orderChannel: 'pickup',
  locationName: 'Hudson Square',
  orderPlaybackTitle: 'Review your order',
  orderPlaybackFooterTitle: 'Something looks wrong?',
  orderPlaybackFooterLoading: 'Placing your order now',
  orderPlaybackFooterCta: 'Go back',
  orderPlaybackConfig: { playbackHeaderFadeDuration: 0, playbackBodyFadeDuration: 0, playbackTimerDuration: 0 },
  isLoading: false,
  isPostOrder: false,
  goBack,
};

beforeEach(() => {
  fakeOrderApi({});
  // The clock starts at noon on 4 March 2026, a Wednesday, and the wanted times are judged against
  // it. With advanceTimers it moves on with real time, so that the asynchronous waits of the tests
  // can finish.
  jest.useFakeTimers({ now: new Date(2026, 2, 4, 12, 0), advanceTimers: true });
});
afterEach(() => jest.useRealTimers());

it.each<[Partial<BagOrderPlaybackProps>, string]>([
  [{}, 'Pickup fromHudson SquareASAP at 12:31PM'],
  [{ isWantedTimeAsap: false, orderChannel: 'outpost' }, 'Outpost atHudson SquareToday at 12:31PM'],
  [{ wantedTime: new Date(2026, 2, 5, 9, 5) }, 'Pickup fromHudson SquareTomorrow at 9:05AM'],
  [{ wantedTime: new Date(2026, 2, 6, 9, 5) }, 'Pickup fromHudson SquareFriday at 9:05AM'],
  [{ orderChannel: 'delivery' }, 'Delivery toHudson SquareASAP between12:35-12:45PM'],
])('shows an order with %j as "%s"', async (changes, text) => {
  await renderInApp(<BagOrderPlayback {...order} {...changes} />);
  // textContent joins neighbouring elements without a space, hence "fromHudson Square". The 4
  // items are 3 + 1 portions, and a single portion has no "1x" before its name.
  expect(document.body.textContent).toContain(`${text}Order details4 Items3x North PierLemonade`);
});

it('names the day by the restaurant’s clock', async () => {
  // This moment is already 02:00 on 5 March in UTC. The result is "Today" only if the day is taken
  // at the restaurant's offset of -5.
  jest.setSystemTime(new Date('2026-03-04T21:00:00-05:00'));
  const today = { wantedTime: new Date(2026, 2, 4, 21, 20), isWantedTimeAsap: false };
  await renderInApp(<BagOrderPlayback {...order} {...today} utcOffset={-5} />);
  expect(document.body.textContent).toContain('Today at 9:20PM');
});

it('has a back button only while the guest can still cancel', async () => {
  await renderInApp(<BagOrderPlayback {...order} />);
  fireEvent.click(screen.getByRole('button', { name: 'Go back' }));
  expect(goBack).toHaveBeenCalledTimes(1);

  await renderInApp(<BagOrderPlayback {...order} isLoading />);
  screen.getByText('Placing your order now');
  // The first page is still mounted and contributes the one button, so the loading page adds none.
  expect(screen.getAllByRole('button')).toHaveLength(1);
});
