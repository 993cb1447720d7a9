import { useIsFocused } from 'expo-router';
import { useEffectEvent, useLayoutEffect, useRef } from 'react';

import { useCart } from '@/domain/cart/useCart';
import { useNavigateToMenu } from '@/domain/navigation/useNavigateToMenu';

/** Opens the menu when the guest has put a linked dish into the bag and comes back to this screen. */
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
  // A layout effect runs before the guest sees the screen again.
  useLayoutEffect(() => {
    if (!isFocused) return;
    comeBack();
    return () => leave();
  }, [isFocused]);
}
