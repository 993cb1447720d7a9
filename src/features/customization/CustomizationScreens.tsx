import { Redirect, useIsFocused, useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { useClient } from 'urql';

import { useIsUpsellScreenEnabled } from '@/domain/bag/upsellScreen';
import { useDeliveryOrderInFlight } from '@/domain/cart/useDeliveryOrderInFlight';
import { useCustomizationDeliveryRestaurantQuery } from '@/domain/customization/Customization.generated';
import { getMenuHref } from '@/domain/navigation/addresses';
import { useCheckIfHomeIsBelow, useResetToMenu } from '@/domain/navigation/navigationReset';
import { CartDocument, type CartQuery, useCartQuery } from '@/order-api/documents/Cart.generated';
import { checkIfUnanswered } from '@/order-api/errors/errorChecks';
import { askNetworkInTime } from '@/order-api/requests';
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
  const store = useLocalSearchParams<{ restaurantSlug?: string; addressId?: string }>();
  const checkIfHomeIsBelow = useCheckIfHomeIsBelow();
  const resetToMenu = useResetToMenu();
  const isUpsellScreenEnabled = useIsUpsellScreenEnabled();
  return () => {
    // A link has opened the dish. Its menu belongs below the bag, as it did below the dish.
    if (checkIfHomeIsBelow()) {
      const next = isUpsellScreenEnabled ? { name: 'upsell/index' } : { name: 'bag/index', params: { referrer } };
      resetToMenu(store, next);
    } else if (isUpsellScreenEnabled) router.replace('/upsell');
    else router.replace({ pathname: '/bag', params: { referrer } });
  };
}

type EditedDishProps = DishOfCart & { restaurantSlug?: string; addressId?: string };

function EditedDish(dish: EditedDishProps) {
  const router = useRouter();
  const isFocused = useIsFocused();
  const { lineItemId, restaurantSlug, addressId } = dish;
  const isInCart = useIsInCart(lineItemId);
  if (isInCart) return <Dish {...dish} onEditLineItemInCart={() => router.dismissTo('/bag')} />;
  const menu = getMenuHref({ restaurantSlug, addressId });
  if (isInCart === undefined || !isFocused || !menu) return <CustomizationLoading {...dish} />;
  return <Redirect href={menu} />;
}

/**
 * Whether the cart has a dish; undefined while that is unknown. The known cart may lack a dish that another window has
 * added, so only the order API can tell that it is gone.
 */
function useIsInCart(lineItemId: string): boolean | undefined {
  const client = useClient();
  const [{ data }] = useCartQuery();
  // The first answer stays, because after the change the order API may give the dish a new id.
  const [answer, setAnswer] = useState<{ lineItemId: string; isInCart: boolean }>();

  useEffect(() => {
    askNetworkInTime<CartQuery>(client, CartDocument).then(({ data: newest, error }) => {
      // When the cart can't be read, the dish is loaded anyway. That shows whether it still exists.
      setAnswer({ lineItemId, isInCart: checkIfUnanswered(error) || checkIfListed(newest, lineItemId) });
    });
  }, [client, lineItemId]);

  if (answer?.lineItemId === lineItemId) return answer.isInCart;
  return checkIfListed(data, lineItemId) || undefined;
}

const checkIfListed = (data: CartQuery | undefined, lineItemId: string) =>
  data?.cart?.lineItems.some(({ id }) => id === lineItemId) ?? false;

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
