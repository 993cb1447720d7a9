/*
 * Plays whole reorders through rendered routes: the real machine, hooks and reorder screens run
 * against a simulated outside world, while the location search and the map are replaced. Each test
 * opens a path with a filled cart, and go then works through a list of moves, in which a string
 * presses a button and a function waits or changes the situation. Rules added to world decide how
 * an operation is answered, and world.questions records what the app asked, so the tests check
 * requests as well as paths. A single machine serves all the tests, so beforeEach cancels what the
 * last one left behind.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { router, Stack, useLocalSearchParams, usePathname } from 'expo-router';
import { use, useEffect } from 'react';
import { createActor } from 'xstate';

import { GlobalAppStateProvider, useGlobalAppState } from '@/domain/app-state/globalAppState';
import { useCart } from '@/domain/cart/useCart';
import { useDeliveryOrderInFlight } from '@/domain/cart/useDeliveryOrderInFlight';
import { useFetchUserCart } from '@/domain/cart/useFetchUserCart';
import { DietaryPreferencesProvider } from '@/domain/dietary-preferences/testing/DietaryPreferencesProvider';
import { openOutsideWorld } from '@/domain/locations/testing/openOutsideWorld';
import { soho } from '@/domain/locations/testing/soho';
import { useLocationSearchNavigation } from '@/domain/locations/useLocationSearchMachine';
import type { ReorderStep } from '@/domain/reorder/reorderContext';
import { reorderMachine } from '@/domain/reorder/reorderMachine';
import { useReorderFromOrder } from '@/domain/reorder/starts/useReorderFromOrder';
import { useReorderIfRequired } from '@/domain/reorder/starts/useReorderIfRequired';
import { useReorderLineItem } from '@/domain/reorder/starts/useReorderLineItem';
import { useSession } from '@/domain/session/useSession';
import { CustomizationScreen } from '@/features/customization/CustomizationScreens';
import { NoticeBannersStack } from '@/plinth/notices';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { findProduct } from '../../../sandbox/kitchen/menuProduct';
import { ReorderActiveBagWarning } from './active-bag-warning/ReorderActiveBagWarning';
import { ReorderChangeLocation } from './change-location/ReorderChangeLocation';
import { ReorderConfirmLocation } from './confirm-location/ReorderConfirmLocation';
import { ReorderConflictReview } from './conflict-review/ReorderConflictReview';

/**
 * Reduces the search to two buttons. The choice of Gramercy still goes through the real navigation
 * hook, so it reaches the reorder in the same way as a choice in the full search.
 */
function MockSearch({ onBack }: { onBack?: () => void }) {
  const { navigateToLocation } = useLocationSearchNavigation();
  // Fields that are not overridden keep their values from soho. The id 102 is the destination that
  // the tests later expect in the requests.
  const gramercy = { ...soho, restaurantId: '102', restaurantSlug: 'gramercy', restaurantName: 'Gramercy' };
  return (
    <>
      <button type="button" onClick={onBack}>
        Back to the conflicts
      </button>
      <button type="button" onClick={() => navigateToLocation({ activeLocation: gramercy })}>
        Gramercy
      </button>
    </>
  );
}
// Jest lifts this call above the imports. That works because a function declaration is lifted too,
// and because Jest lets a factory use outside names that begin with "mock", in upper or lower
// case.
jest.mock('@/features/locations/LocationSearch', () => ({ LocationSearch: MockSearch }));

// The map never loads here, and the buttons beside it must still work.
const endlessMap = new Promise<never>(() => {});
/**
 * Suspends at each render, so the map needs a Suspense boundary of its own. With a boundary
 * further out, the fallback would replace the buttons as well.
 */
const MockMap = () => use(endlessMap);
// MockMap is a const, which has no value yet if the factory runs during the imports. The arrow
// function puts off reading it until the map is rendered.
jest.mock('@/ui/map/NamedMap', () => ({ NamedMap: () => <MockMap /> }));

/**
 * Links each step's path to the machine's state. Layout uses it to cancel, the first table to find
 * the expected state, and the test of a forgotten reorder to list the paths.
 */
const steps: Record<string, ReorderStep | undefined> = {
  '/reorder-active-bag-warning': 'activeBagWarning',
  '/reorder-confirm-location': 'locationConfirmation',
  '/reorder-change-location': 'locationSearch',
  '/reorder-conflict-review': 'conflictReview',
};

/**
 * Lives outside React, so it outlasts every render and the tests can read its state directly.
 */
const reorderMachineRef = createActor(reorderMachine).start();

function Layout() {
  const pathname = usePathname();
  useSession();
  useFetchUserCart();
  // The app's shell does the same: a reorder ends when the screen of its step closes.
  useEffect(() => {
    // The step is fixed when the path is entered, so the cleanup names the screen being left and
    // not the next one. Going on from the question to the conflicts therefore sends
    // locationConfirmation, and the reorder has to survive that.
    const step = steps[pathname];
    return () => void (step && reorderMachineRef.send({ type: 'CANCEL_REORDER', step }));
  }, [pathname]);
  // The spread keeps the other machines and puts in the one that the tests watch. The output shows
  // the slug of the app's own cart, which open and moveOnPhone wait for.
  return (
    <GlobalAppStateProvider machines={{ ...useGlobalAppState(), reorderMachineRef }}>
      <output>{useCart().cart?.restaurant.slug}</output>
      <DietaryPreferencesProvider>
        <Stack screenOptions={{ headerShown: false }} />
        <NoticeBannersStack />
      </DietaryPreferencesProvider>
    </GlobalAppStateProvider>
  );
}

/**
 * Serves both the restaurant's route and the delivery route, so one of the two parameters is
 * undefined. Opening it is what starts a reorder, when the cart belongs elsewhere.
 */
function Menu() {
  const { restaurantSlug, addressId } = useLocalSearchParams<{ restaurantSlug?: string; addressId?: string }>();
  useDeliveryOrderInFlight();
  useReorderIfRequired(restaurantSlug, addressId);
  return null;
}

/**
 * The home screen of these tests, with one button for each way to repeat something: a pickup
 * order, a delivery and a single dish, all from Gramercy.
 */
function PastOrder() {
  const restaurant = { id: '102', slug: 'gramercy', name: 'Gramercy', isOutpost: false };
  const { reorder } = useReorderFromOrder({ id: '60022', orderType: 'PICKUP', total: 1200, restaurant });
  // Address 2001 is the one that the last test deletes before it repeats this delivery.
  const { reorder: reorderDelivery } = useReorderFromOrder({
    id: '60024',
    orderType: 'DELIVERY',
    restaurant,
    deliveryOrderDetail: { address: { id: '2001' }, deliveryFee: 395, tip: 0, vendor: '', vendorRestaurantId: '' },
  });
  // The calories and the tree nuts belong to this line item, and the review is expected to show
  // them as "545 cals" and "Contains Tree Nuts".
  const { reorder: reorderDish } = useReorderLineItem({
    id: '600251',
    product: { restaurant },
    calories: 545,
    ingredients: [{ allergenProperties: [{ name: 'TREE_NUTS' }], dietaryProperties: [] }],
  });
  return (
    <>
      <button type="button" onClick={reorder}>
        Reorder
      </button>
      <button type="button" onClick={reorderDelivery}>
        Reorder a delivery
      </button>
      <button type="button" onClick={reorderDish}>
        Reorder a dish
      </button>
    </>
  );
}

const Blank = () => null;
/**
 * The keys follow the router's file paths. Groups in parentheses do not appear in the address, so
 * '(modals)/bag/index' is reached as /bag. Blank stands where a test only checks the path.
 */
const routes = {
  _layout: Layout,
  '(tabs)/_layout': Stack,
  '(tabs)/index': PastOrder,
  '(tabs)/(menu)/_layout': Stack,
  '(tabs)/(menu)/[restaurantSlug]/menu/index': Menu,
  '(tabs)/(menu)/delivery/[addressId]/menu/index': Menu,
  '(modals)/_layout': Stack,
  '(modals)/bag/index': Blank,
  '(modals)/(customization)/[restaurantSlug]/[productSlug]/index': CustomizationScreen,
  '(modals)/delivery-order-in-flight/index': Blank,
  '(modals)/reorder-active-bag-warning/index': ReorderActiveBagWarning,
  '(modals)/reorder-change-location/index': ReorderChangeLocation,
  '(modals)/reorder-confirm-location/index': ReorderConfirmLocation,
  '(modals)/reorder-conflict-review/index': ReorderConflictReview,
};

/**
 * Set anew by open. The helpers below read it when they are called, not when they are defined, so
 * they can be listed in tables before any world exists.
 */
let world: ReturnType<typeof openOutsideWorld>;

/** The name of a button that the guest presses, or a function that changes the situation. */
type Move = string | (() => unknown);
const back = () => act(async () => router.back());
/**
 * The rule is spread last, so its own operation wins over reorderOrder, as in loseCart. The empty
 * rule of findNetwork lifts an earlier failure, which relies on the later rule taking precedence.
 */
const setRule = (rule: object) => () => world.rules.add({ operation: 'reorderOrder', ...rule });
const loseNetwork = setRule({ fail: 'network' });
const findNetwork = setRule({});
const loseCart = setRule({ operation: 'Cart', fail: 'network' });
/**
 * Expected when the cart could not be read, so that no copy was requested. The text of seeDoubt
 * belongs to a request that went out without an answer, after which the bag may or may not have
 * moved.
 */
const seeFailure = () => screen.findByText(/^Something went wrong, try again/);
const refuse = setRule({ member: { __typename: 'ReorderConflict', isNothingAvailable: true, conflicts: [] } });
/** Waits for the review's own text, because some of its buttons are also on the screen before. */
const seeReview = () => screen.findByText(/^Oops/);
const seeDoubt = () => screen.findByText(/^We have not heard back about your bag/);
/** The guest has already answered the first question, so the back button must not lead to it. */
const seeNoWayBack = async () => {
  // The heading must be awaited first, because queryByRole does not wait: on a screen that has not
  // appeared yet, the missing button would prove nothing.
  await screen.findByText('Confirm pickup location');
  expect(screen.queryByRole('button', { name: 'Back' })).toBeNull();
};

let answer: () => void;
/**
 * Returns a move that keeps an operation waiting until answer is called. Each use overwrites
 * answer, so only the latest hold can be released.
 */
const hold = (operation: string) => () => {
  const { promise, resolve } = Promise.withResolvers<void>();
  answer = resolve;
  world.rules.add({ operation, until: promise });
};
const holdAnswer = hold('reorderOrder');
/** Until then, leaving keeps the cart from being copied. */
const seeSent = () => waitFor(() => expect(world.questions.at(-1)?.name).toBe('reorderOrder'));
const waitForAnswer = async () => {
  readTrackedEvents();
  answer();
  // The event shows that the app has dealt with the late answer. Without this wait, the test could
  // check the path before the answer had a chance to change it.
  await waitFor(() => expect(readTrackedEvents().map(([name]) => name)).toContain('reorder.conflict_review'));
};

/** Searches by role and label, because jsdom is very slow at computing names. */
function findButton(name: string): HTMLElement {
  const buttons = screen.getAllByRole('button');
  // An aria label takes precedence over the text, and the match is exact. Text from nested
  // elements runs together, so a label and its price are found as "Continue$18.20".
  const button = buttons.find(({ ariaLabel, textContent }) => (ariaLabel ?? textContent) === name);
  if (!button) throw new Error(`There is no button "${name}".`);
  return button;
}

/**
 * Runs the moves strictly in order. A press waits for its button to appear, but not for what
 * follows from it, so a wait such as seeSent has to stand between two moves that depend on each
 * other.
 */
async function go(...moves: Move[]): Promise<void> {
  for (const move of moves) {
    if (typeof move !== 'string') {
      await move();
      continue;
    }
    // The button is looked up only when its turn comes, so it belongs to the screen that the
    // earlier moves led to.
    const button = await waitFor(() => findButton(move));
    await act(async () => void fireEvent.click(button));
  }
}

/** Opens the app with a filled cart from Hudson Square. */
async function open(path: string): Promise<void> {
  // The world and its dish must exist before the app renders and asks for the cart. The last wait
  // makes sure that the app knows the cart before the first move.
  world = openOutsideWorld({ signedInAs: 'regular' });
  await world.sandbox.addDish('north-pier-101');
  await renderRoutes(routes, path);
  await screen.findByText('hudson-square');
}

const expectPath = (path: string) => waitFor(() => expect(window.location.pathname).toBe(path));
/**
 * Asks the sandbox and not the app, so the result is the stored cart, whatever the screens show.
 */
const findCart = () => world.sandbox.ask<{ restaurant: { slug: string } }>('{ cart { restaurant { slug } } }');
/**
 * Gives the inputs in the order in which they were sent. Other operations add nothing to the list.
 */
const getReorders = () =>
  world.questions.flatMap(({ name, variables }) => (name === 'reorderOrder' ? [variables.input] : []));

/**
 * Changes the menu of the current world only when the move is played. An id that is not found
 * changes nothing.
 */
const sellOut = (id: string) => () => {
  const dish = findProduct(world.sandbox.world.restaurants, id)?.product;
  if (dish) dish.outOfStock = true;
};

/**
 * Taken before beforeEach replaces the global function. Looked up later, it would be the
 * replacement, and leaveOutPauses would call itself without end.
 */
const startTimer = setTimeout;
/** After a lost answer, the app looks for the copy every five seconds. It would find one in the next test's world. */
const leaveOutPauses = ((work: () => void, ms?: number) =>
  ms === 5000 ? 0 : startTimer(work, ms)) as typeof setTimeout;

// The spies are set before each test because afterEach restores the originals.
beforeEach(() => {
  jest.spyOn(globalThis, 'setTimeout').mockImplementation(leaveOutPauses);
  jest.spyOn(console, 'info').mockImplementation();
  setWindowSize(390);
  reorderMachineRef.send({ type: 'CANCEL_REORDER' });
});
afterEach(() => jest.restoreAllMocks());

const review = 'Continue to bag';
const search = 'More locations';
const bagMenu = '/hudson-square/menu';

// Fort Greene has no salmon, Jamaica Plain is closed, Gramercy takes the whole cart.
it.each<[string, string, Move[], string]>([
  ['the question by going back', 'fort-greene', [back], bagMenu],
  ['the question by closing it', 'fort-greene', ['Close'], bagMenu],
  ['the question before the answer', 'fort-greene', [holdAnswer, review, seeSent, 'Close', waitForAnswer], bagMenu],
  [
    'the question for the search, before the answer',
    'fort-greene',
    [holdAnswer, review, seeSent, search, waitForAnswer],
    '/reorder-change-location',
  ],
  ['the question without network', 'fort-greene', [loseNetwork, review, 'Return home'], '/'],
  ['the question after a copy that was not sent', 'fort-greene', [loseCart, review, seeFailure, 'Close'], bagMenu],
  ['the conflicts by going back', 'fort-greene', [review, seeReview, back], bagMenu],
  ['the conflicts by the arrow', 'fort-greene', [review, seeReview, 'Back'], '/reorder-confirm-location'],
  ['the conflicts by closing them', 'fort-greene', [review, seeReview, 'Close'], bagMenu],
  [
    'the conflicts without network',
    'fort-greene',
    [review, seeReview, loseNetwork, review, seeDoubt, 'Close'],
    bagMenu,
  ],
  ['the search by going back', 'fort-greene', [search, back], bagMenu],
  ['the search without network', 'fort-greene', [search, loseNetwork, 'Gramercy', 'Return home'], '/'],
  ['a closed restaurant by going back', 'jamaica-plain', [review, seeReview, back], bagMenu],
  ['a closed restaurant for the menu', 'jamaica-plain', [review, seeReview, 'View menu'], bagMenu],
  ['a closed restaurant by closing it', 'jamaica-plain', [review, seeReview, 'Close'], bagMenu],
])('the cart of a guest who leaves %s does not change', async (_, restaurantSlug, moves, path) => {
  await open(`/${restaurantSlug}/menu`);
  await go(...moves);
  await expectPath(path);
  // A path that belongs to a step expects that step, so the search expects locationSearch. Any
  // other path, such as the bag's menu, expects idle.
  await waitFor(() => expect(reorderMachineRef.getSnapshot().value).toBe(steps[path] ?? 'idle'));
  expect(await findCart()).toEqual({ restaurant: { slug: 'hudson-square' } });
});

// In these rows the request is already out when the guest leaves, so the move still takes place.
// The third row holds the answer only after seeReview, so the first request passes and the one
// that accepts the conflicts waits.
it.each<[string, string, Move[]]>([
  ['the question', 'gramercy', [holdAnswer, review, seeSent, 'Close']],
  ['the search', 'gramercy', [search, holdAnswer, 'Gramercy', seeSent, back]],
  ['the conflicts', 'fort-greene', [review, seeReview, holdAnswer, review, seeSent, 'Close']],
])('a bag that moves after its guest has left %s is shown above its new menu', async (_, restaurantSlug, moves) => {
  await open(`/${restaurantSlug}/menu`);
  await go(...moves);
  await expectPath(bagMenu);
  await act(async () => answer());
  await expectPath('/bag');
  await go(back);
  await expectPath(`/${restaurantSlug}/menu`);
  expect(reorderMachineRef.getSnapshot().value).toBe('idle');
});

it.each<[string, Move[], number]>([
  ['the question', [], 0],
  ['the conflicts', [review, seeReview], 1],
])('a guest who closes %s while the app still reads the bag gives up', async (_, moves, reorders) => {
  await open('/fort-greene/menu');
  // The cart is held here, so closing comes before the request is sent. The count stays at 0 for
  // the question and at 1 for the conflicts, whose first request has already been made.
  await go(...moves, hold('Cart'), review, 'Close');
  await expectPath(bagMenu);
  expect(getReorders()).toHaveLength(reorders);

  await act(async () => router.push('/gramercy/menu'));
  // Releases the old cart answer while a new reorder is open. The abandoned attempt must not wake
  // up, so the only further request is the one for Gramercy.
  await go(() => act(async () => answer()), review);
  await expectPath('/bag');
  expect(getReorders().slice(reorders)).toMatchObject([{ destinationRestaurantId: '102' }]);
});

const addDish = 'Add to bag$18.20';
const seeQuestion = () => screen.findByText('Confirm pickup location');

it('a dish stays as it was until its guest lets the bag come along, and then goes into it', async () => {
  const dish = '/fort-greene/copper-kettle-104';
  await open(dish);
  await go('Add Avocado', 'Continue$18.20');
  // The detours share one dish page, so each starts from what the one before left. That is why
  // findNetwork ends its detour, and why the one that really moves the bag comes last.
  const detours: Move[][] = [
    [back],
    ['Close'],
    [review, seeReview, 'Close'],
    [loseNetwork, review, seeDoubt, 'Return to your dish', findNetwork],
    // The bag moves to a third place, where it is no more welcome.
    [search, 'Gramercy', () => screen.findByText(/^Nothing was added.* at Gramercy/)],
  ];
  for (const detour of detours) {
    await go(addDish, seeQuestion, ...detour);
    await expectPath(dish);
  }
  expect(world.questions.map(({ name }) => name)).not.toContain('AddLineItemToCart');

  await go(addDish, seeQuestion, review, seeReview, review);
  await expectPath('/bag');
  // The cart was filled with north-pier-101 and now holds north-pier-104, because a moved dish
  // becomes the product of the new restaurant.
  const lineItems = [{ product: { slug: 'north-pier-104' } }, { product: { slug: 'copper-kettle-104' } }];
  expect(await world.sandbox.ask('{ cart { lineItems { product { slug } } } }')).toEqual({ lineItems });
});

it('a bag that moves while its guest puts a dish together leaves the dish alone', async () => {
  await open('/gramercy/menu');
  await go(holdAnswer, review, seeSent, 'Close');
  await expectPath(bagMenu);
  await act(async () => router.push('/hudson-square/copper-kettle-101'));
  await go('Add Avocado');
  // The guest is on a dish when the answer comes, so a notice tells of the move instead of the bag
  // opening. The button with its price of $18.20 shows that the avocado is still chosen.
  await act(async () => answer());
  expect(await screen.findByText('Your bag has moved to Gramercy.')).toBeTruthy();
  expect(findButton('Continue$18.20')).toBeTruthy();
});

it('a past dish that comes after its guest has gone on does not count as a move', async () => {
  await open('/');
  await go(hold('reorderLineItem'), 'Reorder a dish');
  // The request must have left before the guest goes on. Otherwise leaving would give it up, and
  // no dish would be added.
  await waitFor(() => expect(world.questions.at(-1)?.name).toBe('reorderLineItem'));
  await act(async () => router.push('/bag'));
  await act(async () => answer());
  expect(await screen.findByText('The dish has been added to your bag.')).toBeTruthy();
  await expectPath('/bag');
});

it("a past dish that lacks an ingredient is shown with its guest's changes", async () => {
  await open('/');
  // Goes straight to the sandbox, after the app has loaded its first cart. The past dish is then
  // checked against Fort Greene, where the salmon is missing.
  await world.sandbox.addDish('copper-kettle-104');
  await go('Reorder a dish', seeReview);
  for (const text of ['Seared salmon unavailable', '545 cals', 'Contains Tree Nuts']) {
    expect(await screen.findByText(text)).toBeTruthy();
  }
});

/**
 * Moves the cart without the app's knowledge. The focus event makes the app read the cart again,
 * and the slug on the screen shows that it has.
 */
const moveOnPhone = async () => {
  const input = '{ id: "500001", destinationRestaurantId: "102", ignoreConflicts: false }';
  await world.sandbox.ask(`mutation { reorderOrder(input: ${input}) { __typename } }`);
  fireEvent.focus(window);
  await screen.findByText('gramercy');
};

it.each([
  ['the bag', [], bagMenu],
  ['a bag that another phone moves meanwhile', [moveOnPhone], '/gramercy/menu'],
])('a past dish that has run out leaves the others in %s', async (_, moves, menu) => {
  await open('/');
  await go(sellOut('north-pier-101'), 'Reorder a dish', seeReview);
  expect(screen.getByText(/^Choosing another restaurant will clear/)).toBeTruthy();
  // The button has to follow the cart as it is when pressed: to hudson-square without further
  // moves, to gramercy after moveOnPhone. The one line item left is the dish from open.
  await go(...moves, 'View menu');
  await expectPath(menu);
  expect((await world.sandbox.cart())?.lineItems).toHaveLength(1);
});

it('a bag whose only dish has run out at the next restaurant makes room for the menu there', async () => {
  await open('/gramercy/menu');
  await go(sellOut('north-pier-102'), review, seeReview, 'View menu');
  await expectPath('/gramercy/menu');
  // Accepts a missing cart as well as an empty one. Unlike in the test before, the dish that ran
  // out is the bag's own, so nothing is left to keep.
  expect((await world.sandbox.cart())?.lineItems ?? []).toEqual([]);
});

// The machine is idle here, so a step's screen that is opened directly has no reorder to show.
it.each(Object.keys(steps))('leaves %s when a new start of the app has forgotten the reorder', async (path) => {
  await open(path);
  await expectPath('/');
});

it('takes the cart along without what the new kitchen lacks', async () => {
  await open('/fort-greene/menu');
  await go(review);
  expect(await screen.findByText('Seared salmon unavailable')).toBeTruthy();
  await go(review);
  await expectPath('/bag');
  await go(back);
  const input = { id: '500001', destinationRestaurantId: '104' };
  // One move takes two requests: the first finds the missing salmon, and the second repeats it
  // with the guest's consent.
  expect(getReorders()).toEqual([
    { ...input, ignoreConflicts: false },
    { ...input, ignoreConflicts: true },
  ]);
  expect(await findCart()).toEqual({ restaurant: { slug: 'fort-greene' } });
});

it('takes the cart along once, however often a guest presses', async () => {
  await open('/fort-greene/menu');
  // Both clicks hit the same element within one act, before the screen has settled after the
  // first. Two presses on each of two screens must still give two requests, not four.
  const pressTwice = () => {
    const button = findButton(review);
    return act(async () => {
      fireEvent.click(button);
      fireEvent.click(button);
    });
  };
  await waitFor(() => findButton(review));
  await pressTwice();
  await go(seeReview, pressTwice);
  await expectPath('/bag');
  expect(getReorders()).toMatchObject([{ ignoreConflicts: false }, { ignoreConflicts: true }]);
});

it('says once that a courier brings the dressings on the side', async () => {
  await open('/delivery/2002/menu');
  await go(review);
  // A single press is enough to get here, so the dressings are only announced and are no conflict
  // to settle.
  await expectPath('/bag');
  expect(await screen.findAllByText(/^Heads up/)).toHaveLength(1);
});

it('never shows the answer of one restaurant for another', async () => {
  await open('/jamaica-plain/menu');
  await go(review);
  expect(await screen.findByText('Jamaica Plain takes no orders right now.')).toBeTruthy();
  await go('Change location', loseNetwork, 'Gramercy');
  expect(await screen.findByText(/^We have not heard back/)).toBeTruthy();
  expect(screen.queryByText(/Jamaica Plain|not on the menu/)).toBeNull();
  await go(findNetwork, 'Back', 'Gramercy');
  await expectPath('/bag');
  // 203 is the refusal by Jamaica Plain, the first 102 is the request that was lost, and the
  // second 102 is the new try after going back.
  expect(getReorders()).toMatchObject(
    ['203', '102', '102'].map((destinationRestaurantId) => ({ id: '500001', destinationRestaurantId })),
  );
});

it('stays a delivery when the guest goes back from the search', async () => {
  await open('/delivery/2002/menu');
  await go(refuse, review, 'Change location', 'Back to the conflicts');
  // Going back from the search asks about the same destination again. The second input must equal
  // the first, address and tip included, or the delivery would turn into something else.
  await waitFor(() => expect(getReorders()).toHaveLength(2));
  const [first, second] = getReorders();
  expect(first).toMatchObject({ deliveryOrderDetails: { addressId: '2002', tip: 0 } });
  expect(second).toEqual(first);
});

it('orders no second delivery, and does not move the cart', async () => {
  await open('/');
  const member = { __typename: 'Order', id: '60024', restaurant: {}, ledger: {} };
  // The world exists only after open, and the delivery menu asks this question as it opens, so the
  // rule has to be added between the two.
  world.rules.add({ operation: 'InFlightDeliveryOrder', member });
  await act(async () => router.push('/delivery/2002/menu'));
  await go(review);
  await expectPath('/delivery-order-in-flight');
  await go(back);
  await expectPath(bagMenu);
  expect(getReorders()).toEqual([]);
});

it('gives up a delivery that its guest closes while the app looks for another one on its way', async () => {
  await open('/');
  hold('InFlightDeliveryOrder')();
  await act(async () => router.push('/delivery/2002/menu'));
  await go(review);
  expect(findButton('loading...').ariaBusy).toBe('true');
  await go('Close');
  await expectPath(bagMenu);

  await act(async () => router.push('/gramercy/menu'));
  // The late answer about the delivery arrives while the question for Gramercy is open. It must
  // not revive the delivery, so 102 is the only destination requested.
  await go(seeQuestion, () => act(async () => answer()), review);
  await expectPath('/bag');
  expect(getReorders()).toMatchObject([{ destinationRestaurantId: '102' }]);
});

it('gives up a past dish whose guest goes on while the app looks for another delivery on its way', async () => {
  await open('/');
  const deliveryOrderDetails = { addressId: '2001', vendor: '', vendorRestaurantId: '', deliveryFee: 0, tip: 0 };
  // The cart has to be a delivery, because the app looks for another one on its way only then.
  await world.sandbox.addDish('north-pier-101', { deliveryOrderDetails });
  await go(hold('InFlightDeliveryOrder'), 'Reorder a dish');
  const checkIfReordering = () => reorderMachineRef.getSnapshot().context.reordering;
  await waitFor(() => expect(checkIfReordering()).toBe(true));
  await act(async () => router.push('/bag'));
  // Checked before the answer is released: leaving gives up the dish at once. Nothing had been
  // sent for it yet, so no reorderLineItem may follow.
  expect(checkIfReordering()).toBe(false);
  await act(async () => answer());
  expect(world.questions.map(({ name }) => name)).not.toContain('reorderLineItem');
});

const fillOnPhone = () => world.sandbox.addDish('copper-kettle-101');
const seeFilled = async () => expect((await world.sandbox.cart())?.lineItems).toHaveLength(2);
/** The past order has another dish, too, so the guest is asked whether that is enough. */
const sellOutSoup = sellOut('slow-tomato-soup-102');

// A dish added on another phone brings the warning back at the next press, even in the middle of
// the conflicts. In the last row the guest therefore chooses a new order twice and settles the
// conflicts again.
it.each<[string, Move[], string]>([
  ['returns to it, above its own menu', ['Return to bag'], bagMenu],
  ['orders anew', ['New order', seeNoWayBack, review], '/gramercy/menu'],
  [
    'keeps what another phone adds to it meanwhile',
    ['New order', seeNoWayBack, fillOnPhone, review, 'Return to bag', seeFilled],
    bagMenu,
  ],
  [
    'is asked about that before the conflicts are settled, too',
    [
      ...['New order', seeNoWayBack, sellOutSoup, review, seeReview, fillOnPhone, review],
      ...['New order', seeNoWayBack, review, seeReview, review],
    ],
    '/gramercy/menu',
  ],
])('a guest who has a full cart and repeats an order %s', async (_, moves, menu) => {
  await open('/');
  await go('Reorder');
  await expectPath('/reorder-active-bag-warning');
  await go(...moves);
  await expectPath('/bag');
  await go(back);
  await expectPath(menu);
});

it('a guest who has a full cart and repeats a delivery to a deleted address chooses another place', async () => {
  await open('/');
  // Shows first that the delivery knows its address while that still exists.
  await go('Reorder a delivery', 'New order', () => screen.findByText(/48 Perry St/), back);
  await world.sandbox.ask('mutation { deleteAddress(addressId: "2001") { __typename } }');
  // Empties the record, so that seeAsked cannot be satisfied by the address question of the first
  // round.
  world.questions.length = 0;
  const seeAsked = () => waitFor(() => expect(world.questions.at(-1)?.name).toBe('ReorderDeliveryAddress'));
  await go('Reorder a delivery', seeAsked, 'New order');
  await expectPath('/reorder-change-location');
});
