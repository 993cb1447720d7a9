import type { DishKind } from './groupRules.ts';
import { menuIngredient } from './menuIngredients.ts';
import type { ProductRecord } from './types.ts';

/** Null for what is sold as it is. A bowl's recipe begins with its base, a plate's with its main. */
export function dishKind(record: ProductRecord): DishKind | null {
  if (!record.isModifiable) return null;
  if (record.customType) return record.customType === 'BOWL' ? 'custom-bowl' : 'custom-plate';
  if (record.isSalad) return 'salad';
  const [first] = record.ingredients;
  return first && menuIngredient(first, 'whole').ingredient.kind === 'BASE' ? 'warm-bowl' : 'plate';
}
