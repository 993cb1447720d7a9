import { useForm } from 'react-hook-form';
import { useIntl } from 'react-intl';

import { useCustomer } from '@/domain/customer/customer';

const messages = {
  orderNameMissing: { id: 'group-ordering.orderNameMissing', defaultMessage: 'Group order name is required' },
  orderNameTooLong: {
    id: 'group-ordering.orderNameTooLong',
    defaultMessage: 'Group order name must be {max_length} characters or fewer',
  },
  hostNameMissing: { id: 'group-ordering.hostNameMissing', defaultMessage: 'Your name is required' },
  hostNameTooLong: {
    id: 'group-ordering.hostNameTooLong',
    defaultMessage: 'Your name must be {max_length} characters or fewer',
  },
} as const;

const maxLengths = { orderName: 50, name: 50 } as const;

/** The form for the order's name and the host's name. It starts with the account's name. */
export function useGroupOrderSetupForm() {
  const { formatMessage } = useIntl();
  const { firstName, lastName } = useCustomer().customer;
  const form = useForm({
    mode: 'onChange',
    defaultValues: { orderName: '', hostName: [firstName, lastName].filter(Boolean).join(' ') },
  });
  const limit = (value: number, message: (typeof messages)[keyof typeof messages]) => ({
    value,
    message: formatMessage(message, { max_length: value }),
  });
  const rules = {
    orderName: {
      required: formatMessage(messages.orderNameMissing),
      maxLength: limit(maxLengths.orderName, messages.orderNameTooLong),
    },
    /** The rules for `hostName`. */
    name: {
      required: formatMessage(messages.hostNameMissing),
      maxLength: limit(maxLengths.name, messages.hostNameTooLong),
    },
  };
  return { form, rules, maxLengths };
}

export type GroupOrderSetupForm = ReturnType<typeof useGroupOrderSetupForm>;
