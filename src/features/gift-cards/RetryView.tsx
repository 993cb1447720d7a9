import { useIntl } from 'react-intl';

import { AccountFailure } from '@/features/account/AccountFailure';

export function RetryView({ onRetry }: { onRetry: () => void }) {
  const { formatMessage } = useIntl();
  const retryLabel = formatMessage({ id: 'gift-cards.retry', defaultMessage: 'Retry' });
  return <AccountFailure retryLabel={retryLabel} onRetry={onRetry} />;
}
