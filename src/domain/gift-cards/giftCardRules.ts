import { addDays } from 'date-fns/addDays';
import { addHours } from 'date-fns/addHours';
import { startOfHour } from 'date-fns/startOfHour';

import type { CreateGiftCardPaymentIntentInput } from '@/order-api/schemaTypes.generated';

export const DeliveryMethods = { Email: 'EMAIL', Message: 'MESSAGE' } as const;

type DeliveryMethod = (typeof DeliveryMethods)[keyof typeof DeliveryMethods];

export interface GiftCardCheckoutFormValues {
  /** The amount in cents; 0 until the guest has typed an amount of their own. */
  amount: number;
  amountVariation: 'standard' | 'custom';
  recipientName: string;
  senderName: string;
  message: string;
  deliveryDateOption: 'NOW' | 'SCHEDULE';
  /** In UTC; empty for a card that is sent at once. */
  deliveryDateTime: string;
  deliveryMethod: DeliveryMethod;
  recipientEmail: string;
}

export interface GiftCardCheckoutRules {
  /** The amounts are in cents. */
  amount: { min: number; max: number; options: readonly number[] };
  message: { maxChars: number };
  deliveryDate: { fromDate: Date; toDate: Date };
}

/** Gives the period in which a card can be sent. It starts with the next full hour. */
export function getDeliveryWindow(now: Date, days: number): GiftCardCheckoutRules['deliveryDate'] {
  const fromDate = addHours(startOfHour(now), 1);
  return { fromDate, toDate: addDays(fromDate, days) };
}

/** Lists the hours at which a card can be sent. Hours that have passed since the form was opened are left out. */
export function getDeliveryHours({ fromDate, toDate }: GiftCardCheckoutRules['deliveryDate'], now: Date): Date[] {
  const hours = [];
  for (let hour = fromDate; hour <= toDate; hour = addHours(hour, 1)) if (hour > now) hours.push(hour);
  return hours;
}

const emailPattern = /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/;

export type GiftCardProblem =
  | 'invalidAmount'
  | 'recipientNameRequired'
  | 'senderNameRequired'
  | 'messageTooLong'
  | 'recipientEmailInvalid'
  | 'deliveryDatePassed';

/** Finds the reasons why this card can't be bought yet, by field. */
export function findGiftCardProblems(
  values: GiftCardCheckoutFormValues,
  { amount: { min, max }, message: { maxChars } }: GiftCardCheckoutRules,
  now: Date,
): Partial<Record<keyof GiftCardCheckoutFormValues, GiftCardProblem>> {
  const { amount, deliveryDateOption, deliveryDateTime, deliveryMethod } = values;
  const isAmountFine = Number.isInteger(amount) && amount >= min && amount <= max;
  const isMailed = deliveryMethod === DeliveryMethods.Email;
  const isLate = deliveryDateOption === 'SCHEDULE' && !(new Date(deliveryDateTime) > now);
  return {
    ...(!isAmountFine && { amount: 'invalidAmount' }),
    ...(!values.recipientName.trim() && { recipientName: 'recipientNameRequired' }),
    ...(!values.senderName.trim() && { senderName: 'senderNameRequired' }),
    ...(values.message.trim().length > maxChars && { message: 'messageTooLong' }),
    ...(isLate && { deliveryDateTime: 'deliveryDatePassed' }),
    ...(isMailed && !emailPattern.test(values.recipientEmail.trim()) && { recipientEmail: 'recipientEmailInvalid' }),
  };
}

/** The order API's input, for all ways of paying. */
export type GiftCardPurchaseInput = Omit<
  CreateGiftCardPaymentIntentInput,
  'paymentMethodId' | 'shouldSetupFutureUsage' | 'senderName'
> & { senderName: string };

/** Sends only what applies. When the guest hands over the card themselves, a typed email address is left out. */
export function describeGiftCard(assetId: string, values: GiftCardCheckoutFormValues): GiftCardPurchaseInput {
  const isAsap = values.deliveryDateOption === 'NOW';
  const isMailed = values.deliveryMethod === DeliveryMethods.Email;
  return {
    assetId,
    quantity: 1,
    balance: values.amount,
    recipientName: values.recipientName.trim(),
    senderName: values.senderName.trim(),
    message: values.message.trim() || undefined,
    deliveryMethods: [values.deliveryMethod],
    recipientEmail: isMailed ? values.recipientEmail.trim() : undefined,
    isAsap,
    deliveryDateTime: isAsap ? undefined : values.deliveryDateTime,
    // Hours from here to UTC: 5 in New York in winter.
    utcOffset: new Date().getTimezoneOffset() / 60,
  };
}
