import { useDeliveryOrderInFlight } from '@/domain/cart/useDeliveryOrderInFlight';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { getAddressForm } from '@/domain/locations/getAddressForm';
import type { LocationSearchOptions } from '@/domain/locations/useInitLocationSearchMachine';
import { useLocationSearchMachine } from '@/domain/locations/useLocationSearchMachine';
import { useTrackEffect } from '@/domain/telemetry/useTrackEffect';

import { LocationSearchContent, type LocationSearchContentProps } from './content/LocationSearchContent';
import { CompleteAddressFormModal } from './dialogs/CompleteAddressFormModal';
import { LocationWarningModal } from './dialogs/LocationWarningModal';

type LocationSearchProps = LocationSearchOptions & Omit<LocationSearchContentProps, 'locationSearchActorRef'>;

/** The search for a place to order from, on a screen of its own or in a dialog that needs a place. */
export function LocationSearch({
  navigateToLocation,
  navigateToDeliveryLocation,
  shouldRequestLocationPermission,
  ...contentProps
}: LocationSearchProps) {
  // Opening an address's menu looks this order up in the cache.
  useDeliveryOrderInFlight();
  const isRadarPickupAutocompleteEnabled = useFeatureFlag('dezo-4731-radar-pickup-autocomplete');
  useTrackEffect('location.search.view', { isRadarPickupAutocompleteEnabled });
  const { state, service, flags, helpers } = useLocationSearchMachine({
    navigateToLocation,
    navigateToDeliveryLocation,
    shouldRequestLocationPermission,
  });
  const { activeLocation, deliveryLocation } = state.context;

  return (
    <>
      <LocationSearchContent {...contentProps} locationSearchActorRef={service} />
      {deliveryLocation && (
        <CompleteAddressFormModal
          address={getAddressForm(deliveryLocation)}
          isVisible={flags.shouldRenderDeliveryAddressForm}
          isAddingAddress={flags.isAddingAddress}
          onRequestClose={helpers.cancelDeliveryAddressForm}
          onSubmit={helpers.submitDeliveryAddressForm}
        />
      )}
      {flags.shouldShowLocationWarning && activeLocation && (
        <LocationWarningModal
          locations={[activeLocation]}
          restaurantSlug={activeLocation.restaurantSlug}
          onClose={helpers.cancelLocationWarning}
          onConfirm={helpers.confirmLocationWarning}
        />
      )}
    </>
  );
}
