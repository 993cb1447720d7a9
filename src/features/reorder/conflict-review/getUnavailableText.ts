/*
 * Words a conflict as one translated text, or gives undefined when there is none to show.
 */
import type { IntlShape } from 'react-intl';

import { capitalizeFirstLetter } from '@/common/text/capitalizeFirstLetter';
import type { ConflictFragment } from '@/domain/reorder/copying/ReorderMutations.generated';

import { reorderMessages } from '../reorderMessages';

type Conflict = Pick<ConflictFragment, 'type' | 'unavailableIngredients'>;

/** What can't be had of a dish, or that it can't be had at all. */
export function getUnavailableText(
  { type, unavailableIngredients }: Conflict,
  { formatMessage }: Pick<IntlShape, 'formatMessage'>,
): string | undefined {
  if (type === 'NO_CONFLICT') return undefined;
  // Must come after the check for no conflict, which would otherwise be reported as an unavailable
  // dish.
  if (type !== 'INGREDIENT_UNAVAILABLE') return formatMessage(reorderMessages.productUnavailable);
  const names = unavailableIngredients?.map(({ name }) => name).join(', ');
  if (!names) return formatMessage(reorderMessages.someIngredientsUnavailable);
  // The names "Kale" and "Red Onion" are joined and lowered to "kale, red onion" before the
  // capital is set.
  const ingredients = capitalizeFirstLetter(names.toLowerCase());
  return formatMessage(reorderMessages.ingredientsUnavailable, { ingredients });
}
