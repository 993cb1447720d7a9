import { act, fireEvent, screen } from '@testing-library/react';
import { router, Stack, useLocalSearchParams, usePathname, useRouter } from 'expo-router';
import { Pressable, Text } from 'react-native';

import { copyText } from '@/device/copyText';
import { showAlert } from '@/device/showAlert';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { openOutsideWorld } from '@/domain/locations/testing/openOutsideWorld';
import { useSession } from '@/domain/session/useSession';
import { NoticeBannersStack } from '@/plinth/notices';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { newCsrfToken } from '../../../sandbox/people/csrfToken';
import { GroupOrderSearchLocationScreen } from './create/GroupOrderSearchLocationScreen';
import { GroupOrderSetupScreen } from './create/GroupOrderSetupScreen';
import { GroupOrderJoinScreen } from './join/GroupOrderJoinScreen';
import { GroupOrderShareScreen } from './share/GroupOrderShareScreen';

jest.mock('@/device/copyText');
jest.mock('@/device/showAlert');
jest.mock('@/domain/flags/useFeatureFlag');
jest.mock('@/features/locations/LocationSearch', () => ({ LocationSearch: () => null }));

function Layout() {
  const { sessionReady } = useSession();
  return (
    <>
      {sessionReady && <Stack screenOptions={{ headerShown: false }} />}
      <NoticeBannersStack />
    </>
  );
}

/** Calls back like the real search, with a fixed place. */
function Search() {
  const router = useRouter();
  const choose = (params: Record<string, string>) => () =>
    router.dismissTo({ pathname: '/group-ordering/create', params });
  return (
    <>
      <Pressable role="button" aria-label="Hudson Square" onPress={choose({ restaurantId: '101' })} />
      <Pressable role="button" aria-label="Home" onPress={choose({ restaurantId: '101', deliveryAddressId: '2001' })} />
    </>
  );
}

const Place = () => <Text>{`At ${usePathname()} ${JSON.stringify(useLocalSearchParams())}`}</Text>;

const routes = {
  _layout: Layout,
  index: Place,
  'group-ordering/create/index': GroupOrderSetupScreen,
  'group-ordering/create/search-location/index': Search,
  'group-ordering/share/index': GroupOrderShareScreen,
  'g/[joinCode]/index': GroupOrderJoinScreen,
  '[restaurantSlug]/menu/index': Place,
  '(auth)/join-or-sign-in/index': Place,
  bag: Place,
};

let world: ReturnType<typeof openOutsideWorld>;

beforeEach(() => {
  setWindowSize(1024);
  jest.mocked(useFeatureFlag).mockReturnValue(true as never);
  world = openOutsideWorld({ signedInAs: 'regular' });
  readTrackedEvents();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const getButton = (name: string | RegExp) => screen.findByRole('button', { name });
const press = async (name: string | RegExp) => {
  const button = await getButton(name);
  await act(async () => fireEvent.click(button));
};
const type = async (label: string, value: string) => {
  const field = await screen.findByLabelText(label);
  await act(async () => fireEvent.change(field, { target: { value } }));
};
/** Holds the answers to an operation back, until the returned function is called. */
const hold = (operation: string) => {
  const { promise, resolve } = Promise.withResolvers<void>();
  world.rules.add({ operation, until: promise });
  return () => act(async () => resolve());
};
const getAsked = (operation: string) =>
  world.questions.flatMap(({ name, variables }) => (name === operation ? variables : []));

it('creates the order at the last chosen place, with the names that the host typed before', async () => {
  await renderRoutes(routes, '/group-ordering/create');
  await type('Group order name', 'Lunch');
  expect((await getButton('Send invites')).getAttribute('aria-disabled')).toBe('true');
  await press('Choose location');
  await press('Home');
  await screen.findByText('Delivery location');
  await press('Choose location: home, 48 Perry St, Apt 3B, New York, NY 10014');
  await press('Hudson Square');
  await screen.findByText('Pickup location');
  await press('Send invites');
  await screen.findByText('Invite your guests');
  expect(getAsked('GroupOrderCreateOrder')).toEqual([
    { input: { restaurantId: 101, multipartyOrderDetails: { orderName: 'Lunch', hostName: 'June Okafor' } } },
  ]);
});

it('dims the page behind the search once, also when a link has opened it', async () => {
  const search = 'group-ordering/create/search-location';
  await renderRoutes({ ...routes, [`${search}/index`]: GroupOrderSearchLocationScreen }, `/${search}`);
  const getOpacity = async () =>
    getComputedStyle((await screen.findAllByLabelText('dismiss dialog')).at(-1) as Element).opacity;
  expect(await getOpacity()).toBe('0.64');
  await act(async () => router.replace('/group-ordering/create'));
  await press('Choose location');
  expect(await getOpacity()).toBe('0');
});

it.each([
  ['a refusal', ' ', undefined],
  ['a lost connection', 'Lunch', 'error'],
] as const)('keeps the typed names after %s', async (_, name, fail) => {
  world.rules.add({ operation: 'GroupOrderCreateOrder', fail });
  await renderRoutes(routes, '/group-ordering/create?restaurantId=101');
  await type('Group order name', name);
  await press('Send invites');
  await screen.findByText('Unable to create group order');
  expect(await screen.findByDisplayValue('June Okafor')).toBeTruthy();
  expect((await getButton('Send invites')).getAttribute('aria-disabled')).not.toBe('true');
});

it('opens the invitation to an order whose answer got lost', async () => {
  world.rules.add({ operation: 'GroupOrderCreateOrder', fail: 'answer-lost' });
  await renderRoutes(routes, '/group-ordering/create?restaurantId=101');
  await type('Group order name', 'Lunch');
  await press('Send invites');
  await screen.findByText('Invite your guests');
  await screen.findByText(/^localhost\/g\/\w+$/);
  expect(getAsked('GroupOrderCreateOrder')).toHaveLength(1);
});

const createOrder = `mutation ($input: CreateOrderInput!) {
  createOrder(input: $input) { ... on CreateOrderSuccess { order { multipartyDetails { joinCode } } } }
}`;

it.each<[string, () => Promise<void>]>([
  ['has closed the form', () => act(async () => router.back())],
  [
    'tries again under another name',
    async () => {
      await type('Group order name', 'Team lunch');
      await press('Send invites');
    },
  ],
])('opens the invitation to the only order, which came late, when its host %s', async (_, goOn) => {
  world.rules.add({ operation: 'GroupOrderCreateOrder', fail: 'network' });
  await renderRoutes(routes, '/');
  await act(async () => router.push('/group-ordering/create?restaurantId=101'));
  await type('Group order name', 'Lunch');
  await press('Send invites');
  await screen.findByText(/^We have not heard back about your group order/);
  const multipartyOrderDetails = { orderName: 'Lunch', hostName: 'June' };
  await world.sandbox.ask(createOrder, { input: { restaurantId: 101, multipartyOrderDetails } });
  await goOn();
  await screen.findByText('Invite your guests', undefined, { timeout: 4000 });
  expect(screen.queryByText(/^We have not heard back/)).toBeNull();
  expect(getAsked('GroupOrderCreateOrder')).toHaveLength(1);
});

it('invites to the order whose form was closed before the answer', async () => {
  const letGo = hold('GroupOrderCreateOrder');
  await renderRoutes(routes, '/');
  await act(async () => router.push('/group-ordering/create?restaurantId=101'));
  await type('Group order name', 'Lunch');
  await press('Send invites');
  await press('Close group ordering');
  await screen.findByText('At / {}');
  await letGo();
  await screen.findByText('Invite your guests');
  await press('Close');
  await screen.findByText('At / {}');
});

/** Sends a form, closes it before the answer, and sends another one. */
async function sendTwice(...restaurantIds: [string, string]) {
  const letGo = hold('GroupOrderCreateOrder');
  await renderRoutes(routes, '/');
  for (const [index, restaurantId] of restaurantIds.entries()) {
    if (index > 0) await act(async () => router.back());
    await act(async () => router.push(`/group-ordering/create?restaurantId=${restaurantId}`));
    await type('Group order name', `Lunch ${index}`);
    await press('Send invites');
  }
  return letGo;
}

it('creates one order for a host who closes the form and sends it again before the answer', async () => {
  const letGo = await sendTwice('101', '101');
  await letGo();
  await screen.findByText('Invite your guests');
  expect(getAsked('GroupOrderCreateOrder')).toHaveLength(1);
  await press('Close');
  await screen.findByText('At / {}');
});

/** The order behind the shown link is the host's cart. */
async function expectInvitationTo(restaurantId: string) {
  const { restaurant, multipartyDetails } = await world.sandbox.ask<{
    restaurant: { id: string };
    multipartyDetails: { joinCode: string };
  }>('{ cart { restaurant { id } multipartyDetails { joinCode } } }');
  expect(restaurant.id).toBe(restaurantId);
  await screen.findByText(`localhost/g/${multipartyDetails.joinCode}`);
}

it('invites to the corrected order alone when the host has changed its place before the answer', async () => {
  const letGo = await sendTwice('104', '101');
  await letGo();
  await screen.findByText('Invite your guests');
  await expectInvitationTo('101');
  await press('Close');
  await screen.findByText('At / {}');
});

it('does not invite to the earlier place when the corrected order got lost', async () => {
  const letGo = await sendTwice('104', '101');
  world.rules.add({ operation: 'GroupOrderCreateOrder', fail: 'network' });
  await letGo();
  await screen.findByText(/^We have not heard back about your group order/);
});

it('creates the order anew when the host has changed its place after a lost answer', async () => {
  world.rules.add({ operation: 'GroupOrderCreateOrder', fail: 'network', times: 1 });
  await renderRoutes(routes, '/group-ordering/create?restaurantId=104');
  await type('Group order name', 'Lunch');
  await press('Send invites');
  await screen.findByText(/^We have not heard back about your group order/);
  const multipartyOrderDetails = { orderName: 'Lunch', hostName: 'June' };
  await world.sandbox.ask(createOrder, { input: { restaurantId: 104, multipartyOrderDetails } });
  await press(/^Choose location/);
  await press('Hudson Square');
  await press('Send invites');
  await screen.findByText('Invite your guests');
  await expectInvitationTo('101');
});

it.each([
  ['/group-ordering/create', '{}'],
  ['/g/AB12', '{"redirect":"/g/AB12"}'],
])('leads guests from %s to the sign-in', async (path, parameters) => {
  world = openOutsideWorld();
  await renderRoutes(routes, path);
  await press('Join or sign in');
  await screen.findByText(`At /join-or-sign-in ${parameters}`);
});

const joinOrder = 'mutation ($input: JoinMultipartyOrderInput!) { joinMultipartyOrder(input: $input) { __typename } }';

/** Creates another customer's order, and gives its code for the guest. */
async function invite(): Promise<string> {
  const { sandbox } = world;
  const host = Object.assign(Object.create(sandbox) as typeof sandbox, { csrf: newCsrfToken() });
  sandbox.world.people.signInAs(host.csrf, 'premium');
  const { order } = await host.ask<{ order: { multipartyDetails: { joinCode: string } } }>(createOrder, {
    input: { restaurantId: 107, multipartyOrderDetails: { orderName: 'Lunch', hostName: 'Ada' } },
  });
  return order.multipartyDetails.joinCode;
}

it('opens the menu of the order whose invitation was closed before the answer', async () => {
  const letGo = hold('GroupOrderJoin');
  await renderRoutes(routes, '/');
  const path = `/g/${await invite()}` as const;
  await act(async () => router.push(path));
  await press('Join group order');
  await press('Close group order invitation');
  await letGo();
  await screen.findByText('At /lantern-building/menu {"restaurantSlug":"lantern-building"}');
});

it.each([undefined, 'answer-lost'] as const)('lets the guest join the order, and opens its menu: %s', async (fail) => {
  world.rules.add({ operation: 'GroupOrderJoin', fail });
  await renderRoutes(routes, `/g/${await invite()}`);
  await screen.findByText("Ada's Lunch");
  await screen.findByText('Outpost location');
  await type('First name', '  ');
  expect((await getButton('Join group order')).getAttribute('aria-disabled')).toBe('true');
  await type('First name', ' June');
  await press('Join group order');
  await screen.findByText(/^At \/lantern-building\/menu/);
  expect(getAsked('GroupOrderJoin')).toMatchObject([{ input: { customerName: ' June' } }]);
});

it('opens the menu of an order that the guest has joined late', async () => {
  const joinCode = await invite();
  world.rules.add({ operation: 'GroupOrderJoin', fail: 'network' });
  await renderRoutes(routes, `/g/${joinCode}`);
  await getButton('Join group order');
  jest.useFakeTimers();
  await press('Join group order');
  await screen.findByText(/^We have not heard back about this group order/);
  await world.sandbox.ask(joinOrder, { input: { joinCode, customerName: 'June' } });
  await act(() => jest.advanceTimersByTimeAsync(6_000));
  await screen.findByText(/^At \/lantern-building\/menu/);
  expect(getAsked('GroupOrderJoin')).toHaveLength(1);
});

const locked = { __typename: 'OrderLocked', errorMessage: '' };

it.each([
  ['an unknown code', undefined, 'There is no group order behind this link.'],
  ['a closed order', { member: locked }, 'This group order is no longer accepting guests.'],
  ['a lost connection', { fail: 'error' }, 'This group order invitation is unavailable.'],
] as const)('explains why the guest cannot join: %s', async (_, rule, reason) => {
  if (rule) world.rules.add({ operation: 'GroupOrderJoinPreview', ...rule });
  await renderRoutes(routes, '/g/NONE');
  await screen.findByText(reason);
  await getButton('Go back');
});

it('shows a delivery, which guests cannot join yet', async () => {
  const place = { name: 'Hudson Square', address: '', city: '', state: '', zipCode: '', slug: 'hudson-square' };
  const member = {
    __typename: 'MultipartyOrderPreviewSuccess',
    hostDisplayName: 'Ada',
    orderDisplayName: 'Lunch',
    deliveryAddressSummary: '48 Perry St',
    restaurant: { id: '101', isOutpost: false, ...place },
  };
  world.rules.add({ operation: 'GroupOrderJoinPreview', member });
  await renderRoutes(routes, '/g/AB12');
  await screen.findByText('Delivery location');
  await press('Join group order');
  expect(showAlert).toHaveBeenCalledWith('Delivery group orders are not implemented yet.');
  expect(getAsked('GroupOrderJoin')).toEqual([]);
});

it('copies the link, and says so only when it is on the clipboard', async () => {
  await renderRoutes(routes, '/group-ordering/share?joinCode=AB12');
  await screen.findByText('localhost/g/AB12');
  jest.mocked(copyText).mockResolvedValueOnce(false);
  await press('Copy link');
  expect(screen.queryByText('Group order link copied')).toBeNull();
  jest.mocked(copyText).mockResolvedValue(true);
  await press('Copy link');
  await press('Copy link');
  expect(await screen.findAllByText('Group order link copied')).toHaveLength(1);
  expect(copyText).toHaveBeenLastCalledWith('http://localhost/g/AB12');
  expect(readTrackedEvents()).toEqual(Array(2).fill(['group_ordering.share.copy_link_tapped']));
});
