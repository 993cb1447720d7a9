import type { RequestPolicy } from 'urql';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useIsLoggedIn } from '@/domain/session/authState';

import {
  type NotificationCategoryFragment,
  useGetUserNotificationPreferencesQuery,
} from './NotificationPreferences.generated';

/** The categories that the app has words for. The order API may have others. */
export const NotificationCategoryType = { Marketing: 'marketing', OrderStatus: 'order-status' } as const;

interface Options {
  requestPolicy?: RequestPolicy;
  pause?: boolean;
}

/** Which notifications the customer wants, and how. */
export function useNotificationPreferencesState({ requestPolicy, pause = false }: Options = {}) {
  const isLoggedIn = useIsLoggedIn();
  const isFeatureEnabled = useFeatureFlag('DEZO-3674-enable-notification-preference-center');
  const isAsked = isLoggedIn && isFeatureEnabled;
  const [{ data, error, fetching, stale }, refetch] = useGetUserNotificationPreferencesQuery({
    requestPolicy,
    pause: pause || !isAsked,
  });
  const answer = isAsked ? data?.getUserNotificationPreferences : undefined;
  const preferences = answer?.__typename === 'UserNotificationPreferences' ? answer.notificationCategories : null;
  const isPushEnabled = (id: string) => preferences?.find((category) => category.id === id)?.pushSubscribe ?? false;
  return {
    loading: fetching || stale,
    error,
    refetch: () => refetch({ requestPolicy: 'cache-and-network' }),
    isOrderPushEnabled: isPushEnabled(NotificationCategoryType.OrderStatus),
    isMarketingPushEnabled: isPushEnabled(NotificationCategoryType.Marketing),
    unresolvedCategoriesNames: stale ? undefined : getUnresolvedNames(preferences ?? []),
    preferences,
  };
}

/** The names of the categories whose settings the order API can't tell now. */
function getUnresolvedNames(categories: readonly NotificationCategoryFragment[]): string | undefined {
  const unresolved = categories.filter(({ hasResolved }) => !hasResolved);
  return unresolved.map(({ displayName }) => displayName).join(', ') || undefined;
}
