import { type Href, useIsFocused, useRouter } from 'expo-router';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import { triggerHapticFeedback } from '@/device/haptics/triggerHapticFeedback';
import { useOneClickAddToBag } from '@/domain/cart/useOneClickAddToBag';
import { useContentfulContentTypeEntries } from '@/domain/content/contentEntries';
import { useDietaryPreferencesMachine } from '@/domain/dietary-preferences/useDietaryPreferencesMachine';
import { useDietaryRestrictions } from '@/domain/dietary-preferences/useDietaryRestrictions';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import type { CaloriesOverride } from '@/domain/menu/caloriesOverrides';
import type { ProductDetailsFields } from '@/domain/menu/dishMedia';
import type { DeliveryDetailsData } from '@/domain/menu/getDeliveryDetails';
import { ORDER_AGAIN_TARGET_ID } from '@/domain/menu/listedCategories';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { telemetryProductFromInput } from '@/domain/telemetry/telemetryFromInput';
import { MenuDietaryPreferences } from '@/features/dietary-preferences/kit/MenuDietaryPreferences';
import { Alert } from '@/plinth/notices';
import { ProductCardV2 } from '@/plinth/products';
import { theme } from '@/plinth/theme';
import type { ContentEntry } from '@/services/content/ContentClient';

import type { ListedCategory } from '../categories/ListedCategory';
import { MenuCategoriesGrid } from '../categories/MenuCategoriesGrid';
import {
  MenuContentProductCardBody,
  type MenuContentProductCardBodyProps,
} from '../products/MenuContentProductCardBody';
import { MenuContentProductCardFrame } from '../products/MenuContentProductCardFrame';
import type { MenuProduct } from '../products/MenuProduct';
import { useProductDetailsCarouselItems } from '../products/useProductDetailsCarouselItems';
import { MenuContentCategory, type MenuContentCategoryProps } from './MenuContentCategory';

interface MenuContentCategoriesProps
  extends MenuContentInfoProps,
    Pick<MenuContentCategoryProps, 'measureCoordinates' | 'deregisterTarget'> {
  categories: readonly ListedCategory[];
  /** The dishes that the customer had before. They are above all categories. */
  reorderRail: ReactNode;
  /** The slug of the category at which the menu opens. */
  firstSeenSlug: string | undefined;
  /** By category id. */
  categoriesBadges: Readonly<Record<string, string>>;
  /** By the slugs of the base products. */
  caloriesOverrides: Readonly<Record<string, CaloriesOverride>>;
  restaurantSlug: string;
  deliveryDetails?: DeliveryDetailsData | null;
  generateHref: (productSlug: string) => Href;
  imageFetchingPriority: 'low' | 'normal';
}

/** All dishes of a menu. */
export function MenuContentCategories({
  categories,
  reorderRail,
  firstSeenSlug,
  categoriesBadges,
  caloriesOverrides,
  outpostHours,
  onDietaryPreferencesPress,
  restaurantSlug,
  deliveryDetails,
  generateHref,
  imageFetchingPriority,
  ...spy
}: MenuContentCategoriesProps) {
  const shouldShowNutritionData = useFeatureFlag('DEZO-4323-order-macronutrients-enabled');
  const detailsBySlug = useProductDetailsContentData();
  const { isAllergensEnabled, restrictions } = useDietaryPreferencesMachine({ referrer: 'Menu' });
  const getDietaryNotice = useDietaryRestrictions({ isAllergensEnabled, restrictions });

  const renderProduct = (product: MenuProduct) => {
    const { slug } = product.baseProduct;
    return (
      <MenuContentProductCard
        key={product.id}
        product={product}
        details={slug ? detailsBySlug?.get(slug) : undefined}
        caloriesOverride={slug ? caloriesOverrides[slug] : undefined}
        dietaryNotice={getDietaryNotice(product)}
        {...{ restaurantSlug, deliveryDetails, generateHref, imageFetchingPriority, shouldShowNutritionData }}
      />
    );
  };

  const info = <MenuContentInfo {...{ outpostHours, onDietaryPreferencesPress }} />;
  const list = categories.map((category, index) => (
    <MenuContentCategory
      key={category.id}
      category={category}
      index={index}
      isFirstSeen={category.slug === firstSeenSlug}
      badge={categoriesBadges[category.id]}
      info={index === 0 && !reorderRail && info}
      generateHref={generateHref}
      renderProduct={renderProduct}
      {...spy}
    />
  ));
  if (!reorderRail) return list;
  return (
    <>
      <MenuCategoriesGrid.Category
        targetId={ORDER_AGAIN_TARGET_ID}
        isAnchored={firstSeenSlug === ORDER_AGAIN_TARGET_ID}
        style={styles.reorderRail}
        {...spy}
      >
        {info}
        {reorderRail}
      </MenuCategoriesGrid.Category>
      {list}
    </>
  );
}

type ProductDetailsContentData = ReadonlyMap<string | undefined, ContentEntry<ProductDetailsFields>>;

/** The brand's texts and media of the dishes, by the slugs of their base products; undefined until they have loaded. */
export function useProductDetailsContentData(): ProductDetailsContentData | undefined {
  const isFocused = useIsFocused();
  const isEnabled = useFeatureFlag('DEZO-4497-order-product-details-page-enabled');
  const { data } = useContentfulContentTypeEntries<ProductDetailsFields>({
    contentType: 'productDetails',
    limit: 500,
    // This also loads the pictures of the linked entries.
    include: 2,
    pause: !isEnabled || !isFocused,
  });
  return data && new Map(data.map((entry) => [entry.fields.baseProductSlug, entry]));
}

interface MenuContentInfoProps {
  /** The times at which an outpost gets its deliveries. */
  outpostHours?: string | null;
  /** Without this, the link to the dietary preferences is left out. */
  onDietaryPreferencesPress?: () => void;
}

/** Information that a guest needs before choosing a dish. */
function MenuContentInfo({ outpostHours, onDietaryPreferencesPress }: MenuContentInfoProps) {
  const [height, setHeight] = useState(0);
  if (!outpostHours && !onDietaryPreferencesPress && !height) return null;
  return (
    // Once the guest has chosen preferences, the link disappears. Its space stays, so that no dish moves.
    <View
      onLayout={({ nativeEvent }) => setHeight((most) => Math.max(most, nativeEvent.layout.height))}
      style={[styles.column, { minHeight: height }]}
    >
      {outpostHours ? (
        <Alert.Container palette="info">
          <Alert.Text>{outpostHours}</Alert.Text>
        </Alert.Container>
      ) : null}
      {onDietaryPreferencesPress && <MenuDietaryPreferences.Toggle onPress={onDietaryPreferencesPress} />}
    </View>
  );
}

export interface MenuContentProductCardProps extends Omit<MenuContentProductCardBodyProps, 'price' | 'carouselItems'> {
  restaurantSlug: string;
  deliveryDetails?: DeliveryDetailsData | null;
  /** Gives the address of the screen on which the dish with this slug is composed. */
  generateHref: (productSlug: string) => Href;
}

/** A dish on the menu. One without choices goes into the bag with a single press. */
export function MenuContentProductCard({
  restaurantSlug,
  deliveryDetails,
  generateHref,
  ...dish
}: MenuContentProductCardProps) {
  const formatPrice = useFormatPrice();
  const { asset, cost, description, isModifiable, name, outOfStock, slug } = dish.product;
  const { carouselItems } = useProductDetailsCarouselItems({
    carousel: dish.details?.fields.carousel,
    productAssetUrl: asset?.url,
    productName: name,
  });
  const price = formatPrice(cost);
  const card = {
    ...dish,
    price,
    carouselItems,
    restaurantSlug,
    spokenDescription: [description, price, dish.dietaryNotice].filter(Boolean).join('. '),
  };
  if (isModifiable || outOfStock) return <LinkedProductCard {...card} href={generateHref(slug)} />;
  return <QuickAddProductCard {...card} deliveryDetails={deliveryDetails} />;
}

interface LinkedProductCardProps extends MenuContentProductCardBodyProps {
  href: Href;
  restaurantSlug: string;
  spokenDescription: string;
}

/** A card that leads to the dish's own screen, unless the dish has run out. */
function LinkedProductCard({ href, restaurantSlug, spokenDescription, ...body }: LinkedProductCardProps) {
  const router = useRouter();
  const { track } = useTelemetry();
  const carouselVariation = useFeatureFlag('DEZO-4498-product-details-carousel-variation');
  const { product, details, carouselItems } = body;
  const trackView = () => {
    const selectedProduct = telemetryProductFromInput({ ...product, location: restaurantSlug });
    track('pdp.view', { entryPoint: 'menu', selectedProduct, carouselVariation });
  };
  const openDish = () => {
    triggerHapticFeedback();
    router.navigate(href);
    trackView();
  };
  return (
    <MenuContentProductCardFrame
      {...{ product, details, carouselItems }}
      onSlidePress={product.outOfStock ? undefined : openDish}
    >
      <MenuCategoriesGrid.ProductCardLink
        href={href}
        productName={product.name}
        isNavigationEnabled={!product.outOfStock}
        description={spokenDescription}
        onPress={trackView}
      >
        <MenuContentProductCardBody {...body} />
        {!product.isModifiable && (
          <ProductCardV2.AddToBagContainer>
            <ProductCardV2.AddToBagIcon isDisabled />
          </ProductCardV2.AddToBagContainer>
        )}
      </MenuCategoriesGrid.ProductCardLink>
    </MenuContentProductCardFrame>
  );
}

interface QuickAddProductCardProps extends MenuContentProductCardBodyProps {
  restaurantSlug: string;
  deliveryDetails?: DeliveryDetailsData | null;
  spokenDescription: string;
}

/** A card that puts its dish into the bag with one press. */
function QuickAddProductCard({
  restaurantSlug,
  deliveryDetails,
  spokenDescription,
  ...body
}: QuickAddProductCardProps) {
  const { track } = useTelemetry();
  const { addProductToBag, isAddingProductToBag } = useOneClickAddToBag({
    restaurantSlug,
    deliveryDetails,
    onSuccess: (selectedProduct) => track('menu.one_click_add_to_bag_submit', { selectedProduct }),
    onError: (message) => track('menu.one_click_add_to_bag_fail', { message }),
  });
  const { product, details, carouselItems } = body;
  const add = () => addProductToBag(product, 1);
  return (
    <MenuContentProductCardFrame {...{ product, details, carouselItems }} onSlidePress={add}>
      <MenuCategoriesGrid.ProductCardPressable
        productName={product.name}
        isLoading={isAddingProductToBag}
        description={spokenDescription}
        onPress={add}
      >
        <MenuContentProductCardBody {...body} />
        <ProductCardV2.AddToBagContainer>
          <ProductCardV2.AddToBagIcon isLoading={isAddingProductToBag} />
        </ProductCardV2.AddToBagContainer>
      </MenuCategoriesGrid.ProductCardPressable>
    </MenuContentProductCardFrame>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'flex-start', gap: theme.spacing[4], marginBottom: theme.spacing[8] },
  reorderRail: { paddingTop: theme.spacing[4], paddingBottom: 0 },
});
