import { useIsFocused, useRouter } from 'expo-router';
import { useNavigationState } from 'expo-router/react-navigation';
import { useIntl } from 'react-intl';

import type { LocationSearchContext } from '@/domain/locations/machine/LocationSearchContext';
import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { LocationSearch } from '@/features/locations/LocationSearch';
import { TITLES } from '@/ui/headers/routeTitles';
import { TransparentModal } from '@/ui/modal/TransparentModal';

import { GroupOrderGate } from '../kit/GroupOrderGate';

/** The search for a group order's place. Each visit starts a new search. */
export function GroupOrderSearchLocationScreen() {
  const isFocused = useIsFocused();
  return <GroupOrderGate>{isFocused && <GroupOrderSearchLocationScreenContent />}</GroupOrderGate>;
}

export function GroupOrderSearchLocationScreenContent() {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const close = useNavigateBack();
  // The group order's dialog below has already dimmed the page, unless a link has opened the search alone.
  const isPageDimmed = useNavigationState(({ index }) => index > 0);

  const chooseRestaurant = ({ activeLocation }: LocationSearchContext) => {
    const restaurantId = activeLocation?.restaurantId;
    if (restaurantId) router.dismissTo({ pathname: '/group-ordering/create', params: { restaurantId } });
  };
  const chooseAddress = ({ deliveryLocation }: LocationSearchContext) => {
    const { restaurantId, addressId } = deliveryLocation ?? {};
    if (!restaurantId) return;
    router.dismissTo({ pathname: '/group-ordering/create', params: { restaurantId, deliveryAddressId: addressId } });
  };
  return (
    <TransparentModal
      accessibilityLabel={formatMessage(TITLES.groupOrderLocationSearchTitle)}
      size="large"
      offset="10%"
      transparent={isPageDimmed}
      onClose={close}
    >
      <LocationSearch isInsideModal navigateToLocation={chooseRestaurant} navigateToDeliveryLocation={chooseAddress} />
    </TransparentModal>
  );
}
