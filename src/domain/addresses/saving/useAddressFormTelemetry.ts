import { useTelemetry } from '@/domain/telemetry/telemetry';

import { type AddressFormValues, getAddressTypeFromAddress } from '../rules/AddressFormValues';

type SavedValues = Pick<AddressFormValues, 'name' | 'deliveryPreference'>;

/** What the address form and its requests report. */
export function useAddressFormTelemetry() {
  const { track } = useTelemetry();
  return {
    trackSave: ({ name, deliveryPreference }: SavedValues) =>
      track('addresses.save', {
        dropoffMethod: deliveryPreference.toLowerCase(),
        type: getAddressTypeFromAddress({ name: name.toLowerCase() }),
      }),
    trackDelete: () => track('addresses.remove'),
    /** With the text that the customer sees and, after a request, the API's own. */
    trackFail: (userError: string, systemError?: string) => track('addresses.save_failed', { userError, systemError }),
  };
}
