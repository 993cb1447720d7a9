import type { Client, RequestPolicy } from 'urql';

import { useIsLoggedIn } from '@/domain/session/authState';
import { usePaymentMethodCardsQuery } from '@/order-api/documents/PaymentMethodCards.generated';
import { askAnew, askNetworkInTime, type ChangeEnd, sendOnce } from '@/order-api/requests';

import { NO_PAYMENT_METHOD_NEEDED, type SavedCard } from './paymentRules';
import {
  BagDefaultPaymentMethodDocument,
  type BagDefaultPaymentMethodQuery,
  BagPaymentMethodsDocument,
  type BagPaymentMethodsQuery,
  BagSetDefaultPaymentMethodDocument,
  SetDefaultPaymentMethodDocument,
  type SetDefaultPaymentMethodMutation,
} from './SavedPaymentMethods.generated';

interface Options {
  pause?: boolean;
  requestPolicy?: RequestPolicy;
}

const noCards: readonly SavedCard[] = [];

/** The customer's saved cards; none for a guest. */
export function usePaymentMethods({ pause = false, requestPolicy = 'cache-and-network' }: Options = {}) {
  const isLoggedIn = useIsLoggedIn();
  const [{ data, fetching }] = usePaymentMethodCardsQuery({ requestPolicy, pause: pause || !isLoggedIn });
  const paymentMethods: readonly SavedCard[] = (isLoggedIn && data?.paymentMethodCards) || noCards;
  return { paymentMethods, isLoadingPaymentMethods: fetching };
}

/** The saved cards, past the cache; none when they can't be read. */
export async function fetchPaymentMethods(client: Client): Promise<readonly SavedCard[]> {
  const { data } = await askNetworkInTime<BagPaymentMethodsQuery>(client, BagPaymentMethodsDocument);
  return data?.paymentMethodCards ?? noCards;
}

export async function fetchDefaultPaymentMethod(client: Client, ask = askNetworkInTime): Promise<string | undefined> {
  const { data } = await ask<BagDefaultPaymentMethodQuery>(client, BagDefaultPaymentMethodDocument);
  return data?.paymentProfile?.defaultCardId ?? undefined;
}

/** The guest has chosen another card, and wants to know whether it is the one that usually pays by now. */
export async function changeDefaultPaymentMethod(
  client: Client,
  paymentMethodId: string,
): Promise<ChangeEnd<unknown>['outcome']> {
  const { outcome } = await sendOnce<SetDefaultPaymentMethodMutation, string>(
    client,
    SetDefaultPaymentMethodDocument,
    { paymentMethodId },
    {
      checkAnswer: ({ setDefaultPaymentMethod: profile }) => profile?.defaultCardId === paymentMethodId,
      doubt: {
        ask: () => fetchDefaultPaymentMethod(client, askAnew),
        hasHappened: (defaultCardId) => defaultCardId === paymentMethodId,
      },
    },
  );
  return outcome;
}

/** Next time the card pays that has paid now. Nobody waits for it. */
export async function setDefaultPaymentMethod(client: Client, paymentMethodId: string): Promise<void> {
  if (!paymentMethodId || paymentMethodId === NO_PAYMENT_METHOD_NEEDED) return;
  await sendOnce(client, BagSetDefaultPaymentMethodDocument, { paymentMethodId });
}
