import { logger } from '@/common/logger/logger';
import { getStoredText } from '@/device/storage/getStoredText';
import { setStoredText } from '@/device/storage/setStoredText';

export interface LocalOrder {
  orderId: string;
  /** Below 4 stars; absent until the customer has rated the order. */
  hasLowRating?: boolean;
}

export const LOCAL_ORDER_HISTORY_KEY = 'local_order_history';
const MOST_ORDERS = 12;

const SCOPE = 'LOCAL_ORDER_HISTORY';
const log = logger.extend(SCOPE);
logger.disable(SCOPE);

/** A text that holds no list counts as no orders; the next write replaces it. */
export function parseLocalOrders(text: string | null): LocalOrder[] {
  try {
    const orders: unknown = JSON.parse(text ?? '');
    return Array.isArray(orders) ? orders : [];
  } catch {
    return [];
  }
}

/** Reads the history anew for each write, so that nobody's order or rating gets lost. */
export const localOrderHistory = {
  add(order: LocalOrder): void {
    const previous = parseLocalOrders(getStoredText(LOCAL_ORDER_HISTORY_KEY));
    const others = previous.filter(({ orderId }) => orderId !== order.orderId);
    const orders = [...others.slice(1 - MOST_ORDERS), order].sort((a, b) => a.orderId.localeCompare(b.orderId));
    const text = JSON.stringify(orders);
    log.info('Updating with …', text, order, previous);
    setStoredText(LOCAL_ORDER_HISTORY_KEY, text);
  },
  /** Changes an order that is known, and adds none. */
  update(order: LocalOrder): void {
    const orders = parseLocalOrders(getStoredText(LOCAL_ORDER_HISTORY_KEY));
    if (orders.some(({ orderId }) => orderId === order.orderId)) localOrderHistory.add(order);
  },
};
