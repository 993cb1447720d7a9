/*
 * Runs the search with its state machine against a faked outside world, and checks when its two
 * dialogs close. The content is mocked away, so the tests send events straight to the actor that
 * the mock hands out, and read its snapshot to know when to go on. Each opener brings up one
 * dialog; the tests then cover the page or end the session.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { router, Stack } from 'expo-router';

import type { LocationSearchActorRef } from '@/domain/locations/machine/locationSearchMachine';
import { openOutsideWorld } from '@/domain/locations/testing/openOutsideWorld';
import { useSendLogoutToAuthMachine } from '@/domain/session/authState';
import { useSession } from '@/domain/session/useSession';
import { NoticeBannersOverlay } from '@/ui/notice-banners/NoticeBannersOverlay';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { LocationSearch } from './LocationSearch';

/**
 * Jest hoists the mock above the imports and lets its factory use an outer variable only if the
 * name starts with `mock`. Each render sets it again, so after a remount it holds the new search.
 */
let mockSearch: LocationSearchActorRef;
jest.mock('./LocationSearchContent', () => ({
  LocationSearchContent: ({ locationSearchActorRef }: { locationSearchActorRef: LocationSearchActorRef }) => {
    mockSearch = locationSearchActorRef;
    return null;
  },
}));

let endSession: () => void;

function Layout() {
  const { sessionReady } = useSession();
  endSession = useSendLogoutToAuthMachine();
  return (
    <>
      {sessionReady && <Stack screenOptions={{ headerShown: false }} />}
      <NoticeBannersOverlay />
    </>
  );
}

const routes = { _layout: Layout, 'locations/index': () => <LocationSearch />, 'rewards/index': () => null };

const getForm = () => screen.queryByRole('dialog', { name: 'Complete address form' });

async function openForm() {
  const world = openOutsideWorld({ signedInAs: 'regular' });
  await renderRoutes(routes, '/locations?orderChannel=delivery');
  const checkIfFound = (id?: string) => mockSearch.getSnapshot().context.deliveryLocation?.addressId === id;
  await waitFor(() => expect(checkIfFound('2001')).toBe(true));
  act(() => mockSearch.send({ type: 'SET_DELIVERY_PREDICTION_PLACE_ID', placeId: 'place-49-perry-st' }));
  // A found address that isn't saved yet has an empty id, so this goes from '2001' to ''. Without
  // the wait, the next event would still concern the saved address, which needs no form.
  await waitFor(() => expect(checkIfFound('')).toBe(true));
  act(() => mockSearch.send({ type: 'NAVIGATE_TO_DELIVERY_LOCATION' }));
  expect(getForm()).toBeTruthy();
  return world;
}

beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

async function openWarning() {
  openOutsideWorld();
  await renderRoutes(routes, '/locations');
  const chicago = { topLeft: { latitude: 42, longitude: -88 }, bottomRight: { latitude: 41, longitude: -87 } };
  act(() => mockSearch.send({ type: 'SET_SEARCH_AREA', searchArea: chicago }));
  act(() => mockSearch.send({ type: 'SEARCH_BY_AREA' }));
  // The locations must have loaded before one of them can be chosen by its slug.
  await waitFor(() => expect(mockSearch.getSnapshot().context.locations).toBeDefined());
  await act(async () => mockSearch.send({ type: 'NAVIGATE_TO_LOCATION', restaurantSlug: 'logan-square' }));
}

it.each([
  ['form for a new address', openForm],
  ['warning of a location', openWarning],
])('closes the %s when another page covers the search', async (_, open) => {
  await open();
  expect(screen.getByRole('dialog')).toBeTruthy();
  await act(async () => router.navigate('/rewards'));
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  // Back on the page, the search has focus again, so a dialog that was merely hidden would
  // reappear here.
  await act(async () => router.back());
  expect(screen.queryByRole('dialog')).toBeNull();
});

it.each([
  ['while the address is saved', true],
  ['before', false],
])('saves no address for a guest when the session ends %s, and says why', async (_, isSaving) => {
  const { rules, questions } = await openForm();
  if (isSaving) {
    rules.add({ operation: 'addDeliveryAddress', fail: 'signed-out' });
    const custom = screen.getByLabelText('Custom Name');
    await act(async () => fireEvent.change(custom, { target: { value: 'Loft' } }));
    await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Submit address form' })));
    // The save must have been requested before the session ends, or this case would be the same as
    // 'before'.
    await waitFor(() => expect(questions.map(({ name }) => name)).toContain('addDeliveryAddress'));
  }
  await act(async () => endSession());
  // The sign-out raises the search's key from 0 to 1, which remounts it with a new actor.
  await waitFor(() => expect(getForm()).toBeNull());
  expect(screen.getByText('You have been signed out. Sign in to change your addresses.')).toBeTruthy();
  // The next person at this device must not see what the customer has found.
  expect(mockSearch.getSnapshot().context.deliveryLocation?.street).not.toBe('49 Perry St');
});
