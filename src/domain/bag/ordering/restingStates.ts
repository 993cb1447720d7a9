import { and, assign, not, raise } from 'xstate';

import { checkIfLongGone } from '../wantedTimes';
import { getUpsellInput, ignoreAllButOutcome, ignoreSecondPress, loadAnew, restAndFetchRewards } from './loadingStates';
import { orderingSetup } from './orderingSetup';

/** The states in which no request runs: the bag, its dialogs and its notices. */
export const restingStates = orderingSetup.createStateConfig({
  initial: 'idle',
  states: {
    idle: {
      id: 'idle',
      entry: ['settleLineItemChange', assign({ lineItemChangeUnderWay: undefined })],
      always: [
        {
          guard: 'checkIfHasLineItemChange',
          target: '#changing-line-item-quantity',
          actions: 'takeLineItemChange',
        },
        { guard: 'checkIfHasUpsellRequest', target: '#adding-upsell-to-bag', actions: 'takeUpsellRequest' },
        // A time from long ago means nothing any more. Only here does the guest see what replaces it.
        {
          guard: ({ context }) => checkIfLongGone(context.wantedTime, context.cart),
          actions: { type: 'changeTime', params: ({ context }) => context.cart.wantedTimes[0] },
        },
      ],
      on: {
        FETCH_INITIAL_DATA: '#fetching-initial-data',
        START_CHANGING_LINE_ITEM_QUANTITY: {
          target: '#line-items-waiting',
          actions: { type: 'markAsBeingUpdated', params: ({ event }) => event.params.lineItemId },
        },
        STOP_CHANGING_LINE_ITEM_QUANTITY: {
          actions: { type: 'removeLineItemIdBeingUpdated', params: ({ event }) => event.params },
        },
        SHOW_LOYALTY_INFO: '#loyalty-info',
        SHOW_LOYALTY_TERMS: {
          target: '#loyalty-terms',
          actions: assign({ rewardTermsBeingShown: ({ event }) => event.params.rewardId }),
        },
        APPLY_REWARD: {
          target: '#applying-reward',
          actions: assign({ rewardIdBeingUpdated: ({ event }) => event.params.rewardId }),
        },
        REMOVE_REWARD: {
          target: '#removing-reward',
          actions: assign({ rewardIdBeingUpdated: ({ event }) => event.params.rewardId }),
        },
        APPLY_PROMO_CODE: '#applying-promo-code',
        REQUEST_CHANNEL_LOCATION_CHANGE: { actions: 'changeChannelOrLocation' },
        // Only a signed-in customer can use these two sheets.
        REQUEST_TIME_CHANGE: [{ guard: 'checkIfLoggedIn', target: '#changing-time' }, { actions: 'requestLogin' }],
        REQUEST_DELIVERY_PREFERENCES_CHANGE: [
          { guard: 'checkIfLoggedIn', target: '#changing-delivery-preferences' },
          { actions: 'requestLogin' },
        ],
        REQUEST_CHECKOUT_LEDGER: [
          {
            guard: and(['checkIfModalCohort', 'checkIfEligibleForUpsellExperiment', 'checkIfUpsellModalNotShown']),
            target: '#upsell-interstitial',
          },
          { target: '#checkout-ledger' },
        ],
      },
    },
    /** The first load failed. START tries again. */
    loadFailure: { id: 'load-failure' },

    changingTime: {
      id: 'changing-time',
      on: {
        CHANGE_TIME: [
          {
            guard: ({ context, event }) => event.params.isFutureDate && !context.hasShownFutureDateWarning,
            target: '#showing-future-date-warning',
            actions: [
              { type: 'changeTime', params: ({ event }) => event.params.wantedTime },
              'storeWantedTime',
              assign({ hasShownFutureDateWarning: true }),
            ],
          },
          {
            target: '#idle',
            actions: [{ type: 'changeTime', params: ({ event }) => event.params.wantedTime }, 'storeWantedTime'],
          },
        ],
      },
    },
    changingDeliveryPreferences: { id: 'changing-delivery-preferences' },
    showingFutureDateWarning: { id: 'showing-future-date-warning' },
    showingRewardWarning: { id: 'showing-reward-warning' },
    loyaltyInfo: { id: 'loyalty-info' },
    loyaltyTerms: { id: 'loyalty-terms' },

    upsellInterstitial: {
      id: 'upsell-interstitial',
      initial: 'idle',
      entry: assign({ hasShownUpsellModal: true }),
      on: {
        REQUEST_CHECKOUT_LEDGER: '#checkout-ledger',
        START_CHANGING_LINE_ITEM_QUANTITY: {
          actions: { type: 'markAsBeingUpdated', params: ({ event }) => event.params.lineItemId },
        },
        STOP_CHANGING_LINE_ITEM_QUANTITY: {
          actions: { type: 'removeLineItemIdBeingUpdated', params: ({ event }) => event.params },
        },
      },
      states: {
        idle: {
          id: 'upsell-interstitial-idle',
          always: { guard: 'checkIfHasUpsellRequest', target: 'addingUpsell', actions: 'takeUpsellRequest' },
        },
        addingUpsell: {
          // The extra is marked until it is in the bag.
          on: { STOP_CHANGING_LINE_ITEM_QUANTITY: {} },
          exit: ['settleUpsellRequest', raise({ type: 'CART_CHANGED' })],
          invoke: {
            src: 'addUpsellToBag',
            input: getUpsellInput,
            onDone: [
              { guard: { type: 'checkIfOtherCart', params: ({ event }) => event.output.cart }, target: loadAnew },
              {
                target: 'postAddUpsell',
                actions: { type: 'takeChangedCart', params: ({ event }) => event.output.cart },
              },
            ],
            onError: 'idle',
          },
        },
        postAddUpsell: {
          always: [
            { guard: and(['checkIfNoAvailableUpsellItems', 'checkIfLoggedIn']), target: restAndFetchRewards },
            { guard: 'checkIfNoAvailableUpsellItems', target: '#idle' },
            { guard: 'checkIfLoggedIn', target: ['#upsell-interstitial-idle', '#fetching-rewards'] },
            { target: '#upsell-interstitial-idle' },
          ],
        },
      },
    },

    checkoutLedger: {
      id: 'checkout-ledger',
      always: { guard: not('checkIfReadyToPay'), target: '#preparing-checkout' },
      on: {
        CHANGE_TIP: { actions: assign({ selectedTip: ({ event }) => event.params.tip }) },
        CHANGE_CREDIT_USAGE: { actions: assign(({ event }) => event.params) },
        REQUEST_PAYMENT_METHOD_CHANGE: '#changing-payment-method',
      },
    },
    changingPaymentMethod: {
      id: 'changing-payment-method',
      on: {
        REQUEST_CHECKOUT_LEDGER: '#checkout-ledger',
        FINISH_PAYMENT_SELECTION: '#checkout-ledger',
        REQUEST_GIFT_CARD_FORM: '#gift-card-form',
      },
    },
    giftCardForm: {
      id: 'gift-card-form',
      on: {
        REQUEST_PAYMENT_METHOD_CHANGE: '#changing-payment-method',
        APPLY_GIFT_CARD: '#applying-gift-card',
      },
    },

    orderPlayback: {
      id: 'order-playback',
      on: ignoreSecondPress,
      after: { orderSubmissionDelay: { target: '#confirming-stripe', actions: 'confirmStripe' } },
    },
    timeslotAdjustedNotice: {
      id: 'timeslot-adjusted-notice',
      on: { REQUEST_TIME_CHANGE: '#changing-time', SUBMIT_ORDER: '#submitting-order' },
    },
    postOrderFailureWithNextDayOrderNotice: {
      id: 'post-order-failure-with-next-day-order-notice',
      after: { nextDayNotice: '#next-day-order-notice' },
    },
    nextDayOrderNotice: { id: 'next-day-order-notice' },

    postOrder: {
      id: 'post-order',
      initial: 'celebrating',
      states: {
        celebrating: {
          on: { ...ignoreAllButOutcome, PAYMENT_FULFILLED: {} },
          after: {
            postOrderDelay: {
              target: 'done',
              actions: [
                'handlePostOrderPurchaseModal',
                'handlePostOrderNotifications',
                'handlePostOrderTracking',
                'handlePostOrderHistory',
                'handlePostOrderAppReview',
                'navigatePostOrder',
                'clearLocalStorageOrderId',
                'resetContext',
              ],
            },
          },
        },
        done: {},
      },
    },
  },
});
