import type { PaymentCard } from './customer.ts';

/** As customers read them. */
export const cardBrands: Record<PaymentCard['cardType'], string> = {
  AMERICAN_EXPRESS: 'American Express',
  DISCOVER: 'Discover',
  MASTER_CARD: 'Mastercard',
  VISA: 'Visa',
};
