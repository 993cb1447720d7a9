/*
 * Lets the guest search for a place and checks at once whether it has the linked dish. A choice is
 * stored in state, which gives useLocationConfirm its ids, and an effect then starts the check.
 * While that runs, the search is told which place it concerns.
 */
import { useIsFocused, useLocalSearchParams } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';

import type { LocationResult } from '@/domain/locations/LocationResult';
import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { LocationSearch } from '@/features/locations/LocationSearch';
import { useResponsive } from '@/plinth/theme';
import { TransparentModal } from '@/ui/modal/TransparentModal';
import { Main } from '@/ui/page/PageWrapper';

import { useLocationConfirm } from './useLocationConfirm';
import { useMenuAfterAdding } from './useMenuAfterAdding';

/** The search for a restaurant that makes a linked dish. */
export function OrderProductSearchLocationScreen() {
  // Called out here so that it goes on while the search is unmounted below the next screen.
  useMenuAfterAdding();
  // The next screen is also a dialog, so this one is hidden below it. That also clears the choice for the next visit.
  return useIsFocused() ? <SearchLocation /> : null;
}

function SearchLocation() {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const { productSlug = '' } = useLocalSearchParams<{ productSlug?: string }>();
  const goBack = useNavigateBack();
  const [picked, setPicked] = useState<LocationResult>();
  // Stays undefined for a pickup, and that is how useLocationConfirm can tell the two apart.
  const deliveryAddressId = picked?.isDelivery ? picked.addressId : undefined;
  const { handleLocationConfirm, isFetchingProduct } = useLocationConfirm({
    baseProductSlug: productSlug,
    restaurantId: picked?.restaurantId,
    restaurantSlug: picked?.restaurantSlug,
    deliveryAddressId,
  });

  // Each pick makes a new object, so that choosing the same restaurant again checks it again.
  const confirm = useEffectEvent(handleLocationConfirm);
  // The check has to wait for the render after the choice. If pick called it directly, it would
  // still use the ids of the previous choice, or none at all.
  useEffect(() => {
    if (picked) confirm();
  }, [picked]);
  // Ignores a call without a location, so an earlier choice stays as it is.
  const pick = (location?: LocationResult) => location && setPicked({ ...location });

  const label = formatMessage({ id: '+quC6S', defaultMessage: 'Select your location' });
  // At most one of the two interactedLocation props is set, and only during the check: the slug
  // for a pickup, the address for a delivery.
  return (
    <TransparentModal
      testID="change-location"
      accessibilityLabel={isXS ? undefined : label}
      size="large"
      offset="10%"
      onClose={goBack}
    >
      <Main style={{ flexGrow: 1, flexShrink: 1, maxHeight: '100%' }}>
        <LocationSearch
          isInsideModal
          withNavHeader
          interactedLocationRestaurantSlug={
            isFetchingProduct && !deliveryAddressId ? picked?.restaurantSlug : undefined
          }
          interactedLocationDeliveryAddressId={isFetchingProduct ? deliveryAddressId : undefined}
          navigateToLocation={({ activeLocation }) => pick(activeLocation)}
          navigateToDeliveryLocation={({ deliveryLocation }) => pick(deliveryLocation)}
        />
      </Main>
    </TransparentModal>
  );
}
