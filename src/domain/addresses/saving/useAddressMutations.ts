import type { AddressFormValues } from '../rules/AddressFormValues';
import { useIsRadarUsed } from '../useIsRadarUsed';
import {
  useAddAddressMutation,
  useDeleteAddressMutation,
  useUpdateAddressMutation,
} from './AddressMutations.generated';
import {
  useAddAddressMutation as useAddAddressV2Mutation,
  useUpdateAddressMutation as useUpdateAddressV2Mutation,
} from './v2/AddressMutationsV2.generated';

/** What the API takes of the form. */
function getAddressInput({ addressType, isStreetIncomplete, googlePlaceId, ...input }: AddressFormValues) {
  return { input, inputWithPlace: { ...input, googlePlaceId } };
}

/** Saves and removes addresses. Those that Radar finds have no place id: the API takes them by fields of their own. */
export function useAddressMutations() {
  const isRadarUsed = useIsRadarUsed();
  const [adding, add] = useAddAddressMutation();
  const [addingV2, addV2] = useAddAddressV2Mutation();
  const [updating, update] = useUpdateAddressMutation();
  const [updatingV2, updateV2] = useUpdateAddressV2Mutation();
  const [deleting, remove] = useDeleteAddressMutation();

  return {
    isAddingAddress: adding.fetching || addingV2.fetching,
    isUpdatingAddress: updating.fetching || updatingV2.fetching,
    isDeletingAddress: deleting.fetching,

    addAddress(values: AddressFormValues) {
      const { input, inputWithPlace } = getAddressInput(values);
      return isRadarUsed ? addV2({ input }) : add({ input: inputWithPlace });
    },
    updateAddress(id: string, values: AddressFormValues) {
      const { input, inputWithPlace } = getAddressInput(values);
      return isRadarUsed ? updateV2({ input: { ...input, id } }) : update({ input: { ...inputWithPlace, id } });
    },
    deleteAddress: (id: string) => remove({ id }),
  };
}
