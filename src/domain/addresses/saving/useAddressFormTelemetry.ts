import { useTelemetry } from '@/domain/telemetry/telemetry';

import { type AddressFormValues, getAddressTypeFromAddress } from '../rules/AddressFormValues';

type SavedValues = Pick<AddressFormValues, 'name' | 'deliveryPreference'>;

/** The telemetry of the address form and of its requests. */
export function useAddressFormTelemetry() {
  const { track } = useTelemetry();
  return {
    trackSave: ({ name, deliveryPreference }: SavedValues) =>
      track('addresses.save', {
        dropoffMethod: deliveryPreference.toLowerCase(),
        type: getAddressTypeFromAddress({ name: name.toLowerCase() }),
      }),
    trackDelete: () => track('addresses.remove'),
    /** Reports the error's text as the customer sees it and, after a request, the order API's own text. */
    trackFail: (userError: string, systemError?: string) => track('addresses.save_failed', { userError, systemError }),
  };
}
