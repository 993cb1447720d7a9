import { useIsFocused } from 'expo-router';

import { MenuContentError } from './MenuContentError';
import { MenuContentLoading } from './MenuContentLoading';

/** For a screen without a menu. Only one that is looked at may say that there is none: nothing is asked for another. */
export function MenuContentMissing({ isFetching }: { isFetching: boolean }) {
  const isFocused = useIsFocused();
  return isFetching || !isFocused ? <MenuContentLoading /> : <MenuContentError />;
}
