import { type UseFormReturn, useForm } from 'react-hook-form';
import { useIntl } from 'react-intl';

import { formatDollars } from '@/common/money/useFormatPrice';
import {
  DeliveryMethods,
  findGiftCardProblems,
  type GiftCardCheckoutFormValues,
  type GiftCardCheckoutRules,
  type GiftCardProblem,
} from '@/domain/gift-cards/giftCardRules';

export type GiftCardForm = UseFormReturn<GiftCardCheckoutFormValues>;

/** The props of each section of the form. */
export interface GiftCardSectionProps {
  form: GiftCardForm;
  rules: GiftCardCheckoutRules;
  /** Whether the fields are locked, because the card is being paid. */
  isLocked: boolean;
}

const problems: Record<GiftCardProblem, { id: string; defaultMessage: string }> = {
  invalidAmount: {
    id: 'gift-card-checkout.invalidAmount',
    defaultMessage: 'Enter a whole amount between {min} and {max}',
  },
  recipientNameRequired: {
    id: 'gift-card-checkout.recipientNameRequired',
    defaultMessage: 'Recipient name is required',
  },
  senderNameRequired: { id: 'gift-card-checkout.senderNameRequired', defaultMessage: 'Sender name is required' },
  recipientEmailInvalid: { id: 'gift-card-checkout.recipientEmailInvalid', defaultMessage: 'Enter a valid email' },
  messageTooLong: { id: 'gift-card-checkout.messageTooLong', defaultMessage: 'Your message is too long' },
  deliveryDatePassed: {
    id: 'gift-card-checkout.deliveryDatePassed',
    defaultMessage: 'This time has passed. Please choose a later one.',
  },
};

/** The checkout's form. Each field is checked when the customer leaves it, and all are checked before the payment. */
export function useGiftCardCheckoutForm(rules: GiftCardCheckoutRules, senderName = ''): GiftCardForm {
  const intl = useIntl();
  const { min, max, options } = rules.amount;
  const bounds = { min: formatDollars(intl, min), max: formatDollars(intl, max) };

  return useForm<GiftCardCheckoutFormValues>({
    mode: 'onBlur',
    reValidateMode: 'onBlur',
    defaultValues: {
      amount: options[0] ?? min,
      amountVariation: 'standard',
      recipientName: '',
      senderName,
      message: '',
      deliveryDateOption: 'NOW',
      deliveryDateTime: '',
      deliveryMethod: DeliveryMethods.Message,
      recipientEmail: '',
    },
    resolver(values) {
      const found = Object.entries(findGiftCardProblems(values, rules, new Date()));
      const errors = found.map(([field, type]) => [
        field,
        { type, message: intl.formatMessage(problems[type], bounds) },
      ]);
      return found.length > 0 ? { values: {}, errors: Object.fromEntries(errors) } : { values, errors: {} };
    },
  });
}
