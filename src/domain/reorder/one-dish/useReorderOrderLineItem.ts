import { useSelector } from '@xstate/react';
import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { useClient } from 'urql';

import { convertPriceToFloat } from '@/common/money/convertPriceToFloat';
import { useGlobalAppState } from '@/domain/app-state/globalAppState';
import { getCartQueue } from '@/domain/cart/cartQueue';
import { getDeliveryInput } from '@/domain/cart/cartRules';
import { checkIfDelivered } from '@/domain/cart/describeCart';
import { CART_FAILURE_ID, changeFailed, dishOutcomeUnknown } from '@/domain/cart/useChangeCart';
import { useOpenDeliveryInFlight } from '@/domain/cart/useDeliveryOrderInFlight';
import type { Store } from '@/domain/store/LastInteractedStoreMachine';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { useSnapPixel } from '@/services/advertising/snapPixel';

import type { ReorderDeliveryDetail } from '../ReorderDetails';
import { ReorderOrderLineItemDocument, type ReorderOrderLineItemMutation } from './ReorderOrderLineItem.generated';

/** The place at which a dish is to be ordered again. */
export interface ReorderTargetLocation {
  restaurantId?: string | null;
  restaurantName?: string | null;
  restaurantSlug?: string | null;
  /** Defined only for a delivery. */
  deliveryOrderDetails?: (ReorderDeliveryDetail & { address?: { id: string; name?: string | null } | null }) | null;
  /** Reads all fields above, when the order API hasn't answered yet. */
  lookUp?: () => Promise<ReorderTargetLocation>;
}

interface LatestOrder {
  restaurant: { id: string; name: string; slug: string };
  deliveryOrderDetail?: ReorderTargetLocation['deliveryOrderDetails'];
}

interface PossibleTargets {
  mostRecentOrder?: LatestOrder | null;
  targetRestaurant?: ReorderTargetLocation;
}

/** The place for the dish: the screen's choice, or else that of the cart, of the last menu, or of the order. */
export function useReorderOrderLineItemLocation({
  mostRecentOrder,
  targetRestaurant,
}: PossibleTargets): ReorderTargetLocation {
  const { lastInteractedStoreMachineRef } = useGlobalAppState();
  const store = useSelector(lastInteractedStoreMachineRef, (state) => {
    const { activeCart, menu } = state?.context.interactedStores ?? {};
    return activeCart ?? menu;
  });
  if (targetRestaurant) return targetRestaurant;
  if (!store) {
    const { restaurant, deliveryOrderDetail } = mostRecentOrder ?? {};
    return {
      restaurantId: restaurant?.id,
      restaurantName: restaurant?.name,
      restaurantSlug: restaurant?.slug,
      deliveryOrderDetails: deliveryOrderDetail,
    };
  }
  return getStoreTarget(store);
}

/** Turns a store into the place of a reorder. The guest chooses the courier's tip at the checkout. */
export function getStoreTarget(store: Store): ReorderTargetLocation {
  const { restaurantId, restaurantName, restaurantSlug, addressId, deliveryFee, vendor, vendorRestaurantId } = store;
  return {
    restaurantId,
    restaurantName,
    restaurantSlug,
    ...(addressId && {
      deliveryOrderDetails: {
        addressId,
        tip: 0,
        deliveryFee: deliveryFee ?? 0,
        vendor,
        vendorRestaurantId,
        address: { id: addressId },
      },
    }),
  };
}

/**
 * Whether the place is complete. Without a courier, the order API would turn a delivery into a pickup. A courier's name
 * may be empty.
 */
function checkIfComplete({ restaurantId, deliveryOrderDetails }: ReorderTargetLocation): boolean {
  const hasCourier = deliveryOrderDetails?.vendor != null && Boolean(deliveryOrderDetails.vendorRestaurantId);
  return Boolean(restaurantId) && (hasCourier || !getDeliveryInput(deliveryOrderDetails));
}

type ReorderAnswer = ReorderOrderLineItemMutation['reorderLineItem'];

/** Lists the missing ingredients, if they are the only conflict. */
function getUnavailableIngredients(answer: ReorderAnswer | undefined) {
  if (answer?.__typename !== 'ReorderConflict' || answer.isNothingAvailable) return [];
  const [conflict, ...others] = answer.conflicts;
  const isAboutIngredients = others.length === 0 && conflict?.type === 'INGREDIENT_UNAVAILABLE';
  return (isAboutIngredients && conflict.unavailableIngredients) || [];
}

interface Options extends PossibleTargets {
  variation: 'favorite' | 'order';
  /** The place of the card, for analytics: "order-history", "reorder", "menu". */
  location?: string;
  productId?: string | null;
  productName?: string | null;
  /** The price in cents. */
  productCost?: number | null;
  onSuccess?: () => void;
  /** Asks the guest whether they want the dish all the same. */
  onUnavailableIngredientConflict?: () => void;
}

type Warn = (text: string) => void;

const cartHasChanged = {
  id: 'reorder.cartHasChanged',
  defaultMessage: 'Your bag has changed. Please try again.',
};

/** Copies one dish of a past order into the cart with one tap. It shows failures; the caller shows the success. */
export function useReorderOrderLineItem({
  variation,
  location,
  productId,
  productName,
  productCost,
  onSuccess,
  onUnavailableIngredientConflict,
  ...targets
}: Options) {
  const { formatMessage } = useIntl();
  const client = useClient();
  const { track } = useTelemetry();
  const { trackAddCart } = useSnapPixel();
  const { replace, remove } = useNoticeBannersStackContext();
  const openDeliveryInFlight = useOpenDeliveryInFlight();
  const givenLocation = useReorderOrderLineItemLocation(targets);
  const [foundLocation, setFoundLocation] = useState<ReorderTargetLocation>();
  const targetLocation = (givenLocation.lookUp && foundLocation) || givenLocation;
  const [isFetching, setIsFetching] = useState(false);
  // The card is shown as busy only after the next render. Without this, two quick presses would both count.
  const isReordering = useRef(false);
  const [reorderLineItemData, setReorderLineItemData] = useState<ReorderAnswer>();

  const warnOfFailure = (warn: Warn) => {
    const text = {
      id: 'Ww0zBL',
      defaultMessage:
        'Unfortunately, there is an issue with reordering at this time. Please try a different product or order through the regular ordering flow.',
    };
    warn(formatMessage(text));
  };

  async function findTarget(): Promise<ReorderTargetLocation> {
    if (!targetLocation.lookUp) return targetLocation;
    const found = await targetLocation.lookUp();
    if (found.restaurantId) setFoundLocation(found);
    return found;
  }

  async function copyDish(id: string, target: ReorderTargetLocation, ignoreConflicts: boolean) {
    if (!ignoreConflicts) {
      if (variation === 'favorite') track('reorder.favorites.tapped');
      else track('reorder.addtobag.tapped', { location });
    }
    const restaurantId = target.restaurantId ?? '';
    const deliveryOrderDetails = getDeliveryInput(target.deliveryOrderDetails);
    const input = {
      id,
      ignoreConflicts,
      destinationRestaurantId: restaurantId,
      ...(deliveryOrderDetails && { deliveryOrderDetails }),
    };
    return getCartQueue(client).run<ReorderOrderLineItemMutation>({
      document: ReorderOrderLineItemDocument,
      variables: { input },
      // The order API would empty a cart from elsewhere, or turn a delivery into a pickup and the reverse. So the dish
      // isn't copied if the cart has changed since the tap.
      checkIfWelcome: (cart) =>
        !cart?.lineItems.length ||
        (cart.restaurant.id === restaurantId && checkIfDelivered(cart) === Boolean(deliveryOrderDetails)),
    });
  }

  /** A dialog over the screen shows the notices itself. For that, it passes its own `pushNotice`. */
  async function reorderLineItem(id: string, ignoreConflicts = false, pushNotice = replace): Promise<void> {
    const warn: Warn = (text) => pushNotice({ id: CART_FAILURE_ID, text, palette: 'caution', autoHideTimeout: 3500 });
    if (isReordering.current) return;
    isReordering.current = true;
    remove(CART_FAILURE_ID);
    setIsFetching(true);
    const target = await findTarget();
    const isRefused = getDeliveryInput(target.deliveryOrderDetails) !== undefined && (await openDeliveryInFlight());
    const end = !isRefused && checkIfComplete(target) ? await copyDish(id, target, ignoreConflicts) : undefined;
    isReordering.current = false;
    setIsFetching(false);
    if (isRefused) return;
    if (!end) {
      warnOfFailure(warn);
      return;
    }
    const { happened, data } = end;
    const answer = data?.reorderLineItem;
    if (!ignoreConflicts) setReorderLineItemData(answer);
    if (happened) {
      onSuccess?.();
      trackAddCart({
        priceInDollars: productCost ? convertPriceToFloat(productCost) : undefined,
        productId: productId ?? '',
        productName: productName ?? '',
        quantity: 1,
      });
    } else if (answer?.__typename === 'ReorderConflict' && answer.isNothingAvailable) {
      const product = productName || formatMessage({ id: 'f/GO5l', defaultMessage: 'product' });
      const text = {
        id: '4qnX3V',
        defaultMessage:
          'Sorry, the {product} is temporarily unavailable at your location. Please select a different option.',
      };
      warn(formatMessage(text, { product }));
    } else if (getUnavailableIngredients(answer).length > 0) {
      onUnavailableIngredientConflict?.();
    } else if (end.outcome === 'held-back') {
      // Another window has changed the cart. The app has read it by now, so the next try can succeed.
      warn(formatMessage(cartHasChanged));
    } else if (end.outcome === 'not-sent') {
      warn(formatMessage(changeFailed));
    } else if (end.error?.networkError) {
      warn(formatMessage(dishOutcomeUnknown));
    } else {
      warnOfFailure(warn);
    }
  }

  return {
    reorderLineItem,
    reorderLineItemData,
    isFetching,
    targetLocation,
    unavailableIngredients: getUnavailableIngredients(reorderLineItemData),
  };
}
