import { createActor } from 'xstate';

import { noop } from '@/common/functions/functions';

import type { OrderingMachineInput } from '../ordering/OrderingMachineContext';
import { orderingMachine } from '../ordering/orderingMachine';
import { makeOrderingActors, type OrderingOperations } from '../ordering/orderingSetup';
import { makeInitialData } from './bagFixtures';

const unanswered = () => new Promise<never>(() => {});

interface Options {
  operations?: Partial<OrderingOperations>;
  input?: Partial<OrderingMachineInput>;
  isLoggedIn?: boolean;
  /** Whether a payment is followed beside the bag. */
  isPaying?: boolean;
}

/** Opens a bag whose data has loaded. Operations for which the test gives no answer stay pending. */
export async function startBag({ operations: given = {}, input, isLoggedIn = true, isPaying = false }: Options = {}) {
  const operations = {
    fetchInitialData: jest.fn(given.fetchInitialData ?? (async () => makeInitialData())),
    fetchPaymentData: jest.fn(given.fetchPaymentData ?? unanswered),
    fetchStatePostOrder: jest.fn(given.fetchStatePostOrder ?? unanswered),
    fetchRewards: jest.fn(given.fetchRewards ?? unanswered),
    fetchWantedTimes: jest.fn(given.fetchWantedTimes ?? unanswered),
    fetchBagCartPolling: jest.fn(given.fetchBagCartPolling ?? unanswered),
    addUpsellToBag: jest.fn(given.addUpsellToBag ?? unanswered),
    updateLineItem: jest.fn(given.updateLineItem ?? unanswered),
    applyReward: jest.fn(given.applyReward ?? unanswered),
    removeReward: jest.fn(given.removeReward ?? unanswered),
    applyPromoCode: jest.fn(given.applyPromoCode ?? unanswered),
    applyGiftCard: jest.fn(given.applyGiftCard ?? unanswered),
    submitOrder: jest.fn(given.submitOrder ?? unanswered),
  } satisfies OrderingOperations;

  /** The operations and actions that the bag has called, in order. */
  const effects: string[] = [];
  const note = (name: string) => () => {
    effects.push(name);
  };

  const actor = createActor(
    orderingMachine.provide({
      guards: {
        checkIfLoggedIn: () => isLoggedIn,
        checkIfShouldFetchInitialPaymentState: () => isLoggedIn,
        checkIfPaying: () => isPaying,
      },
      actors: makeOrderingActors(operations, noop),
      actions: {
        trackUpsellExperimentStarted: note('trackUpsellExperimentStarted'),
        changeChannelOrLocation: note('changeChannelOrLocation'),
        requestLogin: note('requestLogin'),
        startPollingPaymentState: note('startPollingPaymentState'),
        clearLocalStorageOrderId: note('clearLocalStorageOrderId'),
        handlePostOrderPurchaseModal: note('handlePostOrderPurchaseModal'),
        handlePostOrderNotifications: note('handlePostOrderNotifications'),
        handlePostOrderTracking: note('handlePostOrderTracking'),
        handlePostOrderHistory: note('handlePostOrderHistory'),
        handlePostOrderAppReview: note('handlePostOrderAppReview'),
        navigatePostOrder: note('navigatePostOrder'),
      },
    }),
    { input: { orderSubmissionDelay: 5000, wantedTimesPollingInterval: 60_000, ...input } },
  );
  actor.start();
  actor.send({ type: 'START' });
  await settle();
  actor.send({ type: 'ASSIGN_REWARDS', data: { rewards: [] } });
  effects.length = 0;

  return {
    actor,
    operations,
    effects,
    getContext: () => actor.getSnapshot().context,
    /** The machine's state, such as "idle.checkoutLedger". */
    getPlace: () => describePlace(actor.getSnapshot().value.ordering),
    getRegion: (name: 'lineItems' | 'wantedTimes' | 'bagCartPolling' | 'rewards') => actor.getSnapshot().value[name],
  };
}

function describePlace(value: unknown): string {
  if (typeof value !== 'object' || value === null) return String(value);
  return Object.entries(value)
    .map(([name, inner]) => `${name}.${describePlace(inner)}`)
    .join();
}

/** Lets pending answers arrive, and this much time pass. */
export function settle(ms = 0): Promise<void> {
  return jest.advanceTimersByTimeAsync(ms);
}
