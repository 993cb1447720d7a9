import { useState } from 'react';
import { type IntlShape, useIntl } from 'react-intl';
import { type CombinedError, useClient } from 'urql';

import { type NoticeBannerEntry, useNoticeBannersStackContext } from '@/plinth/notices';

import { type BagChange, type BagChangeEnd, getBagQueue } from './bagQueue';
import type { CartMutationName } from './cartMachine';
import { useCartControls } from './useCartMachine';

type Results = Record<string, CartMutationResult | null>;

interface ChangeCartOptions {
  /** Also a refusal without a reason gets a notice. */
  shouldTellAll?: boolean;
}

/**
 * Gives a function that has a change of the cart made in its turn. Controls are locked from the moment that it is asked
 * for, and a failure gets its notice.
 */
export function useChangeCart(options?: ChangeCartOptions) {
  const client = useClient();
  const { executeCartMutation } = useCartControls();
  const showErrorNotice = useCartMutationErrorNotice(options);
  const showNetworkErrorNotice = useNetworkErrorNotice();
  const [runningChanges, setRunningChanges] = useState(0);

  async function changeCart<Data extends Results>(
    mutationName: CartMutationName,
    change: BagChange,
  ): Promise<BagChangeEnd<Data>> {
    setRunningChanges((count) => count + 1);
    const end = await executeCartMutation(() => getBagQueue(client).run<Data>(change), mutationName);
    setRunningChanges((count) => count - 1);
    if (end.happened) return end;
    for (const result of Object.values(end.data ?? {})) showErrorNotice(result);
    showNetworkErrorNotice(end);
    return end;
  }

  return { changeCart, fetching: runningChanges > 0 };
}

/**
 * Gives a function that tells the guest why the cart stays as it was. It is called with each result: of several that
 * come together, and of one that comes when its screen is gone, a screen's state would not tell.
 */
export function useCartMutationErrorNotice({ shouldTellAll = false }: ChangeCartOptions = {}) {
  const intl = useIntl();
  const { push } = useNoticeBannersStackContext();
  return (result?: CartMutationResult | null): void => {
    if (!result) return;
    const { text, palette = 'caution' } = (noticesByResult[result.__typename] ?? otherwise)(result, intl);
    if (text) push({ text, palette });
    else if (shouldTellAll) push({ ...otherwise(result, intl), palette });
  };
}

/** The member that a change of the cart is answered with: either the changed cart, or why it stays as it was. */
interface CartMutationResult {
  __typename: string;
  message?: string;
  fieldErrors?: readonly { message: string }[];
}

type Notice = { text?: string; palette?: NoticeBannerEntry['palette'] };

const ownMessage = ({ message }: CartMutationResult): Notice => ({ text: message });

const nothing = (): Notice => ({});

const noticesByResult: Readonly<Record<string, (result: CartMutationResult, intl: IntlShape) => Notice>> = {
  AddLineItemToCartSuccess: nothing,
  EditLineItemInCartSuccess: nothing,
  RemoveFromCartSuccess: nothing,
  RestaurantMaxQuantityExceeded: ownMessage,
  RestaurantMaxDeliveryQuantityExceeded: ownMessage,
  MaxModificationsExceeded: ({ message }) => ({ text: message, palette: 'neutral' }),
  LineItemModificationsInvalidException: ownMessage,
  ValidationError: ({ fieldErrors }) => ({ text: fieldErrors?.[0]?.message }),
  ProductOutOfStock: ownMessage,
  LocationClosed: ownMessage,
  LoyaltyScanTokenExpired: (_, { formatMessage }) => ({
    text: formatMessage({ id: 'pNFp5F', defaultMessage: 'Your loyalty session is expired' }),
  }),
};

const otherwise = ({ message }: CartMutationResult, { formatMessage }: IntlShape): Notice => ({
  text:
    message || formatMessage({ id: 'D2Pe50', defaultMessage: 'Something went wrong, try again in a few moments...' }),
});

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
