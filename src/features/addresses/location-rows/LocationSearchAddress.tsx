import { useIntl } from 'react-intl';

import { capitalizeFirstLetter } from '@/common/text/capitalizeFirstLetter';
import { getAddressTypeFromAddress } from '@/domain/addresses/rules/getAddressTypeFromAddress';

import { PlaceRow } from './PlaceRow';

interface Props {
  /** What the customer calls it, when it is a saved one. */
  name?: string;
  /** In one line. */
  address: string;
  /** The pieces of the address that match what was typed. */
  highlights?: readonly string[];
  onPress: () => void;
}

const icons = { home: 'IconHomeStrokeSm', work: 'IconWorkStrokeSm', custom: 'IconCustomStrokeSm' } as const;

/** An address to deliver to, as a row of the location search. */
export function LocationSearchAddress({ name, address, ...row }: Props) {
  const { formatMessage } = useIntl();
  return (
    <PlaceRow
      {...row}
      accessibilityLabel={formatMessage({ id: 'kjozsf', defaultMessage: 'Select {address} address' }, { address })}
      accessibilityHint={formatMessage({ id: 'O1fnmW', defaultMessage: 'Selects address' })}
      icon={icons[getAddressTypeFromAddress({ name })]}
      text={name ? `${capitalizeFirstLetter(name)} · ${address}` : address}
    />
  );
}
