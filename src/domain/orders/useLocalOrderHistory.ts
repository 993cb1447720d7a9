import { useAsyncStorage } from '@/device/storage/useAsyncStorage';

import { LOCAL_ORDER_HISTORY_KEY, localOrderHistory, parseLocalOrders } from './localOrderHistory';

/** The last orders placed on this device, whoever placed them. */
export function useLocalOrderHistory() {
  const [text] = useAsyncStorage(LOCAL_ORDER_HISTORY_KEY);
  return {
    orderHistory: parseLocalOrders(text),
    addToLocalOrderHistory: localOrderHistory.add,
    updateLocalOrderHistory: localOrderHistory.update,
  };
}
