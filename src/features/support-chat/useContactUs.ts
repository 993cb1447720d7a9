import { useIntl } from 'react-intl';

import { useContactUsHandler } from '@/domain/support/useContactUsHandler';
import { useNoticeBannersStackContext } from '@/plinth/notices';

const FAILURE_ID = 'support.contact-failure';

/** Gives a function that opens the contact to the support. A notice tells the guest when that fails. */
export function useContactUs(source: string) {
  const { formatMessage } = useIntl();
  const { replace } = useNoticeBannersStackContext();
  const { handleContactUs } = useContactUsHandler(source);
  return () =>
    handleContactUs().catch(() => {
      const text = { id: 'sw2Emc', defaultMessage: 'Something went wrong, try again in a few moments...' };
      replace({ id: FAILURE_ID, text: formatMessage(text), palette: 'caution' });
    });
}
