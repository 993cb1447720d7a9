import { Redirect, useIsFocused, useLocalSearchParams, useRouter } from 'expo-router';
import { useState } from 'react';

import { useIsUpsellScreenEnabled } from '@/domain/bag/upsellScreen';
import { useDeliveryOrderInFlight } from '@/domain/cart/useDeliveryOrderInFlight';
import { useCustomizationDeliveryRestaurantQuery } from '@/domain/customization/Customization.generated';
import { getMenuHref } from '@/domain/navigation/addresses';
import { useCartQuery } from '@/order-api/documents/Cart.generated';
import { NotFoundView } from '@/ui/not-found/NotFoundView';

import { Customization, CustomizationFailed, type CustomizationProps } from './Customization';
import { CustomizationLoading } from './CustomizationLoading';

type NewDish = { productSlug: string; reorderLineItemId?: string; name?: string };
type DishOfCart = { productSlug: string; lineItemId: string };

/** A new dish of a restaurant, for pickup there or for an outpost. */
export function CustomizationScreen() {
  const { name, ...dish } = useLocalSearchParams<NewDish & { restaurantSlug: string }>();
  const goOn = useGoOnAfterAdding('Menu');
  return <Dish {...dish} customName={name} onAddLineItemToCart={goOn} />;
}

/** A new dish for a delivery. */
export function CustomizationDeliveryScreen() {
  const { name, ...dish } = useLocalSearchParams<NewDish & { addressId: string }>();
  const goOn = useGoOnAfterAdding('DeliveryMenu');
  return <Dish {...dish} customName={name} onAddLineItemToCart={goOn} />;
}

/** A dish of a cart for pickup, to be changed. */
export function CustomizationEditScreen() {
  return <EditedDish {...useLocalSearchParams<DishOfCart & { restaurantSlug: string }>()} />;
}

/** A dish of a cart for a delivery, to be changed. */
export function CustomizationDeliveryEditScreen() {
  return <EditedDish {...useLocalSearchParams<DishOfCart & { addressId: string }>()} />;
}

/** On wide screens, a screen with extras may come before the bag. */
function useGoOnAfterAdding(referrer: string): () => void {
  const router = useRouter();
  const isUpsellScreenEnabled = useIsUpsellScreenEnabled();
  return () => {
    if (isUpsellScreenEnabled) router.replace('/upsell');
    else router.replace({ pathname: '/bag', params: { referrer } });
  };
}

type EditedDishProps = DishOfCart & { restaurantSlug?: string; addressId?: string };

function EditedDish(dish: EditedDishProps) {
  const router = useRouter();
  const isFocused = useIsFocused();
  const { lineItemId, restaurantSlug, addressId } = dish;
  const [{ data, error, fetching, stale }] = useCartQuery();
  const isInCart = data?.cart?.lineItems.some(({ id }) => id === lineItemId) ?? false;
  // The id is kept, because after the change the order API may give the dish a new id, before this screen has closed.
  const [openedId, setOpenedId] = useState<string>();
  if (isInCart && openedId !== lineItemId) setOpenedId(lineItemId);

  // When the cart can't be read, the dish is loaded anyway. That shows whether it still exists.
  if (isInCart || error || openedId === lineItemId) {
    return <Dish {...dish} onEditLineItemInCart={() => router.dismissTo('/bag')} />;
  }
  const menu = getMenuHref({ restaurantSlug, addressId });
  if (fetching || stale || !isFocused || !menu) return <CustomizationLoading {...dish} />;
  return <Redirect href={menu} />;
}

type DishProps = Omit<CustomizationProps, 'restaurantSlug'> & { restaurantSlug?: string };

/** Opens the dish of the screen's address. With another address, another dish starts anew. */
function Dish({ restaurantSlug, ...dish }: DishProps) {
  const { productSlug, addressId, lineItemId, reorderLineItemId } = dish;
  const key = [restaurantSlug, addressId, productSlug, lineItemId, reorderLineItemId].join('/');
  if (!productSlug) return <NotFoundView />;
  if (addressId) return <DeliveryCustomization key={key} {...dish} addressId={addressId} />;
  return restaurantSlug ? <Customization key={key} {...dish} restaurantSlug={restaurantSlug} /> : <NotFoundView />;
}

/** The order API chooses the restaurant that delivers to an address, and may have chosen another since the last visit. */
function DeliveryCustomization(dish: Omit<CustomizationProps, 'restaurantSlug'> & { addressId: string }) {
  const [{ data, error, fetching, stale }, ask] = useCustomizationDeliveryRestaurantQuery({
    variables: { input: { addressId: dish.addressId } },
    requestPolicy: 'cache-and-network',
  });
  // When a dish is added, the app reads from the cache whether a delivery is on its way. This fills the cache.
  useDeliveryOrderInFlight();

  const answer = data?.locationByAddress;
  const newest = answer?.__typename === 'Location' ? answer : undefined;
  // The first fresh answer stays, so that the restaurant doesn't change while the guest chooses.
  const [confirmed, setConfirmed] = useState<typeof newest>();
  if (newest && !confirmed && !fetching && !stale) setConfirmed(newest);
  const location = confirmed ?? newest;
  if (location) {
    const { restaurant, vendor } = location;
    const delivery = { deliveryFee: restaurant.deliveryFee, vendor };
    return <Customization key={restaurant.slug} {...dish} {...delivery} restaurantSlug={restaurant.slug} />;
  }
  if (fetching) return <CustomizationLoading {...dish} />;
  return error ? <CustomizationFailed onRetry={() => ask({ requestPolicy: 'network-only' })} /> : <NotFoundView />;
}
