import type { IntlShape } from 'react-intl';

import type { NoticeBannerEntry } from '@/plinth/notices';

/** The member that a change of the cart is answered with: either the changed cart, or why it stays as it was. */
export interface CartMutationResult {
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
export function getCartMutationNotice(result: CartMutationResult, intl: IntlShape): NoticeBannerEntry | undefined {
  const { text, palette = 'caution' } = (noticesByResult[result.__typename] ?? otherwise)(result, intl);
  return text ? { text, palette } : undefined;
}
