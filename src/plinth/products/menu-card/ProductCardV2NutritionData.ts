/*
 * Groups the list and its entries under one name, so that callers write Stack and Item as a pair.
 */
import { ProductCardV2NutritionDataItem } from './ProductCardV2NutritionDataItem';
import { ProductCardV2NutritionDataStack } from './ProductCardV2NutritionDataStack';

export const ProductCardV2NutritionData = {
  Stack: ProductCardV2NutritionDataStack,
  Item: ProductCardV2NutritionDataItem,
};
