import { FlattenedOrderStatuses } from '../schemaTypes.generated';
import { checkIfPendingOrder } from './checkIfPendingOrder';

export type EnhancedOrderStatus = FlattenedOrderStatuses | 'pending' | 'lateOrder' | 'feedback' | 'noTrackingData';

interface OrderFacts {
  orderStatus?: FlattenedOrderStatuses | null;
  hasCart?: boolean;
  isLate?: boolean;
  isPast?: boolean;
  isPendingFeedback?: boolean;
  isTrackable?: boolean;
}

/** Folds what is known of a guest's latest order into one word; the first that fits wins. */
export function getEnhancedOrderStatus(facts: OrderFacts): EnhancedOrderStatus {
  const orderStatus = facts.orderStatus ?? FlattenedOrderStatuses.Failed;
  if (facts.hasCart) return 'pending';
  if (facts.isLate) return 'lateOrder';
  if (facts.isPendingFeedback && facts.isPast) return 'feedback';
  return facts.isTrackable || !checkIfPendingOrder(orderStatus) ? orderStatus : 'noTrackingData';
}
