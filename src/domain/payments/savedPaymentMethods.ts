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

/** The customer's saved cards. A guest has none. */
export function usePaymentMethods({ pause = false, requestPolicy = 'cache-and-network' }: Options = {}) {
  const isLoggedIn = useIsLoggedIn();
  const [{ data, fetching }] = usePaymentMethodCardsQuery({ requestPolicy, pause: pause || !isLoggedIn });
  const paymentMethods: readonly SavedCard[] = (isLoggedIn && data?.paymentMethodCards) || noCards;
  return { paymentMethods, isLoadingPaymentMethods: fetching };
}

/** Reads the saved cards past the cache. When that fails, the list is empty. */
export async function fetchPaymentMethods(client: Client): Promise<readonly SavedCard[]> {
  const { data } = await askNetworkInTime<BagPaymentMethodsQuery>(client, BagPaymentMethodsDocument);
  return data?.paymentMethodCards ?? noCards;
}

export async function fetchDefaultPaymentMethod(client: Client, ask = askNetworkInTime): Promise<string | undefined> {
  const { data } = await ask<BagDefaultPaymentMethodQuery>(client, BagDefaultPaymentMethodDocument);
  return data?.paymentProfile?.defaultCardId ?? undefined;
}

/** Makes a card the customer's default one. Tells whether the order API has saved that. */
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

/** Makes the card that has just paid the default one. Callers needn't wait for this. */
export async function setDefaultPaymentMethod(client: Client, paymentMethodId: string): Promise<void> {
  if (!paymentMethodId || paymentMethodId === NO_PAYMENT_METHOD_NEEDED) return;
  await sendOnce(client, BagSetDefaultPaymentMethodDocument, { paymentMethodId });
}
