import { CardType, type PaymentMethodCard } from '@/order-api/schemaTypes.generated';

export type SavedCard = Pick<
  PaymentMethodCard,
  'id' | 'description' | 'nickname' | 'isDefault' | 'cardType' | 'expirationState'
>;

/** Stands for a payment method where there is nothing to pay. */
export const NO_PAYMENT_METHOD_NEEDED = 'NO_PAYMENT_METHOD_NEEDED';

/** Names the part of a screen that holds the vendor's form, so that each attempt gets a fresh one. */
export const getStripeKeyPrefix = (purchaseAttempt: number) => `stripe-sdk-purchase-attempt-${purchaseAttempt}`;

/** The vendor takes no less than a dollar. */
export const getMinimumAmount = (amount: number) => (amount > 0 ? amount : 100);

/**
 * The card that pays unless the guest picks something else: the default one, else the first. One that the app has no
 * name for doesn't: nobody would know what they pay with.
 */
export function fallbackToSavedPaymentMethod<Card extends Pick<SavedCard, 'id' | 'isDefault' | 'cardType'>>(
  cards: readonly Card[],
): Card | undefined {
  const card = cards.find(({ isDefault }) => isDefault) ?? cards[0];
  return card?.cardType === CardType.Unsupported ? undefined : card;
}

interface Checkout {
  total: number;
  /** What the guest has picked in the vendor's form; empty when nothing. */
  selectedPaymentMethod: string;
  paymentMethods: readonly SavedCard[];
}

/** What an order would be paid with; nothing when the guest has to pick something first. */
export function findPaymentMethod({ total, selectedPaymentMethod, paymentMethods }: Checkout): string | undefined {
  const saved = fallbackToSavedPaymentMethod(paymentMethods)?.id;
  return selectedPaymentMethod || saved || (total === 0 ? NO_PAYMENT_METHOD_NEEDED : undefined);
}

/** "Visa ending in 4242" is too long for a row. */
export const removeEndingIn = (label = '') => label.replaceAll('ending in ', '').replaceAll('ending in', '').trim();

/** How the vendor's ids, keys and secrets begin. Its texts may quote them. */
const vendorSecret = /cus_|cuss_|ek_live_|pk_live_|_secret_/;

/** The text, unless it gives away a secret of the vendor's. */
export const hideVendorSecrets = (text: string, substitute: string) => (vendorSecret.test(text) ? substitute : text);
