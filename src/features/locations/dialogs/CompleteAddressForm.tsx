import { type ComponentProps, useState } from 'react';
import { useIntl } from 'react-intl';

import { useCustomer } from '@/domain/customer/useCustomer';
import { AddressForm } from '@/features/addresses/form/AddressForm';

export type CompleteAddressFormProps = Pick<ComponentProps<typeof AddressForm>, 'address' | 'isLoading' | 'onSubmit'>;

/** Asks for what a courier needs to know beyond the street. */
export function CompleteAddressForm({ address, ...props }: CompleteAddressFormProps) {
  const { formatMessage } = useIntl();
  const { addresses = [] } = useCustomer().customer;
  // What is submitted becomes part of the search's address. To the form it would look saved, should that have failed.
  const [openedAddress] = useState(address);
  return (
    <AddressForm
      {...props}
      address={openedAddress}
      customerAddresses={addresses}
      disableAddress
      submitCta={formatMessage({ id: 'ZYFxlp', defaultMessage: 'Save & continue' })}
    />
  );
}
