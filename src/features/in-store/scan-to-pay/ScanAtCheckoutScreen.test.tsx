import { TextDecoder, TextEncoder } from 'node:util';
import { act, fireEvent, screen, within } from '@testing-library/react';
import { Stack, useRouter } from 'expo-router';
import decodeQR from 'qr/decode.js';
import { Button } from 'react-native';

import { useLoyaltyPremiumStatus } from '@/domain/loyalty/loyaltyProfile';
import { useIsLoggedIn } from '@/domain/session/authState';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { removeContentfulCache } from '@/services/content/contentCache';
import { contentClients } from '@/services/content/contentClients';
import { reportPushMessage } from '@/services/messaging/pushMessages';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { ScanAtCheckoutScreen } from './ScanAtCheckoutScreen';

// The drawing library imports this module by a path that only the bundler can resolve.
jest.mock('@react-native/assets-registry/registry', () => ({}), { virtual: true });
jest.mock('@/domain/loyalty/loyaltyProfile', () => ({
  ...jest.requireActual('@/domain/loyalty/loyaltyProfile'),
  useLoyaltyPremiumStatus: jest.fn(),
}));
jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  useIsLoggedIn: jest.fn(),
}));

const card = (id: string, isDefault = false) => ({
  __typename: 'PaymentMethodCard',
  id,
  description: `Visa ${id}`,
  nickname: null,
  isDefault,
  cardType: 'VISA',
  expirationState: id === '2' ? 'NEARING' : 'OK',
});
const cards = (...paymentMethodCards: object[]) => ({ data: { paymentMethodCards } });
const profile = (fields: object) => ({
  data: { loyaltyProfile: { __typename: 'LoyaltyProfile', customerId: '7', loyaltyId: 'L7', ...fields } },
});
const credit = (availableCredit: number) => ({
  data: { currentCustomer: { __typename: 'Customer', id: '7', availableCredit } },
});
const reward = {
  __typename: 'PointsReward',
  id: 'r',
  displayName: 'Free Side',
  name: 'Free Side',
  points: 400,
  redeemable: true,
  assetUrl: null,
};

const points = (available: number) =>
  profile({ points: { __typename: 'UserPointsStatus', available }, pointsRewards: [reward] });

const lost = new Error('Lost');
let api: ReturnType<typeof fakeOrderApi>;
let tokens = 0;
const giveToken = ({ name, variables }: { name: string; variables: Record<string, unknown> }) => {
  tokens += 1;
  const token = `${name} ${variables.paymentMethodId} ${variables.useCredit} ${tokens}`;
  return profile({ customerToken: { __typename: 'LoyaltyAccessToken', token, expiresAt: null } });
};

const Payments = () => {
  const router = useRouter();
  return <Button title="Done" onPress={() => router.back()} />;
};
const routes = { _layout: () => <Stack />, 'scan-at-checkout': ScanAtCheckoutScreen, payments: Payments };

// jsdom lacks these, and the code is made from bytes.
Object.assign(globalThis, { TextEncoder, TextDecoder });

beforeEach(() => {
  removeContentfulCache();
  jest.spyOn(contentClients.delivery, 'getEntries').mockResolvedValue([]);
  jest.mocked(useIsLoggedIn).mockReturnValue(true);
  jest.mocked(useLoyaltyPremiumStatus).mockReturnValue({ isPremium: false } as never);
  api = fakeOrderApi({
    ScanToPayCredits: credit(650),
    ScanToPayLoyaltyProfile: points(1240),
    ScanToPayPaymentMethods: cards(card('1'), card('2', true)),
    ScanToPayIdentifyToken: giveToken,
    ScanToPayPaymentToken: giveToken,
  });
  readTrackedEvents();
});
afterEach(() => jest.restoreAllMocks());

const CODE = 'QR code for the register';

const luma = (element: Element | null, attribute: string) => {
  const [red = 0, green = 0, blue = 0] = (element?.getAttribute(attribute)?.match(/[\d.]+/g) ?? []).map(Number);
  return 0.3 * red + 0.59 * green + 0.11 * blue;
};

/** Reads the code like a register that also accepts light squares on dark. Each run of squares is one stroke. */
function scan(code: Element): string {
  const squares = code.querySelector('path[stroke]');
  const cell = Number(squares?.getAttribute('stroke-width'));
  const contrast = luma(squares, 'stroke') - luma(code.querySelector('path[fill]'), 'fill');
  expect(Math.abs(contrast)).toBeGreaterThan(150);
  const [dark, light] = [0, 255];
  const runs = [...(squares?.getAttribute('d') ?? '').matchAll(/M([\d.]+) ([\d.]+) L([\d.]+)/g)].map(([, ...places]) =>
    places.map((place) => Number(place) / cell),
  );
  const scale = 6;
  const margin = 4;
  const size = (Math.max(...runs.map(([, , end = 0]) => Math.round(end))) + 2 * margin) * scale;
  const data = new Uint8Array(size * size * 4).fill(light);
  for (const [start = 0, middle = 0, end = 0] of runs) {
    for (let y = 0; y < scale; y++) {
      const row = (margin + Math.floor(middle)) * scale + y;
      const at = (place: number) => (row * size + (margin + Math.round(place)) * scale) * 4;
      data.fill(dark, at(start), at(end));
    }
  }
  return decodeQR({ width: size, height: size, data });
}

const readCode = async () => scan(await screen.findByRole('img', { name: CODE }));
const press = async (role: string, name: string) => {
  const control = await screen.findByRole(role, { name });
  await act(async () => fireEvent.click(control));
};
const sent = (name: string) =>
  api.requests.filter((request) => request.name === name).map(({ variables }) => variables);
const open = () => renderRoutes(routes, '/scan-at-checkout');

it.each([false, true])('draws exactly the tokens, for premium members (%s) too', async (isPremium) => {
  jest.mocked(useLoyaltyPremiumStatus).mockReturnValue({ isPremium } as never);
  await open();
  expect(await readCode()).toMatch(/^ScanToPayPaymentToken 2 true \d+$/);
  expect(screen.getByText('Visa 2')).toBeTruthy();
  expect(screen.getByText('Card will expire soon')).toBeTruthy();
  await press('tab', 'Scan Only');
  expect(await readCode()).toMatch(/^ScanToPayIdentifyToken undefined undefined \d+$/);
  const loyaltyTier = isPremium ? 'premium' : 'di roruvud';
  expect(readTrackedEvents()).toContainEqual(['scan_to_pay.scan-only.viewed', { loyaltyTier }]);
});

it('charges the new card after a visit to the cards, however old the last answer is', async () => {
  await open();
  const old = await readCode();
  await press('button', 'Change payment method');
  api.answers.ScanToPayPaymentMethods = cards(card('1', true), card('2'));
  await press('button', 'Done');
  await screen.findByText('Visa 1');
  expect(old).toContain(' 2 true');
  expect(await readCode()).toContain(' 1 true');
  expect(sent('ScanToPayPaymentMethods')).toHaveLength(2);
  expect(sent('ScanToPayPaymentToken')).toHaveLength(2);
});

it('pays without credit when asked to, and says so in the code', async () => {
  await open();
  await press('switch', 'Toggle use credit');
  expect(await readCode()).toContain(' 2 false');
  expect(readTrackedEvents()).toContainEqual(['scan_to_pay.credit.disabled', { loyaltyTier: 'di roruvud' }]);
});

it('knows after a purchase what credit and points there are, and keeps the last balance when it can’t ask', async () => {
  await open();
  await screen.findByText('$6.50');
  const tell = (status: string) =>
    act(async () => reportPushMessage({ title: 'Thanks', extras: { order_status: status } }));
  api.answers.ScanToPayCredits = credit(150);
  api.answers.ScanToPayLoyaltyProfile = points(1390);
  const code = await readCode();
  await tell('DELIVERED');
  expect(sent('ScanToPayCredits')).toHaveLength(1);
  await tell('IN_STORE_COMPLETED');
  await screen.findByText('$1.50');
  expect(screen.getAllByText(/1,390/).length).toBeGreaterThan(0);
  expect(await readCode()).toBe(code);
  api.answers.ScanToPayCredits = lost;
  await tell('IN_STORE_COMPLETED');
  expect(sent('ScanToPayCredits')).toHaveLength(3);
  expect(screen.getByText('$1.50')).toBeTruthy();
});

it('never shows an old token, nor an invitation to add a card, for a read that failed', async () => {
  await open();
  const old = await readCode();
  Object.assign(api.answers, { ScanToPayPaymentMethods: lost, ScanToPayPaymentToken: lost });
  await press('button', 'Change payment method');
  await press('button', 'Done');
  await screen.findByText(/^Something went wrong/);
  api.answers.ScanToPayPaymentToken = giveToken;
  await press('button', 'Refresh');
  // The screen still has the cards from the first load.
  expect(await readCode()).not.toBe(old);
  expect(screen.getByText('Visa 2')).toBeTruthy();
});

it.each(['ScanToPayLoyaltyProfile', 'ScanToPayCredits'])('never counts nothing for a %s that failed', async (name) => {
  api.answers[name] = lost;
  await open();
  await screen.findByText(/^Something went wrong/);
  expect(screen.queryByText(/^(0 points|\$0\.00)$/)).toBeNull();
});

it('pays and offers its help while nobody can tell the points, and tells them as soon as they are known', async () => {
  const { data } = profile({ points: null, pointsRewards: [reward] });
  api.answers.ScanToPayLoyaltyProfile = { data, errors: [{ message: 'Broken', path: ['loyaltyProfile', 'points'] }] };
  await open();
  await readCode();
  expect(screen.getByRole('button', { name: 'Change payment method' })).toBeTruthy();
  expect(screen.queryByText(/ points$/)).toBeNull();
  api.answers.ScanToPayLoyaltyProfile = points(1240);
  await act(async () => reportPushMessage({ title: 'Thanks', extras: { order_status: 'IN_STORE_COMPLETED' } }));
  expect(await screen.findByText('1,240 points')).toBeTruthy();
});

it.each([
  ['an empty list', cards()],
  ['an error', { data: { paymentMethodCards: null }, errors: [{ message: 'None', path: ['paymentMethodCards'] }] }],
])('invites customers to add a card only when %s tells that they have none', async (_, none) => {
  api.answers.ScanToPayPaymentMethods = lost;
  await open();
  await screen.findByText(/^Something went wrong/);
  api.answers.ScanToPayPaymentMethods = none;
  await press('button', 'Refresh');
  await press('button', 'Add a credit card to begin');
  expect(await screen.findByRole('button', { name: 'Done' })).toBeTruthy();
  expect(sent('ScanToPayPaymentToken')).toEqual([]);
});

it('recovers by itself once the network is back', async () => {
  const setOnline = (isOnline: boolean) =>
    act(async () => {
      jest.spyOn(navigator, 'onLine', 'get').mockReturnValue(isOnline);
      window.dispatchEvent(new Event(isOnline ? 'online' : 'offline'));
    });
  api.answers.ScanToPayCredits = lost;
  await setOnline(false);
  await open();
  await screen.findByText(/^Something went wrong/);
  api.answers.ScanToPayCredits = credit(650);
  await setOnline(true);
  expect(await readCode()).toContain(' 2 true');
  expect(sent('ScanToPayCredits')).toHaveLength(2);
});

it('gives analytics no names of cards', async () => {
  await open();
  await readCode();
  const events = readTrackedEvents();
  expect(events).toContainEqual([
    'scan-to-pay.stripe-usage',
    expect.objectContaining({ paymentMethods: [expect.objectContaining({ id: '1' }), expect.anything()] }),
  ]);
  expect(JSON.stringify(events)).not.toMatch(/Visa \d|Token \d/);
});

it('asks for nothing as long as no customer is signed in', async () => {
  jest.mocked(useIsLoggedIn).mockReturnValue(false);
  await open();
  expect(await screen.findByRole('button', { name: 'Join or sign in' })).toBeTruthy();
  expect(api.names().filter((name) => name.startsWith('ScanToPay'))).toEqual([]);
});

it('explains itself in the words of the brand, as far as those are complete', async () => {
  const step = (title?: string, url?: string) => ({ fields: { title, image: url && { fields: { file: { url } } } } });
  const fields = {
    scanToPayScanAndPayTitle: 'Hold it up',
    scanToPayFaq: [step('First', '//host/1.png'), step('Half')],
  };
  jest.mocked(contentClients.delivery.getEntries).mockResolvedValue([{ fields }]);
  await open();
  expect(await screen.findByText('Hold it up')).toBeTruthy();
  await press('button', 'Open FAQ');
  const sheet = within(await screen.findByRole('dialog', { name: 'How it works' }));
  expect(sheet.getByText('First')).toBeTruthy();
  expect(sheet.queryByText('Half')).toBeNull();
  expect(sheet.getByRole('button', { name: 'Forgot to scan?' })).toBeTruthy();
});
