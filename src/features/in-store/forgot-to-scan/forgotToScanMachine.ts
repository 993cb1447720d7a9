import { useMachine } from '@xstate/react';
import { formatISO } from 'date-fns/formatISO';
import { parse } from 'date-fns/parse';
import { useClient } from 'urql';
import { assign, fromPromise, setup } from 'xstate';

import { getStoredText, removeStoredText, setStoredText } from '@/device/storage/storage';
import { customerNotes } from '@/domain/customer/customerNotes';
import { askAnew } from '@/order-api/requests';
import type { IdentifyAndClaimInStoreOrderInput } from '@/order-api/schemaTypes.generated';

import { type ClaimResult, POINTS_CAME, useClaimInStoreOrder } from '../claimInStoreOrder';
import { ClaimedInStoreOrderDocument, type ClaimedInStoreOrderQuery } from './ClaimedInStoreOrder.generated';

/** What stands on a receipt, as a guest types it. */
export interface ClaimFormValues {
  zipCode: string;
  orderId: string;
  /** "03/05/2024" */
  purchaseDate: string;
  /** Dollars. */
  orderTotal: number;
}

const emptyClaim: ClaimFormValues = { zipCode: '', orderId: '', purchaseDate: '', orderTotal: 0 };

/** Throws for a day that no calendar has. */
export function getClaimInput(values: ClaimFormValues): IdentifyAndClaimInStoreOrderInput {
  const { orderId, zipCode, purchaseDate, orderTotal } = values;
  return {
    orderId,
    restaurantZip: zipCode,
    // Midnight with that day's own offset, which needn't be today's.
    date: formatISO(parse(purchaseDate, 'MM/dd/yyyy', new Date())),
    total: Math.round(orderTotal * 100),
  };
}

interface ForgotToScanContext {
  /** Comes back with the form after a refusal. */
  typed: ClaimFormValues;
  /** Nothing while no decision has arrived. */
  result?: ClaimResult;
}

type ForgotToScanEvent =
  { type: 'SHOW_FORM' | 'GO_BACK' | 'FORGET_TYPED' } | { type: 'REQUEST_SUBMISSION'; values: ClaimFormValues };

/** While a claim is under way nothing else happens, so that nobody sends a second one. */
export const forgotToScanMachine = setup({
  types: { context: {} as ForgotToScanContext, events: {} as ForgotToScanEvent },
  actors: {
    submitForm: fromPromise<{ result?: ClaimResult }, ClaimFormValues>(() =>
      Promise.reject(new Error('Not provided.')),
    ),
  },
  actions: {
    keepTyped: assign(({ event }) => (event.type === 'REQUEST_SUBMISSION' ? { typed: event.values } : {})),
  },
}).createMachine({
  id: 'forgot-to-scan',
  context: { typed: emptyClaim },
  initial: 'landing',
  on: { FORGET_TYPED: { actions: assign({ typed: emptyClaim }) } },
  states: {
    // Wide screens show the form beside it.
    landing: { on: { SHOW_FORM: 'form', REQUEST_SUBMISSION: { target: 'submitting', actions: 'keepTyped' } } },
    form: { on: { GO_BACK: 'landing', REQUEST_SUBMISSION: { target: 'submitting', actions: 'keepTyped' } } },
    submitting: {
      entry: assign({ result: undefined }),
      invoke: {
        src: 'submitForm',
        input: ({ context }) => context.typed,
        onDone: [
          { guard: ({ event }) => event.output.result === POINTS_CAME, target: 'succeeded' },
          { target: 'failed', actions: assign({ result: ({ event }) => event.output.result }) },
        ],
        onError: 'failed',
      },
    },
    succeeded: {},
    failed: { on: { GO_BACK: 'form' } },
  },
});

/** One run is one claim. */
export function useForgotToScanSubmission() {
  const client = useClient();
  const claimInStoreOrder = useClaimInStoreOrder();

  /** Who has the points of an order has the order, too. */
  const checkIfClaimed = async (id: string) => {
    const question = { variables: { id } };
    const { data, error } = await askAnew<ClaimedInStoreOrderQuery>(client, ClaimedInStoreOrderDocument, question);
    return error ? undefined : Boolean(data?.inStoreLoyaltyOrder);
  };

  const submitForm = fromPromise<{ result?: ClaimResult }, ClaimFormValues>(async ({ input, signal }) => {
    const claim = getClaimInput(input);
    const orderId = input.orderId.trim();
    // A guest who has left, or closed the app, hasn't heard that the points came. They may well ask for them again.
    const isRepeated = getStoredText(customerNotes.unheardClaim) === orderId;
    setStoredText(customerNotes.unheardClaim, orderId);
    const result = await claimInStoreOrder(claim, { checkIfClaimed: () => checkIfClaimed(orderId), isRepeated });
    const isUnheard = result === 'Unanswered' || (result === POINTS_CAME && signal.aborted);
    if (!isUnheard) removeStoredText(customerNotes.unheardClaim);
    return { result };
  });
  return { submitForm };
}

/** Where a guest stands who asks for forgotten points. */
export function useForgotToScanMachine() {
  const [state, send] = useMachine(forgotToScanMachine.provide({ actors: useForgotToScanSubmission() }));
  const { typed, result } = state.context;
  const hasError = state.matches('failed');
  return {
    typed,
    isShowingLandingPage: state.matches('landing'),
    isShowingForm: state.matches('form') || state.matches('submitting'),
    isSubmittingForm: state.matches('submitting'),
    hasPointsBeenIssued: state.matches('succeeded'),
    hasError,
    isTimeRestrictionError: hasError && result === 'TimeRestrictionError',
    isReceiptAlreadyClaimedError: hasError && result === 'ReceiptAlreadyClaimedError',
    isUnanswered: hasError && result === 'Unanswered',
    isTransactionNotFoundError: hasError && result === 'TransactionNotFoundError',
    showForm: () => send({ type: 'SHOW_FORM' }),
    goBack: () => send({ type: 'GO_BACK' }),
    forgetTyped: () => send({ type: 'FORGET_TYPED' }),
    requestSubmission: (values: ClaimFormValues) => send({ type: 'REQUEST_SUBMISSION', values }),
  };
}
