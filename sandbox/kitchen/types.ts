/** The order API's names for allergens. */
export type Allergen =
  | 'CRUSTACEAN_SHELLFISH'
  | 'EGGS'
  | 'FISH'
  | 'MEAT'
  | 'MILK'
  | 'PEANUTS'
  | 'SESAME'
  | 'SOYBEANS'
  | 'TREE_NUTS'
  | 'WHEAT';

export type IngredientKind = 'BASE' | 'DRESSING' | 'PREMIUM' | 'TOPPING';

/** Amounts in one portion, in grams unless the name says otherwise. */
export interface Nutrition {
  calories: number;
  totalFatG: number;
  saturatedFatG: number;
  transFatG: number;
  cholesterolMg: number;
  sodiumMg: number;
  totalCarbsG: number;
  dietaryFiberG: number;
  sugarsG: number;
  proteinG: number;
}

export interface IngredientRecord {
  /** Recipes and drawings refer to the ingredient by this name, so it never changes. */
  slug: string;
  name: string;
  kind: IngredientKind;
  /** Bread counts as a topping for the order API but is chosen in a group of its own. */
  isBread?: boolean;
  /** Only bases: a base that is no grain is a leaf. */
  isGrain?: boolean;
  isWarmBase?: boolean;
  /** Only dressings: the kitchen can toss it into the dish, rather than serve it beside. */
  isMixable?: boolean;
  /** What one portion is, e.g. 2 "oz". */
  serving: { measure: number; unit: string };
  nutrition: Nutrition;
  /** Kilograms of CO2 equivalent of one portion. */
  co2eKg: number;
  allergens: readonly Allergen[];
  /** Price of one more portion, in cents. */
  additionCost: number;
}

export type CategorySlug = 'seasonal' | 'salads' | 'warm-bowls' | 'plates' | 'create-your-own' | 'sides' | 'drinks';

export interface ProductRecord {
  slug: string;
  name: string;
  category: CategorySlug;
  /** One or two appetising sentences. */
  description: string;
  /** Ingredient slugs in the recipe's order, one entry a portion. A slug may occur twice. */
  ingredients: readonly string[];
  /** The ingredient that gives the dish its character. It has a group of its own, and guests can't remove it. */
  signature?: string;
  /** Pickup price in cents. */
  price: number;
  /** Guests may change the ingredients. False for sides and drinks. */
  isModifiable: boolean;
  /** Only "create your own" dishes; they start from a near-empty recipe. */
  customType?: 'BOWL' | 'PLATE';
  isSalad?: boolean;
  label?: 'New' | 'Seasonal' | 'Popular';
  /** What a dish without listed ingredients (a drink, a side) contains. */
  nutrition?: Nutrition;
  allergens?: readonly Allergen[];
}
