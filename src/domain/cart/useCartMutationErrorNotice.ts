import { useIntl } from 'react-intl';

import { useNoticeBannersStackContext } from '@/plinth/notices';

import { type CartMutationResult, getCartMutationNotice } from './getCartMutationNotice';

/**
 * Gives a function that tells the guest why the cart stays as it was. It is called with each result: of several that
 * come together, and of one that comes when its screen is gone, a screen's state would not tell.
 */
export function useCartMutationErrorNotice(): (result?: CartMutationResult | null) => void {
  const intl = useIntl();
  const { push } = useNoticeBannersStackContext();
  return (result) => {
    const notice = result && getCartMutationNotice(result, intl);
    if (notice) push(notice);
  };
}
