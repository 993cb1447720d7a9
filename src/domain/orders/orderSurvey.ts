import { parseISO } from 'date-fns/parseISO';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';

interface SurveyCustomer {
  firstName?: string | null;
  lastName?: string | null;
  email?: string | null;
  phoneNumber?: string | null;
}

interface SurveyOrder {
  orderId?: string | null;
  orderTime?: string | null;
  /** Pickup, delivery or outpost. */
  orderType?: string | null;
  restaurantEntityId?: string | number | null;
}

const serviceTypes = new Map([
  ['pickup', 'pickup'],
  ['delivery', 'delivery'],
  ['kiosk', 'dinein'],
  ['in-store', 'dinein'],
]);

/** The address of the outside survey about an order; null where there is none for it. */
export function useMomoSurveyUrl(
  customer: SurveyCustomer | null | undefined,
  order: SurveyOrder | null | undefined,
): string | null {
  const baseUrl = useFeatureFlag('dezo-4626-momo-rate-order-survey-enabled');
  const outletIds: Readonly<Record<string, unknown>> = useFeatureFlag(
    'dezo-4651-momo-poc-restaurant-entity-id-mapping',
  );
  const isForAllOrders = useFeatureFlag('dezo-5364-momo-survey-all-digital-orders-enabled');
  if (baseUrl === 'Disabled' || !order) return null;

  const { orderId, orderTime, orderType, restaurantEntityId } = order;
  const outletId = outletIds[String(restaurantEntityId ?? '')];
  const serviceType = serviceTypes.get(orderType ?? '');
  if (!outletId || !orderId || !orderTime || !serviceType) return null;
  if (serviceType !== 'dinein' && !isForAllOrders) return null;
  try {
    const url = new URL(baseUrl);
    const facts = {
      serviceType,
      outletId: String(outletId),
      name: [customer?.firstName, customer?.lastName].filter(Boolean).join(' '),
      email: customer?.email ?? '',
      phoneNumber: customer?.phoneNumber ?? '',
      orderId,
      orderTime: toMomoTimestamp(orderTime),
    };
    for (const [name, value] of Object.entries(facts)) url.searchParams.set(name, value);
    return url.href;
  } catch {
    return null;
  }
}

/** Formats a time as "2024-05-07T16:35:10Z". Without an offset, the phone's counts. An invalid text throws. */
export function toMomoTimestamp(value: string | number): string {
  const date = typeof value === 'string' ? parseISO(value) : new Date(value);
  return `${date.toISOString().slice(0, 19)}Z`;
}
