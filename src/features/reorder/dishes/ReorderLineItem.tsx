/*
 * Connects the views of past dishes with the reordering of a single dish. Both components get a
 * flag, a press handler and a ready dialog from useReorder, and render the dialog next to their
 * view. A press sends the dish; if ingredients are missing, the dialog opens, and confirming it
 * sends the same dish again with a flag to go ahead.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';

import { useAddedNotice } from '@/domain/cart/useChangeCart';
import { type ReorderTargetLocation, useReorderOrderLineItem } from '@/domain/reorder/one-dish/useReorderOrderLineItem';
import type { ReorderFavorite } from '@/domain/reorder/past-dishes/pastDishes';
import { useTelemetry } from '@/domain/telemetry/telemetry';

import { ReorderConflictModal } from '../conflict-modal/ReorderConflictModal';
import { OrderFavoriteLineItem, OrderLineItem, type PastLineItem } from './OrderLineItem';

/**
 * Taken from the hook's own parameters, so it follows any change made there.
 */
type LatestOrder = Parameters<typeof useReorderOrderLineItem>[0]['mostRecentOrder'];

/**
 * Both components collect these as rest props and hand them on unchanged, so a field added here
 * reaches the reorder hook without further edits.
 */
interface Destination {
  /** When no other place is known, the dish is ordered where this order came from. */
  mostRecentOrder?: LatestOrder;
  targetRestaurant?: ReorderTargetLocation;
}

interface ReorderOrderLineItemProps extends Destination {
  /**
   * The product's id is required here because the reorder hook is given it along with the line
   * item's own id.
   */
  lineItem: PastLineItem & { product: { id: string } };
  variation?: 'horizontal' | 'vertical';
  /** The list that contains the card, for analytics. */
  location: 'order-history' | 'reorder';
  shouldShowSuccessBanner?: boolean;
}

/** A dish of a past order. One press adds it to the bag. */
export function ReorderOrderLineItem({
  lineItem,
  variation,
  location,
  shouldShowSuccessBanner = false,
  ...destination
}: ReorderOrderLineItemProps) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const showAddedNotice = useAddedNotice();
  const reorder = useReorder(lineItem, {
    ...destination,
    variation: 'order',
    location,
    onSuccess() {
      // Only the notice depends on this flag. The dialog is closed in useReorder either way.
      if (!shouldShowSuccessBanner) return;
      const message = { id: '9D2JWL', defaultMessage: '{quantity}x {product} added to your bag!' };
      showAddedNotice(formatMessage(message, { quantity: 1, product: lineItem.product.name }));
    },
  });
  return (
    <>
      <OrderLineItem
        lineItem={lineItem}
        variation={variation}
        isReordering={reorder.isFetching}
        onAddToBagButtonPress={reorder.addToBag}
        onLineItemCardPress={() => {
          // Tracks presses on the dish itself. The bag button calls addToBag directly and doesn't
          // send this event.
          track('reorder.line_item.tapped', { location });
          reorder.addToBag();
        }}
      />
      {reorder.question}
    </>
  );
}

interface ReorderOrderFavoriteLineItemProps extends Destination {
  favoriteLineItem: ReorderFavorite;
  isTogglingFavoriteState: boolean;
  /**
   * The last argument is the state that is wanted, not the present one: a dish with favorited true
   * is passed on with false.
   */
  toggleFavoriteLineItem: (lineItemId: string, productId: string, favorited: boolean) => void;
}

/** A favorite dish. One press adds it to the bag. */
export function ReorderOrderFavoriteLineItem({
  favoriteLineItem,
  isTogglingFavoriteState,
  toggleFavoriteLineItem,
  ...destination
}: ReorderOrderFavoriteLineItemProps) {
  const { id, product, favorited } = favoriteLineItem;
  const reorder = useReorder(favoriteLineItem, { ...destination, variation: 'favorite' });
  return (
    <>
      <OrderFavoriteLineItem
        favoriteLineItem={favoriteLineItem}
        isReordering={reorder.isFetching}
        isTogglingFavoriteState={isTogglingFavoriteState}
        onAddToBagButtonPress={reorder.addToBag}
        onToggleFavoriteButtonPress={() => toggleFavoriteLineItem(id, product.id, !favorited)}
      />
      {reorder.question}
    </>
  );
}

type ReorderOptions = Parameters<typeof useReorderOrderLineItem>[0];

/** Adds one dish to the bag. If ingredients are missing, a dialog asks whether the guest wants it without them. */
export function useReorder(
  lineItem: PastLineItem & { product: { id: string } },
  { onSuccess, ...options }: ReorderOptions,
) {
  // Kept apart from the list of missing ingredients, so closing the dialog hides it while the list
  // stays as it is.
  const [isAsking, setIsAsking] = useState(false);
  // The caller's options are spread first, so the product and the two handlers below take
  // precedence. That is why onSuccess is taken out beforehand and called from the handler here.
  const { reorderLineItem, isFetching, targetLocation, unavailableIngredients } = useReorderOrderLineItem({
    ...options,
    productId: lineItem.product.id,
    productName: lineItem.product.name,
    onUnavailableIngredientConflict: () => setIsAsking(true),
    onSuccess() {
      setIsAsking(false);
      onSuccess?.();
    },
  });
  // The question is false while no ingredient is missing, which React renders as nothing. Only the
  // dialog's confirmation passes true, together with its own way to push a notice; a plain press
  // passes the id alone.
  return {
    isFetching,
    addToBag: () => reorderLineItem(lineItem.id),
    question: unavailableIngredients.length > 0 && (
      <ReorderConflictModal
        visible={isAsking}
        lineItem={lineItem}
        unavailableIngredients={unavailableIngredients}
        targetLocation={targetLocation}
        isReordering={isFetching}
        addToBagAnyway={(pushNotice) => reorderLineItem(lineItem.id, true, pushNotice)}
        onRequestClose={() => setIsAsking(false)}
      />
    ),
  };
}
