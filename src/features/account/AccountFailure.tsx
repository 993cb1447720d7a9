import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { NotFoundContent, notFoundContent } from '@/ui/not-found/NotFoundParts';

/** Is shown when data couldn't be read, because an empty page would look as if there were none. */
export function AccountFailure({ retryLabel, onRetry }: { retryLabel?: string; onRetry: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <View style={notFoundContent}>
      <NotFoundContent
        title={formatMessage({ id: 'account.failure.title', defaultMessage: 'This didn’t load' })}
        description={formatMessage({
          id: 'account.failure.description',
          defaultMessage: 'Nothing is lost. Please check your connection and try again.',
        })}
        btnLabel={retryLabel ?? formatMessage({ id: 'account.failure.retry', defaultMessage: 'Try again' })}
        onBtnPress={onRetry}
      />
    </View>
  );
}
