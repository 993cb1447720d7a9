import { DressingWeight, IngredientKind } from '@/order-api/schemaTypes.generated';

import type {
  CustomizationEditDataQuery,
  CustomizationProductFragment,
  CustomizationRestaurantFragment,
} from '../Customization.generated';
import { type CustomizationModification, checkIfGreenBaseIngredient, type ModificationsList } from './modifications';

type LineItemAnswer = Extract<CustomizationEditDataQuery['lineItem'], { __typename: 'LineItemSuccess' }>;
type MixedDressing = LineItemAnswer['lineItem']['mixedDressingDetails'][number];

/** How much of a dressing is mixed in. `ingredientId` is the ingredient's own id, not that of its base. */
export type MixedDressingDetails = Pick<MixedDressing, 'ingredientId' | 'weight'>;

export const DRESSINGS = {
  DEFAULT_DRESSING_WEIGHT: DressingWeight.Medium,
  DEFAULT_MULTIPLE_DRESSING_WEIGHT: DressingWeight.Light,
  /** From light to heavy. */
  WEIGHTS: [DressingWeight.Light, DressingWeight.Medium, DressingWeight.Heavy],
  WEIGHT_PORTIONS_MAP: { [DressingWeight.Light]: 1, [DressingWeight.Medium]: 2, [DressingWeight.Heavy]: 3 },
} as const;

/** The names of the groups in which a guest can change a dish. */
export const MODIFICATION_INGREDIENT_KINDS = {
  BASES: 'BASES',
  BREAD: 'BREAD',
  DRESSINGS: 'DRESSING',
  PREMIUMS: 'PREMIUM',
  TOPPINGS: 'TOPPING',
} as const;

export const IngredientModificationsTypes = {
  Bases: 'bases',
  Bread: 'bread',
  Dressings: 'dressings',
  Premiums: 'premiums',
  Toppings: 'toppings',
} as const;

export const BREAD_MODIFICATION_GROUP_DISPLAY_NAME = IngredientModificationsTypes.Bread;

export const checkIfDressingIngredient = ({ ingredient }: CustomizationModification) =>
  ingredient.kind === IngredientKind.Dressing;

const checkIfMixableDressingIngredient = (modification: CustomizationModification) =>
  checkIfDressingIngredient(modification) && modification.ingredient.isMixable === true;

interface MixingConditions {
  restaurant?: Pick<CustomizationRestaurantFragment, 'isOutpost'>;
  isDelivery: boolean;
  activeModifications: ModificationsList;
}

/** Whether dressings can be mixed in. A mixed salad wilts on its way, and grains get their dressing on the side. */
export function checkIfCanMixDressings({ restaurant, isDelivery, activeModifications }: MixingConditions): boolean {
  return (
    !isDelivery &&
    !restaurant?.isOutpost &&
    activeModifications.some(checkIfMixableDressingIngredient) &&
    activeModifications.some(checkIfGreenBaseIngredient)
  );
}

const findDetails = ({ ingredient }: CustomizationModification, details: readonly MixedDressingDetails[]) =>
  details.find(({ ingredientId }) => ingredientId === ingredient.id);

/** Gives the amount of a dressing: by its weight when it is mixed in, by its portions when it is on the side. */
export function getDressingPortionSize(
  modification: CustomizationModification,
  mixedDressingDetails: readonly MixedDressingDetails[],
): number {
  const weight = findDetails(modification, mixedDressingDetails)?.weight;
  return (weight && DRESSINGS.WEIGHT_PORTIONS_MAP[weight]) ?? modification.quantity;
}

interface ActiveDish {
  product: Pick<CustomizationProductFragment, 'isModifiable' | 'calories'>;
  activeModifications: ModificationsList;
  mixedDressingDetails: readonly MixedDressingDetails[];
}

export function calculateActiveCalories({ product, activeModifications, mixedDressingDetails }: ActiveDish): number {
  if (!product.isModifiable) return product.calories ?? 0;
  return activeModifications.reduce(
    (total, one) => total + (one.ingredient.calories ?? 0) * getDressingPortionSize(one, mixedDressingDetails),
    0,
  );
}

/**
 * Makes one entry for each dressing that can be mixed in. The guest's earlier choices stay. When nothing changes, the
 * result is the same list.
 */
export function generateMixedDressingDetails(
  activeModifications: ModificationsList,
  currentDetails: readonly MixedDressingDetails[],
  defaultWeight?: DressingWeight,
): readonly MixedDressingDetails[] {
  const mixable = activeModifications.filter(checkIfMixableDressingIngredient);
  const usualWeight =
    mixable.length > 1 ? DRESSINGS.DEFAULT_MULTIPLE_DRESSING_WEIGHT : DRESSINGS.DEFAULT_DRESSING_WEIGHT;
  const weight = defaultWeight ?? usualWeight;
  const details = mixable.map(
    (dressing) => findDetails(dressing, currentDetails) ?? { ingredientId: dressing.ingredient.id, weight },
  );
  const isUnchanged =
    details.length === currentDetails.length && details.every((one, index) => one === currentDetails[index]);
  return isUnchanged ? currentDetails : details;
}

export interface CombinedDressingDetail {
  modification: CustomizationModification;
  /** Undefined for a dressing on the side. */
  weight?: DressingWeight;
  portionsNumber: number;
}

export function generateCombinedDressingDetails(
  activeModifications: ModificationsList,
  mixedDressingDetails: readonly MixedDressingDetails[],
): readonly CombinedDressingDetail[] {
  return activeModifications.filter(checkIfDressingIngredient).map((modification) => ({
    modification,
    weight: findDetails(modification, mixedDressingDetails)?.weight,
    portionsNumber: getDressingPortionSize(modification, mixedDressingDetails),
  }));
}

export function getActiveDressingsPortionsNumbers(activeModifications: ModificationsList): number {
  return activeModifications.filter(checkIfDressingIngredient).reduce((total, { quantity }) => total + quantity, 0);
}

function stepWeight(weight: DressingWeight, step: 1 | -1): DressingWeight {
  const { WEIGHTS } = DRESSINGS;
  const place = WEIGHTS.indexOf(weight) + step;
  return WEIGHTS[Math.max(0, Math.min(place, WEIGHTS.length - 1))] ?? DressingWeight.Light;
}

const getNextDressingWeight = (weight: DressingWeight) => stepWeight(weight, 1);
const getPreviousDressingWeight = (weight: DressingWeight) => stepWeight(weight, -1);

interface WeighedDressing {
  ingredientId: string;
  mixedDressingDetails: readonly MixedDressingDetails[];
}

const changeWeight =
  (getWeight: (weight: DressingWeight) => DressingWeight) =>
  ({ ingredientId, mixedDressingDetails }: WeighedDressing): readonly MixedDressingDetails[] =>
    mixedDressingDetails.map((one) =>
      one.ingredientId === ingredientId ? { ...one, weight: getWeight(one.weight) } : one,
    );

export const increaseDressingWeight = changeWeight(getNextDressingWeight);
export const decreaseDressingWeight = changeWeight(getPreviousDressingWeight);

/**
 * Sets each mixed-in dressing to one portion, as its weight tells the amount. A dressing that is only served on the
 * side keeps its portions.
 */
export function resetDressingPortions(activeModifications: ModificationsList): ModificationsList {
  const isTwinChosen = ({ isExtra, ingredientId }: CustomizationModification) =>
    isExtra && activeModifications.some((one) => !one.isExtra && one.ingredientId === ingredientId);
  return activeModifications.flatMap((one) => {
    if (!checkIfMixableDressingIngredient(one)) return one;
    return isTwinChosen(one) ? [] : { ...one, quantity: 1 };
  });
}
