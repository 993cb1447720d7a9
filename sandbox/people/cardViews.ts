import type { Customer, PaymentCard } from './customer.ts';

const brands: Record<PaymentCard['cardType'], string> = {
  AMERICAN_EXPRESS: 'American Express',
  DISCOVER: 'Discover',
  MASTER_CARD: 'Mastercard',
  VISA: 'Visa',
};

export function cardViews({ cards, defaultCardId }: Customer) {
  return cards.map(({ id, cardType, last4, nickname, expirationState }) => ({
    __typename: 'PaymentMethodCard',
    id,
    cardType,
    nickname,
    expirationState,
    description: `${brands[cardType]} ending in ${last4}`,
    isDefault: id === defaultCardId,
  }));
}
