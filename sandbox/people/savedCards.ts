/*
 * Turns a customer's cards into the views that the API answers with, and keeps `defaultCardId` in
 * step as cards come and go. Both changing functions work on the passed customer itself.
 */
import type { Customer, PaymentCard } from './customer.ts';

/** The brands' names for customers. */
export const cardBrands: Record<PaymentCard['cardType'], string> = {
  AMERICAN_EXPRESS: 'American Express',
  DISCOVER: 'Discover',
  MASTER_CARD: 'Mastercard',
  UNSUPPORTED: 'Card',
  VISA: 'Visa',
};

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

/** The first card becomes the default one. */
export function saveCard(customer: Customer, card: PaymentCard): void {
  // A card whose id is already there is ignored, so saving it twice neither doubles it nor touches
  // the default.
  if (customer.cards.some(({ id }) => id === card.id)) return;
  customer.cards.push(card);
  customer.defaultCardId ??= card.id;
}

export function removeCard(customer: Customer, cardId: string): void {
  customer.cards = customer.cards.filter(({ id }) => id !== cardId);
  // Of the cards left, the one whose id sorts first as text takes over: '3002' before '3003'. With
  // none left, the default is null.
  if (customer.defaultCardId === cardId) customer.defaultCardId = customer.cards.map(({ id }) => id).sort()[0] ?? null;
}
