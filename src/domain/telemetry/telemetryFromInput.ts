import { convertPriceToFloat } from '@/common/money/convertPriceToFloat';

type Text = string | null | undefined;

interface ProductInput {
  id?: Text;
  restaurantId?: Text;
  location?: Text;
  categoryId?: Text;
  name?: Text;
  calories?: number | null;
  /** The price in cents. */
  cost?: number | null;
  quantity?: number | null;
  featured?: boolean | null;
  bread?: boolean | null;
  dressingStyle?: Text;
  tags?: readonly unknown[] | null;
  ingredients?: readonly { name?: Text }[] | null;
}

export type TelemetryProduct = ReturnType<typeof telemetryProductFromInput>;

function getIngredientIds(changes: Modifications['additions']): string[] {
  return changes?.map(({ ingredientId }) => ingredientId ?? '') ?? [];
}

/** Describes a dish for events: every field has a value, and prices are in dollars. */
export function telemetryProductFromInput(
  product: ProductInput,
  modifications?: Modifications | null,
  recommendation?: unknown,
) {
  const name = product.name ?? '';
  return {
    id: product.id ?? '',
    restaurantId: product.restaurantId ?? '',
    location: product.location ?? '',
    category: product.categoryId ?? '',
    name,
    calories: product.calories ?? 0,
    cost: convertPriceToFloat(product.cost ?? 0),
    quantity: product.quantity ?? 0,
    featured: product.featured ?? false,
    bread: product.bread ?? false,
    dressingStyle: product.dressingStyle ?? '',
    tags: product.tags ?? [],
    customized: isTelemetryProductCustomized(modifications),
    isRecommended: Boolean(recommendation) || name.includes('Personalized'),
    additions: getIngredientIds(modifications?.additions),
    removals: getIngredientIds(modifications?.removals),
    ingredients: product.ingredients?.flatMap((ingredient) => ingredient.name || []) ?? [],
    recommendation: recommendation ?? null,
  };
}

/** The changes to a dish, by the ids of their ingredients. */
interface Modifications {
  additions?: readonly { ingredientId?: string | null }[] | null;
  removals?: readonly { ingredientId?: string | null }[] | null;
  substitutions?: readonly unknown[] | null;
}

export function isTelemetryProductCustomized(modifications?: Modifications | null): boolean {
  const { additions, removals, substitutions } = modifications ?? {};
  return [additions, removals, substitutions].some((changes) => changes && changes.length > 0);
}

interface LocationInput {
  id?: Text;
  googlePlaceId?: Text;
  name?: Text;
  city?: Text;
  state?: Text;
  zipCode?: Text;
}

/** Describes a location for events. It is a restaurant, or a suggested place that has no id of its own yet. */
export function telemetryLocationFromInput(location: LocationInput) {
  return {
    id: location.id || location.googlePlaceId || '',
    name: location.name ?? '',
    city: location.city ?? '',
    state: location.state ?? '',
    zip: location.zipCode ?? '',
  };
}
