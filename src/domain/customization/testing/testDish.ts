import type { IngredientKind } from '@/order-api/schemaTypes.generated';

import type { CustomizationProductFragment, CustomizationProductIngredientFragment } from '../Customization.generated';
import type { ModificationsList, ModifierGroup } from '../rules/modifications';

interface ChoiceFacts {
  /** The price of one more portion, in cents. */
  cost?: number;
  swapCost?: number;
  subKind?: string | null;
  outOfStock?: boolean | null;
  isGrain?: boolean;
  isMixable?: boolean;
  calories?: number;
}

type GroupFacts = Partial<Omit<ModifierGroup, 'modifications' | 'name'>> & {
  kind?: IngredientKind;
  /** Paid extras are the same ingredients under ids of their own, which end in "+". */
  choices: Readonly<Record<string, ChoiceFacts>>;
};

const getBaseId = (choice: string) => `base-${choice.replace('+', '')}`;

function testIngredient(
  id: string,
  facts: ChoiceFacts & { kind: IngredientKind },
): CustomizationProductIngredientFragment {
  return {
    __typename: 'Ingredient',
    id,
    name: id.charAt(0).toUpperCase() + id.slice(1).replace('+', ''),
    kind: facts.kind,
    isMixable: facts.isMixable ?? null,
    isGrain: facts.isGrain ?? null,
    calories: facts.calories ?? 0,
    totalCarbsG: null,
    proteinG: null,
    totalFatG: null,
    dietaryFiberG: null,
    asset: { __typename: 'Asset', url: '' },
    allergenProperties: [],
    dietaryProperties: [],
  };
}

function testGroup(name: string, { kind = 'TOPPING', choices, ...facts }: GroupFacts): ModifierGroup {
  return {
    __typename: 'ModifierGroup',
    id: `group-${name}`,
    name,
    displayName: name,
    restaurantId: '1',
    helperText: null,
    minAggregateQuantity: 0,
    maxAggregateQuantity: 10,
    freeAggregateQuantity: 0,
    allowMultipleQuantity: true,
    encourageAboveMinSelection: false,
    encourageMaxSelection: false,
    variation: 'STANDARD',
    groupRole: 'CORE',
    pairedGroupId: null,
    ...facts,
    modifications: Object.entries(choices).map(([id, choice]) => ({
      __typename: 'IngredientModifier',
      id: `choice-${id}`,
      ingredientId: getBaseId(id),
      additionCost: choice.cost ?? 0,
      removalCost: 0,
      substitutionCost: choice.swapCost ?? 0,
      subKind: choice.subKind === undefined ? name : choice.subKind,
      outOfStock: choice.outOfStock === undefined ? false : choice.outOfStock,
      ingredient: testIngredient(id, { ...choice, kind }),
    })),
  };
}

/** A dish by the names of its groups; its recipe names an ingredient once for each portion. */
export function testDish(
  groups: Readonly<Record<string, GroupFacts>>,
  recipe: readonly string[] = [],
  facts: Partial<CustomizationProductFragment> = {},
): CustomizationProductFragment {
  const modifierGroups = Object.entries(groups).map(([name, group]) => testGroup(name, group));
  const ingredients = modifierGroups.flatMap(({ modifications }) =>
    modifications.flatMap(({ ingredient }) => ingredient ?? []),
  );
  return {
    __typename: 'Product',
    id: '1',
    slug: 'green-bowl-1',
    restaurantId: '1',
    name: 'Green Bowl',
    description: null,
    cost: 1000,
    calories: 500,
    outOfStock: false,
    maxModifications: -1,
    isModifiable: true,
    isCustom: false,
    enableDressingDetails: true,
    asset: null,
    allergenProperties: [],
    dietaryProperties: [],
    ...facts,
    ingredients: recipe.flatMap((id) => ingredients.find((one) => one.id === id) ?? []),
    modifierGroups,
  };
}

/** What is chosen, in short: "kale" once, "kale 2" for two portions. */
export const listChosen = (modifications: ModificationsList) =>
  modifications.map(({ ingredient, quantity }) => (quantity === 1 ? ingredient.id : `${ingredient.id} ${quantity}`));
