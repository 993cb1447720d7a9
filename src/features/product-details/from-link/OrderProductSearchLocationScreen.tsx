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

/** Where the guest looks for a restaurant that makes the dish of a link. */
export function OrderProductSearchLocationScreen() {
  useMenuAfterAdding();
  // What opens above it is a dialog, too. A new visit begins without the last one's choice.
  return useIsFocused() ? <SearchLocation /> : null;
}

function SearchLocation() {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const { productSlug = '' } = useLocalSearchParams<{ productSlug?: string }>();
  const goBack = useNavigateBack();
  const [picked, setPicked] = useState<LocationResult>();
  const deliveryAddressId = picked?.isDelivery ? picked.addressId : undefined;
  const { handleLocationConfirm, isFetchingProduct } = useLocationConfirm({
    baseProductSlug: productSlug,
    restaurantId: picked?.restaurantId,
    restaurantSlug: picked?.restaurantSlug,
    deliveryAddressId,
  });

  // Each pick is an object of its own: the same restaurant, chosen again, is asked again.
  const confirm = useEffectEvent(handleLocationConfirm);
  useEffect(() => {
    if (picked) confirm();
  }, [picked]);
  const pick = (location?: LocationResult) => location && setPicked({ ...location });

  const label = formatMessage({ id: '+quC6S', defaultMessage: 'Select your location' });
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
