import { useIsFocused } from 'expo-router';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useIsLoggedIn } from '@/domain/session/authState';

import { type MenuReorderRailOrdersQuery, useMenuReorderRailOrdersQuery } from './MenuReorderRail.generated';

type RecentOrder = Extract<MenuReorderRailOrdersQuery['ordersV2'], { orders: unknown }>['orders'][number];

export type RailLineItem = RecentOrder['lineItems'][number] & { order: RecentOrder };

const input = { take: 10, page: 1 };
const MOST_DISHES = 6;

/** The customer's recent dishes that this restaurant can make, the latest first. */
export function useMenuReorderRailOrders(restaurantId: string) {
  const isEnabled = useFeatureFlag('DEZO-5095-order-reorder-rail-on-menu-enabled');
  const isLoggedIn = useIsLoggedIn();
  const isFocused = useIsFocused();
  const [{ data, fetching }] = useMenuReorderRailOrdersQuery({
    variables: { input, restaurantId: Number.parseInt(restaurantId, 10) || 0 },
    requestPolicy: 'cache-and-network',
    pause: !isEnabled || !isLoggedIn || !isFocused,
  });

  const answer = isEnabled && isLoggedIn ? data?.ordersV2 : undefined;
  const orders = answer?.__typename === 'OrdersResponseSuccess' ? answer.orders : [];
  const lineItems: RailLineItem[] = orders.flatMap((order) => order.lineItems.map((item) => ({ ...item, order })));
  return {
    /** False while a refresh runs in the background. */
    isFetchingMostRecentOrders: fetching && !data,
    mostRecentOrder: orders[0],
    mostRecentLineItems: lineItems.filter((item) => item.canReorderAtRestaurant).slice(0, MOST_DISHES),
  };
}
