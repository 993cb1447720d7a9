import { useTelemetry } from '@/domain/telemetry/useTelemetry';

import { requestInAppReview, reviewLogger } from './requestInAppReview';
import { useLocalOrderHistory } from './useLocalOrderHistory';

/** The device's history ends at 12 orders: after those the count stands still beyond the last milestone. */
const milestones = [3, 6, 12];

/** Gives what to run right after an order: now and then, a customer without complaints is asked for a review. */
export function useInAppReview(): () => void {
  const { track } = useTelemetry();
  const { orderHistory } = useLocalOrderHistory();

  return () => {
    // The order was placed a moment ago: the history as last drawn doesn't hold it yet.
    const orderCount = orderHistory.length + 1;
    const incorrectOrderCount = !milestones.includes(orderCount);
    const hasLowRatingOrder = orderHistory.some(({ hasLowRating }) => hasLowRating);
    reviewLogger.info(`Local order history will have ${orderCount} orders`);
    reviewLogger.info(`${hasLowRatingOrder ? 'Some' : 'No'} orders have low rating`);

    if (incorrectOrderCount || hasLowRatingOrder) {
      track('in_app_review', { orderCount, incorrectOrderCount, hasLowRatingOrder });
    } else {
      requestInAppReview(track);
    }
  };
}
