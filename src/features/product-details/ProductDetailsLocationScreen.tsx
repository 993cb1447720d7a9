import { useLocalSearchParams } from 'expo-router';
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { useGlobalAppState } from '@/domain/app-state/globalAppState';
import { useCart } from '@/domain/cart/useCart';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import type { LocationResult } from '@/domain/locations/LocationResult';
import { useNavigateBack } from '@/domain/navigation/navigationReset';
import type { Store } from '@/domain/store/LastInteractedStoreMachine';
import { useTrackEventOnFocus } from '@/domain/telemetry/telemetry';
import { LocationSearch } from '@/features/locations/LocationSearch';
import { TransparentModal } from '@/plinth/modals';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { useResponsive } from '@/plinth/theme';
import { NotFoundView } from '@/ui/not-found/NotFoundView';
import { Main } from '@/ui/page/PageWrapper';

const dialog = { dialogMaxWidth: 1000, dialogMaxHeight: 640 } as const;

/** The screen on which the guest chooses the store whose price and stock the page about a dish shows. */
export function ProductDetailsLocationScreen() {
  const isEnabled = useFeatureFlag('DEZO-4497-order-product-details-page-enabled');
  const goBack = useNavigateBack();
  if (isEnabled) return <ProductDetailsLocationSearch onClose={goBack} />;
  return (
    <TransparentModal {...dialog} onClose={goBack}>
      <NotFoundView withoutFooter />
    </TransparentModal>
  );
}

function ProductDetailsLocationSearch({ onClose }: { onClose: () => void }) {
  const { formatMessage } = useIntl();
  const { baseProductSlug } = useLocalSearchParams<{ baseProductSlug: string }>();
  const { isXS } = useResponsive().currentBreakpoint;
  const { push, clear } = useNoticeBannersStackContext();
  const { setLastInteractedMenuStore } = useSetProductDetailsLocation();
  useTrackEventOnFocus({ name: 'product-details.locations.viewed', payload: { baseProductSlug } });

  const title = formatMessage({ id: 'product-details.chooseLocation', defaultMessage: 'Choose location' });

  const choose = (store: Store | undefined) => {
    clear();
    if (store) {
      setLastInteractedMenuStore(store);
      onClose();
      return;
    }
    const text = formatMessage({
      id: '4KYf0i',
      defaultMessage: 'Something went wrong. Please select a different location.',
    });
    push({ id: 'product-details.location-search.unavailable-location', palette: 'caution', text }, true);
  };
  return (
    <TransparentModal {...dialog} size="large" accessibilityLabel={isXS ? undefined : title} onClose={onClose}>
      <Main style={styles.area}>
        <LocationSearch
          isInsideModal
          withNavHeader
          onNavClose={onClose}
          navigateToLocation={({ activeLocation }) => choose(activeLocation && getRestaurant(activeLocation))}
          navigateToDeliveryLocation={({ deliveryLocation }) =>
            choose(deliveryLocation && getDelivery(deliveryLocation))
          }
        />
      </Main>
    </TransparentModal>
  );
}

const getRestaurant = ({ restaurantId, restaurantSlug, restaurantName }: LocationResult): Store => ({
  restaurantId,
  restaurantSlug,
  restaurantName,
});

const getDelivery = (location: LocationResult): Store => ({
  ...getRestaurant(location),
  addressId: location.addressId,
  vendor: location.deliveryVendorName,
  vendorRestaurantId: location.deliveryVendorRestaurantId,
  deliveryFee: location.restaurantDeliveryFee,
});

function useSetProductDetailsLocation() {
  const { lastInteractedStoreMachineRef } = useGlobalAppState();
  const { isCartEmpty } = useCart();
  return {
    setLastInteractedMenuStore(store: Store) {
      // An empty bag still has its last store, which would take precedence over the one chosen here.
      if (isCartEmpty) lastInteractedStoreMachineRef?.send({ type: 'RESET_ACTIVE_CART_STORE' });
      lastInteractedStoreMachineRef?.send({ type: 'SET_LAST_INTERACTED_MENU_STORE', store });
    },
  };
}

const styles = StyleSheet.create({ area: { flexGrow: 1, flexShrink: 1, maxHeight: '100%' } });
