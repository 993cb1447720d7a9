import { useIsFocused } from 'expo-router';
import { useEffectEvent, useLayoutEffect, useRef } from 'react';

import { useCart } from '@/domain/cart/useCart';
import { useNavigateToMenu } from '@/domain/navigation/useNavigateToMenu';

/** Takes a guest who comes back with the dish in the bag to the menu it is from: the way of the link has ended. */
export function useMenuAfterAdding(): void {
  const isFocused = useIsFocused();
  const { cart, cartOrderType: orderType, lineItemsCount } = useCart();
  const navigateToMenu = useNavigateToMenu();
  const countWhenLeft = useRef(Number.POSITIVE_INFINITY);

  const comeBack = useEffectEvent(() => {
    if (!cart || lineItemsCount <= countWhenLeft.current) return;
    const { restaurant, deliveryOrderDetail } = cart;
    navigateToMenu({ orderType, restaurantSlug: restaurant.slug, deliveryOrderDetail });
  });
  const leave = useEffectEvent(() => {
    countWhenLeft.current = lineItemsCount;
  });
  // Before the screen is seen again.
  useLayoutEffect(() => {
    if (!isFocused) return;
    comeBack();
    return () => leave();
  }, [isFocused]);
}
