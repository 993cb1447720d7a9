import { useMachine } from '@xstate/react';
import { useRef } from 'react';
import { useClient } from 'urql';
import { assign, fromPromise, setup } from 'xstate';

import { logger } from '@/common/logger/logger';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { checkIfUnanswered } from '@/order-api/errors/errorChecks';
import { askAnew } from '@/order-api/requests';

import { type ClaimResult, POINTS_CAME, useClaimInStoreOrder } from '../claimInStoreOrder';
import { ReceiptDocument, type ReceiptQuery } from './Receipt.generated';

type ReceiptAnswer = ReceiptQuery['receipt'];
export type ReceiptData = Extract<NonNullable<ReceiptAnswer>, { __typename?: 'Receipt' }>;
type ReceiptOrder = ReceiptData['order'];

/** The reason why there are no points, for telemetry. */
type UserError = 'already-claimed' | 'expired' | 'not-found' | 'time-restriction' | 'unknown-error';

const log = logger.extend('RECEIPT');

const notProvided = () => Promise.reject(new Error('Not provided.'));

const fail = (userError: UserError) =>
  ({ type: 'final', entry: { type: 'onFailedClaim', params: { userError } } }) as const;

/** Reads a receipt, and claims its points at once unless another customer has them. */
export const receiptMachine = setup({
  types: {
    context: {} as { receiptId: string; receipt?: ReceiptData; error?: unknown },
    input: {} as { receiptId: string },
  },
  actors: {
    fetchReceipt: fromPromise<ReceiptAnswer, string>(notProvided),
    claimReceipt: fromPromise<{ result: ClaimResult }, ReceiptOrder | undefined>(notProvided),
  },
  actions: {
    onSuccessfulClaim: () => {},
    onFailedClaim: (_, _params: { userError: UserError }) => {},
  },
}).createMachine({
  context: ({ input }) => input,
  initial: 'fetching-receipt',
  states: {
    'fetching-receipt': {
      invoke: {
        src: 'fetchReceipt',
        input: ({ context }) => context.receiptId,
        onDone: [
          {
            guard: ({ event: { output } }) => output?.__typename === 'Receipt' && output.isClaimed,
            target: 'claimed',
          },
          {
            guard: ({ event: { output } }) => output?.__typename === 'Receipt',
            target: 'claiming',
            actions: assign(({ event: { output } }) => (output?.__typename === 'Receipt' ? { receipt: output } : {})),
          },
          { guard: ({ event: { output } }) => output?.__typename === 'ExpiredReceipt', target: 'error.expired' },
          { guard: ({ event: { output } }) => output?.__typename === 'ReceiptNotFound', target: 'error.not-found' },
          {
            guard: ({ event: { output } }) => output?.__typename === 'ReceiptAlreadyClaimed',
            target: 'error.already-claimed',
          },
          { target: 'error.unknown-error' },
        ],
        onError: { target: 'error.unknown-error', actions: assign({ error: ({ event }) => event.error }) },
      },
    },
    claiming: {
      invoke: {
        src: 'claimReceipt',
        input: ({ context }) => context.receipt?.order,
        onDone: [
          { guard: ({ event }) => event.output.result === POINTS_CAME, target: 'claimed' },
          {
            guard: ({ event }) => event.output.result === 'ReceiptAlreadyClaimedError',
            target: 'error.already-claimed',
          },
          { guard: ({ event }) => event.output.result === 'TimeRestrictionError', target: 'error.time-restricted' },
          { guard: ({ event }) => event.output.result === 'TransactionNotFoundError', target: 'error.not-found' },
          { guard: ({ event }) => event.output.result === 'Unanswered', target: 'error.unanswered' },
          { target: 'error.unknown-error' },
        ],
        onError: { target: 'error.unknown-error', actions: assign({ error: ({ event }) => event.error }) },
      },
    },
    claimed: { type: 'final', entry: 'onSuccessfulClaim' },
    error: {
      initial: 'unknown-error',
      states: {
        expired: fail('expired'),
        'time-restricted': fail('time-restriction'),
        'already-claimed': fail('already-claimed'),
        'not-found': fail('not-found'),
        'unknown-error': fail('unknown-error'),
        unanswered: fail('unknown-error'),
      },
    },
  },
});

/** Claims the points of one receipt. A later change of `receiptId` has no effect. */
export function useReceiptMachine(receiptId: string) {
  const client = useClient();
  const { track } = useTelemetry();
  const claimInStoreOrder = useClaimInStoreOrder();
  /** Keeps the claim, so that it is sent only once, however often the machine starts. */
  const claim = useRef<Promise<{ result: ClaimResult }>>(undefined);

  const fetchReceipt = async (id: string) => {
    const { data, error } = await askAnew<ReceiptQuery>(client, ReceiptDocument, { variables: { id } });
    // Without an answer, `data` comes from the cache, and may show a receipt that was claimed since.
    if (checkIfUnanswered(error)) throw error;
    return data?.receipt ?? null;
  };

  const checkIfClaimed = async () => {
    const receipt = await fetchReceipt(receiptId);
    return receipt?.__typename === 'Receipt' && receipt.isClaimed;
  };

  const claimReceipt = async (order: ReceiptOrder | undefined): Promise<{ result: ClaimResult }> => {
    // The order API finds the order by its time.
    const result =
      order?.wantedTime &&
      (await claimInStoreOrder(
        {
          orderId: order.id,
          restaurantZip: order.restaurant.zipCode,
          date: order.wantedTime,
          total: order.total ?? 0,
        },
        // The page may have been loaded anew while an earlier claim was on its way.
        { checkIfClaimed, doubtsRefusal: true },
      ));
    if (!result) throw new Error('Invalid result');
    return { result };
  };

  const machine = receiptMachine.provide({
    actors: {
      fetchReceipt: fromPromise(({ input }) => fetchReceipt(input)),
      claimReceipt: fromPromise(({ input }) => {
        claim.current ??= claimReceipt(input);
        return claim.current;
      }),
    },
    actions: {
      onSuccessfulClaim() {
        track('receipt-claim.claim-successful');
        log.info('The points have been claimed');
      },
      onFailedClaim(_, params) {
        track('receipt-claim.claim-error', params);
        log.info('No points were claimed', params.userError);
      },
    },
  });
  const [state] = useMachine(machine, { input: { receiptId } });
  return {
    isFetchingReceipt: state.matches('fetching-receipt'),
    isClaiming: state.matches('claiming'),
    isClaimed: state.matches('claimed'),
    isExpiredError: state.matches({ error: 'expired' }),
    isTimeRestrictionError: state.matches({ error: 'time-restricted' }),
    isReceiptAlreadyClaimedError: state.matches({ error: 'already-claimed' }),
    isTransactionNotFoundError: state.matches({ error: 'not-found' }),
    isUnknownError: state.matches({ error: 'unknown-error' }),
    /** Whether the answer got lost, so that the guest may have the points anyway. */
    isUnanswered: state.matches({ error: 'unanswered' }),
    hasError: state.matches('error'),
    error: state.context.error,
  };
}
