import { CardType, type PaymentMethodCard } from '@/order-api/schemaTypes.generated';

export type SavedCard = Pick<
  PaymentMethodCard,
  'id' | 'description' | 'nickname' | 'isDefault' | 'cardType' | 'expirationState'
>;

/** Is used as the payment method when there is nothing to pay. */
export const NO_PAYMENT_METHOD_NEEDED = 'NO_PAYMENT_METHOD_NEEDED';

/** The key of the vendor's form. It changes with each attempt, so that each one gets a new form. */
export const getStripeKeyPrefix = (purchaseAttempt: number) => `stripe-sdk-purchase-attempt-${purchaseAttempt}`;

/**
 * Finds the card that pays unless the guest picks another one: the default card, or else the first. A card whose type
 * the app can't name is left out, because the guest wouldn't know which one pays.
 */
export function fallbackToSavedPaymentMethod<Card extends Pick<SavedCard, 'id' | 'isDefault' | 'cardType'>>(
  cards: readonly Card[],
): Card | undefined {
  const card = cards.find(({ isDefault }) => isDefault) ?? cards[0];
  return card?.cardType === CardType.Unsupported ? undefined : card;
}

interface Checkout {
  total: number;
  /** The guest's choice in the vendor's form; empty without a choice. */
  selectedPaymentMethod: string;
  paymentMethods: readonly SavedCard[];
}

/** Finds the payment method for an order; undefined when the guest has to choose one first. */
export function findPaymentMethod({ total, selectedPaymentMethod, paymentMethods }: Checkout): string | undefined {
  const saved = fallbackToSavedPaymentMethod(paymentMethods)?.id;
  return selectedPaymentMethod || saved || (total === 0 ? NO_PAYMENT_METHOD_NEEDED : undefined);
}

/** Shortens a label such as "Visa ending in 4242", which is too long for a row. */
export const removeEndingIn = (label = '') => label.replaceAll('ending in ', '').replaceAll('ending in', '').trim();

/** The prefixes of the vendor's ids, keys and secrets. The vendor's texts may quote them. */
const vendorSecret = /cus_|cuss_|ek_live_|pk_live_|_secret_/;

/** Gives the text, or the substitute when the text contains one of the vendor's secrets. */
export const hideVendorSecrets = (text: string, substitute: string) => (vendorSecret.test(text) ? substitute : text);
