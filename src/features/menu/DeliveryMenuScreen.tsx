import { useLocalSearchParams } from 'expo-router';

import { useDeliveryMenuContentData } from '@/domain/menu/menuData';

import { MenuContentMissing } from './content/MenuContentMissing';
import { MenuContentReady } from './content/MenuContentReady';

/** The menu for a delivery to one of the customer's addresses. The order API chooses the restaurant. */
export function DeliveryMenuScreen() {
  const { addressId } = useLocalSearchParams<{ addressId: string }>();
  const { restaurantData, deliveryDetailsData, hasNoProducts, isFetching } = useDeliveryMenuContentData({ addressId });
  if (!restaurantData || !deliveryDetailsData || hasNoProducts) return <MenuContentMissing isFetching={isFetching} />;
  return (
    <MenuContentReady
      key={deliveryDetailsData.addressId}
      restaurantData={restaurantData}
      deliveryDetailsData={deliveryDetailsData}
      orderChannel="delivery"
      locationName={deliveryDetailsData.addressName || deliveryDetailsData.shortAddress}
    />
  );
}
