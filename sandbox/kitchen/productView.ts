import type { ApiContext } from '../order-api/types.ts';
import { restaurantView } from '../restaurants/restaurantView.ts';
import { baseProductView } from './baseProductView.ts';
import { dietaryMarks } from './dietaryMarks.ts';
import { dishContents } from './dishContents.ts';
import { ingredientView } from './ingredientView.ts';
import type { MenuProduct, ModifierGroupVersion } from './menuTypes.ts';
import { modifierGroupView } from './modifierGroupView.ts';
import { pictureAddress } from './pictureAddress.ts';
import { categories } from './products.ts';

const labels = ['New', 'Seasonal', 'Popular'] as const;

/** The order API's `Product`: a dish as one restaurant sells it. */
export function productView(product: MenuProduct, context: ApiContext) {
  const { record, recipe, restaurantId } = product;
  const { nutrition, allergens } = dishContents(record, recipe);
  const picture = pictureAddress(context, 'product', record.slug);
  return {
    __typename: 'Product',
    id: product.id,
    slug: product.slug,
    name: record.name,
    description: record.description,
    asset: picture,
    imageUrl: picture.url,
    calories: nutrition.calories,
    categoryId: product.categoryId,
    categoryName: categories.find(({ slug }) => slug === record.category)?.name,
    menuId: restaurantId,
    restaurantId,
    cost: product.price,
    channelCost: ({ costChannel }: { costChannel?: string }) =>
      costChannel === 'DELIVERY_COST_CHANNEL' ? product.deliveryPrice : product.price,
    isModifiable: record.isModifiable,
    isCustom: record.customType !== undefined,
    customType: record.customType,
    isSalad: record.isSalad ?? false,
    label: record.label && { id: String(labels.indexOf(record.label) + 1), name: record.label },
    ...dietaryMarks(allergens),
    outOfStock: product.outOfStock,
    throttleItem: false,
    maxModifications: product.maxModifications,
    enableDressingDetails: record.isModifiable,
    baseProduct: () => baseProductView(record, context),
    ingredients: () => recipe.map((portion) => ingredientView(portion, context)),
    modifierGroups: ({ version }: { version?: ModifierGroupVersion }) =>
      product.modifierGroups(version ?? 'v1').map((group) => modifierGroupView(group, restaurantId, context)),
    restaurant: () => {
      const restaurant = context.world.restaurants.find(({ id }) => id === restaurantId);
      return restaurant && restaurantView(restaurant, context);
    },
  };
}
