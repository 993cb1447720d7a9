import type { Allergen } from '@/order-api/schemaTypes.generated';

const iconNames = {
  CRUSTACEAN_SHELLFISH: 'crustaceanShellfish',
  EGGS: 'eggs',
  FISH: 'fish',
  MEAT: 'meat',
  MILK: 'milk',
  PEANUTS: 'peanuts',
  SESAME: 'sesame',
  SOYBEANS: 'soybeans',
  TREE_NUTS: 'treeNuts',
  WHEAT: 'wheat',
} as const satisfies Record<Allergen, string>;

/** Addresses of pictures. */
export type DietaryPreferencesIcons = Partial<Record<(typeof iconNames)[Allergen], string>>;

const namesByRestriction = new Map<string, keyof DietaryPreferencesIcons>(Object.entries(iconNames));

/** A restriction that is no allergen has no icon. */
export function getIconForAllergen(restriction: string, icons: DietaryPreferencesIcons): string | undefined {
  const name = namesByRestriction.get(restriction);
  return name && icons[name];
}
