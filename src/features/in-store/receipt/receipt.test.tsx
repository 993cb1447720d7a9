/*
 * Runs both receipt screens inside real routes against a simulated outside world, and checks what
 * the customer reads, where the links lead and how many claims were sent. Each test calls `enter`
 * first, because that creates the `world` which the rules and `claims` work on. It then renders a
 * route, presses buttons or moves the router, and waits for a text. Rules added to the world make
 * single operations late, lost or failing.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { router, Stack, usePathname, useRoute } from 'expo-router';
import { Text } from 'react-native';

import { featureFlagDefaults } from '@/domain/flags/featureFlagDefaults';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { openOutsideWorld } from '@/domain/locations/testing/openOutsideWorld';
import { useLoyaltyPointsQuery } from '@/domain/loyalty/LoyaltyProfile.generated';
import { useSession } from '@/domain/session/useSession';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { ReceiptClaimScreen } from './ReceiptClaimScreen';
import { ReceiptScreen } from './ReceiptScreen';

// Jest moves these calls above the imports, so the screens already get the replacements when they
// load. The map draws nothing here.
jest.mock('@/ui/map/NamedMap', () => ({ NamedMap: () => null }));
jest.mock('@/domain/flags/useFeatureFlag', () => ({ useFeatureFlag: jest.fn() }));

/**
 * Shows the point balance above the pages, so a test can see it change after a claim. The pages
 * mount once the session is ready, and the points query waits for the same moment.
 */
function Layout() {
  const { sessionReady } = useSession();
  const [{ data }] = useLoyaltyPointsQuery({ pause: !sessionReady });
  return (
    <>
      <Text>{data?.loyaltyProfile?.points?.available} points</Text>
      {sessionReady && <Stack screenOptions={{ headerShown: false }} />}
    </>
  );
}

/**
 * Stands in for the pages that links lead to and prints the address with its parameters as JSON.
 * The tests find it by its opening `["` and can parse it.
 */
const Path = () => <Text>{JSON.stringify([usePathname(), useRoute().params])}</Text>;

/**
 * The keys follow the file layout of the router. A group in parentheses such as `(auth)` is not
 * part of the address, so that page answers to '/join-or-sign-in'.
 */
const routes = {
  _layout: Layout,
  'receipt/[receiptId]/index': ReceiptScreen,
  'receipt/claim/[receiptId]/index': ReceiptClaimScreen,
  '(auth)/join-or-sign-in/index': Path,
  index: Path,
  'rewards/index': Path,
};

let world: ReturnType<typeof openOutsideWorld>;

/**
 * A function, so that it reads the current world and the requests recorded up to the moment of the
 * call.
 */
const claims = () => world.questions.filter(({ name }) => name === 'IdentifyAndClaimInStoreOrder');
const seePoints = () => screen.findByText('Points were awarded to your account');
/**
 * The stack keeps earlier pages mounted, so a name can match several buttons; the last one belongs
 * to the page on top. With no match, `findAllByRole` already rejects, and the `button &&` merely
 * satisfies the type.
 */
const press = async (name: string) => {
  const button = (await screen.findAllByRole('button', { name })).at(-1);
  await act(async () => void (button && fireEvent.click(button)));
};

/**
 * Without a name the visitor is a guest.
 */
function enter(signedInAs?: string): void {
  world = openOutsideWorld({ signedInAs });
}

beforeEach(() => {
  setWindowSize(390);
  jest.spyOn(console, 'info').mockImplementation();
  // Starts from the default flags and switches on the receipt screens, which would otherwise show
  // the not-found view if the default is off.
  const flags: Partial<Record<string, unknown>> = { ...featureFlagDefaults, 'dezo-4664-enable-receipt-screen': true };
  jest.mocked(useFeatureFlag).mockImplementation((key) => flags[key] as never);
  readTrackedEvents();
});
afterEach(() => jest.restoreAllMocks());

// The claim identifies the order by its id, zip code, date and total, not by the receipt id.
it('leads a customer from the receipt to its points, and the receipt knows', async () => {
  enter('regular');
  await renderRoutes(routes, '/receipt/r1');
  await press('Claim order');
  await seePoints();
  expect(claims().map(({ variables }) => variables.input)).toEqual([
    { orderId: '62003', restaurantZip: '60607', date: '2026-03-03T12:40:00-06:00', total: 1999 },
  ]);
  // The receipt page was still in the stack below. Its button has changed from "Claim order" to
  // "View points", so it has learned of the claim.
  await act(async () => router.back());
  expect(await screen.findByRole('button', { name: 'View points' })).toBeTruthy();
});

// The target page is opened first, so it lies below the claim. `getByText` throws when two
// elements match, so the last line would also fail if a second copy had been opened.
it.each([
  ['View your points history', '/rewards'],
  ['Back to home', '/'],
])('returns by "%s" to the page below, and opens no second one', async (name, path) => {
  enter('regular');
  await renderRoutes(routes, path);
  await act(async () => router.navigate('/receipt/claim/r4'));
  await seePoints();
  await act(async () => fireEvent.click(screen.getByText(name)));
  expect(screen.getByText(/^\["/).textContent).toContain(`["${path}",`);
});

it('leads a guest to the sign-in, and from there to the claim', async () => {
  enter();
  // The id gets a slash, a space and a percent sign, which break an address unless encoded: 'r/1
  // %' has to arrive as 'r%2F1%20%25'.
  const receipt = world.sandbox.world.receipts.find('r1');
  if (receipt) receipt.id = 'r/1 %';
  await renderRoutes(routes, `/receipt/${encodeURIComponent('r/1 %')}`);
  await press('Claim order');
  const [, { redirect }] = JSON.parse(screen.getByText(/^\["\/join-or-sign-in"/).textContent);
  expect(redirect).toBe('/receipt/claim/r%2F1%20%25');
  // The visitor is still a guest, so the claim page asks for the sign-in again and must pass on
  // the same way back, without encoding it a second time.
  await act(async () => router.navigate(redirect));
  await press('Join or sign in');
  expect(screen.getAllByText(/^\["\/join-or-sign-in"/).at(-1)?.textContent).toContain(JSON.stringify(redirect));
});

it('claims nothing that the customer has, and each receipt for itself', async () => {
  enter('regular');
  await renderRoutes(routes, '/receipt/claim/r4');
  await seePoints();
  expect(claims()).toHaveLength(0);
  // Changes the id while the same route stays open. The new text can appear only if the screen
  // starts afresh for the other receipt.
  await act(async () => router.setParams({ receiptId: 'r3' }));
  expect(await screen.findByText('This receipt has expired.')).toBeTruthy();
});

it('finds the points that came although their answer got lost, and counts them', async () => {
  enter('regular');
  // The claim takes effect but its answer does not arrive. One recorded claim together with the
  // success text shows that the screen found the points without sending the claim again.
  world.rules.add({ operation: 'IdentifyAndClaimInStoreOrder', fail: 'answer-lost', times: 1 });
  await renderRoutes(routes, '/receipt/claim/r1');
  await seePoints();
  expect(claims()).toHaveLength(1);
  expect(await screen.findByText('1420 points')).toBeTruthy();
});

it('waits for points that come late, and calls nothing failed about which it has heard nothing', async () => {
  enter('regular');
  jest.useFakeTimers({ advanceTimers: true });
  // The answer takes 40 seconds and the clock is moved by 45, so success must still appear after
  // such a long wait.
  world.rules.add({ operation: 'IdentifyAndClaimInStoreOrder', delayMs: 40_000, times: 1 });
  await renderRoutes(routes, '/receipt/claim/r1');
  await act(() => jest.advanceTimersByTimeAsync(45_000));
  await seePoints();

  // This rule has no `times`, so repeated attempts fail as well. After 65 more seconds the screen
  // must say that nothing was heard, not that the claim failed.
  world.rules.add({ operation: 'IdentifyAndClaimInStoreOrder', fail: 'network' });
  await act(async () => router.setParams({ receiptId: 'r2' }));
  await act(() => jest.advanceTimersByTimeAsync(65_000));
  jest.useRealTimers();
  expect(await screen.findByText('We have not heard back about your points.')).toBeTruthy();
});

it('knows the customer’s own points when another window was quicker', async () => {
  enter('regular');
  // The delay leaves time to claim the same receipt for the same customer directly in the world
  // while the request is under way. The screen must still show success, not "already claimed".
  world.rules.add({ operation: 'IdentifyAndClaimInStoreOrder', delayMs: 300 });
  await renderRoutes(routes, '/receipt/claim/r1');
  await waitFor(() => expect(claims()).toHaveLength(1));
  const { people, receipts } = world.sandbox.world;
  const june = people.customers.find(({ key }) => key === 'regular');
  const receipt = receipts.find('r1');
  if (june && receipt) receipts.claim(receipt, june);
  await seePoints();
});

it('claims nothing by a receipt that it can only remember', async () => {
  enter('regular');
  await renderRoutes(routes, '/receipt/r1');
  await screen.findByText('Earn points from this order');
  // The first page has already loaded the receipt, and from here on loading it fails. The claim
  // page must end in an error with no claim sent, rather than work from the remembered copy.
  world.rules.add({ operation: 'Receipt', fail: 'network' });
  await press('Claim order');
  expect(await screen.findByText('We encountered an error. Please try again later.')).toBeTruthy();
  expect(claims()).toHaveLength(0);
  expect(readTrackedEvents()).toContainEqual(['receipt-claim.claim-error', { userError: 'unknown-error' }]);
});

// The last column is the number of claims expected. A missing product picture does not matter to
// the claim, so one is sent; without `wantedTime` none is sent and the general error appears.
it.each([
  ['lineItems.0.product.asset', 'Points were awarded to your account', 1],
  ['wantedTime', 'We encountered an error. Please try again later.', 0],
])('claims a receipt without its %s: "%s"', async (field, text, count) => {
  enter('regular');
  world.rules.add({ operation: 'Receipt', failField: `receipt.order.${field}` });
  await renderRoutes(routes, '/receipt/claim/r1');
  expect(await screen.findByText(text)).toBeTruthy();
  expect(claims()).toHaveLength(count);
});
