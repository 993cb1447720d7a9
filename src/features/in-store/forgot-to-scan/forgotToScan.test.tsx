import { act, fireEvent, screen } from '@testing-library/react';
import { router, Stack } from 'expo-router';

import { openOutsideWorld } from '@/domain/locations/testing/openOutsideWorld';
import { useSession } from '@/domain/session/useSession';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { ForgotToScanScreen } from './ForgotToScanScreen';
import { getClaimInput } from './forgotToScanMachine';

function Layout() {
  useSession();
  return <Stack screenOptions={{ headerShown: false }} />;
}

const routes = { _layout: Layout, 'forgot-to-scan/index': ForgotToScanScreen, 'chat/index': () => null };

/** Yesterday's receipt, as the guest types it. */
const receipt = {
  'Zip code': '60607',
  'Order ID': '62003',
  'Purchase date': '03/03/2026',
  'Order total': '$19.99',
};

let world: ReturnType<typeof openOutsideWorld>;

const getField = (label: string) => screen.getByLabelText<HTMLInputElement>(label);
const readForm = () => Object.keys(receipt).map((label) => getField(label).value);
const press = async (role: string, name: string) => {
  const control = await screen.findByRole(role, { name });
  await act(async () => fireEvent.click(control));
};
const submit = () => press('button', 'Requests points for this order');

async function fill(facts: object): Promise<void> {
  for (const [label, value] of Object.entries(facts)) {
    await act(async () => fireEvent.change(getField(label), { target: { value } }));
  }
}

const countClaims = () => world.questions.filter(({ name }) => name === 'IdentifyAndClaimInStoreOrder').length;

beforeEach(async () => {
  setWindowSize(390);
  jest.spyOn(console, 'info').mockImplementation();
  world = openOutsideWorld({ signedInAs: 'regular' });
  await renderRoutes(routes, '/forgot-to-scan');
  await press('button', 'Get started');
});
afterEach(() => jest.restoreAllMocks());

it('claims once, whatever is pressed meanwhile, and however the receipt is copied', async () => {
  world.rules.add({ operation: 'IdentifyAndClaimInStoreOrder', delayMs: 300 });
  await fill({ ...receipt, 'Zip code': '60607-1234', 'Order ID': ' 620 03' });
  const [button, back] = ['Requests points for this order', 'Go back'].map((name) =>
    screen.getByRole('button', { name }),
  );
  await act(async () => void (button && fireEvent.click(button) && fireEvent.click(button)));
  await act(async () => void (back && fireEvent.click(back)));
  expect(await screen.findByText('Points were added to your account.')).toBeTruthy();
  expect(countClaims()).toBe(1);
});

it.each([
  ['their answer got lost', 'answer-lost'],
  ['a browser asked for them twice', 'sent-twice'],
] as const)('finds the points that came although %s', async (_, fail) => {
  world.rules.add({ operation: 'IdentifyAndClaimInStoreOrder', fail, times: 1 });
  await fill(receipt);
  await submit();
  expect(await screen.findByText('Points were added to your account.')).toBeTruthy();
  expect(countClaims()).toBe(1);
});

it('knows the points of a claim whose screen was left, once', async () => {
  world.rules.add({ operation: 'IdentifyAndClaimInStoreOrder', delayMs: 300, times: 1 });
  await fill(receipt);
  await submit();
  for (const text of ['Points were added to your account.', 'This receipt has already been used to earn points.']) {
    await act(async () => router.replace('/chat'));
    await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
    await act(async () => router.replace('/forgot-to-scan'));
    await press('button', 'Get started');
    await fill(receipt);
    await submit();
    expect(await screen.findByText(text)).toBeTruthy();
  }
});

it('asks for a minute whether points came, and then calls nothing failed', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  world.rules.add({ operation: 'IdentifyAndClaimInStoreOrder', fail: 'network' });
  await fill(receipt);
  await submit();
  await act(() => jest.advanceTimersByTimeAsync(55_000));
  expect(screen.queryByText(/^We have not heard back/)).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  jest.useRealTimers();
  expect(screen.getByText('We have not heard back about your points.')).toBeTruthy();
  expect(screen.queryByText('We could not place this request.')).toBeNull();
});

it('sends no day that there never was, and brings back what was typed until the guest leaves', async () => {
  await fill({ ...receipt, 'Purchase date': '02/30/2026' });
  await submit();
  expect(await screen.findByText('Something went wrong, try again in a few moments...')).toBeTruthy();
  expect(countClaims()).toBe(0);
  await press('link', 'Submit another request');
  expect(readForm()).toEqual(['60607', '62003', '02/30/2026', '$19.99']);

  await act(async () => router.navigate('/chat'));
  await act(async () => router.back());
  expect(readForm()).toEqual(['', '', '', '']);
});

it('keeps what was typed when the phone is turned', async () => {
  await press('button', 'Go back');
  setWindowSize(844);
  await fill(receipt);
  for (const width of [390, 844]) {
    setWindowSize(width);
    expect(readForm()).toEqual(Object.values(receipt));
  }
});

it('says why there are no points, and offers another try where that makes sense', async () => {
  await fill({ ...receipt, 'Order ID': '1' });
  await submit();
  expect(await screen.findByRole('link', { name: 'contact support' })).toBeTruthy();
  world.rules.add({ operation: 'IdentifyAndClaimInStoreOrder', member: { __typename: 'TimeRestrictionError' } });
  await press('link', 'Submit another request');
  await submit();
  expect(await screen.findByText(/^You’ve already claimed points within the last day/)).toBeTruthy();
  expect(screen.queryByRole('link', { name: 'Submit another request' })).toBeNull();
});

it.each([
  ['03/05/2024', 19.99, '2024-03-05T00:00:00-05:00', 1999],
  ['07/04/2024', 1234.5, '2024-07-04T00:00:00-04:00', 123450],
])('sends %s and %d as midnight of that day and cents', (purchaseDate, orderTotal, date, total) => {
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockImplementation(function (this: Date) {
    return this.getMonth() === 6 ? 240 : 300;
  });
  expect(getClaimInput({ zipCode: '', orderId: '', purchaseDate, orderTotal })).toMatchObject({ date, total });
});
