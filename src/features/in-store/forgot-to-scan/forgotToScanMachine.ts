import { useMachine } from '@xstate/react';
import { formatISO } from 'date-fns/formatISO';
import { parse } from 'date-fns/parse';
import { useClient } from 'urql';
import { assign, fromPromise, setup } from 'xstate';

import { getStoredText, removeStoredText, setStoredText } from '@/device/storage/storage';
import { customerNotes } from '@/domain/customer/customerNotes';
import { askAnew, LONGEST_LOOK_BEFORE_MS } from '@/order-api/requests';
import type { IdentifyAndClaimInStoreOrderInput } from '@/order-api/schemaTypes.generated';

import { type ClaimResult, POINTS_CAME, useClaimInStoreOrder } from '../claimInStoreOrder';
import { ClaimedInStoreOrderDocument, type ClaimedInStoreOrderQuery } from './ClaimedInStoreOrder.generated';

/** The facts on a receipt, as the guest types them. */
export interface ClaimFormValues {
  zipCode: string;
  orderId: string;
  /** A date such as "03/05/2024". */
  purchaseDate: string;
  /** In dollars. */
  orderTotal: number;
}

const emptyClaim: ClaimFormValues = { zipCode: '', orderId: '', purchaseDate: '', orderTotal: 0 };

/** Converts the typed facts for the order API. Throws for a date that doesn't exist. */
export function getClaimInput(values: ClaimFormValues): IdentifyAndClaimInStoreOrderInput {
  const { orderId, zipCode, purchaseDate, orderTotal } = values;
  return {
    orderId: orderId.replace(/\s/g, ''),
    restaurantZip: zipCode,
    // Midnight, with the offset from UTC of that day, which may differ from today's.
    date: formatISO(parse(purchaseDate, 'MM/dd/yyyy', new Date())),
    total: Math.round(orderTotal * 100),
  };
}

interface ForgotToScanContext {
  /** The form shows these values again after a refusal. */
  typed: ClaimFormValues;
  /** Undefined until the order API has decided. */
  result?: ClaimResult;
}

type ForgotToScanEvent =
  { type: 'SHOW_FORM' | 'GO_BACK' | 'FORGET_TYPED' } | { type: 'REQUEST_SUBMISSION'; values: ClaimFormValues };

/** While a claim is being sent, the machine ignores all other events, so that no second claim is sent. */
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
    // Wide screens show the form beside the introduction, so the guest can submit from here.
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

  /** The order API shows the order only to the customer who has its points. */
  const checkIfClaimed = async (id: string, limitMs?: number) => {
    const question = { variables: { id }, limitMs };
    const { data, error } = await askAnew<ClaimedInStoreOrderQuery>(client, ClaimedInStoreOrderDocument, question);
    return error ? undefined : Boolean(data?.inStoreLoyaltyOrder);
  };

  const submitForm = fromPromise<{ result?: ClaimResult }, ClaimFormValues>(async ({ input, signal }) => {
    const claim = getClaimInput(input);
    const { orderId } = claim;
    // A guest who left before the answer came may claim again, and a browser may send a claim twice. Both count as a
    // success, unless the guest has had the points for longer.
    const doubtsRefusal =
      getStoredText(customerNotes.unheardClaim) === orderId ||
      (await checkIfClaimed(orderId, LONGEST_LOOK_BEFORE_MS)) === false;
    setStoredText(customerNotes.unheardClaim, orderId);
    const result = await claimInStoreOrder(claim, { checkIfClaimed: () => checkIfClaimed(orderId), doubtsRefusal });
    const isUnheard = result === 'Unanswered' || (result === POINTS_CAME && signal.aborted);
    if (!isUnheard) removeStoredText(customerNotes.unheardClaim);
    return { result };
  });
  return { submitForm };
}

/** The steps of a guest who claims forgotten points. */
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
