import type { Client, RequestPolicy } from 'urql';

import {
  OrdersV2ForLocationWithDisclosureDocument,
  type OrdersV2ForLocationWithDisclosureQuery,
} from '../documents/RecentLocations.generated';

const input = { page: 1, take: 10, includeCanceledOrders: true, includePlacedOrders: true };

/** The customer's last orders, the newest first. Never for a guest: the refusal would end the guest's session. */
export async function askForRecentOrders(client: Client, requestPolicy: RequestPolicy = 'network-only') {
  const { data } = await client.query<OrdersV2ForLocationWithDisclosureQuery>(
    OrdersV2ForLocationWithDisclosureDocument,
    { input },
    { requestPolicy },
  );
  const orders = data?.ordersV2 && 'orders' in data.ordersV2 ? data.ordersV2.orders : [];
  return orders.filter((order) => order !== null);
}

export type RecentOrder = Awaited<ReturnType<typeof askForRecentOrders>>[number];
