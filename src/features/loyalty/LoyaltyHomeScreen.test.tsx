import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { Stack, useLocalSearchParams, usePathname } from 'expo-router';
import { Text } from 'react-native';

import { ann } from '@/domain/session/testing/ann';
import { sessionAnswer } from '@/domain/session/testing/sessionAnswer';
import { useSession } from '@/domain/session/useSession';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { removeContentfulCache } from '@/services/content/contentCache';
import { contentClients } from '@/services/content/contentClients';
import { NoticeBannersOverlay } from '@/ui/notice-banners/NoticeBannersOverlay';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { LoyaltyHomeScreen } from './LoyaltyHomeScreen';

jest.mock('@/order-api/cache/storage/entryStore', () => jest.requireActual('@/order-api/cache/storage/entryStore.ts'));

function Layout() {
  const { sessionReady } = useSession();
  return (
    <>
      {sessionReady && <Stack screenOptions={{ headerShown: false }} />}
      <NoticeBannersOverlay />
    </>
  );
}

const Path = () => <Text>{JSON.stringify([usePathname(), useLocalSearchParams()])}</Text>;
function RewardsWithPath() {
  return (
    <>
      <Path />
      <LoyaltyHomeScreen />
    </>
  );
}

const routes = { _layout: Layout, '(tabs)/rewards/index': RewardsWithPath, locations: Path, menu: Path };

const ladder = [
  ['Free Side', 500],
  ['Free Bowl', 1500],
  ['Free Salad', 2500],
].map(([displayName, points], index) => ({
  __typename: 'PointsReward',
  id: String(index),
  name: displayName,
  points,
  redeemable: true,
  assetUrl: null,
}));

const challenge = {
  __typename: 'Challenge',
  id: 'c1',
  title: 'Three in a month',
  descriptiveTitle: 'Order three times.',
  status: 'NOT_STARTED',
  progressType: 'Step',
  goal: 3,
  progress: 0,
  percentageCompleted: 0,
  progressCopy: '0 of 3 orders',
  achieved: 0,
  multipleBehaviorDetails: null,
  themeV2: 'DEFAULT',
  theme: 'DEFAULT',
  expirationDate: null,
  celebrationCopy: '',
  legalTerms: '',
  permalink: '',
  assetUrl: null,
};

function profile(available: number, nameV2 = 'REWARDS_BASE') {
  return {
    __typename: 'LoyaltyProfile',
    customerId: '7',
    loyaltyId: 'L7',
    points: { __typename: 'UserPointsStatus', total: available, available, pending: 0 },
    rewards: [],
    pointsRewards: ladder,
    tier: { __typename: 'LoyaltyTier', id: nameV2, nameV2 },
    rewardsPremiumStatus: null,
  };
}

const info = (available = 1250, tier?: string, challenges: object[] = [challenge]) => ({
  data: {
    currentCustomer: { ...ann, firstName: 'Ada' },
    loyaltyProfile: profile(available, tier),
    challenges,
  },
});

const member = { data: { loyaltyProfile: { __typename: 'LoyaltyProfile', loyaltyId: 'L7', customerId: '7' } } };

async function open(answers: Parameters<typeof fakeOrderApi>[0] = {}, path = '/rewards') {
  const api = fakeOrderApi({
    getSession: sessionAnswer(true),
    customer: { data: { currentCustomer: ann } },
    LoyaltyProfileId: member,
    LoyaltyInfo: info(),
    LoyaltyPremiumStatus: { data: { loyaltyProfile: profile(0) } },
    ...answers,
  });
  await renderRoutes(routes, path);
  return api;
}

const press = async (name: string) => {
  const control = await screen.findByRole('button', { name });
  await act(async () => fireEvent.click(control));
};

beforeEach(() => {
  removeContentfulCache();
  readTrackedEvents();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(contentClients.delivery, 'getEntries').mockResolvedValue([]);
  setWindowSize(1280);
});

it('shows how far the points have come', async () => {
  await open();
  await screen.findByText('Hi Ada, you have');
  const bar = screen.getByRole('progressbar', { name: 'Loyalty reward progress bar: 50%' });
  expect(bar.getAttribute('aria-valuenow')).toBe('50');
  for (const text of ['1,250 points', 'A free bowl is only 250 pts away!', '1500pts to unlock', '2500pts to unlock']) {
    expect(screen.getByText(text)).toBeTruthy();
  }
  await press('Start order');
  expect(screen.getAllByText('["/locations",{}]')).toBeTruthy();
});

it('counts on past the dearest reward, but fills the bar only once', async () => {
  await open({ LoyaltyInfo: info(3000) });
  const bar = await screen.findByRole('progressbar', { name: 'Loyalty reward progress bar: 120%' });
  expect(bar.getAttribute('aria-valuenow')).toBe('100');
});

it('invites a customer without points to a first order', async () => {
  await open({ LoyaltyInfo: info(0) });
  expect(await screen.findByText('Place your first order to unlock')).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Start order' })).toBeNull();
});

it('takes on an offer, which changes its card without another look at the rest', async () => {
  const api = await open({
    loyaltyOfferOptIn: { data: { challengeOptInV2: { ...challenge, status: 'STARTED' } } },
  });
  (await screen.findByRole('button', { name: 'Start' })).focus();
  await press('Start');
  expect(document.activeElement).toBe(await screen.findByRole('button', { name: '0 of 3 orders' }));
  expect(screen.queryByRole('button', { name: 'Start' })).toBeNull();
  expect(api.requests.filter(({ name }) => name === 'loyaltyOfferOptIn')).toMatchObject([
    { variables: { challengeId: 'c1' } },
  ]);
  expect(api.names().filter((name) => name === 'LoyaltyInfo')).toHaveLength(1);
});

it('says once that an offer could not be taken on', async () => {
  const refusal = { __typename: 'LoyaltyOptInFailed', errorMessage: 'No' };
  await open({ loyaltyOfferOptIn: { data: { challengeOptInV2: refusal } } });
  await press('Start');
  await press('Start');
  expect(await screen.findAllByText('Failed to opt in to offer. Please try again later.')).toHaveLength(1);
  expect(screen.getByRole('button', { name: 'Start' })).toBeTruthy();
});

it.each([
  ['/rewards', 'loyaltyOfferOptIn'],
  ['/rewards?challengeId=c1&optIn=true', 'loyaltyOfferOptInOnFocus'],
])('asks the offer whether it was taken on at %s when the answer got lost', async (path, operation) => {
  const offers = { data: { challenges: [{ ...challenge, status: 'STARTED' }] } };
  await open({ [operation]: new Error('Lost'), LoyaltyOffers: offers }, path);
  if (path === '/rewards') {
    await press('Start');
    expect(await screen.findByRole('button', { name: '0 of 3 orders' })).toBeTruthy();
  } else {
    expect(await screen.findByText('You have successfully opted in to this challenge')).toBeTruthy();
  }
  expect(screen.queryByText(/^Failed to opt in/)).toBeNull();
});

it('calls no offer refused about which it has heard nothing', async () => {
  await open({ loyaltyOfferOptIn: new Error('Lost'), LoyaltyOffers: new Error('Lost') });
  await press('Start');
  expect(await screen.findByText(/^We have not heard back/, undefined, { timeout: 5000 })).toBeTruthy();
});

it.each([
  '/rewards?challengeId=c1&optIn=true&referrer=onboarding-modal',
  '/rewards?challengeId=c1&optIn=true&referrer=onboarding-modal&challengeId=c1&optIn=true&referrer=news',
])('takes on the challenge of a link once, and forgets the link: %s', async (link) => {
  const api = await open(
    { loyaltyOfferOptInOnFocus: { data: { challengeOptInV2: { ...challenge, status: 'STARTED' } } } },
    link,
  );
  expect(await screen.findByText('You have successfully opted in to this challenge')).toBeTruthy();
  expect(screen.getByText('["/rewards",{}]')).toBeTruthy();
  expect(api.requests.filter(({ name }) => name === 'loyaltyOfferOptInOnFocus')).toMatchObject([
    { variables: { challengeId: 'c1' } },
  ]);
  const events = readTrackedEvents().flat();
  expect(events.filter((event) => event === 'diroruvud.onboarding.navigate-to-rewards')).toHaveLength(1);
});

it("keeps an answer and an offer's terms open when the phone is turned", async () => {
  const faqLoyaltyHome = [{ fields: { title: 'How do I earn points?', description: 'Order.' } }];
  jest.mocked(contentClients.delivery.getEntries).mockResolvedValue([{ fields: { faqLoyaltyHome } }]);
  setWindowSize(390);
  await open();
  await press('How do I earn points?');
  await press('Details');
  setWindowSize(844);
  expect(screen.getByRole('dialog', { name: /^"Three in a month" offer's terms/ })).toBeTruthy();
  const question = screen.getByRole('button', { name: 'How do I earn points?', hidden: true });
  expect(question.getAttribute('aria-expanded')).toBe('true');
});

it('lets a customer who has left the programme join again, and try again after a failure', async () => {
  const api = await open({
    LoyaltyInfo: info(0, 'REWARDS_OPTED_OUT', []),
    OptInDiRoruvud: new Error('Lost'),
  });
  await press('Join DI Roruvud');
  await screen.findByText(/^We have not heard back/, undefined, { timeout: 5000 });

  const { pointsRewards: _, ...joined } = {
    ...profile(0),
    tier: { __typename: 'LoyaltyTier', id: 'base', name: 'Base' },
  };
  api.answers.OptInDiRoruvud = { data: { optInFreeTierV2: { ...joined, joinDate: null, tierStatus: null } } };
  api.answers.LoyaltyInfo = info(0);
  await press('Join DI Roruvud');
  expect(await screen.findByText('Hi Ada, you have')).toBeTruthy();
});

it('finds out that the customer has joined when the answer got lost', async () => {
  const api = await open({ LoyaltyInfo: info(0, 'REWARDS_OPTED_OUT', []) });
  api.answers.OptInDiRoruvud = () => {
    api.answers.LoyaltyInfo = info(0);
    return new Error('Lost');
  };
  await press('Join DI Roruvud');
  expect(await screen.findByText('Hi Ada, you have')).toBeTruthy();
});

it('offers to join also where the brand has no picture for it', async () => {
  const heroImage = { fields: { id: 'Opted Out | Hero Image', title: 'Come back' } };
  jest.mocked(contentClients.delivery.getEntries).mockResolvedValue([{ fields: { optedOut: [heroImage] } }]);
  await open({ LoyaltyInfo: info(0, 'REWARDS_OPTED_OUT', []) });
  expect(await screen.findByRole('heading', { name: 'Come back' })).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Join DI Roruvud' })).toBeTruthy();
});

it('asks again for the membership itself when that is what is missing', async () => {
  const api = await open({ LoyaltyProfileId: { data: { loyaltyProfile: null } } });
  expect(await screen.findByText('Rewards are taking longer than expected to load.')).toBeTruthy();
  api.answers.LoyaltyProfileId = member;
  await press('Refresh');
  expect(await screen.findByText('Hi Ada, you have')).toBeTruthy();
});

it('names no number of points that could not be read', async () => {
  const { data } = info();
  const loyaltyProfile = { ...data.loyaltyProfile, points: null };
  const errors = [{ message: 'Broken', path: ['loyaltyProfile', 'points'] }];
  const api = await open({ LoyaltyInfo: { data: { ...data, loyaltyProfile }, errors } });
  expect(await screen.findByText('Rewards are taking longer than expected to load.')).toBeTruthy();
  api.answers.LoyaltyInfo = info();
  await press('Refresh');
  expect(await screen.findByText('1,250 points')).toBeTruthy();
});

it('leaves out the offers and the rewards that could not be read, and never says that there are none', async () => {
  const { data } = info();
  const unread = { ...data, challenges: null, loyaltyProfile: { ...data.loyaltyProfile, rewards: null } };
  const errors = [
    { message: 'Broken', path: ['challenges'] },
    { message: 'Broken', path: ['loyaltyProfile', 'rewards'] },
  ];
  await open({ LoyaltyInfo: { data: unread, errors } });
  await screen.findByText('Hi Ada, you have');
  const headings = screen.getAllByRole('heading', { level: 2 }).map(({ textContent }) => textContent);
  expect(headings).toEqual(['Unlock-able rewards', 'How it works']);
});

it('keeps the page when a refresh fails', async () => {
  const api = await open();
  await screen.findByText('Hi Ada, you have');
  api.answers.LoyaltyInfo = new Error('Lost');
  await press('Start order');
  await act(async () => window.history.back());
  expect(await screen.findByText('Hi Ada, you have')).toBeTruthy();
  await waitFor(() => expect(api.names().filter((name) => name === 'LoyaltyInfo').length).toBeGreaterThan(1));
  expect(screen.getByText('Hi Ada, you have')).toBeTruthy();
});

it('asks whether all challenges are seen after each look at the newest ones', async () => {
  const api = await open();
  await press('Start order');
  api.requests.length = 0;
  await act(async () => window.history.back());
  await waitFor(() => expect(api.names()).toEqual(['LoyaltyPointHistory', 'LoyaltyInfo', 'HasUnseenChallenges']));
});
