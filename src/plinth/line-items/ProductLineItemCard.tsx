/*
 * Draws one dish of an order as a row, with an optional picture on the left and the name, changed
 * ingredients, description, price and action buttons beside it. Props that the card doesn't use
 * itself pass through to the footer, which decides which buttons to show. The card wraps the share
 * and bag callbacks, so the footer can call them without arguments while the caller still gets the
 * link, name or id. One slug, made from the name, ends the test ids of the card and its parts.
 */
import { StyleSheet, View } from 'react-native';

import { slugify } from '@/common/text/text';

import { useReturnedFocus } from '../focus/useReturnedFocus';
import { ProductIngredientsList, type ProductIngredientsListProps } from '../products/ProductIngredientsList';
import { SIZES } from '../theme/sizes';
import { LineItemFooter, type LineItemFooterProps } from './parts/LineItemFooter';
import { LineItemImage, type LineItemImageProps } from './parts/LineItemImage';
import { LineItemDescription, LineItemHeader, LineItemPrice } from './parts/LineItemParts';
import { LineItemPressableHeader } from './parts/LineItemPressableHeader';

/**
 * The three omitted footer props are supplied by the card: it makes the slug itself, and takes the
 * two callbacks below with other parameters.
 */
export type ProductLineItemCardProps = Omit<LineItemFooterProps, 'productSlug' | 'onShare' | 'onAddToBag'> &
  Pick<
    ProductIngredientsListProps,
    'addedIngredients' | 'addedIngredientsLabel' | 'removedIngredients' | 'removedIngredientsLabel'
  > & {
    productName: string;
    /**
     * Without an address, or with an empty one, the picture's column is left out and the texts
     * start at the left edge.
     */
    cloudinaryImageUrl?: string;
    imageSize?: LineItemImageProps['size'];
    imagePalette?: LineItemImageProps['palette'];
    description?: string;
    price?: string;
    /** The label of the picture and the name, when `onPress` makes them buttons. */
    accessibilityLabel?: string;
    /**
     * Handed to `onShare` as it is. If it's missing, the callback gets an empty string.
     */
    shareUrl?: string;
    /**
     * Without it, the name is a plain header and the description becomes selectable text.
     */
    onPress?: () => void;
    onShare?: (shareUrl: string, productName: string) => void;
    onAddToBag?: (productId: string) => void;
  };

/** A dish of a placed order, with its buttons. */
export function ProductLineItemCard({
  productName,
  cloudinaryImageUrl = '',
  imageSize,
  imagePalette,
  description = '',
  price,
  addedIngredients,
  addedIngredientsLabel,
  removedIngredients,
  removedIngredientsLabel,
  accessibilityLabel,
  shareUrl = '',
  onPress,
  onShare,
  onAddToBag,
  ...footerProps
}: ProductLineItemCardProps) {
  // Read from `footerProps` instead of being destructured above, so that both also stay in the
  // spread that reaches the footer.
  const { productId = '', isDisabled = false } = footerProps;
  const productSlug = slugify(productName);
  const card = useReturnedFocus();
  return (
    <View ref={card} testID={`ot-line-item-card-${productSlug}`} style={styles.card}>
      {cloudinaryImageUrl ? (
        <View style={styles.picture}>
          <LineItemImage
            {...{ cloudinaryImageUrl, accessibilityLabel, isDisabled, onPress }}
            size={imageSize}
            palette={imagePalette}
          />
        </View>
      ) : null}
      <View style={styles.content}>
        <View style={styles.details}>
          <View style={styles.texts}>
            {onPress ? (
              <LineItemPressableHeader
                {...{ productName, productSlug, accessibilityLabel, onPress }}
                disabled={isDisabled}
              />
            ) : (
              <LineItemHeader {...{ productName, productSlug }} />
            )}
            <ProductIngredientsList
              {...{ addedIngredients, addedIngredientsLabel, removedIngredients, removedIngredientsLabel }}
              sizeMatch={['14']}
              addedIngredientsListTestID={`ot-line-item-card-added-ingredients-${productSlug}`}
              removedIngredientsListTestID={`ot-line-item-card-removed-ingredients-${productSlug}`}
            />
            {description ? (
              <LineItemDescription productSlug={productSlug} selectable={!onPress}>
                {description}
              </LineItemDescription>
            ) : null}
          </View>
          {price ? <LineItemPrice price={price} /> : null}
        </View>
        <LineItemFooter
          {...footerProps}
          productSlug={productSlug}
          onShare={onShare && (() => onShare(shareUrl, productName))}
          onAddToBag={onAddToBag && (() => onAddToBag(productId))}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', paddingVertical: SIZES[6] },
  picture: { paddingRight: SIZES[2] },
  content: { flex: 1, justifyContent: 'center' },
  details: { flexDirection: 'row' },
  texts: { flex: 1 },
});
