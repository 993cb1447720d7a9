import { useIsFocused, useRouter } from 'expo-router';
import { useIntl } from 'react-intl';

import { useResetLastInteractedMenuStore } from '@/domain/store/lastInteractedStore';
import { NotFoundView } from '@/ui/not-found/NotFoundView';

import { MenuContentLoading } from './MenuContentLoading';

/** For a screen without a menu. Only one that is looked at may say that there is none: nothing is asked for another. */
export function MenuContentMissing({ isFetching }: { isFetching: boolean }) {
  const isFocused = useIsFocused();
  return isFetching || !isFocused ? <MenuContentLoading /> : <MenuContentError />;
}

/** There is no menu to show. The app stops leading back to it. */
export function MenuContentError() {
  const { formatMessage } = useIntl();
  const router = useRouter();
  return (
    <NotFoundView
      btnLabel={formatMessage({ id: 'qEITox', defaultMessage: 'Select another location' })}
      onBtnPress={() => router.navigate('/locations')}
      onMount={useResetLastInteractedMenuStore()}
    />
  );
}
