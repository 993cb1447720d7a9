import { type IntlShape, useIntl } from 'react-intl';

import { formatPrice } from '@/common/money/useFormatPrice';
import { capitalizeFirstLetter } from '@/common/text/text';
import { nameHalfBases, omitHalfBases } from '@/domain/orders/halfBases';
import type { CartLineItemFragment } from '@/order-api/documents/Cart.generated';
import { IngredientKind, ModifierType } from '@/order-api/schemaTypes.generated';

type SelectedModifier = Pick<CartLineItemFragment['selectedModifiers'][number], 'id' | 'modifierType'> & {
  cost?: number | null;
  /** The id of the modifier that this one replaces, in the same line item. */
  parentId?: string | null;
  ingredient?: { id?: string | null; name?: string | null; kind?: string | null } | null;
};

interface DishIngredients {
  ingredients: readonly { id?: string | null; name?: string | null; kind?: string | null }[];
}

interface ModifierItem {
  /** The name in lower case. */
  name: string;
  /** The price in cents. */
  cost: number;
  kind: IngredientKind | null;
}

const kindsInOrder = [IngredientKind.Base, IngredientKind.Premium, IngredientKind.Dressing, IngredientKind.Topping];

const toIngredientKind = (kind?: string | null) => kindsInOrder.find((known) => known === kind) ?? null;

const getName = ({ ingredient }: SelectedModifier) => ingredient?.name?.toLowerCase() ?? '';

const toItem = (modifier: SelectedModifier): ModifierItem => ({
  name: getName(modifier),
  cost: modifier.cost ?? 0,
  kind: toIngredientKind(modifier.ingredient?.kind),
});

const addedTypes: readonly ModifierType[] = [ModifierType.Addition, ModifierType.Substitution, ModifierType.Included];

/** Lists the ingredients that a guest added. The dish's own dressing and the bread are listed elsewhere. */
function getAddedFromModifiers(
  selectedModifiers: readonly SelectedModifier[],
  { ingredients }: DishIngredients,
): ModifierItem[] {
  const untold = new Set(['', 'bread']);
  for (const { name, kind } of ingredients)
    if (kind?.toLowerCase() === 'dressing') untold.add(name?.toLowerCase() ?? '');
  return selectedModifiers
    .filter((one) => addedTypes.includes(one.modifierType) && !untold.has(getName(one)))
    .map(toItem);
}

function getRemovedFromModifiers(selectedModifiers: readonly SelectedModifier[]): ModifierItem[] {
  const ofType = (type: ModifierType) => selectedModifiers.filter(({ modifierType }) => modifierType === type);
  const untold = new Set(['', ...ofType(ModifierType.Substitution).map(getName)]);
  return ofType(ModifierType.Removal)
    .filter((one) => !untold.has(getName(one)))
    .map(toItem);
}

const messages = {
  ingredient: {
    id: '4ZjMzC',
    defaultMessage:
      '{name}{details, select, portionAndCost { ({portion}, +{cost})} portionOnly { ({portion})} costOnly { (+{cost})} other {}}',
  },
  double: { id: 'siWTn+', defaultMessage: 'double' },
  triple: { id: 'Lzypmx', defaultMessage: 'triple' },
  portions: { id: '3O8cHC', defaultMessage: '{count} portions' },
  add: { id: 'TiF2yI', defaultMessage: 'Add {ingredients}' },
  remove: { id: 'BuafeH', defaultMessage: 'Remove {ingredients}' },
};

function describeGroup(intl: IntlShape, items: readonly ModifierItem[]): string {
  // A whole base consists of two halves, so it doesn't count as a double one.
  const count = items[0]?.kind === IngredientKind.Base ? 1 : items.length;
  const cents = items.reduce((total, { cost }) => total + cost, 0);
  const detailsOfOne = cents > 0 ? 'costOnly' : 'none';
  const detailsOfMany = cents > 0 ? 'portionAndCost' : 'portionOnly';
  return intl.formatMessage(messages.ingredient, {
    name: items[0]?.name,
    details: count > 1 ? detailsOfMany : detailsOfOne,
    portion: intl.formatMessage([messages.double, messages.triple][count - 2] ?? messages.portions, { count }),
    cost: formatPrice(intl, cents),
  });
}

/** Names each ingredient once, with its portions and what they cost. */
function describeItems(
  intl: IntlShape,
  items: readonly ModifierItem[],
  label?: typeof messages.add,
): string | undefined {
  if (items.length === 0) return undefined;
  const names = new Set(items.map(({ name }) => name));
  const groups = [...names].map((name) => items.filter((item) => item.name === name));
  const getRank = ([item]: readonly ModifierItem[]) =>
    item?.kind ? kindsInOrder.indexOf(item.kind) : kindsInOrder.length;
  const sorted = groups.sort((a, b) => getRank(a) - getRank(b));
  const ingredients = sorted.map((group) => describeGroup(intl, group)).join(', ');
  return capitalizeFirstLetter(label ? intl.formatMessage(label, { ingredients }) : ingredients);
}

interface LineItemModifiers {
  selectedModifiers?: readonly SelectedModifier[];
  product: DishIngredients;
  /** Whether the added ingredients get a label. Removed ones always do, or they would look like part of the dish. */
  showLabels?: boolean;
}

/** The differences between a dish of the cart and its recipe, as lists and as text. */
export function useLineItemModifierIngredients({
  selectedModifiers = [],
  product,
  showLabels = true,
}: LineItemModifiers) {
  const intl = useIntl();
  const addedIngredients = nameHalfBases(intl, getAddedFromModifiers(selectedModifiers, product), product);
  const removedIngredients = omitHalfBases(getRemovedFromModifiers(selectedModifiers), product);
  return {
    addedIngredients,
    addedIngredientsText: describeItems(intl, addedIngredients, showLabels ? messages.add : undefined),
    removedIngredients,
    removedIngredientsText: describeItems(intl, removedIngredients, messages.remove),
  };
}

/** Gives the changes of a dish in the cart, in the form in which the order API takes them with the next edit. */
export function getLineItemModifications({
  selectedModifiers,
  isCustomProduct,
}: {
  selectedModifiers: readonly SelectedModifier[];
  isCustomProduct: boolean;
}) {
  const ingredientIds = new Map(selectedModifiers.map(({ id, ingredient }) => [id, ingredient?.id]));
  const known = selectedModifiers.flatMap(({ ingredient, ...modifier }) =>
    ingredient?.id ? { ...modifier, ingredientId: ingredient.id } : [],
  );
  const children = known.filter(({ parentId }) => parentId && ingredientIds.has(parentId));
  const parentIds = new Set(children.map(({ parentId }) => parentId));
  const plain = known.filter((one) => !children.includes(one) && !parentIds.has(one.id));
  // A dish that a guest composed from nothing has no recipe, so a substitution is an addition there.
  const isAddition = ({ modifierType: type }: { modifierType: ModifierType }) =>
    type === 'ADDITION' || type === 'INCLUDED' || (isCustomProduct && type === 'SUBSTITUTION');

  return {
    additions: plain.filter(isAddition).map(({ ingredientId }) => ({ ingredientId })),
    removals: plain.filter((one) => one.modifierType === 'REMOVAL').map(({ ingredientId }) => ({ ingredientId })),
    substitutions: children.flatMap(({ ingredientId: addedIngredientId, parentId }) => {
      const removedIngredientId = ingredientIds.get(parentId ?? '');
      return removedIngredientId ? { addedIngredientId, removedIngredientId } : [];
    }),
  };
}
