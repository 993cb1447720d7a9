import { useSelector } from '@xstate/react';
import { useIsFocused } from 'expo-router';
import { useEffect } from 'react';
import { type ActorRefFrom, assign, setup } from 'xstate';

import { useOpeningUrl } from '@/device/links/useOpeningUrl';
import { getStoredText, setStoredText } from '@/device/storage/storage';
import { useGlobalAppState } from '@/domain/app-state/globalAppState';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useHasLoggedOut, useIsLoggedIn } from '@/domain/session/authState';
import { useModalContext } from '@/plinth/modals/ModalProvider';

import { useLoyaltyOffersQuery } from './Offers.generated';
import { chooseOffers } from './offers';

export const OFFER_IDS_STORAGE_KEY = 'LOYALTY.SEEN_OFFER_IDS';

/** Reads the ids of the offers that the customer has seen. An unreadable text counts as none. */
function readSeenOfferIds(): string[] {
  try {
    const ids: unknown = JSON.parse(getStoredText(OFFER_IDS_STORAGE_KEY) ?? '[]');
    return Array.isArray(ids) ? ids.filter((id) => typeof id === 'string') : [];
  } catch {
    return [];
  }
}

interface OffersModalContext {
  /** The ids by which the modal chooses its offers. They don't change while it is open, or it would become empty. */
  alreadySeenOfferIds: readonly string[];
  seenThisTime: readonly string[];
}

const unite = (...lists: (readonly string[])[]) => [...new Set(lists.flat())];

/** Shows the offers on the home screen once, until the app starts again or another customer signs in. */
export const loyaltyOffersModalMachine = setup({
  types: {
    context: {} as OffersModalContext,
    events: {} as { type: 'show' } | { type: 'hide'; seenOfferIds: readonly string[] } | { type: 'reset' },
  },
  actions: {
    remember: assign(({ context }, ids: readonly string[]) => ({ seenThisTime: unite(context.seenThisTime, ids) })),
    store: ({ context }) => {
      if (context.seenThisTime.length === 0) return;
      const ids = unite(readSeenOfferIds(), context.alreadySeenOfferIds, context.seenThisTime);
      setStoredText(OFFER_IDS_STORAGE_KEY, JSON.stringify(ids));
    },
  },
}).createMachine({
  id: 'loyalty-offers-modal',
  context: () => ({ alreadySeenOfferIds: readSeenOfferIds(), seenThisTime: [] }),
  initial: 'ready',
  on: {
    reset: {
      target: '.ready',
      actions: assign(({ context }) => ({
        alreadySeenOfferIds: unite(context.alreadySeenOfferIds, context.seenThisTime),
        seenThisTime: [],
      })),
    },
  },
  states: {
    // Each screen that the guest leaves sends "hide". It has no effect before the modal was open.
    ready: { on: { show: 'showing' } },
    showing: {
      on: {
        hide: {
          target: 'already-shown',
          actions: [{ type: 'remember', params: ({ event }) => event.seenOfferIds }, 'store'],
        },
      },
    },
    // Another sender may be faster than the modal, which alone knows the shown offers. So its "hide" counts later, too.
    'already-shown': {
      on: { hide: { actions: [{ type: 'remember', params: ({ event }) => event.seenOfferIds }, 'store'] } },
    },
  },
});

declare module '@/domain/app-state/globalAppState' {
  interface GlobalAppStateRecord {
    loyaltyOffersModalMachineRef: ActorRefFrom<typeof loyaltyOffersModalMachine>;
  }
}

/** When the guest starts the app from its icon, there is no link. */
export function checkIfHomeAddress(url: string | null): boolean {
  if (!url) return true;
  try {
    const { protocol, host, pathname } = new URL(url);
    return ['', '/'].includes(protocol.startsWith('http') ? pathname : host + pathname);
  } catch {
    return false;
  }
}

/** The offers that the home screen shows now, and the functions that open and close them. */
export function useLoyaltyOffers() {
  const { loyaltyOffersModalMachineRef: actor, postPurchaseModalMachineRef } = useGlobalAppState();
  const isFlagOn = useFeatureFlag('DEZO-2957-home-offers-modal-enabled');
  const withInProgress = useFeatureFlag('DEZO-2957-home-in-progress-offers-modal-enabled');
  const isOffersModalEnabled = useIsLoggedIn() && isFlagOn;
  const isFocused = useIsFocused();
  const wasOpenedFromHome = checkIfHomeAddress(useOpeningUrl());
  const isShowingOffersModal = useSelector(actor, (state) => state?.matches('showing')) ?? false;
  const hasHadItsTurn = useSelector(actor, (state) => state?.matches('already-shown')) ?? true;
  const seenIds = useSelector(actor, (state) => state?.context.alreadySeenOfferIds) ?? [];
  const isThanking = useSelector(postPurchaseModalMachineRef, (state) => state && !state.matches('hidden')) ?? false;

  const [{ data }] = useLoyaltyOffersQuery({
    requestPolicy: 'network-only',
    pause: !isOffersModalEnabled || hasHadItsTurn,
  });
  const filteredOffers = chooseOffers({ offers: data?.challenges ?? [], seenIds, withInProgress });

  // Other dialogs come first, such as the one about an update.
  const hasDialog = useModalContext()?.hasActiveModal ?? false;
  const isFree = wasOpenedFromHome && !isThanking && !hasDialog;
  const isDue = isOffersModalEnabled && !hasHadItsTurn && filteredOffers.length > 0 && isFree;
  useEffect(() => {
    if (isFocused && isDue) actor?.send({ type: 'show' });
  }, [actor, isFocused, isDue]);

  // The offers give way to the thanks for an order, and to any other screen.
  const isInTheWay = !isFocused || isThanking;
  useEffect(() => {
    if (isInTheWay) actor?.send({ type: 'hide', seenOfferIds: [] });
  }, [actor, isInTheWay]);

  return {
    isOffersModalEnabled,
    isShowingOffersModal,
    filteredOffers,
    hideOffersModal: (seenOfferIds: readonly string[] = []) => actor?.send({ type: 'hide', seenOfferIds }),
  };
}

export function useResetLoyaltyOffersOnLogout(): void {
  const { loyaltyOffersModalMachineRef } = useGlobalAppState();
  const hasLoggedOut = useHasLoggedOut();

  useEffect(() => {
    if (hasLoggedOut) loyaltyOffersModalMachineRef?.send({ type: 'reset' });
  }, [loyaltyOffersModalMachineRef, hasLoggedOut]);
}
