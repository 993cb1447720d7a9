import type { PlacedOrder } from './order.ts';

/** The courier rides in a straight line, and is at the door on time. */
export function courierOf({ restaurant, delivery, placement }: PlacedOrder, left: Date, now: Date) {
  if (!delivery || !placement.deliveredAt) return null;
  const share = (now.getTime() - left.getTime()) / (placement.deliveredAt.getTime() - left.getTime());
  const between = (from: number, to: number) => from + (to - from) * share;
  return {
    name: 'Robin',
    phone: '9175550176',
    latitude: between(restaurant.latitude, delivery.address.latitude),
    longitude: between(restaurant.longitude, delivery.address.longitude),
  };
}
