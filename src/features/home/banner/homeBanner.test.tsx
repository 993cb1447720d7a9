/*
 * Tests which banner the latest order leads to, and how fresh the knowledge of that order is. The
 * first tests call `getLastOrderInfo` and `chooseHomeBanner` directly, with plain objects and a
 * clock fixed at noon. The later ones run `useHomeLastOrderStatus` against a fake order API, and
 * move the clock, the focus and the page's visibility by hand. The `order` helper builds the
 * orders for both kinds.
 */
import { act, render, renderHook, screen } from '@testing-library/react';
import { addDays } from 'date-fns/addDays';
import { format } from 'date-fns/format';
import { subMinutes } from 'date-fns/subMinutes';
import { useQuery } from 'urql';

import type { LastOrderStatusQuery } from '@/domain/orders/LastOrderStatus.generated';
import { ApiClientProvider } from '@/order-api/apiClient';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import type { HomeNavigation } from '../useHomeNavigation';
import { getLastOrderInfo, useHomeLastOrderStatus } from './lastOrder';
import { chooseHomeBanner, homeBannerMessages } from './useHomeBannerInfo';

/**
 * Jest lifts `jest.mock` above the other code and lets its factory use only outer variables whose
 * names begin with "mock". The mocked hook reads the variable at each call, so a test can change
 * the focus between two renders.
 */
let mockIsFocused = true;
jest.mock('expo-router', () => ({ useIsFocused: () => mockIsFocused }));
jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  // The hook asks the order API nothing for a guest. The tests about guests pass `isLoggedIn` to
  // `chooseHomeBanner` instead.
  useIsLoggedIn: () => true,
}));

/**
 * Months count from 0, so 2 is March. The expected "3/7" below is three days after this day.
 */
const now = new Date(2026, 2, 4, 12, 0);
beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

type Status = Extract<LastOrderStatusQuery['orderStatus'], { __typename: 'OrderStatus' }>;

const at = (date: Date) => format(date, "yyyy-MM-dd'T'HH:mm:ss");
/**
 * A negative count gives a time to come: `ago(-62)` is 1:02pm, and `ago(8)` is 11:52am.
 */
const ago = (minutes: number) => at(subMinutes(now, minutes));

/**
 * By default, a pickup order that can be tracked and is not yet rated. The `facts` are spread
 * last, so they replace these defaults.
 */
function order(flattenedOrderStatus: Status['flattenedOrderStatus'], wantedTime: string, facts = {}): Status {
  return {
    __typename: 'OrderStatus',
    flattenedOrderStatus,
    order: {
      __typename: 'Order',
      id: '9',
      orderType: 'PICKUP',
      wantedTime,
      isPendingFeedback: true,
      canTrackOrderStatus: true,
      hasEarnedLoyaltyPoints: true,
      restaurant: { id: '101', slug: 'hudson-square', entityId: '101', utcOffset: null },
      deliveryOrderDetail: null,
      ...facts,
    },
  };
}

const texts = Object.fromEntries(
  Object.entries(homeBannerMessages).map(([key, { defaultMessage }]) => [key, defaultMessage]),
) as Record<keyof typeof homeBannerMessages, string>;
/**
 * Empty is enough: `chooseHomeBanner` only passes the functions on, and these tests look at
 * nothing but the message.
 */
const navigation = {} as HomeNavigation;
const promotion = { message: 'Peas are back', cta: 'Try', deepLink: '/menu', onPress: () => {} };

const choose = (orderStatus: Status | null, { isXS = true, isLoggedIn = true } = {}) => {
  // With `answeredAt` at the present time, the answer counts as just heard. Without it, no order
  // would be late.
  const lastOrder = getLastOrderInfo({ data: { orderStatus }, fetching: false, now: +now, answeredAt: +now });
  return chooseHomeBanner({ texts, navigation, lastOrder, promotion, isLoggedIn, isXS })?.message;
};

const delivery = { orderType: 'DELIVERY' };
/**
 * Noon moved by minutes and days: `noon(3, 6 * 60)` is 6:00pm three days later.
 */
const noon = (days: number, minutes: number) => at(addDays(subMinutes(now, -minutes), days));

// A delivery's window starts at the next full five minutes and lasts ten: 11:52am gives 11:55am -
// 12:05pm, and 1:02pm gives 1:05 - 1:15pm. For a completed order, the age decides: after 30
// minutes it is still shown, after 90 it is to be rated, and after 73 hours the promotion takes
// its place.
it.each([
  ['preparing', order('preparing', ago(-62)), 'ETA 1:02pm • Preparing order'],
  ['a delivery around noon', order('delivering', ago(8), delivery), 'ETA 11:55am - 12:05pm • Delivering order'],
  ['a delivery', order('received', ago(-62), delivery), 'ETA 1:05 - 1:15pm • Order received'],
  ['for tomorrow', order('received', noon(1, 0)), 'Order received \nETA tomorrow • 12:00pm'],
  ['for a later day', order('received', noon(3, 6 * 60), delivery), 'Order received \nETA 3/7 • 6:00 - 6:10pm'],
  ['late', order('preparing', ago(11)), 'Sorry, your order is running late'],
  ['under way in another time zone', order('received', ago(270)), 'ETA 7:30am • Order received'],
  ['not to be followed', order('preparing', ago(-30), { canTrackOrderStatus: false }), 'Order ETA 12:30pm'],
  ['of a status that is new', order('packed' as never, ago(-30)), 'Order ETA 12:30pm'],
  ['canceled', order('failed', ago(5)), 'Sorry, your order was canceled'],
  [
    'canceled, and not to be followed',
    order('failed', ago(5), { canTrackOrderStatus: false }),
    'Sorry, your order was canceled',
  ],
  ['still being eaten', order('completed', ago(30)), 'ETA 11:30am • Order complete'],
  ['to be rated', order('completed', ago(90)), 'Let us know how we did'],
  ['forgotten', order('completed', ago(73 * 60)), 'Peas are back'],
  ['rated', order('completed', ago(40), { isPendingFeedback: false }), 'Peas are back'],
  ['none', null, 'Peas are back'],
])('tells of the latest order: %s', (_, status, message) => {
  expect(choose(status)).toBe(message);
});

it('knows the day of the order by the restaurant’s clock', () => {
  // In UTC it is already 2:00 on the next day, the day of the order. Counted by that calendar, the
  // result would be 0 instead of 1.
  const evening = new Date('2026-03-04T21:00:00-05:00');
  const restaurant = { id: '101', slug: 'hudson-square', entityId: '101', utcOffset: -5 };
  const orderStatus = order('received', '2026-03-05T12:00:00', { restaurant });
  expect(getLastOrderInfo({ data: { orderStatus }, fetching: false, now: +evening }).daysAhead).toBe(1);
});

it('puts the day on the same line where there is room', () => {
  expect(choose(order('received', noon(1, 0)), { isXS: false })).toBe('Order received • ETA tomorrow • 12:00pm');
});

it('invites guests on phones only', () => {
  expect(choose(null, { isLoggedIn: false })).toBe('Sign up for perks');
  expect(choose(null, { isLoggedIn: false, isXS: false })).toBeUndefined();
});

/** The cache needs to know the type. */
const restaurant = { __typename: 'Restaurant', id: '101', slug: 'hudson-square', entityId: '101', utcOffset: null };

const turnTo = async (state: DocumentVisibilityState) => {
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
  // The async `act` also waits for the promises and state updates that the event sets off.
  await act(async () => document.dispatchEvent(new Event('visibilitychange')));
};

it('is up to date when the guest comes back to the app on the next day', async () => {
  // `answer` reads this variable when it responds, so a new value shows up in the next answer.
  let status: Status['flattenedOrderStatus'] = 'received';
  const answer = async () => {
    // The delay leaves a moment after the return in which only the earlier answer is known. The
    // test looks at the result in that moment, and again after the new answer.
    await new Promise((resolve) => setTimeout(resolve, 50));
    return { data: { orderStatus: order(status, noon(1, 0), { restaurant }) } };
  };
  fakeOrderApi({ LastOrderStatus: answer });
  const wrapper = ApiClientProvider;
  const { result } = renderHook(() => useHomeLastOrderStatus(), { wrapper });
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(result.current).toMatchObject({ orderStatus: 'received', daysAhead: 1, isLate: false });

  await turnTo('hidden');
  // It is now 12:15pm on the day of the order, 15 minutes after its time.
  jest.setSystemTime(addDays(subMinutes(now, -15), 1));
  status = 'completed';
  await turnTo('visible');
  // By the earlier answer, the order would be late.
  expect(result.current).toMatchObject({ daysAhead: 0, isLate: false });
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(result.current).toMatchObject({ orderStatus: 'completed', daysAhead: 0, isLate: false });
});

/** Changes what the cache knows of the order, which makes it repeat the order's status. */
const ratingQuery =
  'query Rating { orderStatus { __typename ... on OrderStatus { order { id __typename isPendingFeedback } } } }';

function Lateness({ isAskingForRating = false }) {
  useQuery({ query: ratingQuery, requestPolicy: 'network-only', pause: !isAskingForRating });
  return useHomeLastOrderStatus().isLate ? 'late' : 'not late';
}

it('calls an order late only when the order API has just been heard', async () => {
  const preparing = { data: { orderStatus: order('preparing', at(now), { restaurant }) } };
  // The type and id are those of the order in `preparing`, so the cache merges this answer into
  // the same order.
  const rated = { __typename: 'Order', id: '9', isPendingFeedback: false };
  const api = fakeOrderApi({
    LastOrderStatus: preparing,
    Rating: { data: { orderStatus: { __typename: 'OrderStatus', order: rated } } },
  });
  const { rerender } = render(<Lateness />, { wrapper: ApiClientProvider });
  const expectText = async (text: string) => {
    await act(() => jest.advanceTimersByTimeAsync(100));
    expect(screen.getByText(text)).toBeTruthy();
  };
  await expectText('not late');

  await turnTo('hidden');
  // The order was due at noon, so at 12:15pm it is late if it is still being prepared. Until an
  // answer comes at this time, the hook must not say so.
  jest.setSystemTime(subMinutes(now, -15));
  api.answers.LastOrderStatus = new Error('Lost');
  await turnTo('visible');
  await expectText('not late');
  // The loop assigns the mocked focus itself: it leaves the screen, then comes back, and ends with
  // the value it had before.
  for (mockIsFocused of [false, true]) {
    rerender(<Lateness />);
    await expectText('not late');
  }
  // A new key mounts a new component, which has no time of an answer yet, while the cache still
  // knows the order.
  rerender(<Lateness key="opened anew" />);
  await expectText('not late');
  // This query succeeds, but it says nothing about the order's progress. The status that the cache
  // then repeats must not pass for a new answer.
  rerender(<Lateness key="opened anew" isAskingForRating />);
  await expectText('not late');

  await turnTo('hidden');
  api.answers.LastOrderStatus = preparing;
  await turnTo('visible');
  await expectText('late');
});
