import { useRef } from 'react';

import { useCheckIfStillHere } from '@/device/useCheckIfStillHere';
import type { Cart } from '@/domain/cart/cartChecks';
import { useAddLineItemToCart } from '@/domain/cart/useAddLineItemToCart';
import { useCart } from '@/domain/cart/useCart';
import { useEditLineItemInCart } from '@/domain/cart/useEditLineItemInCart';
import { useRemoveLineItemFromCart } from '@/domain/cart/useRemoveLineItemFromCart';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { telemetryProductFromInput } from '@/domain/telemetry/telemetryFromInput';

import type { CustomizationCompletion } from './useCustomizationExternalActions';

interface CartOfDish {
  /** This and the next two are only for a delivery. */
  addressId?: string;
  /** The fee in cents. */
  deliveryFee?: number | null;
  vendor?: { name?: string | null; restaurantId?: string | null } | null;
  onAddLineItemToCart?: () => void;
  onEditLineItemInCart?: () => void;
  onRemoveLineItemFromCart?: () => void;
  /** Is called when the cart is elsewhere, so that the dish wasn't added. The given function tries it again. */
  onHeldBack?: (cart: Cart, addAgain: () => void) => void;
}

/** Adds a finished dish to the cart, or changes the one from which it was opened. */
export function useCustomizeCartMutations({
  addressId,
  deliveryFee,
  vendor,
  onAddLineItemToCart,
  onEditLineItemInCart,
  onRemoveLineItemFromCart,
  onHeldBack,
}: CartOfDish) {
  const checkIfStillHere = useCheckIfStillHere();
  const { track } = useTelemetry();
  const { cart, orderId, total, cartOrderType } = useCart();
  // Set at once, since a second press may come before anything is drawn. It stays set while the next screen comes.
  const isLocked = useRef(false);
  const hasMovedOn = useRef(false);
  // A cart from elsewhere may hold it back until the guest has answered.
  const lastDish = useRef<CustomizationCompletion>(undefined);

  /** When the guest has already left the dish, the app must not change the screen. */
  const moveOn = (goToNextScreen?: () => void) => () => {
    if (!checkIfStillHere()) return;
    hasMovedOn.current = true;
    goToNextScreen?.();
  };
  const { addLineItemToCart, fetching: isAddingLineItemToCart } = useAddLineItemToCart({
    onSuccess: moveOn(onAddLineItemToCart),
    onHeldBack: (cartElsewhere) =>
      onHeldBack?.(cartElsewhere, () => void (lastDish.current && writeOnce(lastDish.current))),
  });
  const { editLineItemInCart, fetching: isEditingLineItemInCart } = useEditLineItemInCart({
    onSuccess: moveOn(onEditLineItemInCart),
  });
  const { removeLineItemFromCart, fetching: isRemovingLineItemFromCart } = useRemoveLineItemFromCart({
    onSuccess: moveOn(onRemoveLineItemFromCart),
  });

  async function writeIntoCart({ product, restaurant, lineItemId, ...dish }: CustomizationCompletion): Promise<void> {
    if (!product) return;
    const { quantity, customName, totalCost, mixedDressingDetails } = dish;
    const { additions, removals, substitutions } = dish.modifications;
    const modifications = { additions, removals, substitutions, mixedDressingDetails };
    if (lineItemId) {
      await editLineItemInCart({ product, lineItemId, customName, modifications });
      return;
    }
    const deliveryDetails = addressId
      ? { addressId, vendor: vendor?.name, vendorRestaurantId: vendor?.restaurantId, deliveryFee, tip: 0 }
      : undefined;
    const request = { product, quantity, customName, totalCost, modifications, deliveryDetails };
    await addLineItemToCart({ ...request, restaurantSlug: restaurant?.slug });
  }

  async function writeOnce(completion: CustomizationCompletion): Promise<void> {
    if (isLocked.current) return;
    isLocked.current = true;
    hasMovedOn.current = false;
    lastDish.current = completion;
    try {
      await writeIntoCart(completion);
    } finally {
      isLocked.current = hasMovedOn.current;
    }
  }

  async function modifyCart(completion: CustomizationCompletion): Promise<void> {
    const { product, restaurant, quantity, modifications } = completion;
    if (!product || isLocked.current) return;
    track('pdp.add_to_bag', {
      orderId,
      restaurantId: restaurant?.id,
      restaurantName: restaurant?.name,
      orderValue: total,
      orderType: cartOrderType,
      bagCount: cart?.lineItems.length ?? 0,
      selectedProduct: telemetryProductFromInput({ ...product, quantity, location: restaurant?.slug }, modifications),
    });
    await writeOnce(completion);
  }

  return {
    modifyCart,
    removeLineItemFromCart,
    isAddingLineItemToCart,
    isEditingLineItemInCart,
    isRemovingLineItemFromCart,
  };
}
