import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { NotFoundContent, notFoundContent } from '@/ui/not-found/NotFoundParts';

/** In place of what could not be read: that must not look as if there were nothing. */
export function RetryView({ onRetry }: { onRetry: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <View style={notFoundContent}>
      <NotFoundContent
        title={formatMessage({ id: 'account.failure.title', defaultMessage: 'This didn’t load' })}
        description={formatMessage({
          id: 'account.failure.description',
          defaultMessage: 'Nothing is lost. Please check your connection and try again.',
        })}
        btnLabel={formatMessage({ id: 'gift-cards.retry', defaultMessage: 'Retry' })}
        onBtnPress={onRetry}
      />
    </View>
  );
}
