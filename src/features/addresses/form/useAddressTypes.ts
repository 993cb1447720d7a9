import { useIntl } from 'react-intl';

import { AddressType } from '@/domain/addresses/rules/AddressFormValues';

interface Options {
  addressType: AddressType;
  hasHomeAddress: boolean;
  hasWorkAddress: boolean;
}

/** Gives the buttons for an address's type. Only one address can be "home" and one "work"; an old type can stay. */
export function useAddressTypes({ addressType, hasHomeAddress, hasWorkAddress }: Options) {
  const { formatMessage } = useIntl();
  const { HOME, WORK, CUSTOM } = AddressType;
  const isHomeTaken = addressType !== HOME && hasHomeAddress;
  const isWorkTaken = addressType !== WORK && hasWorkAddress;
  const homeTaken = formatMessage({
    id: 'addresses.homeTaken',
    defaultMessage: 'You already have a home address saved',
  });
  const workTaken = formatMessage({
    id: 'addresses.workTaken',
    defaultMessage: 'You already have a work address saved',
  });

  return [
    {
      value: HOME,
      label: formatMessage({ id: 'addresses.home', defaultMessage: 'Home' }),
      accessibilityLabel: formatMessage({ id: 'addresses.homeA11y', defaultMessage: 'Address type, home' }),
      disabled: isHomeTaken,
      helperText: isHomeTaken ? homeTaken : undefined,
    },
    {
      value: WORK,
      label: formatMessage({ id: 'addresses.work', defaultMessage: 'Work' }),
      accessibilityLabel: formatMessage({ id: 'addresses.workA11y', defaultMessage: 'Address type, work' }),
      disabled: isWorkTaken,
      helperText: isWorkTaken ? workTaken : undefined,
    },
    {
      value: CUSTOM,
      label: formatMessage({ id: 'addresses.custom', defaultMessage: 'Custom' }),
      accessibilityLabel: formatMessage({ id: 'addresses.customA11y', defaultMessage: 'Address type, custom' }),
      disabled: false,
      helperText: undefined,
    },
  ];
}
