import { useLocalSearchParams } from 'expo-router';

import { useMenuContentData } from '@/domain/menu/menuData';

import { MenuContentMissing } from './content/MenuContentMissing';
import { MenuContentReady } from './content/MenuContentReady';

/** The menu of a restaurant, for pickup there or for an outpost. */
export function MenuScreen() {
  const { restaurantSlug } = useLocalSearchParams<{ restaurantSlug: string }>();
  const { restaurantData, hasNoProducts, isFetching } = useMenuContentData({ restaurantSlug });
  if (!restaurantData || hasNoProducts) return <MenuContentMissing isFetching={isFetching} />;
  return (
    <MenuContentReady
      key={restaurantData.id}
      restaurantData={restaurantData}
      orderChannel={restaurantData.isOutpost ? 'outpost' : 'pickup'}
      locationName={restaurantData.name}
    />
  );
}
