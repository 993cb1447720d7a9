/** The order API's own words for what is in a dish; spelled as they go over the wire. */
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

/** One portion's worth. Grams unless the name says otherwise. */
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
  /** Stable key; recipes and drawings refer to it. */
  slug: string;
  name: string;
  kind: IngredientKind;
  /** Bread counts as a topping for the order API but is chosen in a group of its own. */
  isBread?: boolean;
  /** Only bases: a base that is no grain is a leaf. */
  isGrain?: boolean;
  isWarmBase?: boolean;
  /** Only dressings: can be tossed into the dish, rather than served beside it. */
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
  /** Ingredient slugs in the order of the recipe; one entry a portion, so a slug may stand twice. */
  ingredients: readonly string[];
  /** The ingredient without which it would be another dish: it has a group of its own and can't be taken out. */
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
