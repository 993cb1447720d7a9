import { useState } from 'react';
import { defineMessages, useIntl } from 'react-intl';
import { type Client, useClient } from 'urql';

import { copyText } from '@/device/copyText';
import { getWebsiteUrl } from '@/device/links/getWebsiteUrl';
import { canShare, openNativeShare } from '@/device/links/openNativeShare';
import { askAnew, sendOnce } from '@/order-api/requests';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import {
  FavoriteLineItemDocument,
  type FavoriteLineItemMutation,
  FavoriteStateDocument,
  type FavoriteStateQuery,
} from './lineItemActions.generated';

interface Favorite {
  lineItemId?: string;
  productId?: string;
  /** Whether the dish becomes a favorite; false removes it. */
  favorited: boolean;
}

const messages = defineMessages({
  failed: { id: '9OF05Q', defaultMessage: 'Something went wrong, please try again later.' },
  copied: { id: 'orders.linkCopied', defaultMessage: 'Copied link' },
  outcomeUnknown: {
    id: 'favorites.outcomeUnknown',
    defaultMessage: 'We have not heard back about your favorite. Please look at it again in a moment.',
  },
});

/** Hearts without an answer, by their dishes. They outlive the screen on which they were pressed. */
const heartsUnderWay = new WeakMap<Client, Map<string, Promise<unknown>>>();

function getHeartsUnderWay(client: Client): Map<string, Promise<unknown>> {
  const hearts = heartsUnderWay.get(client) ?? new Map();
  heartsUnderWay.set(client, hearts);
  return hearts;
}

/** A list of favorites that is read after this knows of every heart that was pressed before. */
export async function waitForHearts(client: Client): Promise<void> {
  await Promise.all(getHeartsUnderWay(client).values());
}

const HEART_FAILURE_ID = 'favorites.failure';

/** Makes a dish of an order one of the customer's favorites, or takes it off them. The cache follows. */
export function useFavoriteLineItem() {
  const { formatMessage } = useIntl();
  const { replace, remove } = useNoticeBannersStackContext();
  const client = useClient();
  const [pressedHearts, setPressedHearts] = useState(0);

  async function readFavorited(id: string): Promise<boolean | undefined> {
    const { data, error } = await askAnew<FavoriteStateQuery>(client, FavoriteStateDocument, {
      variables: { input: { id } },
    });
    const answer = error ? undefined : data?.lineItem;
    return answer?.__typename === 'LineItemSuccess' ? answer.lineItem.favorited : undefined;
  }

  /** Returns whether the change has worked. While it runs, only this dish is locked. */
  async function handleFavoriteLineItem({ lineItemId, productId, favorited }: Favorite): Promise<boolean> {
    const underWay = getHeartsUnderWay(client);
    if (!lineItemId || !productId || underWay.has(lineItemId)) return false;
    remove(HEART_FAILURE_ID);
    setPressedHearts((count) => count + 1);
    const change = sendOnce<FavoriteLineItemMutation, boolean>(
      client,
      FavoriteLineItemDocument,
      { input: { favorited, lineItemId, productId } },
      {
        checkAnswer: ({ favoriteLineItem }) => favoriteLineItem?.__typename === 'LineItem',
        // The answer may be null, also when the heart has changed.
        doubt: { ask: () => readFavorited(lineItemId), hasHappened: (now) => now === favorited, doubtsRefusal: true },
      },
    );
    underWay.set(lineItemId, change);
    const { outcome } = await change;
    underWay.delete(lineItemId);
    setPressedHearts((count) => count - 1);
    if (outcome === 'done') return true;
    const text = formatMessage(messages[outcome === 'unknown' ? 'outcomeUnknown' : 'failed']);
    replace({ id: HEART_FAILURE_ID, text, palette: 'caution' });
    return false;
  }

  return { isFavoringLineItem: pressedHearts > 0, handleFavoriteLineItem };
}

const COPY_FAILURE_ID = 'line-item-link-failure';

/** Gives a function that opens the phone's share sheet with a dish's link, and also copies the link. */
export function useShareLineItem() {
  const { formatMessage } = useIntl();
  const { push, remove } = useNoticeBannersStackContext();

  async function handleShareLineItem(url: string, name: string): Promise<void> {
    const message = formatMessage({ id: 'd39fgO', defaultMessage: 'Check out the {name} at Ostrel!' }, { name });
    const hasSheet = canShare();
    remove(COPY_FAILURE_ID);
    if (hasSheet) openNativeShare({ message, url, options: { subject: message } });
    const isCopied = await copyText(url);
    // A sheet speaks for itself.
    if (hasSheet) return;
    if (isCopied) push({ id: 'line-item-link-copied', palette: 'success', text: formatMessage(messages.copied) }, true);
    else push({ id: COPY_FAILURE_ID, palette: 'caution', text: formatMessage(messages.failed) });
  }

  return { handleShareLineItem };
}

/** The link to a dish with the guest's changes. Every person can open it. */
export function buildShareLineItemUrl(slug: string): string {
  return getWebsiteUrl(`/share/${encodeURIComponent(slug)}`).href;
}
