import type { Href } from 'expo-router';

import { useDietaryPreferencesMachine } from '@/domain/dietary-preferences/useDietaryPreferencesMachine';
import { useDietaryRestrictions } from '@/domain/dietary-preferences/useDietaryRestrictions';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import type { CaloriesOverride } from '@/domain/menu/CaloriesOverride';
import type { DeliveryDetailsData } from '@/domain/menu/getDeliveryDetails';

import type { ListedCategory } from '../categories/ListedCategory';
import { useProductDetailsContentData } from '../data/useProductDetailsContentData';
import { MenuContentProductCard } from '../products/MenuContentProductCard';
import type { MenuProduct } from '../products/MenuProduct';
import { MenuContentCategory, type MenuContentCategoryProps } from './MenuContentCategory';
import { MenuContentInfo, type MenuContentInfoProps } from './MenuContentInfo';

interface MenuContentCategoriesProps
  extends MenuContentInfoProps,
    Pick<MenuContentCategoryProps, 'measureCoordinates' | 'deregisterTarget'> {
  categories: readonly ListedCategory[];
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

  return categories.map((category, index) => (
    <MenuContentCategory
      key={category.id}
      category={category}
      index={index}
      badge={categoriesBadges[category.id]}
      info={index === 0 && <MenuContentInfo {...{ outpostHours, onDietaryPreferencesPress }} />}
      generateHref={generateHref}
      renderProduct={renderProduct}
      {...spy}
    />
  ));
}
