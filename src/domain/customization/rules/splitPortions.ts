import type { CustomizationModification, DishChoices, ModificationsList } from './modifications';

export type SplitPortionAction = 'toggle' | 'complete-removal';

interface SplitPortion {
  choices: Pick<DishChoices, 'allModificationsMap' | 'modificationLimits'>;
  activeModifications: ModificationsList;
  ingredientId: string;
  action: SplitPortionAction;
}

const withQuantity = (quantity: number) => (modification: CustomizationModification) => ({ ...modification, quantity });

/** Gives the selection of a group that one whole ingredient fills or two halves share, such as the base. */
export function getModificationsAfterSplit({
  choices: { allModificationsMap, modificationLimits },
  activeModifications,
  ingredientId,
  action,
}: SplitPortion): ModificationsList {
  const modification = allModificationsMap.get(ingredientId);
  if (!modification) return activeModifications;

  const groupName = modification.modificationGroupName;
  const whole = modificationLimits[groupName]?.maxAggregateQuantity ?? 1;
  const others = activeModifications.filter((one) => one.modificationGroupName !== groupName);
  const group = activeModifications.filter((one) => one.modificationGroupName === groupName);
  const current = group.find(({ ingredient }) => ingredient.id === ingredientId);
  const rest = group.filter((one) => one !== current);

  if (current && current.quantity >= whole) return [...others, ...rest];
  if (action === 'complete-removal' || (current && rest.length > 0)) {
    // Only an ingredient that is left alone can fill the group. Beside others, it would exceed the limit.
    return [...others, ...(rest.length === 1 ? rest.map(withQuantity(whole)) : rest)];
  }
  if (rest.length === 0) return [...others, withQuantity(whole)(modification)];
  return [...others, ...rest.map(withQuantity(1)), modification];
}
