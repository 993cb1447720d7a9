import { useIsLoggedIn } from '@/domain/session/authState';

import { useInStoreOrderLastPendingFeedbackQuery } from './inStorePendingFeedback.generated';

/** The in-store order that waits for a rating, if another screen has already fetched it. */
export function useCachedInStoreOrderPendingFeedback() {
  const isLoggedIn = useIsLoggedIn();
  const [{ data }] = useInStoreOrderLastPendingFeedbackQuery({ requestPolicy: 'cache-only', pause: !isLoggedIn });
  // A paused query keeps its last answer, even after a log-out.
  const order = isLoggedIn ? data?.inStoreOrderLastPendingFeedback : undefined;
  return { inStoreOrderId: order?.id, inStoreOrderWantedTime: order?.wantedTime };
}
