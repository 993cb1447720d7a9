import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';

import { useAddLineItemToCart } from '@/domain/cart/useAddLineItemToCart';
import type { DeliveryDetailsData } from '@/domain/menu/getDeliveryDetails';
import { type TelemetryProduct, telemetryProductFromInput } from '@/domain/telemetry/telemetryFromInput';

import { useAddedNotice } from './useChangeCart';

interface QuickProduct {
  id: string;
  name: string;
  /** The price in cents. */
  cost?: number | null;
}

interface OneClickOptions {
  restaurantSlug: string;
  deliveryDetails?: DeliveryDetailsData | null;
  onSuccess?: (selectedProduct: TelemetryProduct) => void;
  /** `message` is undefined when the order API didn't answer. */
  onError?: (message: string | undefined) => void;
}

/** Adds a dish to the cart without changes. It ignores further presses until the order API has answered. */
export function useOneClickAddToBag<Product extends QuickProduct>({
  restaurantSlug,
  deliveryDetails,
  onSuccess,
  onError,
}: OneClickOptions) {
  const { formatMessage } = useIntl();
  const showAddedNotice = useAddedNotice();
  const { addLineItemToCart } = useAddLineItemToCart<Product>({
    onSuccess({ product, quantity }) {
      onSuccess?.(telemetryProductFromInput({ ...product, quantity, location: restaurantSlug }));
      const text = formatMessage(
        { id: 'MJtEg6', defaultMessage: '{quantity}x {product_name} added to your bag!' },
        { quantity, product_name: product.name },
      );
      showAddedNotice(text);
    },
    onError: ({ message }) => onError?.(message),
  });
  const [isAddingProductToBag, setIsAddingProductToBag] = useState(false);
  // The card is shown as busy only after the next render. Without this, two quick presses would both count.
  const isAdding = useRef(false);

  async function addProductToBag(product: Product, quantity: number): Promise<void> {
    if (isAdding.current) return;
    isAdding.current = true;
    setIsAddingProductToBag(true);
    const request = { product, quantity, restaurantSlug, deliveryDetails: deliveryDetails ?? undefined };
    await addLineItemToCart(request).finally(() => {
      isAdding.current = false;
      setIsAddingProductToBag(false);
    });
  }

  return { addProductToBag, isAddingProductToBag };
}
