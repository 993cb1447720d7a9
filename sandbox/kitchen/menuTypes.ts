import type { IngredientRecord, ProductRecord } from './types.ts';

/** An ingredient with the ids that the order API sends. */
export interface MenuIngredient {
  /** The base ingredient: an included choice, its paid twin and its half portion share it. */
  baseIngredientId: string;
  /** The id that recipes, dishes and dressings use; never equal to the base ingredient's. */
  ingredientId: string;
  /** One portion of the ingredient. Where a base can be split, a portion is half of it, and the amounts are halved. */
  ingredient: IngredientRecord;
}

/** One choice within a group of a dish, at one restaurant. Amounts in cents, per portion. */
export interface Modification extends MenuIngredient {
  id: string;
  additionCost: number;
  removalCost: number;
  substitutionCost: number;
  /** Within a group, a removal and an addition of the same sub-kind make a substitution. */
  subKind: string | null;
  outOfStock: boolean;
}

export interface ModifierGroup {
  id: string;
  name: string;
  displayName: string;
  minAggregateQuantity: number;
  maxAggregateQuantity: number;
  /** How many added portions of the group are free. The first ones that the app sends count. */
  freeAggregateQuantity: number;
  allowMultipleQuantity: boolean;
  encourageAboveMinSelection: boolean;
  encourageMaxSelection: boolean;
  helperText: string;
  variation: 'STANDARD' | 'PORTION_STEPPER' | 'SPLIT_PORTION';
  groupRole: 'CORE' | 'EXTRAS' | 'INCLUDED' | 'LEGACY';
  /** On a group of extras: the included group that it extends. */
  pairedGroupId: string | null;
  modifications: readonly Modification[];
}

export type ModifierGroupVersion = 'v1' | 'v2';

/** A dish as one restaurant sells it. */
export interface MenuProduct {
  /** Unique over all restaurants. */
  id: string;
  /** Names the dish and the restaurant; the app's addresses and `product(id:)` use it in place of the id. */
  slug: string;
  /** The id that the dish has at all restaurants. */
  baseProductId: string;
  restaurantId: string;
  categoryId: string;
  record: ProductRecord;
  /** The portions of an unchanged dish, one entry each. Where a base can be split, a whole base has two entries. */
  recipe: readonly MenuIngredient[];
  /** Cents, at this restaurant. */
  price: number;
  deliveryPrice: number;
  outOfStock: boolean;
  /** How many changes the recipe allows; -1 for any number. */
  maxModifications: number;
  modifierGroups(version: ModifierGroupVersion): readonly ModifierGroup[];
}
