import { act, fireEvent, screen } from '@testing-library/react';
import { Stack } from 'expo-router';
import { Text } from 'react-native';

import { setStoredText, storage } from '@/device/storage/storage';
import { featureFlagDefaults } from '@/domain/flags/featureFlagDefaults';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useIsLoggedIn } from '@/domain/session/authState';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { NoticeBannersOverlay } from '@/ui/notice-banners/NoticeBannersOverlay';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { useFeedbackOrderStatusQuery } from './Feedback.generated';
import { RateOrderScreen } from './RateOrderScreen';

jest.mock('@/domain/flags/useFeatureFlag', () => ({ useFeatureFlag: jest.fn() }));
jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  useIsLoggedIn: jest.fn(),
  useIsLoggingIn: () => false,
}));

function setFlags(flags: object = {}): void {
  const values: Partial<Record<string, unknown>> = { ...featureFlagDefaults, ...flags };
  jest.mocked(useFeatureFlag).mockImplementation((key) => values[key] as never);
}

const question = (slug: string, texts: readonly string[]) => ({
  __typename: 'FeedbackQuestion',
  id: slug,
  slug,
  text: `About ${slug}`,
  responses: texts.map((text) => ({ __typename: 'FeedbackResponse', id: `${slug}-${text}`, text })),
});
const feedbackQuestions = [
  question('order-satisfaction', ['1', '2', '3', '4', '5']),
  question('whatsup-positive', ['Taste', 'Team']),
  question('whatsup-negative', ['Late', 'Cold']),
];

const orderStatus = (flattenedOrderStatus: string, isPendingFeedback = true) => ({
  __typename: 'OrderStatus',
  flattenedOrderStatus,
  order: {
    __typename: 'Order',
    id: '7',
    orderType: 'PICKUP',
    wantedTime: '2099-03-04T12:30:00+09:00',
    description: 'Soup',
    isPendingFeedback,
    restaurant: { __typename: 'Restaurant', id: '1', slug: 'pier', name: 'Pier' },
    lineItems: [],
    deliveryOrderDetail: null,
  },
});

const routes = {
  _layout: () => (
    <>
      <Stack />
      <NoticeBannersOverlay />
    </>
  ),
  index: () => <Text>Home</Text>,
  'feedback/[orderId]': RateOrderScreen,
};

/** Shows what the cache knows about the order. */
function Home() {
  const [{ data }] = useFeedbackOrderStatusQuery({ variables: { orderId: '7' }, requestPolicy: 'cache-only' });
  const status = data?.orderStatus;
  const isPending = status?.__typename === 'OrderStatus' && status.order?.isPendingFeedback;
  return <Text>{isPending ? 'Please rate' : 'Home'}</Text>;
}

const taken = { data: { submitFeedback: { __typename: 'FeedbackSuccess', success: true } } };
const refused = { data: { submitFeedback: { __typename: 'FeedbackSuccess', success: false } } };

let api: ReturnType<typeof fakeOrderApi>;

beforeEach(() => {
  storage.clearAll();
  setFlags();
  jest.mocked(useIsLoggedIn).mockReturnValue(true);
  api = fakeOrderApi({
    feedbackOrderStatus: { data: { orderStatus: orderStatus('completed') } },
    feedbackQuestions: { data: { feedbackQuestions } },
    submitFeedback: taken,
  });
  readTrackedEvents();
});

const press = (role: string, name: string | RegExp) =>
  act(async () => fireEvent.click(screen.getByRole(role, { name })));
const tapStar = (star: number) => press('radio', new RegExp(`^Rate as ${star}`));
const readAnswers = () =>
  api.requests.filter(({ name }) => name === 'submitFeedback').map(({ variables }) => variables.input);

it.each([
  ['preparing', orderStatus('preparing'), 'This order is still in progress.'],
  ['delivering', orderStatus('delivering'), 'This order is still in progress.'],
  ['failed', orderStatus('failed'), "We couldn't find this order."],
  ['unknown', { __typename: 'InvalidOrder' }, "We couldn't find this order."],
  ['rated', orderStatus('completed', false), 'You’ve already rated this order.'],
])('does not rate an order that is %s', async (_, status, text) => {
  api.answers.feedbackOrderStatus = { data: { orderStatus: status } };
  await renderRoutes(routes, '/feedback/7');
  expect(await screen.findByText(text)).toBeTruthy();
});

it('asks again after a lost connection, instead of denying the order', async () => {
  api.answers.feedbackOrderStatus = new Error('Lost');
  await renderRoutes(routes, '/feedback/7');
  api.answers.feedbackOrderStatus = { data: { orderStatus: orderStatus('completed') } };
  await press('button', 'Try again');
  expect(await screen.findByText('Soup from Pier on Mar 4, 2099 at 12:30 PM')).toBeTruthy();
});

it('asks again for the question about the stars when that alone could not be read', async () => {
  const [stars, ...others] = feedbackQuestions;
  const errors = [{ message: 'Broken', path: ['feedbackQuestions', 0, 'slug'] }];
  api.answers.feedbackQuestions = { data: { feedbackQuestions: [{ ...stars, slug: null }, ...others] }, errors };
  await renderRoutes(routes, '/feedback/7');
  api.answers.feedbackQuestions = { data: { feedbackQuestions } };
  await press('button', 'Try again');
  expect(await screen.findByText('About order-satisfaction')).toBeTruthy();
});

it('stays open while it asks again for its questions', async () => {
  await renderRoutes(routes, '/feedback/7');
  await tapStar(2);
  let answer = (_: object) => {};
  api.answers.feedbackQuestions = () => new Promise<object>((resolve) => (answer = resolve));
  await act(async () => {
    for (const type of ['offline', 'online']) fireEvent(window, new Event(type));
  });
  expect(api.names().filter((name) => name === 'feedbackQuestions')).toHaveLength(2);
  expect(screen.getByRole('button', { name: 'Cold' })).toBeTruthy();
  await act(async () => answer({ data: { feedbackQuestions: null } }));
  expect(screen.getByRole('button', { name: 'Cold' })).toBeTruthy();
});

it('rates an order from a till, and does not deny it while its answer is missing', async () => {
  setFlags({ 'DEZO-4174-in-store-loyalty-orders-enabled': true });
  api.answers.feedbackOrderStatus = { data: { orderStatus: { __typename: 'InvalidOrder' } } };
  api.answers.inStoreFeedbackQuestions = { data: { inStoreFeedbackQuestions: feedbackQuestions } };
  api.answers.InStoreFeedbackStatus = new Error('Lost');
  await renderRoutes(routes, '/feedback/7');
  const inStoreLoyaltyOrder = { __typename: 'InStoreOrder', id: '7', wantedTime: '2099-03-04T12:30:00' };
  api.answers.InStoreFeedbackStatus = {
    data: { inStoreLoyaltyOrder: { ...inStoreLoyaltyOrder, isPendingFeedback: true } },
  };
  await press('button', 'Try again');
  expect(await screen.findByText('On Mar 4, 2099 at 12:30 PM')).toBeTruthy();
});

it('invites guests to sign in', async () => {
  jest.mocked(useIsLoggedIn).mockReturnValue(false);
  await renderRoutes(routes, '/feedback/7');
  expect(screen.getByRole('button', { name: 'Join or sign in' })).toBeTruthy();
  expect(api.names()).not.toContain('feedbackOrderStatus');
});

it('sends the stars at once and the rest in the end, then closes and says thanks', async () => {
  jest.useFakeTimers();
  setStoredText('local_order_history', JSON.stringify([{ orderId: '7' }]));
  await renderRoutes(routes, '/feedback/7');
  await act(() => jest.advanceTimersByTimeAsync(100));
  await tapStar(5);
  expect(screen.getByText('Perfection')).toBeTruthy();
  await press('button', 'Team');
  await press('button', 'Taste');
  await tapStar(4);
  expect(screen.getByText('Pretty good, but...')).toBeTruthy();
  await press('button', 'Late');
  await tapStar(3);
  await press('button', 'Submit');

  const stars = (star: number) => ({
    id: '7',
    isFeedbackComplete: false,
    questionId: 'order-satisfaction',
    responseIds: [`order-satisfaction-${star}`],
  });
  const rest = {
    id: '7',
    isFeedbackComplete: true,
    questionId: 'whatsup-negative',
    responseIds: ['whatsup-negative-Late'],
  };
  expect(readAnswers()).toEqual([stars(5), stars(4), stars(3), rest]);
  expect(JSON.parse(storage.getString('local_order_history') ?? '')).toEqual([{ orderId: '7', hasLowRating: true }]);
  expect(readTrackedEvents()).toEqual([
    ['rate_order.view'],
    ['rate_order.success', { rating: 3, selectedChips: ['Late'] }],
  ]);
  await act(() => jest.advanceTimersByTimeAsync(600));
  expect(screen.getByText('Home')).toBeTruthy();
  expect(screen.getByText(/^Thank you! Your feedback means a lot/)).toBeTruthy();
  jest.useRealTimers();
});

it('keeps what was chosen when it did not arrive, and sends lost stars along with it', async () => {
  api.answers.submitFeedback = refused;
  await renderRoutes(routes, '/feedback/7');
  await tapStar(5);
  await press('button', 'Team');
  await press('button', 'Submit');
  expect(screen.getByText('We were unable to submit your feedback. Please try again.')).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Team', pressed: true })).toBeTruthy();

  api.answers.submitFeedback = taken;
  api.requests.length = 0;
  await press('button', 'Submit');
  expect(readAnswers()).toMatchObject([
    { responseIds: ['order-satisfaction-5'], isFeedbackComplete: false },
    { responseIds: ['whatsup-positive-Team'], isFeedbackComplete: true },
  ]);
});

it('sends the rest when the order API refuses the stars', async () => {
  api.answers.submitFeedback = ({ variables }) =>
    (variables.input as { isFeedbackComplete: boolean }).isFeedbackComplete ? taken : refused;
  await renderRoutes(routes, '/feedback/7');
  await tapStar(5);
  await press('button', 'Submit');
  expect(await screen.findByText('Home')).toBeTruthy();
});

it.each([
  ['got lost', new Error('Lost')],
  ['was empty', { data: { submitFeedback: null } }],
])('gives thanks for a rating whose answer %s', async (_, answer) => {
  await renderRoutes(routes, '/feedback/7');
  await tapStar(5);
  api.answers.submitFeedback = () => {
    api.answers.feedbackOrderStatus = { data: { orderStatus: orderStatus('completed', false) } };
    return answer;
  };
  await press('button', 'Submit');
  expect(await screen.findByText('Home')).toBeTruthy();
  expect(screen.queryByText(/^We were unable to submit/)).toBeNull();
  expect(readAnswers()).toHaveLength(2);
});

it('calls no rating lost about which it has heard nothing', async () => {
  await renderRoutes(routes, '/feedback/7');
  await tapStar(5);
  api.answers.submitFeedback = new Error('Lost');
  await press('button', 'Submit');
  expect(await screen.findByText(/^We have not heard back/, undefined, { timeout: 5000 })).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Submit' })).toBeTruthy();
});

it('tells the pages behind it about a rating that was taken after the guest has left', async () => {
  await renderRoutes({ ...routes, index: Home }, '/feedback/7');
  await tapStar(5);
  let take = () => {};
  api.answers.submitFeedback = () =>
    new Promise((resolve) => {
      take = () => resolve(taken);
    });
  await press('button', 'Submit');
  await press('button', 'Close');
  expect(await screen.findByText('Please rate')).toBeTruthy();
  api.answers.feedbackOrderStatus = { data: { orderStatus: orderStatus('completed', false) } };
  await act(async () => take());
  expect(await screen.findByText('Home')).toBeTruthy();
});
