import { useRouter } from 'expo-router';
import { useIntl } from 'react-intl';

import { useResetLastInteractedMenuStore } from '@/domain/store/useResetLastInteractedMenuStore';
import { NotFoundView } from '@/ui/not-found/NotFoundView';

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
