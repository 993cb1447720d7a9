import { type IntlShape, useIntl } from 'react-intl';
import type { OperationResult } from 'urql';

import { type NoticeBannerEntry, useNoticeBannersStackContext } from '@/plinth/notices';

import type { CartMutationName } from './cartMachine';
import { useCartMachine } from './useCartMachine';
import { useNetworkErrorNotice } from './useNetworkErrorNotice';

type Results = Record<string, CartMutationResult | null>;

/** Gives a function that runs a mutation of the cart: controls are locked meanwhile, and a failure gets its notice. */
export function useChangeCart() {
  const { executeCartMutation } = useCartMachine();
  const showErrorNotice = useCartMutationErrorNotice();
  const showNetworkErrorNotice = useNetworkErrorNotice();

  return async <Data extends Results>(
    mutationName: CartMutationName,
    startMutation: () => Promise<OperationResult<Data>>,
  ): Promise<OperationResult<Data>> => {
    const answer = await executeCartMutation(startMutation, mutationName);
    for (const result of Object.values(answer.data ?? {})) showErrorNotice(result);
    showNetworkErrorNotice(answer);
    return answer;
  };
}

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

/** What a guest is told about the result; nothing when it speaks for itself. */
function getCartMutationNotice(result: CartMutationResult, intl: IntlShape): NoticeBannerEntry | undefined {
  const { text, palette = 'caution' } = (noticesByResult[result.__typename] ?? otherwise)(result, intl);
  return text ? { text, palette } : undefined;
}
