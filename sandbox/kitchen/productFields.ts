/*
 * Answers the order API's root fields that look up dishes. Each one searches either the
 * restaurants in the context or the shared product list, then passes what it finds to a view. A
 * failed search gives null, or an empty list for the upsells, and no error.
 */
import type { RootFields } from '../order-api/types.ts';
import { findRestaurant } from '../restaurants/findRestaurant.ts';
import { findProduct } from './menuProduct.ts';
import { products } from './products.ts';
import { baseProductView, productView } from './productView.ts';
import type { CategorySlug } from './types.ts';

/** Categories that fit any order, the likeliest first. Their dishes can't be changed, so one tap adds them. */
const upsellCategories: readonly CategorySlug[] = ['sides', 'drinks'];

export const productFields: RootFields = {
  product({ id }: { id: string }, context) {
    const found = findProduct(context.world.restaurants, id);
    return found ? productView(found.product, context) : null;
  },

  baseProduct({ slug }: { slug: string }, context) {
    const record = products.find((product) => product.slug === slug);
    return record ? baseProductView(record, context) : null;
  },

  productForRestaurant(args: { baseProductSlug: string; restaurantId: string }, context) {
    const restaurant = findRestaurant(context.world.restaurants, args.restaurantId);
    const dishes = restaurant?.menu.flatMap((category) => category.products);
    // Searches only this restaurant's menu, so a dish that it doesn't sell gives null even though
    // `baseProduct` finds it.
    const product = dishes?.find(({ record }) => record.slug === args.baseProductSlug);
    return product ? productView(product, context) : null;
  },

  categoryUpsells({ restaurantId }: { restaurantId: string }, context) {
    const menu = findRestaurant(context.world.restaurants, restaurantId)?.menu ?? [];
    return upsellCategories.flatMap((slug, index) => {
      // A menu's category doesn't carry its slug, so its first dish tells which one it is. A
      // category without dishes is therefore passed over.
      const category = menu.find(({ products }) => products[0]?.record.category === slug);
      // The empty array adds nothing to the result. The ranking still follows the fixed list:
      // without sides, drinks keep rank 2.
      if (!category) return [];
      return {
        __typename: 'UpsellCategory',
        id: category.id,
        name: category.name,
        categoryRanking: index + 1,
        products: category.products.map((product) => productView(product, context)),
      };
    });
  },
};
