import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useResponsive } from '@/plinth/theme';

/** Guests who come from there know what they are looking for. */
const knowingReferrers = ['bag', 'reorder-confirm-location'];

/** Whether a phone's menu has the list of its categories before it, and whether that is open: it is at first. */
export function useTopDownCategories() {
  const { category, referrer = '' } = useLocalSearchParams<{ category?: string; referrer?: string }>();
  const isEnabled = useFeatureFlag('DEZO-3094-menu-top-down-categories-enabled');
  const { isXS } = useResponsive().currentBreakpoint;
  const [hadCategory] = useState(Boolean(category));
  const isOffered = isEnabled && isXS && !hadCategory && !knowingReferrers.includes(referrer);
  const [isVisible, setIsVisible] = useState(isOffered);
  return {
    isOffered,
    isVisible: isOffered && isVisible,
    show: () => setIsVisible(true),
    hide: () => setIsVisible(false),
  };
}
