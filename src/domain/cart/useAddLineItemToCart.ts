/*
 * Adds a dish to the cart and reports how that ended. A request with a delivery address first
 * passes the check for a delivery in flight; then the change goes through useChangeCart, which is
 * given the tests for whether it happened and whether the cart at its turn is welcome. The outcome
 * leads to one of the callbacks, with tracking on success and failure, or to none when the
 * delivery check refuses.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';

import { convertPriceToFloat } from '@/common/money/convertPriceToFloat';
import { triggerHapticNotificationFeedback } from '@/device/haptics/triggerHapticNotificationFeedback';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { getApiError } from '@/order-api/getApiError';
import { useSnapPixel } from '@/services/advertising/snapPixel';
import { AddLineItemToCartDocument, type AddLineItemToCartMutation } from './CartMutations.generated';
import { type Cart, checkIfAdded } from './cartChecks';
import {
  type DeliveryDetails,
  getDeliveryInput,
  getLineItemCustomName,
  getModificationsInput,
  type Modifications,
} from './cartRules';
import { checkIfElsewhere } from './describeCart';
import { useChangeCart } from './useChangeCart';
import { useOpenDeliveryInFlight } from './useDeliveryOrderInFlight';
import { useLogCartChangeCustomEvent } from './useLogCartChangeCustomEvent';

interface CartProduct {
  id: string;
  name: string;
  /** The price in cents. */
  cost?: number | null;
}

/**
 * Only the product is required. Without a deliveryDetails address, the dish is added as for
 * pickup.
 */
interface AddRequest<Product> {
  product: Product;
  quantity?: number;
  modifications?: Modifications;
  deliveryDetails?: DeliveryDetails;
  customName?: string | null;
  /** The price of one dish with its changes, in cents. */
  totalCost?: number;
  /**
   * The restaurant of the dish's menu. The order API would empty a cart from elsewhere. With this slug, the cart stays
   * and `onHeldBack` is called. A menu then asks whether the dishes shall move, others use `useHeldBackNotice`.
   */
  restaurantSlug?: string;
}

interface Callbacks<Product> {
  onSuccess?: (added: { product: Product; quantity: number }) => void;
  /**
   * The message is the API's own and may be missing, so the caller needs a text for that case.
   */
  onError?: (failure: { message?: string; product: Product }) => void;
  onHeldBack?: (cart: Cart) => void;
}

/**
 * Generic over the product, so that the callbacks get back the caller's own type with all its
 * fields.
 */
export function useAddLineItemToCart<Product extends CartProduct>({
  onSuccess,
  onError,
  onHeldBack,
}: Callbacks<Product> = {}) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { trackAddCart } = useSnapPixel();
  const logCartChange = useLogCartChangeCustomEvent();
  const openDeliveryInFlight = useOpenDeliveryInFlight();
  const { changeCart, fetching } = useChangeCart();
  const [isFindingDelivery, setIsFindingDelivery] = useState(false);

  async function addLineItemToCart(request: AddRequest<Product>): Promise<void> {
    // The defaults apply to undefined only. totalCost falls back to the product's plain price,
    // which leaves out the cost of any changes to the dish.
    const { product, quantity = 1, modifications, customName, totalCost = product.cost, restaurantSlug } = request;
    const deliveryOrderDetails = getDeliveryInput(request.deliveryDetails);
    if (deliveryOrderDetails) {
      // The flag counts as fetching, so the caller stays busy during this step, before changeCart
      // has started.
      setIsFindingDelivery(true);
      const isRefused = await openDeliveryInFlight();
      setIsFindingDelivery(false);
      // No callback runs here: the cart wasn't touched, and nothing failed.
      if (isRefused) return;
    }

    const input = {
      productId: product.id,
      customName: getLineItemCustomName({ customName, productName: product.name }),
      quantity,
      ...getModificationsInput(modifications),
      deliveryOrderDetails,
    };
    // Without a slug there is no menu to compare with, so the dish is added to whatever cart there
    // is.
    const menu = restaurantSlug && { restaurantSlug, isDelivery: deliveryOrderDetails !== undefined };
    // The cart is checked when the change gets its turn, as earlier changes may have altered it by
    // then. For example, a filled pickup cart holds back a dish from a delivery menu, even at the
    // same restaurant, while an empty cart takes any dish.
    const { outcome, happened, data, error, cart } = await changeCart<AddLineItemToCartMutation>('add-line-item', {
      document: AddLineItemToCartDocument,
      variables: { input },
      checkIfHappened: checkIfAdded(input),
      checkIfWelcome: menu ? (cartAtTurn) => !checkIfElsewhere(cartAtTurn, menu) : undefined,
    });
    // Neither a success nor an error: the caller gets the cart that stood in the way and decides
    // what to do next.
    if (outcome === 'held-back') return onHeldBack?.(cart);

    // Decided by happened rather than by the answer's data, so this comes before any look at the
    // result or the error.
    if (happened) {
      if (cart) logCartChange({ action: 'ADD', cart, productName: product.name });
      // A price that is missing or 0 is left out. It is the price of one dish, with the quantity
      // passed beside it.
      const priceInDollars = totalCost ? convertPriceToFloat(totalCost) : undefined;
      trackAddCart({ priceInDollars, productId: product.id, productName: product.name, quantity });
      triggerHapticNotificationFeedback();
      onSuccess?.({ product, quantity });
      return;
    }

    const result = data?.addLineItemToCart;
    // Not every member of the result union has a message, hence the check before reading it.
    const message = result && 'message' in result ? result.message : undefined;
    const usualText = formatMessage({
      id: '13naYM',
      defaultMessage: 'Something went wrong, try again in a few moments...',
    });
    // Tracking gets the usual text when the API gave no message, whereas onError gets undefined
    // and can tell the two cases apart.
    track('add_to_bag.failed', { userError: message ?? usualText, systemError: getApiError(error) });
    onError?.({ message, product });
  }

  return { addLineItemToCart, fetching: fetching || isFindingDelivery };
}
