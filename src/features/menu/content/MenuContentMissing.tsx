import { useIsFocused, useRouter } from 'expo-router';
import { useIntl } from 'react-intl';

import { useResetLastInteractedMenuStore } from '@/domain/store/lastInteractedStore';
import { NotFoundView } from '@/ui/not-found/NotFoundView';

import { MenuContentLoading } from './MenuContentLoading';

/** For a screen without a menu. Only the screen in front reports that, as others don't load their menus. */
export function MenuContentMissing({ isFetching }: { isFetching: boolean }) {
  const isFocused = useIsFocused();
  return isFetching || !isFocused ? <MenuContentLoading /> : <MenuContentError />;
}

/** Tells the guest that there is no menu, and makes the app forget this store. */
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
