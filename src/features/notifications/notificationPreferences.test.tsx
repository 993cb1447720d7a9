/*
 * Opens the real screen in a router with canned answers from the order API, and checks what a
 * switch shows, sends and sets off. The tests cover a save that is slow, refused, unanswered or
 * stored without an answer, and reads that bring nothing usable. Several of them hold back a
 * promise, so that the test decides in which order the save and the read finish.
 */
import { act, screen, waitFor } from '@testing-library/react';
import { router } from 'expo-router';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { openAccountPage, press } from '@/features/account/testing/openAccountPage';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { setRadarMarketingPushSubscribed } from '@/services/geofencing/radar';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';

import { NotificationPreferencesScreen } from './NotificationPreferencesScreen';

jest.mock('@/order-api/cache/storage/entryStore', () => jest.requireActual('@/order-api/cache/storage/entryStore.ts'));
jest.mock('@/domain/flags/useFeatureFlag', () => ({ useFeatureFlag: jest.fn() }));
// Only this function is replaced, so that its calls can be counted; the rest of the module stays
// real.
jest.mock('@/services/geofencing/radar', () => ({
  ...jest.requireActual('@/services/geofencing/radar'),
  setRadarMarketingPushSubscribed: jest.fn(),
}));

/** Tests can't load the animation of the header's title. */
function MockPage(props: object) {
  const { PageWrapper } = jest.requireActual('@/ui/page/PageWrapper');
  return <PageWrapper {...props} withHeaderTitle={false} />;
}
// Jest lifts this call above the imports. MockPage is available to it as a hoisted function, and
// its name starts with "mock", which Jest demands of outside variables in a factory.
jest.mock('@/ui/page/PageWrapper', () => ({ ...jest.requireActual('@/ui/page/PageWrapper'), PageWrapper: MockPage }));

/**
 * A category with both channels on. The changes are spread last, so they override any of these
 * defaults.
 */
const category = (id: string, changes = {}) => ({
  ...{ __typename: 'NotificationCategory', id, displayName: `The ${id}`, emailSubscribe: true, pushSubscribe: true },
  ...{ hasResolved: true, ...changes },
});
const preferences = (...notificationCategories: object[]) => ({
  __typename: 'UserNotificationPreferences',
  notificationCategories,
});

/**
 * The second page is empty and serves as a place to go, so that a test can leave the screen and
 * come back.
 */
const routes = { 'account/notifications/index': NotificationPreferencesScreen, 'account/menu': () => null };
/**
 * The extra answers come last, so a test can also replace the default read.
 */
const open = (answer: object, answers = {}) =>
  openAccountPage(routes, '/account/notifications', {
    GetUserNotificationPreferences: { data: { getUserNotificationPreferences: answer } },
    ...answers,
  });
const getOffers = () => screen.getByRole('switch', { name: 'Ostrel offers, Push Notifications' });
const getToggles = () => readTrackedEvents().filter(([name]) => name === 'notification_preferences.toggled');

// Clearing forgets the recorded calls but keeps implementations, so the flags are set afresh here.
// Just the screen's own flag is on; the one for order status emails is off.
beforeEach(() => {
  jest.clearAllMocks();
  setWindowSize(390);
  jest
    .mocked(useFeatureFlag)
    .mockImplementation((key) => (key === 'DEZO-3674-enable-notification-preference-center') as never);
});
// Puts back console.warn, which one test silences.
afterEach(() => jest.restoreAllMocks());

it('sends all categories for one that is switched, and waits for the order API, also when it is opened again', async () => {
  // Receives the promise's resolver below, so the save stays open until the test calls it.
  let answer = (_: object) => {};
  const pending = new Promise<object>((resolve) => {
    answer = resolve;
  });
  const api = await open(preferences(category('marketing'), category('news')), {
    SetUserNotificationPreferences: () => pending,
  });
  await press('switch', 'Ostrel offers, Push Notifications');
  // Leaving and returning in the middle of the save shows that its state outlives the screen.
  await act(async () => router.replace('/account/menu'));
  await act(async () => router.replace('/account/notifications'));
  // Two categories with two channels each make four switches, and all of them wait.
  expect(screen.getAllByRole('switch').map(({ ariaDisabled }) => ariaDisabled)).toEqual([
    'true',
    'true',
    'true',
    'true',
  ]);
  // The switch shows the choice being sent, although the order API hasn't confirmed it yet.
  expect(getOffers().ariaChecked).toBe('false');
  expect(setRadarMarketingPushSubscribed).not.toHaveBeenCalled();

  const changed = preferences(category('marketing', { pushSubscribe: false }), category('news'));
  // The read has to know the new choices before the save is answered, because the query resumes as
  // soon as the save is over.
  api.answers.GetUserNotificationPreferences = { data: { getUserNotificationPreferences: changed } };
  answer({ data: { setUserNotificationPreferences: changed } });
  await waitFor(() => expect(getOffers().ariaDisabled).not.toBe('true'));
  expect(getOffers().ariaChecked).toBe('false');
  // The untouched category is sent too, and fields such as displayName are left out.
  expect(api.requests.find(({ name }) => name === 'SetUserNotificationPreferences')?.variables).toEqual({
    input: {
      notificationCategories: [
        { id: 'marketing', emailSubscribe: true, pushSubscribe: false },
        { id: 'news', emailSubscribe: true, pushSubscribe: true },
      ],
    },
  });
  expect(jest.mocked(setRadarMarketingPushSubscribed).mock.calls).toEqual([[false]]);
  expect(getToggles()).toHaveLength(1);
});

it('keeps what has been saved when a slow read finds the choices of before', async () => {
  const before = preferences(category('marketing'));
  const after = preferences(category('marketing', { pushSubscribe: false }));
  let answer = (_: object) => {};
  let release = () => {};
  const slowness = new Promise<void>((resolve) => (release = resolve));
  // What the order API has stored at a given moment; the slow read below takes its answer from
  // here.
  let saved = before;
  const api = await open(before, {
    SetUserNotificationPreferences: () => new Promise<object>((resolve) => (answer = resolve)),
  });
  await press('switch', 'Ostrel offers, Push Notifications');
  await act(async () => router.replace('/account/menu'));
  api.answers.GetUserNotificationPreferences = async () => {
    // The choices are picked before the wait. A read that starts during the save would therefore
    // hold the old ones and deliver them late.
    const found = { data: { getUserNotificationPreferences: saved } };
    await slowness;
    return found;
  };
  await act(async () => router.replace('/account/notifications'));
  // The order matters: the page is open again before the store changes, the save is answered next,
  // and the slow read is let go last.
  saved = after;
  await act(async () => answer({ data: { setUserNotificationPreferences: after } }));
  await act(async () => release());
  await waitFor(() => expect(getOffers().ariaDisabled).not.toBe('true'));
  expect(getOffers().ariaChecked).toBe('false');
});

/**
 * An answer that arrives but isn't the expected type. Its errorMessage is not what the customer
 * gets to see.
 */
const refuse = (__typename: string) => ({
  data: { setUserNotificationPreferences: { __typename, errorMessage: 'No' } },
});

// The first two cases are definite refusals. In the third the outcome stays open, because the read
// that follows still finds the old choices, so the notice is worded differently.
it.each([
  ['refuses', refuse('NotificationPreferencesError'), 'We couldn’t save your preferences.'],
  ['refuses for a reason of its own', refuse('TooManyRequests'), 'We couldn’t save your preferences.'],
  ['does not answer', new Error('Network request failed'), 'We have not heard back about your preferences.'],
])('switches back what the order API %s', async (_, answer, notice) => {
  await open(preferences(category('marketing')), { SetUserNotificationPreferences: answer });
  await press('switch', 'Ostrel offers, Push Notifications');
  expect(await screen.findByText(`${notice} Please try again in a moment.`)).toBeTruthy();
  // The switch is back on, and a change that wasn't saved isn't tracked.
  expect([getOffers().ariaChecked, getToggles()]).toEqual(['true', []]);
});

it('keeps what is saved when only the answer got lost', async () => {
  const api = await open(preferences(category('marketing')), {
    // Stores the change and then fails, as when the connection breaks on the way back. The read
    // that follows finds exactly what was sent.
    SetUserNotificationPreferences: () => {
      const saved = preferences(category('marketing', { pushSubscribe: false }));
      api.answers.GetUserNotificationPreferences = { data: { getUserNotificationPreferences: saved } };
      return new Error('Network request failed');
    },
  });
  await press('switch', 'Ostrel offers, Push Notifications');
  await waitFor(() => expect(getOffers().ariaDisabled).not.toBe('true'));
  // The save counts as done, so it is tracked like any other.
  expect([getOffers().ariaChecked, getToggles().length]).toEqual(['false', 1]);
  expect(screen.queryByText(/We couldn’t save your preferences/)).toBeNull();
});

// Both names come from displayName and end up in one banner.
it('names the categories that the order API cannot tell at the moment', async () => {
  await open(preferences(category('a', { hasResolved: false }), category('b', { hasResolved: false })));
  expect(await screen.findByText(/unable to retrieve your settings for The a, The b/)).toBeTruthy();
});

// An empty list and an answer of another type both leave the screen without categories.
it.each([
  ['there are no preferences', preferences()],
  ['the order API keeps them back', { __typename: 'TooManyRequests', errorMessage: 'No' }],
])('offers another try when %s', async (_, answer) => {
  // The cache warns about a record without an id, which this answer holds.
  jest.spyOn(console, 'warn').mockImplementation();
  await open(answer);
  expect(await screen.findByRole('button', { name: 'Try again' })).toBeTruthy();
});
