import { logger } from '@/common/logger/logger';
import { loadStoreReview } from '@/device/loadStoreReview';
import { getStoredText, setStoredText, useAsyncStorage } from '@/device/storage/storage';
import { customerNotes } from '@/domain/customer/customerNotes';
import { type Telemetry, useTelemetry } from '@/domain/telemetry/telemetry';

/** The device stores at most 12 orders. With more, the count stays above the last milestone. */
const milestones = [3, 6, 12];

/** Gives a function to call after each order. Now and then, it asks a satisfied customer for a review. */
export function useInAppReview(): () => void {
  const { track } = useTelemetry();
  const { orderHistory } = useLocalOrderHistory();

  return () => {
    // The order was placed a moment ago, so `orderHistory` doesn't hold it yet.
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

/** The last orders on this device. A log-out clears them. */
export function useLocalOrderHistory() {
  const [text] = useAsyncStorage(customerNotes.orderHistory);
  return {
    orderHistory: parseLocalOrders(text),
    checkIfInLocalOrderHistory: localOrderHistory.has,
    addToLocalOrderHistory: localOrderHistory.add,
    updateLocalOrderHistory: localOrderHistory.update,
  };
}

const SCOPE = 'IN_APP_REVIEW';

const reviewLogger = logger.extend(SCOPE);

logger.enable(SCOPE);

/** Asks the platform to show its prompt for a review, which it may decline. This never throws. */
async function requestInAppReview(track: Telemetry['track']): Promise<void> {
  try {
    const storeReview = await loadStoreReview();
    if (!storeReview) {
      reviewLogger.warn('Not Loaded');
      return track('in_app_review', { missingNativeModule: true });
    }
    if (!(await storeReview.isAvailableAsync())) {
      reviewLogger.warn('Not Available');
      return track('in_app_review', { missingOsSupport: true });
    }
    reviewLogger.info('Requesting In App Review');
    track('in_app_review', { requestedInAppReview: true });
    await storeReview.requestReview();
    reviewLogger.info('Launched');
  } catch (error) {
    reviewLogger.error('Failed to launch', error);
  }
}

interface LocalOrder {
  orderId: string;
  /** Whether the customer gave fewer than 4 stars; absent until they have rated the order. */
  hasLowRating?: boolean;
}

const MOST_ORDERS = 12;

const HISTORY_SCOPE = 'LOCAL_ORDER_HISTORY';

const log = logger.extend(HISTORY_SCOPE);

logger.disable(HISTORY_SCOPE);

/** Reads the stored orders. An invalid text counts as none, and the next write replaces it. */
function parseLocalOrders(text: string | null): LocalOrder[] {
  try {
    const orders: unknown = JSON.parse(text ?? '');
    return Array.isArray(orders) ? orders : [];
  } catch {
    return [];
  }
}

/** Writes the history. It is read again before each write, so that no order or rating gets lost. */
const localOrderHistory = {
  /** Also finds an order that another window has just added. */
  has(id: string): boolean {
    return parseLocalOrders(getStoredText(customerNotes.orderHistory)).some(({ orderId }) => orderId === id);
  },
  add(order: LocalOrder): void {
    const previous = parseLocalOrders(getStoredText(customerNotes.orderHistory));
    const others = previous.filter(({ orderId }) => orderId !== order.orderId);
    const orders = [...others.slice(1 - MOST_ORDERS), order].sort((a, b) => a.orderId.localeCompare(b.orderId));
    const text = JSON.stringify(orders);
    log.info('Updating with …', text, order, previous);
    setStoredText(customerNotes.orderHistory, text);
  },
  /** Changes a stored order. An unknown order isn't added. */
  update(order: LocalOrder): void {
    if (localOrderHistory.has(order.orderId)) localOrderHistory.add(order);
  },
};
