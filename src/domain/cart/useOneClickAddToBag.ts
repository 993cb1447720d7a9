import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';

import { useAddLineItemToCart } from '@/domain/cart/useAddLineItemToCart';
import type { DeliveryDetailsData } from '@/domain/menu/getDeliveryDetails';
import { type TelemetryProduct, telemetryProductFromInput } from '@/domain/telemetry/telemetryFromInput';

import type { Cart } from './cartChecks';
import { useAddedNotice } from './useChangeCart';

interface QuickProduct {
  id: string;
  name: string;
  /** The price in cents. */
  cost?: number | null;
  restaurant?: { slug: string };
}

interface OneClickOptions {
  /** The menu's restaurant, for dishes that don't name theirs. */
  restaurantSlug?: string;
  deliveryDetails?: DeliveryDetailsData | null;
  onSuccess?: (selectedProduct: TelemetryProduct) => void;
  /** `message` is undefined when the order API didn't answer. */
  onError?: (message: string | undefined) => void;
  onHeldBack?: (cart: Cart) => void;
}

/** Adds a dish to the cart without changes. It ignores further presses until the order API has answered. */
export function useOneClickAddToBag<Product extends QuickProduct>({
  restaurantSlug,
  deliveryDetails,
  onSuccess,
  onError,
  onHeldBack,
}: OneClickOptions) {
  const { formatMessage } = useIntl();
  const showAddedNotice = useAddedNotice();
  const getRestaurantSlug = ({ restaurant }: QuickProduct) => restaurant?.slug ?? restaurantSlug;
  const { addLineItemToCart } = useAddLineItemToCart<Product>({
    onSuccess({ product, quantity }) {
      onSuccess?.(telemetryProductFromInput({ ...product, quantity, location: getRestaurantSlug(product) }));
      const text = formatMessage(
        { id: 'MJtEg6', defaultMessage: '{quantity}x {product_name} added to your bag!' },
        { quantity, product_name: product.name },
      );
      showAddedNotice(text);
    },
    onError: ({ message }) => onError?.(message),
    onHeldBack,
  });
  const [isAddingProductToBag, setIsAddingProductToBag] = useState(false);
  // The card is shown as busy only after the next render. Without this, two quick presses would both count.
  const isAdding = useRef(false);

  async function addProductToBag(product: Product, quantity: number): Promise<void> {
    if (isAdding.current) return;
    isAdding.current = true;
    setIsAddingProductToBag(true);
    const place = { restaurantSlug: getRestaurantSlug(product), deliveryDetails: deliveryDetails ?? undefined };
    await addLineItemToCart({ product, quantity, ...place }).finally(() => {
      isAdding.current = false;
      setIsAddingProductToBag(false);
    });
  }

  return { addProductToBag, isAddingProductToBag };
}
