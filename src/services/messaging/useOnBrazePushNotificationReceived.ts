import { onPushMessage, type PushMessage } from './pushMessages';

/** The extra of a message that says how one of the customer's orders stands. */
export const NOTIFICATION_EXTRA_ORDER_STATUS_KEY = 'order_status';

export const OrderStatus = { InStoreCompleted: 'IN_STORE_COMPLETED' } as const;

interface Options {
  onPushNotificationReceived: (message: PushMessage) => void;
}

/** Gives a function that begins to listen, and itself gives the one that ends it: made for an effect. */
export function useOnBrazePushNotificationReceived({ onPushNotificationReceived }: Options): () => () => void {
  return () => onPushMessage(onPushNotificationReceived);
}
