import { capitalizeFirstLetter } from '@/common/text/capitalizeFirstLetter';

export type NamedIngredient = { name?: string | null };

/** "2 Kale, tomato": each name once, in lower case, in the order in which the names first come. */
export function getProductIngredientsList(ingredients: readonly NamedIngredient[], capitalizeFirst = true): string {
  const counts = new Map<string, number>();
  for (const { name } of ingredients) {
    const key = name?.toLowerCase() ?? '';
    counts.set(key, (counts.get(key) ?? 0) + 1);
  }
  return [...counts]
    .map(([name, count], index) => {
      const shownName = capitalizeFirst && index === 0 ? capitalizeFirstLetter(name) : name;
      return count > 1 ? `${count} ${shownName}` : shownName;
    })
    .join(', ');
}
