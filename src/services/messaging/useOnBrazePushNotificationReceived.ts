import { onPushMessage, type PushMessage } from './pushMessages';

/** The key in a message's extras with the status of one of the customer's orders. */
export const NOTIFICATION_EXTRA_ORDER_STATUS_KEY = 'order_status';

export const OrderStatus = { InStoreCompleted: 'IN_STORE_COMPLETED' } as const;

interface Options {
  onPushNotificationReceived: (message: PushMessage) => void;
}

/** Gives a function for an effect: it starts to listen, and returns the function that stops. */
export function useOnBrazePushNotificationReceived({ onPushNotificationReceived }: Options): () => () => void {
  return () => onPushMessage(onPushNotificationReceived);
}
