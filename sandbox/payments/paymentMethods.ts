import { differenceInDays, endOfMonth } from 'date-fns';
import type { PaymentCard } from '../people/customer.ts';
import { cardBrands } from '../people/savedCards.ts';

export interface PaymentMethod {
  id: string;
  type: 'card' | 'apple_pay' | 'cashapp' | 'google_pay';
  /** Null for methods without a card. */
  card: PaymentCard | null;
}

/** Why the bank or the vendor says no; the message is for the guest. */
export interface PaymentError {
  /** Missing when the vendor refused without asking the bank. */
  code?: string;
  message: string;
}

/** How a card behaves in a payment. */
export interface CardManners {
  error?: PaymentError;
  /** The guest has to agree on a page outside the app. */
  needsStep?: true;
  answersAfterMs?: number;
  isNeverCharged?: true;
  /** For how long the order API doesn't know yet that the payment has gone through. */
  newsAfterSeconds?: number;
}

const walletLabels = { apple_pay: 'Apple Pay', cashapp: 'Cash App Pay', google_pay: 'Google Pay' };

const declined = (code: string, message: string): CardManners => ({ error: { code, message } });

/** Test cards by their last digits, so that a saved card behaves like a typed one. Any other card simply pays. */
const manners: Readonly<Record<string, CardManners>> = {
  '0002': declined('card_declined', 'Your card was declined.'),
  '9995': declined('insufficient_funds', 'Your card has insufficient funds.'),
  '3220': { needsStep: true },
  '5000': { answersAfterMs: 15_000 },
  '4046': { answersAfterMs: Infinity, isNeverCharged: true },
  '2024': { answersAfterMs: Infinity },
  '3030': { newsAfterSeconds: 30 },
};

export function mannersOf({ type, card }: PaymentMethod): CardManners {
  if (type === 'cashapp') return { needsStep: true };
  if (card?.expirationState === 'EXPIRED') return declined('expired_card', 'Your card has expired.');
  return manners[card?.last4 ?? ''] ?? {};
}

export function labelOf({ type, card }: PaymentMethod): string {
  if (type !== 'card') return walletLabels[type];
  return card ? `${cardBrands[card.cardType]} ending in ${card.last4}` : 'Card';
}

const brands: readonly [RegExp, PaymentCard['cardType']][] = [
  [/^4/, 'VISA'],
  [/^(5[1-5]|2[2-7])/, 'MASTER_CARD'],
  [/^3[47]/, 'AMERICAN_EXPRESS'],
  [/^6/, 'DISCOVER'],
];

/** Checks the last digit, which follows from the others. */
function isCardNumber(number: string): boolean {
  const sum = [...number].reverse().reduce((total, digit, place) => {
    const value = Number(digit) * (place % 2 === 0 ? 1 : 2);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return /^\d{12,19}$/.test(number) && sum % 10 === 0;
}

/** "12/30" lasts to the end of that month. */
function expiryOf(text: string): Date | undefined {
  const [, month, year] = /^(0?[1-9]|1[0-2])\s*\/\s*(?:20)?(\d{2})$/.exec(text.trim()) ?? [];
  return month && year ? endOfMonth(new Date(2000 + Number(year), Number(month) - 1)) : undefined;
}

export interface TypedCard {
  number: string;
  expiry: string;
  securityCode: string;
}

/** Reads a card as the guest typed it, or says what is wrong with it. */
export function readCard(typed: TypedCard, id: string, now: Date): PaymentCard | PaymentError {
  const number = typed.number.replaceAll(/[\s-]/g, '');
  const expiry = expiryOf(typed.expiry);
  const cardType = brands.find(([prefix]) => prefix.test(number))?.[1] ?? 'UNSUPPORTED';
  const codeLength = cardType === 'AMERICAN_EXPRESS' ? 4 : 3;
  if (!isCardNumber(number)) return { code: 'incorrect_number', message: 'Your card number is invalid.' };
  if (!expiry) return { code: 'invalid_expiry', message: 'Your card’s expiration date is invalid.' };
  if (expiry < now) return { code: 'expired_card', message: 'Your card has expired.' };
  if (!/^\d+$/.test(typed.securityCode) || typed.securityCode.length !== codeLength) {
    return { code: 'incorrect_cvc', message: 'Your card’s security code is invalid.' };
  }
  const expirationState = differenceInDays(expiry, now) < 60 ? 'NEARING' : 'OK';
  return { id, cardType, last4: number.slice(-4), nickname: null, expirationState };
}
