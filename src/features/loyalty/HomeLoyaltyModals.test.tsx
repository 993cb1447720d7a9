/*
 * Renders home's loyalty dialogs inside a real route and checks which one is on screen, and when
 * it gives way to another. Each test opens home with its own pair of modal actors and two fake
 * offers, then drives it by button presses, by events sent to an actor or by an in-app message.
 * Dialogs are looked up by their accessible names, and since they come and go asynchronously, most
 * steps wait for them.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { Stack } from 'expo-router';
import { type PropsWithChildren, useState } from 'react';
import { createActor } from 'xstate';

import { getStoredText, storage } from '@/device/storage/storage';
import {
  GlobalAppStateProvider,
  type GlobalAppStateRecord,
  useGlobalAppState,
} from '@/domain/app-state/globalAppState';
import { loyaltyOffersModalMachine, OFFER_IDS_STORAGE_KEY } from '@/domain/loyalty/offersModal';
import { postPurchaseModalMachine } from '@/domain/loyalty/postPurchaseModalMachine';
import { useIsLoggedIn } from '@/domain/session/authState';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { useActiveModalRecord } from '@/plinth/modals/ModalProvider';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { removeContentfulCache } from '@/services/content/contentCache';
import { contentClients } from '@/services/content/contentClients';
import { reportInAppMessage } from '@/services/messaging/inAppMessages';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { HomeLoyaltyModals } from './HomeLoyaltyModals';

// The loaders are replaced, but they hand out the real modals, so what the tests see is the real
// dialogs.
jest.mock('./loadHomeModals', () => ({
  loadLoyaltyOffersModal: async () => jest.requireActual('./LoyaltyOffersModal'),
  loadLoyaltyPostPurchaseModal: async () => jest.requireActual('./LoyaltyPostPurchaseModal'),
}));
// Everything but the login hook stays real, which lets a test choose between member and guest.
jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  useIsLoggedIn: jest.fn(),
}));

const offer = (id: string, status = 'NOT_STARTED') => ({
  __typename: 'Challenge',
  id,
  title: `Offer ${id}`,
  descriptiveTitle: '',
  status,
  progressType: 'Spend',
  goal: 3,
  progress: 0,
  percentageCompleted: 0,
  progressCopy: '',
  achieved: 0,
  multipleBehaviorDetails: null,
  themeV2: 'DEFAULT',
  theme: 'DEFAULT',
  expirationDate: null,
  celebrationCopy: '',
  legalTerms: '',
  permalink: '',
  assetUrl: null,
});

/**
 * Puts the test's actors over those of the surrounding provider. The rest of the record must be
 * passed on, because the inner provider hides the outer one from its children.
 */
function Machines({ actors, children }: PropsWithChildren<{ actors: Partial<GlobalAppStateRecord> }>) {
  const others = useGlobalAppState();
  return <GlobalAppStateProvider machines={{ ...others, ...actors }}>{children}</GlobalAppStateProvider>;
}

/**
 * Makes new actors on each call, so that no modal state passes from one test to the next, and
 * returns them so that a test can send events. `index` can be a wrapper that sets up a situation
 * around the modals.
 */
async function openHome(index = HomeLoyaltyModals) {
  const actors = {
    loyaltyOffersModalMachineRef: createActor(loyaltyOffersModalMachine).start(),
    postPurchaseModalMachineRef: createActor(postPurchaseModalMachine).start(),
  };
  const _layout = () => (
    <Machines actors={actors}>
      <Stack screenOptions={{ headerShown: false }} />
    </Machines>
  );
  fakeOrderApi({ LoyaltyOffers: { data: { challenges: [offer('a'), offer('b')] } } });
  await renderRoutes({ _layout, index }, '/');
  return actors;
}

const offersDialog = { name: 'Loyalty offers modal' };
const thanksDialog = { name: /^Thanks for ordering/ };
/**
 * The async `act` also lets promise callbacks set off by the click run before the test goes on.
 */
const press = (name: string) => act(async () => fireEvent.click(screen.getByRole('button', { name })));

beforeEach(() => {
  storage.clearAll();
  setWindowSize(1024);
  jest.mocked(useIsLoggedIn).mockReturnValue(true);
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
  readTrackedEvents();
});

it('remembers the offers that were looked at, and no others', async () => {
  await openHome();
  await screen.findByRole('dialog', offersDialog);
  await press('Close modal');
  await waitFor(() => expect(screen.queryByRole('dialog', offersDialog)).toBeNull());
  // Two offers were served, but the dialog was closed while 'a' was active, so 'b' must not be
  // stored as seen.
  expect(getStoredText(OFFER_IDS_STORAGE_KEY)).toBe('["a"]');
  expect(readTrackedEvents()).toContainEqual(['loyalty.offer.modal.exit.cta_tapped', { activeOfferId: 'a' }]);
});

/** The page's address follows only after home has appeared. */
function HomeAfterSignIn() {
  const [isSignedIn, setIsSignedIn] = useState(false);
  const signIn = () => {
    // Set before the state changes, so home mounts while the window's address is still that of the
    // sign-in page.
    window.history.replaceState(null, '', '/join-or-sign-in');
    setIsSignedIn(true);
  };
  if (isSignedIn) return <HomeLoyaltyModals />;
  return (
    <button type="button" onClick={signIn}>
      Sign in
    </button>
  );
}

it('shows the offers to a guest who has just signed in', async () => {
  await openHome(HomeAfterSignIn);
  await press('Sign in');
  expect(await screen.findByRole('dialog', offersDialog)).toBeTruthy();
});

function HomeBelowDialog() {
  const [isOpen, setIsOpen] = useState(true);
  // Counts as an open dialog without drawing one, so a dialog found by the test can't be this one.
  useActiveModalRecord(isOpen);
  return (
    <>
      <button type="button" onClick={() => setIsOpen(false)}>
        Update later
      </button>
      <HomeLoyaltyModals />
    </>
  );
}

it('keeps the offers back until another dialog has closed', async () => {
  await openHome(HomeBelowDialog);
  // An absence can't be waited for. Without this pause the check would pass at once, before the
  // offers had a chance to appear.
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(screen.queryByRole('dialog', offersDialog)).toBeNull();
  await press('Update later');
  await screen.findByRole('dialog', offersDialog);
});

it('thanks for an order alone: the offers give way', async () => {
  const { postPurchaseModalMachineRef } = await openHome();
  await screen.findByRole('dialog', offersDialog);
  act(() => postPurchaseModalMachineRef.send({ type: 'show', orderId: '9' }));
  await screen.findByRole('dialog', thanksDialog);
  await waitFor(() => expect(screen.queryByRole('dialog', offersDialog)).toBeNull());
  await press('Close modal');
  // Asked without a name, so the offers have to be gone as well as the thanks.
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  expect(readTrackedEvents()).toContainEqual(['points.confirmation.dismiss.cta_tapped']);
});

const image = { fields: { file: { url: '//pictures.example/thanks.png' } } };
const premium = { fields: { id: 'Modal | Premium', title: 'Dear friend', image } };
const standard = { fields: { id: 'Modal | DiRoruvud', title: 'Enjoy', image } };

// The first row puts an entry without an id and the premium one ahead of the standard one, yet
// expects the standard title: neither the order nor a missing id may decide. The second row leaves
// just the premium entry, which must not be used for this member.
it.each([
  ["the brand's words for this member", [{ fields: { title: 'No id' } }, premium, standard], 'Enjoy'],
  ['its own words where the brand has none', [premium], /^Thanks for ordering/],
])('thanks in %s', async (_, postPurchaseCelebration, name) => {
  // Content kept from an earlier test could otherwise answer in place of the mocked entries.
  removeContentfulCache();
  const getEntries = jest.spyOn(contentClients.delivery, 'getEntries');
  getEntries.mockResolvedValue([{ fields: { postPurchaseCelebration } }]);
  const { postPurchaseModalMachineRef } = await openHome();
  await act(async () => postPurchaseModalMachineRef.send({ type: 'show', orderId: '9' }));
  await waitFor(() => expect(getEntries).toHaveBeenCalled());
  // Gives the fetched content time to reach the dialog. In the second row the expected words might
  // be there before the answer, and then prove nothing about it.
  await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
  expect(await screen.findByRole('dialog', { name })).toBeTruthy();
});

it('gives way to the message for new members, and to no other', async () => {
  await openHome();
  await screen.findByRole('dialog', offersDialog);
  // The two messages differ in the case of the key alone: `id` leaves the offers open, `ID` closes
  // them.
  act(() => reportInAppMessage({ extras: { id: 'loyalty.onboarding-modal' } }));
  expect(screen.getByRole('dialog', offersDialog)).toBeTruthy();
  act(() => reportInAppMessage({ extras: { ID: 'loyalty.onboarding-modal' } }));
  await waitFor(() => expect(screen.queryByRole('dialog', offersDialog)).toBeNull());
  expect(readTrackedEvents()).toContainEqual(['diroruvud.onboarding_view', { isVIVI: false }]);
});

it('shows a guest nothing', async () => {
  // Overrides the member set before each test. The same offers are served, so the login state is
  // what keeps the dialog away.
  jest.mocked(useIsLoggedIn).mockReturnValue(false);
  await openHome();
  expect(screen.queryByRole('dialog')).toBeNull();
});
