import { shallowEqual, useActorRef, useSelector } from '@xstate/react';
import { useState } from 'react';
import { assign, fromPromise, not, type SnapshotFrom, setup } from 'xstate';

import { OrderPaymentStatus } from '@/order-api/schemaTypes.generated';

import { isOrderPaymentStatePending } from './pendingPayment';

/** A payment, as the order API describes it. */
export interface PaymentState {
  orderId?: string;
  paymentIntentId?: string;
  /** The time of the last change, in epoch ms. Once the order API has answered, it is by the order API's clock. */
  paymentStateExpiration?: number;
  paymentStateStatus?: OrderPaymentStatus;
  /** The error as text for the guest. */
  paymentStateError?: string;
}

/** All in ms. */
export interface PollingConfiguration {
  paymentStatePollingInterval: number;
  paymentStateDelayedTolerance: number;
  paymentStateExpirationTolerance: number;
}

export interface PaymentPollingContext {
  orderId?: string;
  paymentState?: PaymentState;
  pollingConfiguration: PollingConfiguration;
  /** Whether the app follows a payment that may still charge the guest. It goes on until the outcome is known. */
  isFollowed: boolean;
  /** The time of the last change by the phone's own clock, which may differ from the order API's. */
  lastNewsAt?: number;
}

type PaymentPollingEvent =
  | { type: 'START'; params: { orderId: string } }
  | { type: 'CREATE_PAYMENT'; params: PaymentState }
  | { type: 'RESET' | 'CLEAR_PAYMENT_STATE' | 'FAIL_PAYMENT' | 'CANCEL_PAYMENT' };

/** Both ask the order API. They reject when there is no answer. */
interface PaymentPollingRequests {
  /** Gives undefined when there is no payment to follow. */
  fetchPaymentState: (context: PaymentPollingContext) => Promise<PaymentState | undefined>;
  cancelPayment: (payment: { paymentIntentId: string }) => Promise<{ success: boolean }>;
}

/**
 * When the app first sees a payment, its age comes from the order API. From then on, the phone's own clock counts,
 * because the two clocks may differ.
 */
function takePaymentState({ paymentState: known, lastNewsAt }: PaymentPollingContext, paymentState?: PaymentState) {
  const { paymentIntentId, paymentStateExpiration, paymentStateStatus } = paymentState ?? {};
  if (known?.paymentIntentId !== paymentIntentId) return { paymentState, lastNewsAt: paymentStateExpiration };
  const hasChanged =
    known?.paymentStateStatus !== paymentStateStatus || known?.paymentStateExpiration !== paymentStateExpiration;
  return { paymentState, lastNewsAt: hasChanged ? Date.now() : lastNewsAt };
}

function checkIfThereWasNews({ lastNewsAt, pollingConfiguration }: PaymentPollingContext): boolean {
  return lastNewsAt === undefined || lastNewsAt >= Date.now() - pollingConfiguration.paymentStateExpirationTolerance;
}

const notProvided = (name: string) => () => Promise.reject(new Error(`Please provide \`${name}\`.`));

/** The component that starts the machine replaces these actions. */
const ofOwner = () => {};

const stopped = ['#payment-state-idle', '#payment-state-delayed-idle'] as const;

/**
 * Follows a payment until the order API tells its outcome. It ends with a paid order or with a notice to the guest.
 * Only when no payment was under way, it ends without either.
 */
export const paymentStatePollingMachine = setup({
  types: {
    context: {} as PaymentPollingContext,
    events: {} as PaymentPollingEvent,
    input: {} as { pollingConfiguration: PollingConfiguration },
  },
  actors: {
    fetchPaymentState: fromPromise<PaymentState | undefined, PaymentPollingContext>(notProvided('fetchPaymentState')),
    cancelPayment: fromPromise<{ success: boolean }, { paymentIntentId: string }>(notProvided('cancelPayment')),
  },
  actions: {
    onPaymentFulfilled: ofOwner,
    onPaymentCanceled: ofOwner,
    onPaymentStateError: ofOwner,
    clearPendingPayment: ofOwner,
    incrementPurchaseAttempt: ofOwner,
    follow: assign({ isFollowed: true }),
    letGo: assign({ isFollowed: false }),
  },
  guards: {
    checkIfPaymentIsFollowed: ({ context }) => context.isFollowed,
    checkIfPaymentIsCancelable: ({ context: { paymentState } }) =>
      Boolean(paymentState?.paymentIntentId) && paymentState?.paymentStateStatus === OrderPaymentStatus.Created,
    checkIfPaymentIsPending: ({ context }) =>
      isOrderPaymentStatePending(
        context.paymentState?.paymentStateStatus,
        context.lastNewsAt ?? Number.NaN,
        context.pollingConfiguration.paymentStateExpirationTolerance,
      ),
    checkIfPaymentStateFulfilled: ({ context }) =>
      context.paymentState?.paymentStateStatus === OrderPaymentStatus.Fulfilled,
    checkIfPaymentStateFailed: ({ context: { paymentState } }) =>
      paymentState?.paymentStateStatus === OrderPaymentStatus.Failed || Boolean(paymentState?.paymentStateError),
    checkIfPaymentStateReleased: ({ context }) =>
      context.paymentState?.paymentStateStatus === OrderPaymentStatus.Released,
    checkIfThereWasNews: ({ context }) => checkIfThereWasNews(context),
  },
  delays: {
    paymentStatePolling: ({ context }) => context.pollingConfiguration.paymentStatePollingInterval,
    paymentStateDelayedTolerance: ({ context }) => context.pollingConfiguration.paymentStateDelayedTolerance,
  },
}).createMachine({
  type: 'parallel',
  context: ({ input }) => ({ ...input, isFollowed: false }),
  states: {
    polling: {
      initial: 'idle',
      on: {
        CANCEL_PAYMENT: [
          { guard: 'checkIfPaymentIsCancelable', target: '.canceling' },
          // The guest has been charged. The app still waits for the order.
          { guard: 'checkIfPaymentIsFollowed', target: '.polling' },
        ],
      },
      states: {
        idle: { id: 'payment-state-idle', entry: 'letGo' },
        waiting: { after: { paymentStatePolling: 'polling' } },
        polling: {
          id: 'payment-state-polling',
          invoke: {
            src: 'fetchPaymentState',
            input: ({ context }) => context,
            onDone: [
              {
                guard: ({ event }) => event.output !== undefined,
                target: 'checking',
                actions: assign(({ context, event }) => takePaymentState(context, event.output)),
              },
              // The order has no payment of its own. The app has waited for the order, but it hasn't come.
              { guard: ({ context }) => context.isFollowed && !context.paymentState?.paymentIntentId, target: 'error' },
              { target: 'unanswered' },
            ],
            onError: 'unanswered',
          },
        },
        unanswered: {
          always: [
            { guard: not('checkIfPaymentIsFollowed'), target: stopped },
            { guard: 'checkIfThereWasNews', target: 'waiting' },
            { target: 'error' },
          ],
        },
        checking: {
          always: [
            {
              guard: 'checkIfPaymentStateFulfilled',
              target: 'fulfilled',
              actions: ['onPaymentFulfilled', 'clearPendingPayment'],
            },
            { guard: 'checkIfPaymentStateFailed', target: 'error', actions: 'clearPendingPayment' },
            { guard: 'checkIfPaymentIsPending', target: 'waiting', actions: 'follow' },
            { guard: not('checkIfPaymentIsFollowed'), target: stopped, actions: 'clearPendingPayment' },
            { guard: 'checkIfPaymentStateReleased', target: 'error', actions: 'clearPendingPayment' },
            // The outcome isn't known. The stored payment stays, so that the app asks again when it is reopened.
            { target: 'error' },
          ],
        },
        canceling: {
          // Callers send these events after a cancellation. They are ignored here, so that its answer isn't lost.
          on: { CANCEL_PAYMENT: {}, FAIL_PAYMENT: {}, START: {} },
          invoke: {
            src: 'cancelPayment',
            input: ({ context }) => ({ paymentIntentId: context.paymentState?.paymentIntentId ?? '' }),
            onDone: [
              {
                guard: ({ event }) => event.output.success,
                target: stopped,
                actions: ['onPaymentCanceled', 'clearPendingPayment', 'incrementPurchaseAttempt'],
              },
              { target: 'polling', actions: 'follow' },
            ],
            onError: { target: 'polling', actions: 'follow' },
          },
        },
        error: { entry: ['letGo', 'incrementPurchaseAttempt', 'onPaymentStateError'] },
        fulfilled: { entry: 'letGo' },
      },
    },
    delayed: {
      initial: 'idle',
      states: {
        idle: { id: 'payment-state-delayed-idle' },
        waiting: { id: 'payment-state-delayed-waiting', after: { paymentStateDelayedTolerance: 'delayed' } },
        delayed: {},
      },
    },
  },
  on: {
    START: {
      target: ['#payment-state-polling', '#payment-state-delayed-waiting'],
      actions: assign(({ event }) => event.params),
    },
    RESET: { target: stopped },
    CREATE_PAYMENT: {
      actions: assign(({ event }) => ({ paymentState: event.params, isFollowed: true, lastNewsAt: Date.now() })),
    },
    CLEAR_PAYMENT_STATE: { actions: assign({ paymentState: undefined }) },
    CANCEL_PAYMENT: { target: stopped, actions: ['clearPendingPayment', 'incrementPurchaseAttempt'] },
    FAIL_PAYMENT: { target: stopped, actions: ['clearPendingPayment', 'incrementPurchaseAttempt'] },
  },
});

type ContextAction = (context: PaymentPollingContext) => void;

interface Options extends PollingConfiguration, PaymentPollingRequests {
  clearPendingPayment: ContextAction;
  /** Is called after a failure, because the next attempt needs a new form. */
  incrementPurchaseAttempt: ContextAction;
  /** The payment has failed or has an unknown outcome. `useOrderPaymentStateErrorHandler` has the texts. */
  onPaymentStateError: ContextAction;
  onPaymentCanceled?: ContextAction;
  onPaymentFulfilled?: ContextAction;
}

/** Follows payments while the calling screen is mounted. */
export function usePaymentStatePollingMachine({
  paymentStatePollingInterval,
  paymentStateDelayedTolerance,
  paymentStateExpirationTolerance,
  ...options
}: Options) {
  const actor = useActorRef(
    paymentStatePollingMachine.provide({
      actors: {
        fetchPaymentState: fromPromise(({ input }) => options.fetchPaymentState(input)),
        cancelPayment: fromPromise(({ input }) => options.cancelPayment(input)),
      },
      actions: {
        onPaymentFulfilled: ({ context }) => options.onPaymentFulfilled?.(context),
        onPaymentCanceled: ({ context }) => options.onPaymentCanceled?.(context),
        onPaymentStateError: ({ context }) => options.onPaymentStateError(context),
        clearPendingPayment: ({ context }) => options.clearPendingPayment(context),
        incrementPurchaseAttempt: ({ context }) => options.incrementPurchaseAttempt(context),
      },
    }),
    {
      input: {
        pollingConfiguration: {
          paymentStatePollingInterval,
          paymentStateDelayedTolerance,
          paymentStateExpirationTolerance,
        },
      },
    },
  );
  const state = useSelector(actor, describePolling, shallowEqual);
  const [senders] = useState(() => ({
    startPolling: (orderId: string) => actor.send({ type: 'START', params: { orderId } }),
    createPayment: (params: PaymentState) => actor.send({ type: 'CREATE_PAYMENT', params }),
    clearPaymentState: () => actor.send({ type: 'CLEAR_PAYMENT_STATE' }),
    failPayment: () => actor.send({ type: 'FAIL_PAYMENT' }),
    requestPaymentCancelation: () => actor.send({ type: 'CANCEL_PAYMENT' }),
    resetPolling: () => actor.send({ type: 'RESET' }),
  }));
  return { ...state, ...senders };
}

/** Derives the values that screens show. */
export function describePolling({ context, value }: SnapshotFrom<typeof paymentStatePollingMachine>) {
  const { orderId, paymentState, isFollowed } = context;
  const isCancelingPayment = value.polling === 'canceling';
  const isPollingPayment = ['waiting', 'polling', 'checking'].includes(value.polling);
  // A payment that is being canceled may still go through.
  const isPaymentPending = isFollowed && paymentState !== undefined && (isPollingPayment || isCancelingPayment);
  const isCreated = paymentState?.paymentStateStatus === OrderPaymentStatus.Created;
  return {
    orderId,
    paymentState,
    isPollingPayment,
    isPaymentPending,
    isPaymentDelayed: isPaymentPending && isCreated && value.delayed === 'delayed',
    isCancelingPayment,
    isPaymentFailed: value.polling === 'error',
    isPaymentFulfilled: value.polling === 'fulfilled',
  };
}
