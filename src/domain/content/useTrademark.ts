import { useIntl } from 'react-intl';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';

/** The trademark line: as the content entry of the footer's links words it, where it does; nothing when switched off. */
export function useTrademark(editedText?: string | null): string | undefined {
  const intl = useIntl();
  const isEnabled = useFeatureFlag('dezo-4044-enable-trademark');
  if (!isEnabled) return undefined;
  return (
    editedText ||
    intl.formatMessage({ id: 'KR6QJV', defaultMessage: 'Ostrel™ and DI Roruvud™ are trademarks of Ostrel.' })
  );
}
