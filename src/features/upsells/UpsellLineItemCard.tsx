import type { ComponentProps } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import { useLineItemModifierIngredients } from '@/domain/customization/lineItemModifiers';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useLineItemDescription, useLineItemIngredients, useLineItemName } from '@/domain/orders/lineItemTexts';
import type { CartLineItemFragment } from '@/order-api/documents/Cart.generated';
import { IllusEmpty_1 } from '@/plinth/illustrations';
import { FallbackImage } from '@/plinth/images';
import { ProductCardV2, ProductIngredientsList } from '@/plinth/products';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

/** The calories show if the dish comes with them, which the cart's dishes don't. */
export type CartLineItem = CartLineItemFragment & { product: { calories?: number | null } };

const pictureConfig = [{ crop: 'crop', width: 0.4, height: 0.6 }, { width: 250 }] as const;

/** The dish that the guest has just put together. */
export function UpsellLineItemCard({ lineItem }: { lineItem: CartLineItem }) {
  const { formatMessage } = useIntl();
  const formatPrice = useFormatPrice();
  const { product, quantity, perItemCost, selectedModifiers } = lineItem;
  const { calories } = product;
  const name = useLineItemName(product, lineItem);
  const description = useLineItemDescription(lineItem);
  const { addedIngredients, removedIngredients } = useLineItemIngredients(lineItem);
  const modifiers = useLineItemModifierIngredients({ selectedModifiers, product, showLabels: !product.isCustom });
  const areModificationsDetailed = useFeatureFlag('DEZO-5031-detailed-line-item-modifications-enabled');
  return (
    <View style={styles.column}>
      <UpsellLineItemImage imageUrl={product.asset?.url} lineItemName={name} />
      <DisplayText bold sizeMatch={['24']}>
        {formatMessage(
          {
            id: '1E3gG9',
            defaultMessage: '{quantity, plural, =1 {{line_item_name}} other {{quantity}x {line_item_name}}}',
          },
          { quantity: quantity || 1, line_item_name: name },
        )}
      </DisplayText>
      <ProductCardV2.ProductDetailsContainer>
        {perItemCost ? (
          <ProductCardV2.ProductDetail sizeMatch={['18']} palette="dark-kale">
            {formatPrice(perItemCost)}
          </ProductCardV2.ProductDetail>
        ) : null}
        {calories ? (
          <ProductCardV2.ProductDetail sizeMatch={['18']}>
            {formatMessage({ id: 'OpSXZ6', defaultMessage: '{calories} CALS' }, { calories })}
          </ProductCardV2.ProductDetail>
        ) : null}
      </ProductCardV2.ProductDetailsContainer>
      {areModificationsDetailed ? (
        [modifiers.addedIngredientsText, modifiers.removedIngredientsText].map(
          (text) =>
            text && (
              <BodyText key={text} sizeMatch={['16']}>
                {text}
              </BodyText>
            ),
        )
      ) : (
        <ProductIngredientsList
          {...{ addedIngredients, removedIngredients }}
          addedIngredientsLabel={formatMessage({ id: 'jMQ9lg', defaultMessage: 'Add' })}
          removedIngredientsLabel={formatMessage({ id: '0sp84T', defaultMessage: 'Remove' })}
          shouldCapitalizeFirstIngredient={false}
          sizeMatch={['16']}
        />
      )}
      {description ? <BodyText sizeMatch={['18']}>{description}</BodyText> : null}
    </View>
  );
}

interface UpsellLineItemImageProps {
  imageUrl?: string;
  lineItemName: string;
  /** The picture for a dish that has none. */
  defaultImage?: ComponentProps<typeof FallbackImage>['defaultImage'];
}

export function UpsellLineItemImage({ imageUrl, lineItemName, defaultImage = IllusEmpty_1 }: UpsellLineItemImageProps) {
  const { formatMessage } = useIntl();
  const alt = { id: 'VtwxWi', defaultMessage: 'Image of {line_item_name}' };
  return (
    <FallbackImage
      baseUrl={imageUrl}
      defaultImage={defaultImage}
      cloudinaryConfig={pictureConfig}
      resizeMode="contain"
      alt={formatMessage(alt, { line_item_name: lineItemName })}
      style={styles.picture}
    />
  );
}

const styles = StyleSheet.create({
  column: { width: 260, gap: theme.spacing[2] },
  picture: { width: 250, height: 250 },
});
