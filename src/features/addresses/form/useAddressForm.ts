import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { useIntl } from 'react-intl';

import { type AddressFormValues, AddressType } from '@/domain/addresses/rules/AddressFormValues';
import { checkAddressNames } from '@/domain/addresses/rules/checkAddressNames';
import { getAddressDuplicateByLocation } from '@/domain/addresses/rules/getAddressDuplicateByLocation';
import { type AddressToOpen, getAddressStartValues } from '@/domain/addresses/rules/getAddressStartValues';
import { useAddressFormTelemetry } from '@/domain/addresses/saving/useAddressFormTelemetry';
import type { SelectedAddress } from '@/domain/addresses/search/AddressSuggestion';
import { useAddressSearch } from '@/domain/addresses/search/useAddressSearch';
import { useIsRadarUsed } from '@/domain/addresses/useIsRadarUsed';
import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';
import { useNoticeBannersStackContext } from '@/plinth/notices';

export interface AddressFormOptions {
  /** What the form opens with: a saved address, or a found one that still lacks its details. */
  address?: AddressToOpen;
  /** What is being saved of the address. A form that is opened meanwhile starts with it. */
  sent?: AddressFormValues;
  /** The customer's saved addresses, whose names and places are taken. */
  customerAddresses: readonly AddressFragment[];
  /** The id of the saved address that the form changes. */
  editingAddressId?: string;
  onSubmit: (values: AddressFormValues) => void;
  /** With this, there is a button that deletes the address. */
  onDelete?: () => void;
}

const placeFields = [
  'street',
  'isStreetIncomplete',
  'city',
  'state',
  'zipCode',
  'country',
  'latitude',
  'longitude',
  'googlePlaceId',
] as const;

const DUPLICATE_ID = 'addresses.duplicateLocation';

/** The state of an address form, with its values, errors and functions. */
export function useAddressForm(options: AddressFormOptions) {
  const { address, sent, editingAddressId, onSubmit, onDelete } = options;
  // A saved address is in the customer's list before its dialog has closed. It must not count as its own duplicate.
  const [addressesAtSubmit, setAddressesAtSubmit] = useState<typeof options.customerAddresses>();
  const addresses = addressesAtSubmit ?? options.customerAddresses;
  const { formatMessage } = useIntl();
  const { push, remove } = useNoticeBannersStackContext();
  const { trackSave, trackDelete } = useAddressFormTelemetry();
  const isRadarUsed = useIsRadarUsed();
  // Addresses from Radar have no place id, so none is compared.
  const saved = getAddressStartValues(isRadarUsed ? { ...address, googlePlaceId: '' } : address, addresses);
  const [startValues] = useState(sent ?? saved);
  const { control, getValues, setValue: change } = useForm({ mode: 'onChange', defaultValues: startValues });
  const values: AddressFormValues = { ...startValues, ...useWatch({ control }) };

  const [hasChosenType, setHasChosenType] = useState(false);
  const [suggestedFlat, setSuggestedFlat] = useState('');
  const search = useAddressSearch({
    address: address && { ...address, ...sent },
    isRadarUsed,
    onFound(found: SelectedAddress) {
      const place = { googlePlaceId: '', ...found };
      for (const field of placeFields) change(field, place[field]);
      const { secondaryStreet: flat } = found;
      // `values` are those at the press on the suggestion. What the customer has typed since stays.
      if (flat === undefined || getValues('secondaryStreet') !== values.secondaryStreet) return;
      // A suggestion without a flat only removes the flat of an earlier one.
      if (flat || values.secondaryStreet === suggestedFlat) change('secondaryStreet', flat);
      setSuggestedFlat(flat);
    },
  });

  const addressId = editingAddressId ?? address?.id ?? undefined;
  const { nameProblem, ...takenNames } = checkAddressNames({
    addressId,
    addressName: values.name,
    isCustomNameTouched: values.name !== startValues.name,
    addresses,
  });
  const isAsSaved = Boolean(address?.id && address.name) && JSON.stringify(values) === JSON.stringify(saved);

  return {
    control,
    values,
    change,
    search,
    nameProblem,
    takenNames,
    hasChosenType,
    canSubmit: search.isPlaceChosen && !isAsSaved && !nameProblem && values.name !== '' && values.zipCode !== '',

    chooseType(type: AddressType): void {
      change('name', type === AddressType.CUSTOM ? '' : type);
      change('addressType', type);
      setHasChosenType(true);
    },

    submit(): void {
      remove(DUPLICATE_ID);
      if (getAddressDuplicateByLocation({ addresses, addressToCheck: { ...values, id: addressId } })) {
        const text = formatMessage({
          id: 'addresses.duplicateLocation',
          defaultMessage: 'You already have this address on file',
        });
        push({ id: DUPLICATE_ID, palette: 'caution', text });
        return;
      }
      setAddressesAtSubmit(addresses);
      // With Radar's search, the address is reported only when the order API has saved it.
      if (!isRadarUsed) trackSave(values);
      onSubmit(values);
    },

    remove:
      onDelete &&
      (() => {
        if (!isRadarUsed) trackDelete();
        onDelete();
      }),
  };
}
