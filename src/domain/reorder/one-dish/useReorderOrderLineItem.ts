import { useSelector } from '@xstate/react';
import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { useClient } from 'urql';

import { convertPriceToFloat } from '@/common/money/convertPriceToFloat';
import { useGlobalAppState } from '@/domain/app-state/globalAppState';
import { getBagQueue } from '@/domain/cart/bagQueue';
import { getDeliveryInput } from '@/domain/cart/cartRules';
import { checkIfDelivered } from '@/domain/cart/describeCart';
import type { Store } from '@/domain/store/LastInteractedStoreMachine';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { useSnapPixel } from '@/services/advertising/snapPixel';

import type { ReorderDeliveryDetail } from '../ReorderDetails';
import { ReorderOrderLineItemDocument, type ReorderOrderLineItemMutation } from './ReorderOrderLineItem.generated';

/** Where a dish is to be ordered again. */
export interface ReorderTargetLocation {
  restaurantId?: string | null;
  restaurantName?: string | null;
  restaurantSlug?: string | null;
  /** Only for a delivery. */
  deliveryOrderDetails?: (ReorderDeliveryDetail & { address?: { id: string; name?: string | null } | null }) | null;
  /** Asks for all of the above, where the order API has not answered yet. */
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

/** The place that the screen has chosen, else that of the bag or of the menu last opened, else that of the order. */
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

/** A store as the place of a reorder. The courier's tip is asked for at the checkout. */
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

/** A delivery that nobody carries out would become a pickup unnoticed. */
function checkIfComplete({ restaurantId, deliveryOrderDetails }: ReorderTargetLocation): boolean {
  const delivery = getDeliveryInput(deliveryOrderDetails);
  return Boolean(restaurantId) && (!delivery || Boolean(delivery.vendor && delivery.vendorRestaurantId));
}

type ReorderAnswer = ReorderOrderLineItemMutation['reorderLineItem'];

/** What the dish would have to do without, when that is all that speaks against it. */
function getUnavailableIngredients(answer: ReorderAnswer | undefined) {
  if (answer?.__typename !== 'ReorderConflict' || answer.isNothingAvailable) return [];
  const [conflict, ...others] = answer.conflicts;
  const isAboutIngredients = others.length === 0 && conflict?.type === 'INGREDIENT_UNAVAILABLE';
  return (isAboutIngredients && conflict.unavailableIngredients) || [];
}

interface Options extends PossibleTargets {
  variation: 'favorite' | 'order';
  /** Of the card, for analytics: "order-history", "reorder", "menu". */
  location?: string;
  productId?: string | null;
  productName?: string | null;
  /** Cents. */
  productCost?: number | null;
  onSuccess?: () => void;
  /** Asks the guest whether they want the dish all the same. */
  onUnavailableIngredientConflict?: () => void;
}

type Warn = (text: string) => void;

/** Copies one dish of a past order into the bag with one tap. It tells why it can't; the caller tells that it could. */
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
  const { push } = useNoticeBannersStackContext();
  const givenLocation = useReorderOrderLineItemLocation(targets);
  const [foundLocation, setFoundLocation] = useState<ReorderTargetLocation>();
  const targetLocation = (givenLocation.lookUp && foundLocation) || givenLocation;
  const [isFetching, setIsFetching] = useState(false);
  // The card is drawn as busy only after the press: of two in one frame, both would get through.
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
    return getBagQueue(client).run<ReorderOrderLineItemMutation>({
      document: ReorderOrderLineItemDocument,
      variables: { input },
      // The order API would throw a bag from elsewhere away, and make a pickup of a delivery or the reverse; this bag
      // wasn't known when the dish was tapped.
      checkIfWelcome: (bag) =>
        !bag?.lineItems.length ||
        (bag.restaurant.id === restaurantId && checkIfDelivered(bag) === Boolean(deliveryOrderDetails)),
    });
  }

  /** A dialog over the screen shows what there is to tell itself, if it gives its own `pushNotice`. */
  async function reorderLineItem(id: string, ignoreConflicts = false, pushNotice = push): Promise<void> {
    const warn: Warn = (text) => pushNotice({ text, palette: 'caution', autoHideTimeout: 3500 });
    if (isReordering.current) return;
    isReordering.current = true;
    setIsFetching(true);
    const target = await findTarget();
    const end = checkIfComplete(target) ? await copyDish(id, target, ignoreConflicts) : undefined;
    isReordering.current = false;
    setIsFetching(false);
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
    } else if (end.error?.networkError) {
      const text = {
        id: 'reorder.dishOutcomeUnknown',
        defaultMessage: 'We have not heard back about this dish. Please look at your bag before you try again.',
      };
      warn(formatMessage(text));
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
