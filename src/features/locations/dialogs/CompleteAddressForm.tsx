/*
 * Wraps the shared address form for an address that is already found, adding the customer's saved
 * addresses and a button text of its own.
 */
import type { ComponentProps } from 'react';
import { useIntl } from 'react-intl';

import { useCustomer } from '@/domain/customer/useCustomer';
import { AddressForm } from '@/features/addresses/form/AddressForm';

/**
 * Derived from the form's own props, so a change of their types there carries over to the callers
 * here.
 */
export type CompleteAddressFormProps = Pick<ComponentProps<typeof AddressForm>, 'address' | 'isLoading' | 'onSubmit'>;

/** Asks for what a courier needs to know beyond the street. */
export function CompleteAddressForm(props: CompleteAddressFormProps) {
  const { formatMessage } = useIntl();
  const { addresses = [] } = useCustomer().customer;
  return (
    <AddressForm
      {...props}
      customerAddresses={addresses}
      disableAddress
      submitCta={formatMessage({ id: 'ZYFxlp', defaultMessage: 'Save & continue' })}
    />
  );
}
