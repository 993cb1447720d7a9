/*
 * Joins a record's own texts with its category's texts and with nutrition summed over its recipe.
 * The nutrition is spread in first, so a field named later would win over it.
 */
import type { ApiContext } from '../order-api/types.ts';
import { baseProductId } from './baseProductId.ts';
import { dishContents } from './dishContents.ts';
import { pictureAddress } from './pictureAddress.ts';
import { categories } from './products.ts';
import { recipeOf } from './recipe.ts';
import type { ProductRecord } from './types.ts';

/** The order API's `BaseProduct`: a dish as all restaurants cook it. */
export function baseProductView(record: ProductRecord, context: ApiContext) {
  const { nutrition } = dishContents(record, recipeOf(record));
  // A category that isn't in the list leaves `heading` and `subheading` undefined instead of
  // failing.
  const category = categories.find(({ slug }) => slug === record.category);
  // Fat counts 9 calories a gram, so 12 g gives 108.
  return {
    __typename: 'BaseProduct',
    ...nutrition,
    caloriesFromFat: Math.round(nutrition.totalFatG * 9),
    id: baseProductId(record),
    slug: record.slug,
    name: record.name,
    description: record.description,
    heading: category?.name,
    subheading: category?.description,
    isSeasonal: record.category === 'seasonal',
    isDeepLinkingEnabled: true,
    asset: pictureAddress(context, 'product', record.slug),
  };
}
