import { useIntl } from 'react-intl';
import type { CombinedError } from 'urql';

import { useNoticeBannersStackContext } from '@/plinth/notices';

/** Gives a function that tells the guest of a mutation without a result: it didn't get through, or the API failed. */
export function useNetworkErrorNotice(): (answer: { error?: CombinedError }, text?: string) => void {
  const { formatMessage } = useIntl();
  const { push } = useNoticeBannersStackContext();
  return ({ error }, text) => {
    if (!error) return;
    const usualText = { id: 'GjGtah', defaultMessage: 'Something went wrong, try again in a few moments...' };
    push({ text: text ?? formatMessage(usualText), palette: 'caution' });
  };
}
