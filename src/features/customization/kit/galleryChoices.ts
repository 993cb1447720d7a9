/*
 * Builds ingredient choices for a gallery out of a test dish. The slugs become choices of that
 * dish, `readDishChoices` turns them into modifications, and each one found then gets the
 * gallery's name and picture.
 */
import { type CustomizationModification, readDishChoices } from '@/domain/customization/rules/modifications';
import { testDish } from '@/domain/customization/testing/testDish';
import { getGalleryIngredient } from '@/plinth/ingredients/gallery/galleryIngredients';

const slugs = ['lemon-tahini', 'basil-pesto', 'avocado', 'roasted-peppers', 'farro'] as const;
const { allModificationsMap } = readDishChoices(
  testDish({ dressings: { kind: 'DRESSING', choices: Object.fromEntries(slugs.map((slug) => [slug, {}])) } }),
);

/**
 * Every choice gets these same values, so they say nothing about a single ingredient.
 */
const nutrients = { proteinG: 2, totalCarbsG: 7, totalFatG: 6, dietaryFiberG: 1.5 };

/** Two dressings, two toppings and a base, as the gallery shows them. */
export const galleryChoices = slugs.flatMap((slug): CustomizationModification[] => {
  const { name, picture } = getGalleryIngredient(slug);
  // A slug that the map lacks yields an empty list, which `flatMap` drops.
  const choice = allModificationsMap.get(slug);
  if (!choice) return [];
  const asset = { __typename: 'Asset', url: picture } as const;
  return [{ ...choice, ingredient: { ...choice.ingredient, ...nutrients, name, asset } }];
});
