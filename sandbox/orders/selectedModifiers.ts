/*
 * Flattens a line item's changes into one list for the app: swaps first, then additions, then
 * removals. Ids are built from the line item's id, the kind of change and its position, so they
 * hold only while the changes keep their order.
 */
import { ingredientView } from '../kitchen/ingredientView.ts';
import type { Modification } from '../kitchen/menuTypes.ts';
import type { ApiContext } from '../order-api/types.ts';
import type { LineItem } from './order.ts';

/** A dish's changes as the app lists them, one a portion; a swap is a removal with the new portion as its child. */
export function selectedModifiers({ id, changes }: LineItem, context: ApiContext) {
  const { substitutions, additions, removals } = changes;
  const modifier = (name: string, modifierType: string, cost: number, modification: Modification) => ({
    id: `${id}-${name}`,
    modifierType,
    cost,
    parentId: null as string | null,
    ingredient: ingredientView(modification, context),
  });
  return [
    ...substitutions.flatMap(({ added, removed }, index) => {
      // The first swap of line item 7 gives 7-swap-0 and 7-swap-0-for, the second pointing to the
      // first by its parentId.
      const parent = modifier(`swap-${index}`, 'REMOVAL', removed.removalCost, removed);
      const child = modifier(`swap-${index}-for`, 'SUBSTITUTION', added.substitutionCost, added);
      return [parent, { ...child, parentId: parent.id }];
    }),
    ...additions.map(({ added, cost }, index) =>
      modifier(`add-${index}`, cost < added.additionCost ? 'INCLUDED' : 'ADDITION', cost, added),
    ),
    ...removals.map((removed, index) => modifier(`remove-${index}`, 'REMOVAL', removed.removalCost, removed)),
  ];
}
