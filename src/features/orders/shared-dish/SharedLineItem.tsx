/*
 * Draws a card for one line item: picture, label, name, changes, price, calories, a dietary notice
 * and the buttons. Hooks turn the line item into texts, and the card leaves out the parts that
 * have nothing to show. The callers decide through the optional callbacks which actions exist,
 * while the share button depends on the slug. Reordering is tracked in state outside the card, so
 * the button also reacts to a reorder of another line item.
 */
import { useIntl } from 'react-intl';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import { useDietaryPreferencesMachine } from '@/domain/dietary-preferences/useDietaryPreferencesMachine';
import { type DietaryProperties, useDietaryRestrictions } from '@/domain/dietary-preferences/useDietaryRestrictions';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { buildShareLineItemUrl, useShareLineItem } from '@/domain/orders/lineItemActions';
import { useLineItemDescription, useLineItemIngredients, useLineItemName } from '@/domain/orders/lineItemTexts';
import { useReorderState } from '@/domain/reorder/useReorderState';
import { ProductCardV2, ShareIcon } from '@/plinth/products';

/**
 * The product in the two favorite labels is the name from the heading, so a screen reader tells
 * the hearts of several cards apart.
 */
const messages = {
  calories: { id: '6V8fTW', defaultMessage: '{calories} cals' },
  addToFavorites: { id: 'tYpgB3', defaultMessage: 'Add "{product}" to favorites' },
  removeFromFavorites: { id: '3I2LgP', defaultMessage: 'Remove "{product}" from favorites' },
  addToBag: { id: 'AKFkPw', defaultMessage: 'Add to bag' },
};

/**
 * Taken from the parameters of the two text hooks, so the props ask for whatever these hooks need,
 * without a second list of fields to maintain.
 */
type ToldChanges = Parameters<typeof useLineItemDescription>[0] & Parameters<typeof useLineItemIngredients>[0];

type SharedLineItemProps = {
  /**
   * The fields are spelled out here rather than taken from one query, so line items from different
   * queries fit as long as they have this shape.
   */
  lineItem: ToldChanges & {
    id: string;
    /**
     * The shared link is built from this. When it is null, missing or empty, the card has no share
     * button.
     */
    slug?: string | null;
    customName?: string | null;
    isCustom?: boolean | null;
    /**
     * Null or missing counts as not a favorite.
     */
    favorited?: boolean | null;
    /** Cents, of one dish with its changes. So are the calories. */
    perItemCost?: number;
    /**
     * Null or missing leaves the calories out, but 0 is shown as "0 cals". The price differs: a
     * cost of 0 is left out just like a missing one.
     */
    calories?: number | null;
    ingredients?: readonly DietaryProperties[];
    product: DietaryProperties & {
      name: string;
      isCustom?: boolean | null;
      description?: string | null;
      label?: { name: string } | null;
      asset?: { url: string } | null;
    };
  };
  /**
   * Lets the caller show the button as loading even when the shared reorder state doesn't name
   * this line item.
   */
  isStartingReorder?: boolean;
  /** Without this, the button is left out. */
  onAddToBag?: () => void;
  /** Without this, the heart is left out. */
  onFavorite?: () => void;
};

/** A dish with a guest's choices, their own or a friend's. */
export function SharedLineItem({ lineItem, isStartingReorder = false, onAddToBag, onFavorite }: SharedLineItemProps) {
  const { formatMessage } = useIntl();
  const formatPrice = useFormatPrice();
  // Takes away the price alone. The calories stay in the footer.
  const isPriceHidden = useFeatureFlag('DEZO-2569-hide-price-on-favorites-and-share');
  const { isAllergensEnabled, restrictions } = useDietaryPreferencesMachine({ referrer: 'Share' });
  // The hook returns a function, which is called below with the product and the line item's own
  // ingredients, so both count for the notice.
  const getDietaryNotice = useDietaryRestrictions({ isAllergensEnabled, restrictions });
  const { reordering, lineItemId } = useReorderState();
  const { handleShareLineItem } = useShareLineItem();

  const { id, slug, product } = lineItem;
  const favorited = lineItem.favorited ?? false;
  const name = useLineItemName(product, lineItem);
  const { addedIngredientsText, removedIngredientsText } = useLineItemIngredients(lineItem);
  // One line for added and one for removed ingredients, without a blank line if one of them is
  // empty. With only "Extra feta" added, the text is just that. With no changes at all, the joined
  // text is empty, so the product's own description takes its place.
  const changes = [addedIngredientsText, removedIngredientsText].filter(Boolean).join('\n') || product.description;
  const dressing = useLineItemDescription(lineItem);
  const dietaryNotice = getDietaryNotice(product, lineItem.ingredients);
  // Either sign is enough. If the state says that line item "a" is being reordered, card "a" shows
  // its button as loading, while card "b" gets false here and has its button disabled, so a second
  // reorder can't be started from it.
  const isBeingAdded = isStartingReorder || (reordering && lineItemId === id);
  return (
    <ProductCardV2.Container>
      {onFavorite && (
        <ProductCardV2.FavoriteToggle
          isActive={favorited}
          accessibilityLabel={formatMessage(favorited ? messages.removeFromFavorites : messages.addToFavorites, {
            product: name,
          })}
          onPress={() => onFavorite()}
        />
      )}
      {/* The picture needs no text, because the dish's name is below it. */}
      {product.asset?.url && <ProductCardV2.Image source={product.asset.url} alt="" />}
      <ProductCardV2.LabelContainer>
        {product.label && <ProductCardV2.Label>{product.label.name}</ProductCardV2.Label>}
      </ProductCardV2.LabelContainer>
      <ProductCardV2.Heading>{name}</ProductCardV2.Heading>
      {changes ? <ProductCardV2.Description>{changes}</ProductCardV2.Description> : null}
      {dressing ? <ProductCardV2.Description>{dressing}</ProductCardV2.Description> : null}
      <ProductCardV2.Footer>
        <ProductCardV2.ProductDetailsContainer>
          {!isPriceHidden && lineItem.perItemCost ? (
            <ProductCardV2.ProductDetail palette="dark-kale">
              {formatPrice(lineItem.perItemCost)}
            </ProductCardV2.ProductDetail>
          ) : null}
          {lineItem.calories != null && (
            <ProductCardV2.ProductDetail>
              {formatMessage(messages.calories, { calories: lineItem.calories })}
            </ProductCardV2.ProductDetail>
          )}
        </ProductCardV2.ProductDetailsContainer>
        {dietaryNotice ? <ProductCardV2.AllergenNotice>{dietaryNotice}</ProductCardV2.AllergenNotice> : null}
        <ProductCardV2.ButtonsContainer>
          {onAddToBag && (
            <ProductCardV2.AddToBagButton
              isLoading={isBeingAdded}
              disabled={reordering && !isBeingAdded}
              onPress={() => onAddToBag()}
            >
              {formatMessage(messages.addToBag)}
            </ProductCardV2.AddToBagButton>
          )}
          {slug ? <ShareIcon onShare={() => handleShareLineItem(buildShareLineItemUrl(slug), product.name)} /> : null}
        </ProductCardV2.ButtonsContainer>
      </ProductCardV2.Footer>
    </ProductCardV2.Container>
  );
}
