import type { AddressType } from '@/domain/addresses/rules/AddressType';
import { ButtonGroup } from '@/plinth/buttons';

import { useAddressTypes } from './useAddressTypes';

type Props = Parameters<typeof useAddressTypes>[0] & { onChange: (type: AddressType) => void };

export function AddressFormAddressType({ onChange, ...options }: Props) {
  return <ButtonGroup fluid value={options.addressType} items={useAddressTypes(options)} onChange={onChange} />;
}
