import { useIntl } from 'react-intl';

import { convertPriceToFloat } from '@/common/money/convertPriceToFloat';
import { triggerHapticNotificationFeedback } from '@/device/haptics/triggerHapticNotificationFeedback';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { getApiError } from '@/order-api/getApiError';
import type { DeliveryOrderDetailInput } from '@/order-api/schemaTypes.generated';
import { useSnapPixel } from '@/services/advertising/useSnapPixel';

import { useAddLineItemToCartMutation } from './CartMutations.generated';
import { getLineItemCustomName, getModificationsInput, type Modifications } from './cartRules';
import { useChangeCart } from './useChangeCart';
import { useDeliveryOrderInFlight } from './useDeliveryOrderInFlight';
import { useLogCartChangeCustomEvent } from './useLogCartChangeCustomEvent';

interface CartProduct {
  id: string;
  name: string;
  /** Cents. */
  cost?: number | null;
}

/** Where a delivery goes, and who takes it there; without an address id it is none. */
type DeliveryDetails = { [Field in keyof DeliveryOrderDetailInput]?: DeliveryOrderDetailInput[Field] | null };

interface AddRequest<Product> {
  product: Product;
  quantity?: number;
  modifications?: Modifications;
  deliveryDetails?: DeliveryDetails;
  customName?: string | null;
  /** Of one dish with its changes, in cents. */
  totalCost?: number;
}

interface Callbacks<Product> {
  onSuccess?: (added: { product: Product; quantity: number }) => void;
  onError?: (failure: { message?: string; product: Product }) => void;
}

function getDeliveryInput({ addressId, vendor, vendorRestaurantId, deliveryFee, tip }: DeliveryDetails = {}) {
  if (!addressId) return undefined;
  return {
    addressId,
    vendor: vendor ?? '',
    vendorRestaurantId: vendorRestaurantId ?? '',
    deliveryFee: deliveryFee ?? 0,
    tip: tip ?? 0,
  };
}

export function useAddLineItemToCart<Product extends CartProduct>({ onSuccess, onError }: Callbacks<Product> = {}) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { trackAddCart } = useSnapPixel();
  const logCartChange = useLogCartChangeCustomEvent();
  const { inFlightDeliveryOrderId, navigateToDeliveryOrderInFlightScreen } = useDeliveryOrderInFlight({
    requestPolicy: 'cache-only',
  });
  const [{ fetching }, addLineItem] = useAddLineItemToCartMutation();
  const changeCart = useChangeCart();

  async function addLineItemToCart(request: AddRequest<Product>): Promise<void> {
    const { product, quantity = 1, modifications, deliveryDetails, customName, totalCost = product.cost } = request;
    const deliveryOrderDetails = getDeliveryInput(deliveryDetails);
    if (deliveryOrderDetails && inFlightDeliveryOrderId) return navigateToDeliveryOrderInFlightScreen();

    const input = {
      productId: product.id,
      customName: getLineItemCustomName({ customName, productName: product.name }),
      quantity,
      ...getModificationsInput(modifications),
      deliveryOrderDetails,
    };
    const { data, error } = await changeCart('add-line-item', () => addLineItem({ input }));
    const result = data?.addLineItemToCart;

    if (result?.__typename === 'AddLineItemToCartSuccess') {
      logCartChange({ action: 'ADD', cart: result.cart, productName: product.name });
      const priceInDollars = totalCost ? convertPriceToFloat(totalCost) : undefined;
      trackAddCart({ priceInDollars, productId: product.id, productName: product.name, quantity });
      triggerHapticNotificationFeedback();
      onSuccess?.({ product, quantity });
      return;
    }

    const message = result && 'message' in result ? result.message : undefined;
    const usualText = formatMessage({
      id: '13naYM',
      defaultMessage: 'Something went wrong, try again in a few moments...',
    });
    track('add_to_bag.failed', { userError: message ?? usualText, systemError: getApiError(error) });
    onError?.({ message, product });
  }

  return { addLineItemToCart, fetching };
}
