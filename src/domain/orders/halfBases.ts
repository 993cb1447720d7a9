import type { IntlShape } from 'react-intl';

import type { NamedIngredient } from '@/plinth/products/productTexts';

interface Recipe {
  ingredients?: readonly { id?: string | null; kind?: string | null }[] | null;
}

/** Whether a change is one half of a base. Where guests can mix two bases, the recipe lists its own one twice. */
const checkIfHalf = ({ name, kind }: NamedIngredient, changes: readonly NamedIngredient[], recipe?: Recipe | null) => {
  const bases = recipe?.ingredients?.flatMap((one) => (one.kind === 'BASE' && one.id ? one.id : [])) ?? [];
  const isSplit = new Set(bases).size < bases.length;
  return isSplit && kind === 'BASE' && changes.filter((other) => other.name === name).length === 1;
};

const half = { id: 'lineItem.halfBase', defaultMessage: 'half {name}' };

/** Tells halves of bases from whole ones by their names. */
export const nameHalfBases = <Added extends NamedIngredient>(
  { formatMessage }: Pick<IntlShape, 'formatMessage'>,
  added: readonly Added[],
  recipe?: Recipe | null,
): readonly Added[] =>
  added.map((one) =>
    checkIfHalf(one, added, recipe) ? { ...one, name: formatMessage(half, { name: one.name }) } : one,
  );

/** A base of which one half is still in the dish doesn't count as removed. */
export const omitHalfBases = <Removed extends NamedIngredient>(
  removed: readonly Removed[],
  recipe?: Recipe | null,
): readonly Removed[] => removed.filter((one) => !checkIfHalf(one, removed, recipe));
