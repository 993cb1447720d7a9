import { useIsLoggedIn } from '@/domain/session/authState';

import { useInStoreOrderLastPendingFeedbackQuery } from './inStorePendingFeedback.generated';

/** The order from a restaurant that waits to be rated, as far as a screen has asked for it before. */
export function useCachedInStoreOrderPendingFeedback() {
  const isLoggedIn = useIsLoggedIn();
  const [{ data }] = useInStoreOrderLastPendingFeedbackQuery({ requestPolicy: 'cache-only', pause: !isLoggedIn });
  // A paused query keeps its last answer, also when the customer has gone.
  const order = isLoggedIn ? data?.inStoreOrderLastPendingFeedback : undefined;
  return { inStoreOrderId: order?.id, inStoreOrderWantedTime: order?.wantedTime };
}
