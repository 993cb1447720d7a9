import type { DeliveryOrderDetail, Order } from '../schemaTypes.generated';

/** What the time rules read of an order: queries select more or less of it. */
export interface TimedOrder extends Partial<Pick<Order, 'wantedTime'>> {
  deliveryOrderDetail?: Partial<Pick<DeliveryOrderDetail, 'estimatedDeliveryTime'>> | null;
}

/** When the order is due: a delivery as estimated, any other as wanted. */
export function getOrderTime(order: TimedOrder): string | null | undefined {
  const estimate = order.deliveryOrderDetail?.estimatedDeliveryTime;
  if (!estimate) return order.wantedTime;

  const [date, time, zone] = estimate.split(' ');
  if (!date || !time || !zone) return estimate;
  const dateTime = `${date}T${time}.000${zone.slice(0, 3)}:${zone.slice(3, 5)}`;
  return Number.isNaN(Date.parse(dateTime)) ? estimate : dateTime;
}
