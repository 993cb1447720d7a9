import type { Client, RequestPolicy } from 'urql';

import { useIsLoggedIn } from '@/domain/session/authState';
import { usePaymentMethodCardsQuery } from '@/order-api/documents/PaymentMethodCards.generated';
import { checkIfNone, checkIfUnanswered } from '@/order-api/errors/errorChecks';
import { askAnew, type ChangeEnd, LONGEST_READ_MS, sendOnce } from '@/order-api/requests';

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

/** The customer's saved cards; undefined while they aren't known. A guest has none. */
export function usePaymentMethods({ pause = false, requestPolicy = 'cache-and-network' }: Options = {}) {
  const isLoggedIn = useIsLoggedIn();
  const [{ data, error, fetching }] = usePaymentMethodCardsQuery({ requestPolicy, pause: pause || !isLoggedIn });
  const cards: readonly SavedCard[] = (isLoggedIn && data?.paymentMethodCards) || noCards;
  // Beside an error, the cache repeats an earlier list, to which the customer may have added a card.
  const isKnown =
    !isLoggedIn || cards.length > 0 || (data !== undefined && !error) || checkIfNone(error, 'paymentMethodCards');
  return { paymentMethods: isKnown ? cards : undefined, isLoadingPaymentMethods: fetching };
}

/** Reads the saved cards past the cache. Rejects when they aren't known, as that isn't the same as having none. */
export async function fetchPaymentMethods(client: Client): Promise<readonly SavedCard[]> {
  const { data, error } = await askAnew<BagPaymentMethodsQuery>(client, BagPaymentMethodsDocument, {
    limitMs: LONGEST_READ_MS,
  });
  const cards = data?.paymentMethodCards;
  // Only cards that the app knows speak against "no cards".
  if (!cards?.length && checkIfNone(error, 'paymentMethodCards')) return noCards;
  if (error && (checkIfUnanswered(error) || !cards)) throw error;
  return cards ?? noCards;
}

export async function fetchDefaultPaymentMethod(client: Client, limitMs?: number): Promise<string | undefined> {
  const { data } = await askAnew<BagDefaultPaymentMethodQuery>(client, BagDefaultPaymentMethodDocument, { limitMs });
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
        ask: (limitMs) => fetchDefaultPaymentMethod(client, limitMs),
        hasHappened: (defaultCardId) => defaultCardId === paymentMethodId,
        // The answer may lack the card, also when the change is saved.
        doubtsRefusal: true,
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
