import { assign, fromPromise, setup } from 'xstate';

import type { PointsReward } from '@/domain/loyalty/loyaltyProfile';

import type { ScanToPayPaymentMethodsQuery } from './ScanToPay.generated';

export type ScanToPayCard = NonNullable<ScanToPayPaymentMethodsQuery['paymentMethodCards']>[number];

export interface ScanToPayData {
  /** Undefined when the order API could not tell. */
  availablePoints?: number;
  /** Cents. */
  availableCredit: number;
  paymentMethods: readonly ScanToPayCard[];
  pointsRewards: readonly PointsReward[];
}

/** What a purchase at the till changes. */
export type ScanToPayBalances = Omit<ScanToPayData, 'paymentMethods'>;

interface ScanToPayContext extends ScanToPayData {
  useCredit: boolean;
  /** The card that the payment token charges; empty without one. */
  paymentMethodId: string;
  identifyToken: string;
  paymentToken: string;
}

const initialContext: ScanToPayContext = {
  availablePoints: 0,
  availableCredit: 0,
  paymentMethods: [],
  pointsRewards: [],
  useCredit: true,
  paymentMethodId: '',
  identifyToken: '',
  paymentToken: '',
};

/** The card that pays unless the customer chooses another one. */
export function getDefaultPaymentMethodId(cards: readonly Pick<ScanToPayCard, 'id' | 'isDefault'>[]): string {
  return (cards.find(({ isDefault }) => isDefault) ?? cards[0])?.id ?? '';
}

/**
 * Renews the two codes that a customer shows at the register. One only identifies the customer; the other also pays,
 * with the context's card and credit. Each is renewed separately. After a failure, the machine has to be started again.
 */
export const scanToPayMachine = setup({
  types: {
    context: {} as ScanToPayContext,
    events: {} as {
      type:
        | 'START'
        | 'REQUEST_LOYALTY_INFO'
        | 'REQUEST_FAQ'
        | 'CANCEL_REQUEST'
        | 'SWITCH_USE_CREDIT'
        | 'REFETCH_IDENTIFY_TOKEN'
        | 'REFETCH_PAYMENT_TOKEN'
        | 'REFETCH_CREDITS';
    },
    tags: {} as 'fetching',
  },
  actors: {
    fetchData: fromPromise<ScanToPayData>(async () => initialContext),
    fetchIdentifyToken: fromPromise<{ identifyToken: string }>(async () => ({ identifyToken: '' })),
    fetchPaymentToken: fromPromise<{ paymentToken: string }, ScanToPayContext>(async () => ({ paymentToken: '' })),
    fetchCredits: fromPromise<ScanToPayBalances>(async () => initialContext),
  },
  guards: {
    shouldFetchPaymentToken: ({ context }) => context.paymentMethodId !== '',
  },
  delays: {
    TOKEN_POLLING_DELAY: 120_000,
    CREDITS_POLLING_DELAY: 120_000,
  },
}).createMachine({
  id: 'scan-to-pay-state-machine',
  context: initialContext,
  initial: 'waiting',
  on: { START: '.fetching' },
  states: {
    waiting: {},
    fetching: {
      tags: 'fetching',
      invoke: {
        src: 'fetchData',
        onDone: {
          target: 'ready',
          actions: assign(({ event: { output } }) => ({
            availablePoints: output.availablePoints,
            availableCredit: output.availableCredit,
            paymentMethods: output.paymentMethods,
            pointsRewards: output.pointsRewards,
            paymentMethodId: getDefaultPaymentMethodId(output.paymentMethods),
          })),
        },
        onError: 'failed',
      },
    },
    ready: {
      type: 'parallel',
      states: {
        /** The dialog that is open over the codes. */
        standard: {
          initial: 'idle',
          states: {
            idle: {
              id: 'idle',
              on: {
                REQUEST_LOYALTY_INFO: 'loyaltyInfo',
                REQUEST_FAQ: 'faq',
                // With two targets, the machine restarts all four regions, so that no old answer arrives.
                SWITCH_USE_CREDIT: {
                  target: ['#idle', '#payment-token-fetching'],
                  actions: assign({ useCredit: ({ context }) => !context.useCredit }),
                },
              },
            },
            loyaltyInfo: { on: { CANCEL_REQUEST: 'idle' } },
            faq: { on: { CANCEL_REQUEST: 'idle' } },
          },
        },
        identifyToken: {
          initial: 'fetching',
          states: {
            fetching: {
              tags: 'fetching',
              invoke: {
                src: 'fetchIdentifyToken',
                onDone: {
                  target: 'polling',
                  actions: assign({ identifyToken: ({ event }) => event.output.identifyToken }),
                },
                onError: '#scan-to-pay-failed',
              },
            },
            polling: {
              on: { REFETCH_IDENTIFY_TOKEN: 'fetching' },
              after: { TOKEN_POLLING_DELAY: 'fetching' },
            },
          },
        },
        paymentToken: {
          initial: 'checking',
          states: {
            checking: { always: { guard: 'shouldFetchPaymentToken', target: 'fetching' } },
            fetching: {
              id: 'payment-token-fetching',
              tags: 'fetching',
              invoke: {
                src: 'fetchPaymentToken',
                input: ({ context }) => context,
                onDone: {
                  target: 'polling',
                  actions: assign({ paymentToken: ({ event }) => event.output.paymentToken }),
                },
                onError: '#scan-to-pay-failed',
              },
            },
            polling: {
              on: { REFETCH_PAYMENT_TOKEN: 'checking' },
              after: { TOKEN_POLLING_DELAY: 'fetching' },
            },
          },
        },
        credits: {
          initial: 'polling',
          states: {
            fetching: {
              // The running request may return the credit from before the purchase, so it is replaced.
              on: { REFETCH_CREDITS: { target: 'fetching', reenter: true } },
              invoke: {
                src: 'fetchCredits',
                onDone: {
                  target: 'polling',
                  actions: assign(({ event }) => event.output),
                },
                // After a failure, the last balances stay.
                onError: 'polling',
              },
            },
            polling: {
              on: { REFETCH_CREDITS: 'fetching' },
              after: { CREDITS_POLLING_DELAY: 'fetching' },
            },
          },
        },
      },
    },
    failed: { id: 'scan-to-pay-failed' },
  },
});
