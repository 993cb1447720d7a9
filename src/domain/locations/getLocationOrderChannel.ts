/*
 * Derives the order channel from two flags: delivery wins over outpost, and pickup is what
 * remains.
 */
import type { OrderChannel } from '@/domain/store/OrderChannel';

import type { LocationResult } from './LocationResult';

export function getLocationOrderChannel({
  isDelivery,
  isOutpost,
}: Pick<LocationResult, 'isDelivery' | 'isOutpost'>): OrderChannel {
  if (isDelivery) return 'delivery';
  return isOutpost ? 'outpost' : 'pickup';
}
