import { useEffect, useState } from 'react';
import { type IntlShape, type MessageDescriptor, useIntl } from 'react-intl';
import { type CombinedError, useClient } from 'urql';

import { useIsLoggedIn } from '@/domain/session/authState';
import { checkIfDidAuthError } from '@/order-api/errors/errorChecks';
import { checkIfLost } from '@/order-api/requests';
import { type NoticeBannerEntry, useNoticeBannersStackContext } from '@/plinth/notices';
import type { Cart } from './cartChecks';
import type { CartMutationName } from './cartMachine';
import { type CartChange, type CartChangeEnd, getCartQueue } from './cartQueue';
import { checkIfDelivered } from './describeCart';
import { useCartControls } from './useCartMachine';

/** Marks the notices that only ask to try again. They go with the next change; those that say more stay to be read. */
export const CART_FAILURE_ID = 'cart.change-failure';

type Results = Record<string, CartMutationResult | null>;

interface ChangeCartOptions {
  /** For the bag's own changes: every refusal gets a notice, with the order API's own message if there is one. */
  shouldTellAll?: boolean;
  /** How long a refusal shows, in ms. Without this, its length decides. */
  autoHideTimeout?: number;
}

/**
 * Gives a function that changes the cart through the queue. It locks the controls at once, and shows a notice after a
 * failure.
 */
export function useChangeCart(options?: ChangeCartOptions) {
  const client = useClient();
  const { remove } = useNoticeBannersStackContext();
  const { executeCartMutation } = useCartControls();
  const showErrorNotice = useCartMutationErrorNotice(options);
  const showNetworkErrorNotice = useNetworkErrorNotice();
  const [runningChanges, setRunningChanges] = useState(0);

  async function changeCart<Data extends Results>(
    mutationName: CartMutationName,
    change: CartChange,
  ): Promise<CartChangeEnd<Data>> {
    remove(CART_FAILURE_ID);
    setRunningChanges((count) => count + 1);
    const end = await executeCartMutation(() => getCartQueue(client).run<Data>(change), mutationName);
    setRunningChanges((count) => count - 1);
    if (end.happened) return end;
    for (const result of Object.values(end.data ?? {})) showErrorNotice(result);
    showNetworkErrorNotice(end, dishOutcomeUnknown);
    return end;
  }

  return { changeCart, fetching: runningChanges > 0 };
}

/**
 * Gives a function that tells the guest why the cart hasn't changed. It is called with each result, because a screen's
 * state would miss results that come together or after the screen has closed.
 */
export function useCartMutationErrorNotice({ shouldTellAll = false, autoHideTimeout }: ChangeCartOptions = {}) {
  const intl = useIntl();
  const { replace } = useNoticeBannersStackContext();
  return (result?: CartMutationResult | null): void => {
    if (!result) return;
    const describe = (!shouldTellAll && noticesByResult[result.__typename]) || otherwise;
    const { text, palette = 'caution' } = describe(result, intl);
    if (!text) return;
    // The next try often brings the same refusal, which needn't be read twice.
    replace({ id: text, text, palette, autoHideTimeout });
  };
}

/** The answer to a change of the cart: either the changed cart, or the reason for a refusal. */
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
  ValidationError: ({ fieldErrors, message }) => ({ text: fieldErrors?.[0]?.message || message }),
  ProductOutOfStock: ownMessage,
  LocationClosed: ownMessage,
  LoyaltyScanTokenExpired: (_, { formatMessage }) => ({
    text: formatMessage({ id: 'pNFp5F', defaultMessage: 'Your loyalty session is expired' }),
  }),
};

const otherwise = ({ message, fieldErrors }: CartMutationResult, { formatMessage }: IntlShape): Notice => ({
  text:
    message ||
    fieldErrors?.[0]?.message ||
    formatMessage({ id: 'D2Pe50', defaultMessage: 'Something went wrong, try again in a few moments...' }),
});

/** For a change that hasn't come about, and can't any more. */
export const changeFailed = {
  id: 'GjGtah',
  defaultMessage: 'Something went wrong, try again in a few moments...',
};

const signedOut = { id: 'cart.signedOut', defaultMessage: 'You have been signed out.' };

/** For a change whose answer got lost: it may still come about. */
export const dishOutcomeUnknown = {
  id: 'cart.dishOutcomeUnknown',
  defaultMessage: 'We have not heard back about this dish. Please look at your bag before you try again.',
};

/**
 * Gives a function that shows a notice when a request has no result. A change may come about all the same, so its
 * callers also pass the text for a lost answer.
 */
export function useNetworkErrorNotice(): (answer: { error?: CombinedError }, lostText?: MessageDescriptor) => void {
  const { formatMessage } = useIntl();
  const { replace } = useNoticeBannersStackContext();
  // The function keeps the value from when the request began. By its end, a refused customer is a guest.
  const wasLoggedIn = useIsLoggedIn();
  return ({ error }, lostText) => {
    if (!error) return;
    const isLost = lostText && checkIfLost(error);
    const id = (isLost && lostText.id) || CART_FAILURE_ID;
    const refusal = wasLoggedIn && checkIfDidAuthError(error) ? signedOut : changeFailed;
    replace({ id, text: formatMessage(isLost ? lostText : refusal), palette: 'caution' });
  };
}

/** Gives a function that says why a dish was held back. Menus ask instead whether the bag shall move to them. */
export function useHeldBackNotice(): (cart: Cart) => void {
  const { formatMessage } = useIntl();
  const { replace } = useNoticeBannersStackContext();
  return (cart) => {
    if (!cart) return;
    const text = {
      id: 'cart.heldBack',
      defaultMessage:
        'Nothing was added, because your bag is for {place, select, delivery {delivery from} outpost {the Outpost at} other {pickup at}} {restaurant}.',
    };
    const { name: restaurant, isOutpost } = cart.restaurant;
    const place = checkIfDelivered(cart) ? 'delivery' : isOutpost && 'outpost';
    const values = { place, restaurant };
    replace({ id: CART_FAILURE_ID, text: formatMessage(text, values), palette: 'caution' });
  };
}

const ADDED_ID = 'cart.dish-added';

/** Removes the confirmation as its caller opens, which shows the dish itself. */
export function useAddedNoticeRemoval(): void {
  const { remove } = useNoticeBannersStackContext();
  useEffect(() => remove(ADDED_ID), [remove]);
}

/** Gives a function that confirms a new dish in the cart. Each dish takes the place of the one before. */
export function useAddedNotice(): (text: string, autoHideTimeout?: number) => void {
  const { replace } = useNoticeBannersStackContext();
  return (text, autoHideTimeout = 2500) => {
    replace({ id: ADDED_ID, text, palette: 'success', autoHideTimeout });
  };
}
