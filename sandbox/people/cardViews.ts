/*
 * Turns a customer's saved cards into the payment methods that the API returns. A null
 * defaultCardId marks none of them as default.
 */
import { cardBrands } from './cardBrands.ts';
import type { Customer } from './customer.ts';

export function cardViews({ cards, defaultCardId }: Customer) {
  return cards.map(({ id, cardType, last4, nickname, expirationState }) => ({
    __typename: 'PaymentMethodCard',
    id,
    cardType,
    nickname,
    expirationState,
    description: `${cardBrands[cardType]} ending in ${last4}`,
    isDefault: id === defaultCardId,
  }));
}
