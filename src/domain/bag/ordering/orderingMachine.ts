import { type ActorRefFrom, assign, not, or, raise, stateIn } from 'xstate';

import { loadAnew, loadingStates } from './loadingStates';
import { initialContext } from './OrderingMachineContext';
import { checkIfChangedElsewhere, takeNewCredit } from './orderingRules';
import { orderingSetup } from './orderingSetup';
import { restingStates } from './restingStates';

/** Marks the dishes whose quantity is changing. The mark ends after a while, in case its screen never removes it. */
const lineItemsRegion = orderingSetup.createStateConfig({
  initial: 'idle',
  states: {
    idle: { id: 'line-items-idle' },
    waiting: {
      id: 'line-items-waiting',
      after: { lineItemWindow: { target: 'idle', actions: 'clearLineItemIdsBeingUpdated' } },
    },
  },
});

/** Polls the times on offer while the guest looks at the bag. */
const wantedTimesRegion = orderingSetup.createStateConfig({
  initial: 'waiting',
  states: {
    unfocused: { on: { START_WANTED_TIMES_POLLING: 'polling' } },
    polling: {
      on: { STOP_WANTED_TIMES_POLLING: 'unfocused' },
      invoke: {
        src: 'fetchWantedTimes',
        onDone: [
          {
            guard: ({ context, event: { output } }) =>
              Boolean(output.orderId) && output.orderId !== context.cart.orderId,
            target: 'waiting',
            actions: raise({ type: 'READ_CART_AGAIN' }),
          },
          {
            guard: ({ event }) => event.output.wantedTimes.length > 0,
            target: 'waiting',
            actions: { type: 'updateWantedTimes', params: ({ event }) => event.output.wantedTimes },
          },
          { target: 'waiting' },
        ],
        onError: 'waiting',
      },
    },
    waiting: {
      on: { START_WANTED_TIMES_POLLING: 'polling', STOP_WANTED_TIMES_POLLING: 'unfocused' },
      after: { wantedTimesPolling: 'polling' },
    },
  },
});

/** Polls the cart while the guest looks at the bag. Answers that may be older than the last change are ignored. */
const bagCartPollingRegion = orderingSetup.createStateConfig({
  initial: 'waiting',
  states: {
    unfocused: {
      on: {
        START_CART_POLLING: { guard: 'checkIfBagCartPollingEnabled', target: 'polling' },
        READ_CART_AGAIN: 'readingAgain',
      },
    },
    polling: {
      on: { STOP_CART_POLLING: 'unfocused', CART_CHANGED: 'waiting' },
      invoke: {
        src: 'fetchBagCartPolling',
        onDone: [
          // From the checkout on, the guest agrees to what they see there.
          { guard: or([not(stateIn('#idle')), 'checkIfPaying']), target: 'waiting' },
          {
            guard: { type: 'checkIfOtherCart', params: ({ event }) => event.output.cart },
            target: 'waiting',
            actions: raise({ type: 'START' }),
          },
          {
            target: 'waiting',
            actions: { type: 'updateCartFromPolling', params: ({ event }) => event.output.cart },
          },
        ],
        onError: 'waiting',
      },
    },
    waiting: {
      on: {
        START_CART_POLLING: { guard: 'checkIfBagCartPollingEnabled', target: 'polling' },
        STOP_CART_POLLING: 'unfocused',
        READ_CART_AGAIN: 'readingAgain',
      },
      after: { bagCartPolling: { guard: 'checkIfBagCartPollingEnabled', target: 'polling' } },
    },
    /** Reads the cart once when the guest comes back to the bag. What they have started meanwhile goes on. */
    readingAgain: {
      on: { STOP_CART_POLLING: 'unfocused', CART_CHANGED: 'waiting' },
      invoke: {
        src: 'fetchBagCartPolling',
        onDone: [
          {
            guard: or([
              not(stateIn('#idle')),
              'checkIfPaying',
              ({ context, event }) => !checkIfChangedElsewhere(context, event.output.cart),
            ]),
            target: 'waiting',
          },
          {
            guard: { type: 'checkIfOtherCart', params: ({ event }) => event.output.cart },
            target: 'waiting',
            actions: raise({ type: 'START' }),
          },
          {
            target: 'waiting',
            actions: [
              { type: 'takeCartOfElsewhere', params: ({ event }) => event.output.cart },
              raise({ type: 'REFETCH_REWARDS' }),
            ],
          },
        ],
        onError: 'waiting',
      },
    },
  },
});

/** The bag waits for the rewards only for a while. If they come later, it still takes them. */
const waitForAWhile = {
  entry: 'startAwaitingRewards',
  exit: 'stopAwaitingRewards',
  after: { rewardsPatience: { actions: 'stopAwaitingRewards' } },
} as const;

const rewardsRegion = orderingSetup.createStateConfig({
  initial: 'idle',
  states: {
    idle: {
      id: 'rewards-idle',
      on: {
        ASSIGN_REWARDS: { actions: { type: 'updateRewards', params: ({ event }) => event.data.rewards } },
        REWARDS_FETCH_ERROR: { target: 'error', actions: ['clearRewards', 'onFetchRewardsError'] },
        REFETCH_REWARDS: { guard: 'checkIfLoggedIn', target: 'fetchingRewards' },
      },
    },
    error: {
      id: 'rewards-error',
      on: { REFETCH_REWARDS: [{ guard: 'checkIfLoggedIn', target: 'fetchingRewards' }, { target: 'idle' }] },
    },
    preparingToFetchRewards: {
      id: 'preparing-to-fetch-rewards',
      always: [{ guard: 'checkIfLoggedIn', target: 'fetchingRewardsDeferred' }, { target: 'idle' }],
    },
    fetchingRewards: {
      id: 'fetching-rewards',
      ...waitForAWhile,
      on: { REFETCH_REWARDS: { target: 'fetchingRewards', reenter: true } },
      invoke: {
        src: 'fetchRewards',
        onDone: { target: 'idle', actions: { type: 'updateRewards', params: ({ event }) => event.output.rewards } },
        onError: { target: 'error', actions: 'onFetchRewardsError' },
      },
    },
    /** The component that runs the machine reads the rewards, and sends them again whenever they change. */
    fetchingRewardsDeferred: {
      ...waitForAWhile,
      entry: ['startAwaitingRewards', 'requestRewards'],
      on: {
        ASSIGN_REWARDS: {
          target: 'idle',
          actions: { type: 'updateRewards', params: ({ event }) => event.data.rewards },
        },
        REWARDS_FETCH_ERROR: { target: 'error', actions: ['clearRewards', 'onFetchRewardsError'] },
        // This doesn't enter the state anew: the bag would wait for the rewards again, and an open checkout would close.
        REFETCH_REWARDS: { actions: 'requestRewards' },
      },
    },
  },
});

/**
 * The bag's state machine, from the first load to the placed order. An event with targets in several regions, such as
 * those of the whole machine, enters all regions again: timers restart, and pending answers are dropped.
 */
export const orderingMachine = orderingSetup.createMachine({
  type: 'parallel',
  context: ({ input }) => ({ ...initialContext, ...input }),
  states: {
    ordering: { initial: 'idle', states: { idle: restingStates, loading: loadingStates } },
    lineItems: lineItemsRegion,
    wantedTimes: wantedTimesRegion,
    bagCartPolling: bagCartPollingRegion,
    rewards: rewardsRegion,
  },
  on: {
    START: { target: loadAnew },
    CANCEL_REQUEST: { target: '#idle' },
    ASSIGN_SIDE_DATA: { actions: { type: 'takeSideData', params: ({ event }) => event.data } },
    CREDIT_CHANGED: { actions: assign(({ event }) => takeNewCredit(event.params.availableCredit)) },
    // The guest may have closed the form before its answer came, or moved the order to another address.
    CHANGE_DELIVERY_PREFERENCES: {
      guard: ({ context, event }) => event.params.addressId === context.cart.addressId,
      actions: assign({ cart: ({ context, event }) => ({ ...context.cart, ...event.params }) }),
    },
    ADD_UPSELL_TO_BAG: { actions: { type: 'keepUpsellRequest', params: ({ event }) => event.params } },
    CHANGE_LINE_ITEM_QUANTITY: { actions: { type: 'keepLineItemChange', params: ({ event }) => event.params } },
    CHANGE_UTENSILS_USAGE: { actions: [assign(({ event }) => event.params), 'storeHandover'] },
    CHANGE_DROPOFF_LOCATION: { actions: [assign(({ event }) => event.params), 'storeHandover'] },
    CHANGE_PAYMENT_METHOD: { actions: { type: 'changePaymentMethod', params: ({ event }) => event.params } },
    SET_CONFIRM_STRIPE: { actions: assign(({ event }) => event.params) },
    SET_STRIPE_FAILURE_AS_ALREADY_SHOWN: { actions: 'setStripeFailureAsAlreadyShown' },
    SHOW_ORDER_PLAYBACK: {
      target: '#order-playback',
      actions: [{ type: 'changePaymentMethod', params: ({ event }) => event.params }, 'setHasTriggeredOrderSubmission'],
    },
    START_STRIPE_CONFIRMATION: { target: '#confirming-stripe', actions: 'setHasTriggeredOrderSubmission' },
    SUBMIT_ORDER: {
      target: '#submitting-order',
      actions: [{ type: 'changePaymentMethod', params: ({ event }) => event.params }, 'setHasTriggeredOrderSubmission'],
    },
    HAS_STARTED_POLLING: { actions: 'clearHasTriggeredOrderSubmission' },
    INCREMENT_PURCHASE_ATTEMPT: { actions: 'incrementPurchaseAttempt' },
    PAYMENT_FULFILLED: { target: '#fetching-state-post-order' },
    // The bag is empty if its order was placed all the same.
    PAYMENT_CANCELED: [{ guard: 'checkIfHasCart', target: '#checkout-ledger' }, { target: '#idle' }],
  },
});

export type OrderingActor = ActorRefFrom<typeof orderingMachine>;
