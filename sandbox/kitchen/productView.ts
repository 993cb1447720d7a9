/*
 * Shapes dishes into the objects that the order API sends, either as one restaurant sells them or
 * as the shared record describes them. Both shapes take their nutrition from `dishContents`, which
 * sums the portions of the recipe. Some nested fields, such as the modifier groups, are functions,
 * so their work waits until they are called and can depend on arguments.
 */
import type { ApiContext, RootFields } from '../order-api/types.ts';
import { dietaryMarks, ingredientView } from './ingredientView.ts';
import { baseProductId } from './menuProduct.ts';
import type { MenuIngredient, MenuProduct, ModifierGroup, ModifierGroupVersion } from './menuTypes.ts';
import { pictureAddress } from './pictureAddress.ts';
import { categories } from './products.ts';
import { recipeOf } from './recipe.ts';
import type { Allergen, Nutrition, ProductRecord } from './types.ts';

/**
 * The order sets the ids that the app gets: New is 1, Seasonal 2 and Popular 3. A new label
 * belongs at the end, or the others change their ids.
 */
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
    // Any other channel, or none, gets the restaurant's usual price.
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
    // A request without a version gets `v1`. The product keeps the groups it has made for each
    // version, so asking again only repeats the view.
    modifierGroups: ({ version }: { version?: ModifierGroupVersion }) =>
      product.modifierGroups(version ?? 'v1').map((group) => modifierGroupView(group, restaurantId, context)),
    // This asks the API's own field. An import would be a circle, since a restaurant's view shows its dishes.
    restaurant: (_args: object, _context: ApiContext, { rootValue }: { rootValue: RootFields }) =>
      rootValue.restaurant?.({ id: restaurantId }, context),
  };
}

/** The order API's `BaseProduct`: a dish as all restaurants cook it. */
export function baseProductView(record: ProductRecord, context: ApiContext) {
  // Makes the recipe anew from the record, since no restaurant's dish is at hand here.
  const { nutrition } = dishContents(record, recipeOf(record));
  const category = categories.find(({ slug }) => slug === record.category);
  // Fat has about 9 calories a gram, so 12 g of it give 108 `caloriesFromFat`.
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
    // A dish that guests compose themselves has no page to link to.
    isDeepLinkingEnabled: record.customType === undefined,
    asset: pictureAddress(context, 'product', record.slug),
  };
}

function modifierGroupView(group: ModifierGroup, restaurantId: string, context: ApiContext) {
  return {
    __typename: 'ModifierGroup',
    ...group,
    restaurantId,
    // Stands after the spread so that it replaces the group's plain list. The view of the
    // ingredient gets the choice itself, which still has its own `ingredientId`.
    modifications: () =>
      group.modifications.map((choice) => ({
        __typename: 'IngredientModifier',
        ...choice,
        // Under this name the cart sends the choice back, whichever of its twins was tapped.
        ingredientId: choice.baseIngredientId,
        ingredient: ingredientView(choice, context),
      })),
  };
}

/**
 * Serves as the start of a sum and as the list of facts to add up. Its type demands an entry for
 * each fact, so a new one can't be left out of the sums.
 */
const nothing: Nutrition = {
  calories: 0,
  totalFatG: 0,
  saturatedFatG: 0,
  transFatG: 0,
  cholesterolMg: 0,
  sodiumMg: 0,
  totalCarbsG: 0,
  dietaryFiberG: 0,
  sugarsG: 0,
  proteinG: 0,
};
const facts = Object.keys(nothing) as (keyof Nutrition)[];

/** Adds up a dish's portions. A dish without listed portions has the contents of its record. */
export function dishContents(record: ProductRecord, portions: readonly MenuIngredient[]) {
  // The copy matters: the loop below adds to it, and would otherwise change the record or
  // `nothing` for every later dish.
  const nutrition = { ...(record.nutrition ?? nothing) };
  // A set, since several portions may share an allergen. A record without allergens starts it
  // empty.
  const allergens = new Set<Allergen>(record.allergens);
  for (const { ingredient } of portions) {
    // The record's own nutrition is already in the sum, so a dish that had both would count both.
    for (const fact of facts) nutrition[fact] += ingredient.nutrition[fact];
    for (const allergen of ingredient.allergens) allergens.add(allergen);
  }
  // Rounds to one decimal only after adding, so that errors of single portions don't pile up. It
  // also clears binary remainders: 0.1 + 0.2 ends as 0.3.
  for (const fact of facts) nutrition[fact] = Math.round(nutrition[fact] * 10) / 10;
  nutrition.calories = Math.round(nutrition.calories);
  return { nutrition, allergens: [...allergens] };
}
