import { useContentfulContentTypeEntry } from '@/domain/content/useContentfulContentTypeEntry';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { usePostOrder } from '@/domain/orders/usePostOrder';
import { useIsLoggedIn } from '@/domain/session/useIsLoggedIn';
import { useIsLoggingIn } from '@/domain/session/useIsLoggingIn';

import { getHomeContent, type HomeSection } from './getHomeContent';
import { useFallbackHomeContent } from './useFallbackHomeContent';

type HomeEntry = Record<'loggedOut' | 'preOrder' | 'postOrder', HomeSection>;

/** What the brand says to this guest now: to a stranger, to a customer, or to one who has just ordered. */
export function useHomeContent() {
  const isAlternative = useFeatureFlag('DEZO-4917-order-alternative-home-content-enabled');
  const { data, fetching } = useContentfulContentTypeEntry<HomeEntry>({
    contentType: isAlternative ? 'orderHomeAlternativeV2Container' : 'orderHomeV2Container',
    // The sections, and the pictures in them.
    include: 2,
  });
  const fallback = useFallbackHomeContent();
  const isLoggedIn = useIsLoggedIn();
  const isLoggingIn = useIsLoggingIn();
  const { hasPlacedOrder, isPostOrder, isLoadingPostOrder } = usePostOrder('cache-first');

  const signedInMoment = isPostOrder ? 'postOrder' : 'preOrder';
  const moment = isLoggedIn ? signedInMoment : 'loggedOut';
  return {
    homeContent: getHomeContent(data?.fields[moment], fallback),
    isFetchingHomeContent: fetching || isLoadingPostOrder || isLoggingIn,
    hasPlacedOrder,
  };
}
