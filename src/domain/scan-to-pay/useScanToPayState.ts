import type { DocumentInput } from '@urql/core';
import { useActorRef, useSelector } from '@xstate/react';
import { useState } from 'react';
import { type Client, useClient } from 'urql';
import { fromPromise } from 'xstate';

import { type Telemetry, useTelemetry } from '@/domain/telemetry/telemetry';
import { checkIfNone } from '@/order-api/errors/errorChecks';
import { askAnew, LONGEST_READ_MS } from '@/order-api/requests';

import {
  ScanToPayCreditsDocument,
  type ScanToPayCreditsQuery,
  ScanToPayIdentifyTokenDocument,
  type ScanToPayIdentifyTokenQuery,
  ScanToPayLoyaltyProfileDocument,
  type ScanToPayLoyaltyProfileQuery,
  ScanToPayPaymentMethodsDocument,
  type ScanToPayPaymentMethodsQuery,
  ScanToPayPaymentTokenDocument,
} from './ScanToPay.generated';
import { type ScanToPayBalances, type ScanToPayCard, type ScanToPayData, scanToPayMachine } from './scanToPayMachine';

/** With an error, the cache's data comes along, as long as the network's time limit ends before this one. */
function ask<Data>(client: Client, document: DocumentInput<Data>, variables?: Record<string, unknown>) {
  return askAnew<Data>(client, document, { variables, limitMs: LONGEST_READ_MS + 1000 });
}

// Each task below throws when its data is unknown, since that is not the same as having none. Only the points may be
// undefined, as the codes work without them.

async function fetchCredits(client: Client) {
  const { data, error } = await ask<ScanToPayCreditsQuery>(client, ScanToPayCreditsDocument);
  const customer = data?.currentCustomer;
  if (error && !customer) throw error;
  return { availableCredit: customer?.availableCredit ?? 0 };
}

async function fetchLoyaltyProfile(client: Client) {
  const { data, error } = await ask<ScanToPayLoyaltyProfileQuery>(client, ScanToPayLoyaltyProfileDocument);
  const profile = data?.loyaltyProfile;
  if (error && !profile) throw error;
  const availablePoints = profile?.points?.available ?? (error ? undefined : 0);
  return { availablePoints, pointsRewards: profile?.pointsRewards ?? [] };
}

async function fetchPaymentMethods(client: Client, track: Telemetry['track']) {
  track('scan-to-pay.stripe-usage', { event: 'fetch-payment-methods' });
  const { data, error } = await ask<ScanToPayPaymentMethodsQuery>(client, ScanToPayPaymentMethodsDocument);
  const cards = data?.paymentMethodCards;
  if (error && !cards && !checkIfNone(error, 'paymentMethodCards')) throw error;
  const paymentMethods: readonly ScanToPayCard[] = cards ?? [];
  track('scan-to-pay.stripe-usage', {
    event: 'fetch-payment-methods-success',
    // The customers' names for their cards are private, so they aren't logged.
    paymentMethods: paymentMethods.map(({ nickname, description, ...card }) => card),
  });
  return { paymentMethods };
}

type TokenAnswer = Pick<ScanToPayIdentifyTokenQuery, 'loyaltyProfile'>;

/** Together with an error, the cache may return an old token, which must not be shown again. */
async function fetchToken(client: Client, document: DocumentInput<TokenAnswer>, variables?: Record<string, unknown>) {
  const { data, error } = await ask<TokenAnswer>(client, document, variables);
  const answer = data?.loyaltyProfile?.customerToken;
  if (error || answer?.__typename !== 'LoyaltyAccessToken') throw error ?? new Error('There is no token.');
  return answer.token;
}

/** Runs the codes for the register while the caller is mounted. Nothing happens before `start` is called. */
export function useScanToPayState() {
  const client = useClient();
  const { track } = useTelemetry();

  const actorRef = useActorRef(
    scanToPayMachine.provide({
      actors: {
        fetchData: fromPromise<ScanToPayData>(async () => {
          const [profile, credits, cards] = await Promise.all([
            fetchLoyaltyProfile(client),
            fetchCredits(client),
            fetchPaymentMethods(client, track),
          ]);
          return { ...profile, ...credits, ...cards };
        }),
        fetchCredits: fromPromise<ScanToPayBalances>(async () => {
          const [profile, credits] = await Promise.all([fetchLoyaltyProfile(client), fetchCredits(client)]);
          return { ...profile, ...credits };
        }),
        fetchIdentifyToken: fromPromise(async () => ({
          identifyToken: await fetchToken(client, ScanToPayIdentifyTokenDocument),
        })),
        fetchPaymentToken: fromPromise(async ({ input: { paymentMethodId, useCredit } }) => ({
          paymentToken: await fetchToken(client, ScanToPayPaymentTokenDocument, { paymentMethodId, useCredit }),
        })),
      },
    }),
  );
  const state = useSelector(actorRef, (snapshot) => snapshot);
  // These functions stay the same between renders.
  const [senders] = useState(() => ({
    start: () => actorRef.send({ type: 'START' }),
    cancelRequest: () => actorRef.send({ type: 'CANCEL_REQUEST' }),
    switchUseCredit: () => actorRef.send({ type: 'SWITCH_USE_CREDIT' }),
    requestLoyaltyInfo: () => actorRef.send({ type: 'REQUEST_LOYALTY_INFO' }),
    requestFaq: () => actorRef.send({ type: 'REQUEST_FAQ' }),
    refetchIdentifyToken: () => actorRef.send({ type: 'REFETCH_IDENTIFY_TOKEN' }),
    refetchPaymentToken: () => actorRef.send({ type: 'REFETCH_PAYMENT_TOKEN' }),
    refetchCredits: () => actorRef.send({ type: 'REFETCH_CREDITS' }),
  }));

  return {
    ...state.context,
    ...senders,
    isScanToPayFailed: state.matches('failed'),
    isFetchingData: state.hasTag('fetching'),
    isShowingLoyaltyInfo: state.matches({ ready: { standard: 'loyaltyInfo' } }),
    isShowingFaq: state.matches({ ready: { standard: 'faq' } }),
  };
}
