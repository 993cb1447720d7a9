import { useIntl } from 'react-intl';
import { PixelRatio, StyleSheet, View } from 'react-native';

import type { CaloriesOverride } from '@/domain/menu/caloriesOverrides';
import type { ProductDetailsCarouselItem, ProductDetailsFields } from '@/domain/menu/dishMedia';
import type { NutritionAmounts } from '@/domain/menu/nutrition/nutritionFacts';
import { useProductMicroNutritionData } from '@/domain/menu/nutrition/useProductNutritionData';
import { ProductCardConstants, ProductCardV2 } from '@/plinth/products';
import { theme } from '@/plinth/theme';
import type { ContentEntry } from '@/services/content/ContentClient';

import type { MenuProduct } from './MenuProduct';

export interface MenuContentProductCardBodyProps extends MenuContentProductCardPictureProps {
  price: string;
  caloriesOverride?: CaloriesOverride;
  /** A warning about contents that the customer avoids. */
  dietaryNotice?: string;
  shouldShowNutritionData: boolean;
}

/** The content of a dish's card. The card around it handles the press. */
export function MenuContentProductCardBody({
  price,
  caloriesOverride: { caloriesOverride, caloriesOverrideText } = {},
  dietaryNotice,
  shouldShowNutritionData,
  ...picture
}: MenuContentProductCardBodyProps) {
  const { formatMessage } = useIntl();
  const { baseProduct, calories, description, isModifiable, label, name, outOfStock } = picture.product;
  return (
    <ProductCardV2.Container canHover={!outOfStock}>
      <MenuContentProductCardPicture {...picture} />
      <ProductCardV2.LabelContainer>
        {outOfStock ? (
          <ProductCardV2.UnavailableLabel>
            {formatMessage({ id: '7Sbm0E', defaultMessage: 'Currently unavailable' })}
          </ProductCardV2.UnavailableLabel>
        ) : (
          label && <ProductCardV2.Label>{label.name}</ProductCardV2.Label>
        )}
      </ProductCardV2.LabelContainer>
      <ProductCardV2.Heading>{name}</ProductCardV2.Heading>
      <ProductCardV2.Description>{description}</ProductCardV2.Description>
      {shouldShowNutritionData && (
        <MenuContentProductCardNutrition baseProduct={baseProduct} caloriesOverride={caloriesOverride} />
      )}
      {caloriesOverrideText ? (
        <ProductCardV2.Notice style={styles.note}>{caloriesOverrideText}</ProductCardV2.Notice>
      ) : null}
      <ProductCardV2.Footer style={!isModifiable && styles.besideIcon}>
        <ProductCardV2.ProductDetailsContainer>
          <ProductCardV2.ProductDetail palette="dark-kale" sizeMatch={['18']}>
            {price}
          </ProductCardV2.ProductDetail>
          {!shouldShowNutritionData && calories != null && (
            <ProductCardV2.ProductDetail>
              {formatMessage({ id: 'Ls1U/L', defaultMessage: '{calories} cals' }, { calories })}
            </ProductCardV2.ProductDetail>
          )}
        </ProductCardV2.ProductDetailsContainer>
        {dietaryNotice ? <ProductCardV2.AllergenNotice>{dietaryNotice}</ProductCardV2.AllergenNotice> : null}
      </ProductCardV2.Footer>
    </ProductCardV2.Container>
  );
}

interface MenuContentProductCardNutritionProps {
  baseProduct: NutritionAmounts;
  caloriesOverride?: number;
}

/** From this font scale on, two values fill a line. */
const LARGE_FONT_SCALE = 1.3;

function MenuContentProductCardNutrition({ baseProduct, caloriesOverride }: MenuContentProductCardNutritionProps) {
  const calories = caloriesOverride ?? baseProduct.calories;
  const entries = useProductMicroNutritionData({ baseProduct: { ...baseProduct, calories } });
  if (entries.length === 0) return null;
  return (
    <ProductCardV2.NutritionData.Stack lineBreakAfter={PixelRatio.getFontScale() >= LARGE_FONT_SCALE ? 2 : undefined}>
      {entries.map(({ label, labelShort = label, value }) => (
        <ProductCardV2.NutritionData.Item key={label} value={value} label={labelShort} />
      ))}
    </ProductCardV2.NutritionData.Stack>
  );
}

interface MenuContentProductCardPictureProps {
  product: MenuProduct;
  /** The brand's content about the dish, if there is any. */
  details?: ContentEntry<ProductDetailsFields>;
  /** When there are slides, the card only keeps their space free. */
  carouselItems: readonly ProductDetailsCarouselItem[];
  imageFetchingPriority: 'low' | 'normal';
}

/** The dish's picture. While a pointer rests on it, another picture covers it. */
function MenuContentProductCardPicture({
  product: { asset, name, outOfStock },
  details,
  carouselItems,
  imageFetchingPriority,
}: MenuContentProductCardPictureProps) {
  if (carouselItems.length > 0) return <View style={styles.room} />;
  const { cardHoverImage, cardHoverStaticImage } = details?.fields ?? {};
  const hoverImageUrl = cardHoverImage?.fields.file?.url;
  return (
    <>
      {hoverImageUrl ? (
        <ProductCardV2.HoverImage
          source={hoverImageUrl}
          staticSource={cardHoverStaticImage?.fields.file?.url}
          alt={cardHoverImage?.fields.title}
        />
      ) : null}
      {asset?.url ? (
        <ProductCardV2.Image
          source={asset.url}
          alt={name}
          isUnavailable={outOfStock}
          priority={imageFetchingPriority}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  room: { height: ProductCardConstants.IMAGE_SIZE },
  note: { marginTop: 6 },
  /** Leaves room for the icon in the corner. */
  besideIcon: { paddingRight: theme.spacing[12] },
});
