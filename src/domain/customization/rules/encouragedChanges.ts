import {
  getActiveModificationsCount,
  type ModificationGroup,
  type ModificationsList,
  type ModifierGroup,
} from './modifications';

/** A group in which the guest could choose more. The app suggests that once. */
export interface EncouragedChange {
  groupDisplayName: string;
  currentSelection: number;
  encouragedMinSelection: number;
  /** The limit without paid extras. */
  encouragedMaxSelection: number;
  modificationIngredientKind?: ModificationGroup['modificationIngredientKind'];
  encouragementVariation: 'above-min-selection' | 'max-selection';
}

interface Selection {
  modificationGroups: readonly ModificationGroup[];
  /** The product's own groups. In them, paid extras don't raise the limit of the group that they continue. */
  productGroups: readonly ModifierGroup[];
  activeModifications: ModificationsList;
}

export function generateEncouragedChangesList({
  modificationGroups,
  productGroups,
  activeModifications,
}: Selection): readonly EncouragedChange[] {
  const counts = getActiveModificationsCount(activeModifications);
  return modificationGroups.flatMap((group) => {
    const { id, name, minAggregateQuantity: min, encourageAboveMinSelection, encourageMaxSelection } = group;
    const max = (productGroups.find((one) => one.id === id) ?? group).maxAggregateQuantity ?? 0;
    const current = counts[name] ?? 0;
    const isAtMin = encourageAboveMinSelection && max > 0 && current <= min;
    const isBelowMax = encourageMaxSelection && current < max;
    if (!isAtMin && !isBelowMax) return [];
    return {
      groupDisplayName: group.displayName,
      currentSelection: current,
      encouragedMinSelection: min,
      encouragedMaxSelection: max,
      modificationIngredientKind: group.modificationIngredientKind,
      encouragementVariation: isAtMin ? 'above-min-selection' : 'max-selection',
    };
  });
}
