import { setStringAsync } from 'expo-clipboard';
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useClient } from 'urql';

import { attempt } from '@/device/attempt';
import { getWebsiteUrl } from '@/device/links/getWebsiteUrl';
import { openNativeShare } from '@/device/links/openNativeShare';
import { sendOnce } from '@/order-api/requests';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import { FavoriteLineItemDocument, type FavoriteLineItemMutation } from './lineItemActions.generated';

interface Favorite {
  lineItemId?: string;
  productId?: string;
  /** What it is to be from now on. */
  favorited: boolean;
}

/** Makes a dish of an order one of the customer's favorites, or takes it off them. The cache follows. */
export function useFavoriteLineItem() {
  const { formatMessage } = useIntl();
  const { push } = useNoticeBannersStackContext();
  const client = useClient();
  const [isFavoringLineItem, setIsFavoringLineItem] = useState(false);

  /** Tells whether it is so now. */
  async function handleFavoriteLineItem({ lineItemId, productId, favorited }: Favorite): Promise<boolean> {
    if (!lineItemId || !productId) return false;
    setIsFavoringLineItem(true);
    // All hearts wait for the answer, so one that never comes must not keep them.
    const { data, error } = await sendOnce<FavoriteLineItemMutation>(client, FavoriteLineItemDocument, {
      input: { favorited, lineItemId, productId },
    });
    setIsFavoringLineItem(false);
    if (!error && data?.favoriteLineItem?.__typename === 'LineItem') return true;
    const text = { id: '9OF05Q', defaultMessage: 'Something went wrong, please try again later.' };
    push({ text: formatMessage(text), palette: 'caution' });
    return false;
  }

  return { isFavoringLineItem, handleFavoriteLineItem };
}

/** Gives what hands the link of a dish to the phone's share sheet. It is on the clipboard as well. */
export function useShareLineItem() {
  const { formatMessage } = useIntl();

  function handleShareLineItem(url: string, name: string): void {
    const message = formatMessage({ id: 'd39fgO', defaultMessage: 'Check out the {name} at Ostrel!' }, { name });
    openNativeShare({ message, url, options: { subject: message } });
    attempt('Copying a link', () => setStringAsync(url));
  }

  return { handleShareLineItem };
}

/** Shows anybody the dish as the guest has it. */
export function buildShareLineItemUrl(slug: string): string {
  return getWebsiteUrl(`/share/${encodeURIComponent(slug)}`).href;
}
