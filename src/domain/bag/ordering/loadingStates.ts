/*
 * Defines the region of the ordering machine that runs its requests, from loading the bag through
 * changes to dishes, rewards and credit up to placing the order. It starts in `waiting`, which
 * does nothing; the working states have ids, so that transitions can reach them from other
 * regions. A request takes its input from the context or from the event that led to it, and its
 * result goes back into the context through actions before the next state is entered. When the
 * region is left, it raises `CART_CHANGED`.
 */
import { assertEvent, assign, enqueueActions, raise } from 'xstate';

import type { OrderingMachineContext } from './OrderingMachineContext';
import { checkIfCreditShows, checkIfWillBeFutureOrder, takeNewCredit, takePlacedOrder } from './orderingRules';
import { NOT_SENT_AS_CHANGED, orderingSetup, type RewardOutcome } from './orderingSetup';

/**
 * While a payment may be under way, only its outcome counts. A second press must not order twice, and a screen that
 * comes back to the front must not drop the answer.
 */
export const ignoreSecondPress = {
  START: {},
  SHOW_ORDER_PLAYBACK: {},
  CREDIT_CHANGED: { actions: 'doubtCredit' },
} as const;
/**
 * In XState, an empty transition takes the event and does nothing, so no parent state handles it.
 * An event that isn't listed still reaches the parents: `PAYMENT_CANCELED` does so in
 * `confirmingStripe`, but not in `submittingOrder`.
 */
export const ignoreAllButOutcome = {
  ...ignoreSecondPress,
  SUBMIT_ORDER: {},
  START_STRIPE_CONFIRMATION: {},
  CANCEL_REQUEST: {},
  PAYMENT_CANCELED: {},
} as const;

/** The rewards depend on the bag's dishes and on codes, so they are read again. This enters all regions again. */
export const restAndFetchRewards = ['#idle', '#fetching-rewards'] as const;

/** Loads the bag with all that belongs to its order, such as times and extras. This enters all regions again. */
export const loadAnew = ['#fetching-initial-data', '#preparing-to-fetch-rewards'] as const;

/**
 * The extra must be in `upsellUnderWay` before the state is entered, otherwise this throws. The
 * current cart goes along with it.
 */
export function getUpsellInput({ context: { upsellUnderWay, cart } }: { context: OrderingMachineContext }) {
  if (!upsellUnderWay) throw new Error('No extra is to be added.');
  return { ...upsellUnderWay, cart };
}

/**
 * Gives undefined for an outcome without a cart, which is how a refused reward looks.
 */
const getCart = (outcome: RewardOutcome) => ('cart' in outcome ? outcome.cart : undefined);

/** The requests to the order API and the payment vendor. While one of them runs, the bag accepts no other wish. */
export const loadingStates = orderingSetup.createStateConfig({
  initial: 'waiting',
  exit: raise({ type: 'CART_CHANGED' }),
  states: {
    waiting: {},

    fetchingInitialData: {
      id: 'fetching-initial-data',
      // The data that is being read may be older.
      on: { CREDIT_CHANGED: { target: loadAnew }, CHANGE_DELIVERY_PREFERENCES: { target: loadAnew } },
      invoke: {
        src: 'fetchInitialData',
        onDone: {
          target: '#retrieving-initial-wanted-time',
          actions: [
            { type: 'onFetchInitialDataDone', params: ({ event }) => event.output },
            enqueueActions(({ check, enqueue }) => {
              // A guard on `onDone` would be judged before the loaded data is taken. Inside
              // `enqueueActions`, the check sees the context as the action before it has left it.
              if (check('checkIfEligibleForUpsellExperiment')) enqueue('trackUpsellExperimentStarted');
            }),
          ],
        },
        // When a later load fails, the guest keeps the bag that was loaded before.
        onError: [{ guard: 'checkIfHasCart', target: '#idle' }, { target: '#load-failure' }],
      },
    },
    retrievingInitialWantedTime: {
      id: 'retrieving-initial-wanted-time',
      invoke: {
        src: 'getInitialWantedTime',
        // The time is worked out from the cart in the context, so this state follows the load and
        // doesn't run beside it.
        input: ({ context }) => context.cart,
        onDone: {
          target: '#idle',
          actions: [
            { type: 'changeTime', params: ({ event }) => event.output },
            enqueueActions(({ check, enqueue }) => {
              // This check, too, comes after the action before it, so it sees the changed time. If
              // the request fails, the bag still comes to rest, but without a new time and without
              // starting this polling.
              if (check('checkIfShouldFetchInitialPaymentState')) enqueue('startPollingPaymentState');
            }),
          ],
        },
        onError: '#idle',
      },
    },

    /** The guest has pressed the checkout button before the payment data has loaded. */
    preparingCheckout: {
      id: 'preparing-checkout',
      on: { CREDIT_CHANGED: { target: 'preparingCheckout', reenter: true } },
      invoke: {
        src: 'fetchPaymentData',
        onDone: {
          target: '#checkout-ledger',
          actions: { type: 'takePaymentData', params: ({ event }) => event.output },
        },
        onError: '#idle',
      },
    },

    addingUpsellToBag: {
      id: 'adding-upsell-to-bag',
      exit: 'settleUpsellRequest',
      invoke: {
        src: 'addUpsellToBag',
        input: getUpsellInput,
        onDone: [
          { guard: { type: 'checkIfOtherCart', params: ({ event }) => event.output.cart }, target: loadAnew },
          {
            guard: 'checkIfLoggedIn',
            target: restAndFetchRewards,
            actions: { type: 'takeChangedCart', params: ({ event }) => event.output.cart },
          },
          { target: '#idle', actions: { type: 'takeChangedCart', params: ({ event }) => event.output.cart } },
        ],
        onError: '#idle',
      },
    },
    changingLineItemQuantity: {
      id: 'changing-line-item-quantity',
      exit: 'clearLineItemIdsBeingUpdated',
      invoke: {
        src: 'updateLineItem',
        // The change must be in `lineItemChangeUnderWay` on entry. Of the three ways out on
        // success, the first whose guard holds is taken: a cart that belongs elsewhere causes a
        // new load instead of being taken as a change, a customer's cart also brings a new reading
        // of the rewards, and a guest's goes straight to rest. The exit action clears the ids on
        // all these ways and after an error.
        input: ({ context: { lineItemChangeUnderWay: change, cart } }) => {
          if (!change) throw new Error('No quantity is to be changed.');
          return { ...change, lineItems: cart.lineItems };
        },
        onDone: [
          { guard: { type: 'checkIfOtherCart', params: ({ event }) => event.output }, target: loadAnew },
          {
            guard: 'checkIfLoggedIn',
            target: restAndFetchRewards,
            actions: { type: 'takeChangedCart', params: ({ event }) => event.output },
          },
          { target: '#idle', actions: { type: 'takeChangedCart', params: ({ event }) => event.output } },
        ],
        onError: '#idle',
      },
    },

    applyingReward: {
      id: 'applying-reward',
      exit: assign({ rewardIdBeingUpdated: undefined }),
      invoke: {
        src: 'applyReward',
        // An order that is being paid goes before the cart's own; `||` also passes over an empty
        // `orderId`. The input is read on entry, so the exit action can clear
        // `rewardIdBeingUpdated` without harm to the request.
        input: ({ context }) => ({
          orderId: context.orderId || context.cart.orderId,
          rewardId: context.rewardIdBeingUpdated ?? '',
        }),
        onDone: [
          { guard: { type: 'checkIfOtherCart', params: ({ event }) => getCart(event.output) }, target: loadAnew },
          {
            // An outcome with a cart means that the reward was accepted. Without one, the outcome
            // is still taken, but the guest sees a warning and the rewards aren't read again.
            guard: ({ event }) => 'cart' in event.output,
            target: restAndFetchRewards,
            actions: { type: 'takeRewardOutcome', params: ({ event }) => event.output },
          },
          {
            target: '#showing-reward-warning',
            actions: { type: 'takeRewardOutcome', params: ({ event }) => event.output },
          },
        ],
        onError: '#idle',
      },
    },
    removingReward: {
      id: 'removing-reward',
      exit: assign({ rewardIdBeingUpdated: undefined }),
      invoke: {
        src: 'removeReward',
        // The request names just the order, not the reward that is to go.
        input: ({ context }) => ({ orderId: context.orderId || context.cart.orderId }),
        onDone: [
          { guard: { type: 'checkIfOtherCart', params: ({ event }) => getCart(event.output) }, target: loadAnew },
          {
            // Both actions may write to the context and run in the listed order, so the one that
            // clears `appliedRewardId` has to stay last.
            guard: ({ event }) => 'cart' in event.output,
            target: restAndFetchRewards,
            actions: [
              { type: 'takeRewardOutcome', params: ({ event }) => event.output },
              // The ledger may still list another discount, which must not count as the reward.
              assign({ appliedRewardId: undefined }),
            ],
          },
          {
            target: '#showing-reward-warning',
            actions: { type: 'takeRewardOutcome', params: ({ event }) => event.output },
          },
        ],
        onError: '#idle',
      },
    },
    applyingPromoCode: {
      id: 'applying-promo-code',
      invoke: {
        src: 'applyPromoCode',
        // The code comes from the event and isn't kept in the context. `assertEvent` throws on any
        // other type, so only `APPLY_PROMO_CODE` may lead into this state.
        input: ({ event }) => {
          assertEvent(event, 'APPLY_PROMO_CODE');
          return event.params;
        },
        onDone: [
          {
            // After a success, the credit from the answer is passed on. After a refusal the credit
            // stays as it is, unless the outcome is unknown: then `takeNewCredit` is called
            // without an amount, since the code may have worked after all.
            guard: ({ event }) => event.output.success,
            target: restAndFetchRewards,
            actions: assign(({ event }) => takeNewCredit(event.output.availableCredit)),
          },
          {
            target: '#showing-reward-warning',
            actions: assign(({ event: { output } }) => ({
              rewardError: output.error,
              isRewardMissingSku: false,
              ...(output.isUnknown && takeNewCredit()),
            })),
          },
        ],
        onError: '#idle',
      },
    },
    applyingGiftCard: {
      id: 'applying-gift-card',
      invoke: {
        src: 'applyGiftCard',
        // As with promo codes, the input exists only in the event, so no other event may lead
        // here.
        input: ({ event }) => {
          assertEvent(event, 'APPLY_GIFT_CARD');
          return event.params;
        },
        onDone: [
          {
            // A balance of 0 is falsy and leads back to the form, just like a missing answer. The
            // two differ in the credit: any answer at all calls `takeNewCredit` without an amount,
            // while a missing one leaves the context alone.
            guard: ({ event }) => Boolean(event.output?.giftCardBalance),
            target: '#changing-payment-method',
            actions: assign(({ context, event: { output } }) => ({
              giftCardBalance: output?.giftCardBalance ?? context.giftCardBalance,
              ...takeNewCredit(output?.availableCredit),
            })),
          },
          {
            target: '#gift-card-form',
            actions: assign(({ event }) => (event.output ? takeNewCredit() : {})),
          },
        ],
        onError: '#gift-card-form',
      },
    },

    /** The payment vendor is confirming the payment. The guest may be on a page outside the app. */
    confirmingStripe: { id: 'confirming-stripe', on: ignoreSecondPress },
    submittingOrder: {
      id: 'submitting-order',
      on: ignoreAllButOutcome,
      invoke: {
        src: 'submitOrder',
        // A payment method in the event goes before the one in the context, which serves when the
        // event has none or is of another type. Whether credit is used comes from
        // `checkIfCreditShows`, not straight from the `shouldUseCredit` field.
        input: ({ context, event }) => ({
          paymentMethodOrIntentId:
            (event.type === 'SUBMIT_ORDER' && event.params.paymentMethodId) || context.paymentMethodOrIntentId,
          cart: context.cart,
          dropoffLocationId: context.dropoffLocation,
          wantedTime: context.wantedTime,
          selectedTip: context.selectedTip,
          shouldUseCredit: checkIfCreditShows(context),
          availableCredit: context.availableCredit,
          shouldIncludeUtensils: context.shouldIncludeUtensils,
        }),
        onDone: [
          {
            // The first guard that holds decides, so the general failure has to stay last. Every
            // way but this one raises `purchaseAttempt`, and so brings a new payment form.
            guard: ({ event }) => event.output.success,
            target: '#post-order',
            actions: { type: 'storeOrderPostSubmission', params: ({ event }) => event.output.order },
          },
          {
            // This must stand before the next entry, whose guard holds for every refused time.
            // Guards run before actions, so `checkIfWillBeFutureOrder` judges the context as it
            // was before `handleTimeslotUnavailable`.
            guard: ({ context, event }) => event.output.isTimeslotUnavailable && checkIfWillBeFutureOrder(context),
            target: '#post-order-failure-with-next-day-order-notice',
            actions: ['handleTimeslotUnavailable', 'storeWantedTime', 'incrementPurchaseAttempt'],
          },
          {
            guard: ({ event }) => event.output.isTimeslotUnavailable,
            target: '#timeslot-adjusted-notice',
            actions: ['handleTimeslotUnavailable', 'storeWantedTime', 'incrementPurchaseAttempt'],
          },
          {
            // Going to rest would keep the bag's present data; this error loads all of it again.
            guard: ({ event }) => event.output.error === NOT_SENT_AS_CHANGED,
            target: loadAnew,
            actions: 'incrementPurchaseAttempt',
          },
          {
            // The card may have been removed on another phone. So the checkout reads the saved cards anew.
            guard: ({ event }) => event.output.error === 'IncorrectPaymentMethod',
            target: '#idle',
            actions: ['incrementPurchaseAttempt', assign({ isReadyToPay: false })],
          },
          { target: '#idle', actions: 'incrementPurchaseAttempt' },
        ],
        onError: { target: '#idle', actions: 'incrementPurchaseAttempt' },
      },
    },
    fetchingStatePostOrder: {
      id: 'fetching-state-post-order',
      on: { ...ignoreAllButOutcome, PAYMENT_FULFILLED: {} },
      invoke: {
        src: 'fetchStatePostOrder',
        // `PAYMENT_FULFILLED` is ignored here as well, so a repeated report of the payment doesn't
        // disturb the reading that is under way.
        input: ({ context }) => ({ orderId: context.orderId || context.cart.orderId }),
        onDone: {
          target: '#post-order',
          actions: [
            { type: 'storeOrderPostSubmission', params: ({ event }) => event.output.order },
            assign(({ event }) => takePlacedOrder(event.output.cart)),
          ],
        },
        // The order is paid. When its details can't be read, the old bag's data is enough.
        onError: '#post-order',
      },
    },
  },
});
