import { useRouter } from 'expo-router';

import { useGoOnToDelivery } from '@/domain/cart/useDeliveryOrderInFlight';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { telemetryProductFromInput } from '@/domain/telemetry/telemetryFromInput';

import { getCustomizationHref } from './addresses';

interface DishStore {
  restaurantSlug?: string | null;
  deliveryAddressId?: string | null;
}

type Product = Parameters<typeof telemetryProductFromInput>[0] & { slug?: string | null };

/** Gives a function that opens a dish of the store. */
export function useNavigateToCustomization({ restaurantSlug, deliveryAddressId }: DishStore) {
  const router = useRouter();
  const { track } = useTelemetry();
  const goOnToDelivery = useGoOnToDelivery();

  return (product: Product): void => {
    const selectedProduct = telemetryProductFromInput({ ...product, location: restaurantSlug });
    track('pdp.view', { entryPoint: 'menu', selectedProduct });
    const addressId = deliveryAddressId || undefined;
    const openDish = () =>
      router.navigate(getCustomizationHref({ addressId, restaurantSlug, productSlug: product.slug }));
    if (addressId) void goOnToDelivery(openDish);
    else if (restaurantSlug) openDish();
  };
}
