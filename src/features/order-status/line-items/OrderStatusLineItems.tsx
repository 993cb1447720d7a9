/*
 * Lists the dishes of an order as cards that can be favorited, shared and added to the bag again.
 * The list owns the favorite and share actions and hands them down, while each card owns its own
 * reorder request and conflict dialog. Adding a dish either succeeds with a notice or reports
 * missing ingredients, which opens the dialog. From there the guest can close it or add the dish
 * anyway, through the same request function.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';

import { useAddedNotice } from '@/domain/cart/useChangeCart';
import { buildShareLineItemUrl, useFavoriteLineItem, useShareLineItem } from '@/domain/orders/lineItemActions';
import {
  useLineItemDescription,
  useLineItemIngredients,
  useLineItemName,
  useLineItemPrice,
} from '@/domain/orders/lineItemTexts';
import { useReorderOrderLineItem } from '@/domain/reorder/one-dish/useReorderOrderLineItem';
import { ReorderConflictModal } from '@/features/reorder/conflict-modal/ReorderConflictModal';
import { ProductLineItemCard, type ProductLineItemCardProps } from '@/plinth/line-items';
import { VStack } from '@/plinth/stacks';
import { theme } from '@/plinth/theme';

import type { OrderedLineItem, OrderFacts } from '../data/orderFacts';

interface OrderStatusLineItemsProps {
  /** The order API's own record. An order from a restaurant's till has none, and can't be ordered again. */
  order: OrderFacts['order'];
  lineItems: readonly OrderedLineItem[];
}

/** The dishes of an order. */
export function OrderStatusLineItems({ order, lineItems }: OrderStatusLineItemsProps) {
  // One hook serves the whole list, so its pending flag reaches each card, not just the one that
  // was pressed.
  const { isFavoringLineItem, handleFavoriteLineItem } = useFavoriteLineItem();
  const { handleShareLineItem } = useShareLineItem();
  return (
    <VStack gap={0} hasDivider dividerColor={theme.colors.LIGHT}>
      {lineItems.map((lineItem, index) => (
        <OrderStatusLineItemCard
          // Dishes from a till have no ids, and one may occur twice.
          key={lineItem.id ?? `${lineItem.product.name} ${index}`}
          order={order}
          lineItem={lineItem}
          isFavorite={lineItem.favorited}
          isFetchingFavorite={isFavoringLineItem}
          onFavorite={handleFavoriteLineItem}
          shareUrl={buildShareLineItemUrl(lineItem.slug ?? '')}
          shareBtnLabel="Share"
          onShare={handleShareLineItem}
        />
      ))}
    </VStack>
  );
}

/**
 * These props pass through OrderStatusLineItemCard untouched. They are picked from the card's own
 * props so that the types stay in step.
 */
type HandedOver = Pick<
  ProductLineItemCardProps,
  'isFavorite' | 'isFetchingFavorite' | 'onShare' | 'shareBtnLabel' | 'shareUrl'
>;

interface OrderStatusLineItemCardProps extends HandedOver, Pick<OrderStatusLineItemsProps, 'order'> {
  lineItem: OrderedLineItem;
  /**
   * Here `favorited` is the state that the guest wants, not the present one.
   */
  onFavorite: (favorite: { lineItemId?: string; productId?: string; favorited: boolean }) => void;
}

/**
 * A component of its own, because the reorder hook is bound to one product and hooks can't be
 * called inside the list's loop.
 */
function OrderStatusLineItemCard({ order, lineItem, onFavorite, ...props }: OrderStatusLineItemCardProps) {
  const { formatMessage } = useIntl();
  const showAddedNotice = useAddedNotice();
  const [isConflictShown, setIsConflictShown] = useState(false);
  // The defaults cover dishes from a till, which have no id, and fields that the API left out.
  const { id = '', product, quantity = 0, perItemCost, favorited = false } = lineItem;
  const { addedIngredients, removedIngredients } = useLineItemIngredients(lineItem);

  const { reorderLineItem, isFetching, targetLocation, unavailableIngredients } = useReorderOrderLineItem({
    variation: 'order',
    mostRecentOrder: order,
    productId: product.id,
    productName: product.name,
    productCost: perItemCost,
    // This only opens the dialog. It is rendered once `unavailableIngredients` has entries as
    // well, so both are needed before the guest sees it.
    onUnavailableIngredientConflict: () => setIsConflictShown(true),
    // Runs for a first attempt and for one made from the dialog, so it closes the dialog in either
    // case. The notice speaks of 1 portion, even if the order had 3.
    onSuccess() {
      setIsConflictShown(false);
      const message = { id: '9D2JWL', defaultMessage: '{quantity}x {product} added to your bag!' };
      showAddedNotice(formatMessage(message, { quantity: 1, product: product.name }));
    },
  });

  // The spread comes first, so the props written out after it win. The hooks among the props run
  // on each render without a condition, which keeps their order stable. A press on the heart sends
  // the opposite of the present state. The button on the card calls `reorderLineItem` with the id
  // alone, while the dialog adds `true` to go ahead despite the conflict and passes on its own way
  // of showing notices.
  return (
    <>
      <ProductLineItemCard
        {...props}
        productId={id}
        productName={useLineItemName(product, lineItem)}
        price={useLineItemPrice({ perItemCost, quantity })}
        description={useLineItemDescription(lineItem)}
        cloudinaryImageUrl={product.asset?.url ?? ''}
        imageSize="large"
        addedIngredients={addedIngredients}
        addedIngredientsLabel="Added:"
        removedIngredients={removedIngredients}
        removedIngredientsLabel="Removed:"
        quantity={quantity}
        onFavorite={() => onFavorite({ lineItemId: id, productId: product.id, favorited: !favorited })}
        isAddingToBag={isFetching}
        onAddToBag={() => reorderLineItem(id)}
      />
      {unavailableIngredients.length > 0 && (
        <ReorderConflictModal
          visible={isConflictShown}
          lineItem={lineItem}
          unavailableIngredients={unavailableIngredients}
          targetLocation={targetLocation}
          isReordering={isFetching}
          addToBagAnyway={(pushNotice) => reorderLineItem(id, true, pushNotice)}
          onRequestClose={() => setIsConflictShown(false)}
        />
      )}
    </>
  );
}
