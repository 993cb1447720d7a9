import { type IntlShape, useIntl } from 'react-intl';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import type { DressingMode, IngredientKind } from '@/order-api/schemaTypes.generated';
import { getProductIngredientsList, type NamedIngredient } from '@/plinth/products/productTexts';

import { nameHalfBases, omitHalfBases } from './halfBases';

const messages = {
  customProductName: { id: '9GYpcJ', defaultMessage: 'Custom {product_name}' },
  dressingModes: {
    id: 'ER1JSd',
    defaultMessage:
      '{dressing_mode, select, ON_THE_SIDE {Dressing on the side} MIXED {Dressing mixed in} REMOVED {No dressing} other {}}',
  },
  plusBreadText: { id: 'jY7GBg', defaultMessage: '+ Bread' },
  addedIngredients: { id: 'TMPsvj', defaultMessage: 'Added: {ingredients}' },
  removedIngredients: { id: 'ckbJKO', defaultMessage: 'Removed: {ingredients}' },
  pricePerEach: { id: '91UeA2', defaultMessage: '{price}/ea' },
};

type Maybe<Value> = Value | null | undefined;

interface NamedProduct {
  name?: Maybe<string>;
  isCustom?: Maybe<boolean>;
}

interface NamedLineItem {
  customName?: Maybe<string>;
  isCustom?: Maybe<boolean>;
  product?: Maybe<NamedProduct>;
}

type FormatMessage = IntlShape['formatMessage'];

function getName(formatMessage: FormatMessage, product: Maybe<NamedProduct>, lineItem: Maybe<NamedLineItem>): string {
  if (lineItem?.customName) return lineItem.customName;
  const name = product?.name ?? lineItem?.product?.name ?? '';
  const isChanged = lineItem?.isCustom && !product?.isCustom;
  return isChanged ? formatMessage(messages.customProductName, { product_name: name }) : name;
}

/** A dish's name in a cart or an order: the guest's own name for it, or else the menu's. */
export function useLineItemName(product: Maybe<NamedProduct>, lineItem: Maybe<NamedLineItem>, override = ''): string {
  const { formatMessage } = useIntl();
  return override || getName(formatMessage, product, lineItem);
}

/** Gives a function that does the same, for use in a loop or a press handler. */
export function useFormatLineItemName() {
  const { formatMessage } = useIntl();
  return (product: Maybe<NamedProduct>, lineItem: Maybe<NamedLineItem>) => getName(formatMessage, product, lineItem);
}

interface SummedUpLineItem extends NamedLineItem {
  product?: Maybe<NamedProduct & { categoryName?: Maybe<string> }>;
}

const mainCategories: readonly Maybe<string>[] = ['salads', 'bowls'];

/** The names of all dishes in one line, the plates first. */
export function useLineItemsNames(lineItems: Maybe<readonly SummedUpLineItem[]>): string {
  const formatName = useFormatLineItemName();
  const isMain = ({ product }: SummedUpLineItem) => mainCategories.includes(product?.categoryName);
  const all = lineItems ?? [];
  const sorted = [...all.filter(isMain), ...all.filter((lineItem) => !isMain(lineItem))];
  return sorted.map((lineItem) => formatName(lineItem.product, lineItem)).join(', ');
}

interface DressedLineItem {
  dressingMode?: Maybe<DressingMode>;
  addedIngredients?: Maybe<readonly NamedIngredient[]>;
  product?: Maybe<{ enableDressingDetails?: Maybe<boolean> }>;
}

/** Describes how the dressing is served, and whether bread comes with the dish. */
export function useLineItemDescription({ dressingMode, addedIngredients, product }: DressedLineItem): string {
  const { formatMessage } = useIntl();
  const isDressingTold = product?.enableDressingDetails ?? true;
  const hasBread = addedIngredients?.some(({ name }) => name === 'Bread');
  const dressing = isDressingTold && formatMessage(messages.dressingModes, { dressing_mode: dressingMode });
  return [dressing, hasBread && formatMessage(messages.plusBreadText)].filter(Boolean).join(' ');
}

interface Ingredient extends NamedIngredient {
  id?: Maybe<string>;
}

interface ChangedLineItem<Added extends Ingredient, Removed extends NamedIngredient> {
  addedIngredients?: Maybe<readonly Added[]>;
  removedIngredients?: Maybe<readonly Removed[]>;
  product?: Maybe<{ ingredients?: Maybe<readonly { id?: Maybe<string>; kind?: Maybe<IngredientKind> }[]> }>;
}

/** The ingredients that the guest has added and removed. Bread and the dish's own dressing are shown elsewhere. */
export function useLineItemIngredients<Added extends Ingredient, Removed extends NamedIngredient>({
  product,
  ...lineItem
}: ChangedLineItem<Added, Removed>) {
  const intl = useIntl();
  const dressingIds = product?.ingredients?.flatMap(({ id, kind }) => (kind === 'DRESSING' && id ? id : [])) ?? [];
  const told = (lineItem.addedIngredients ?? []).filter(
    ({ id, name }) => name?.toLowerCase() !== 'bread' && !(id && dressingIds.includes(id)),
  );
  const addedIngredients = nameHalfBases(intl, told, product);
  const removedIngredients = omitHalfBases(lineItem.removedIngredients ?? [], product);
  const describe = (message: typeof messages.addedIngredients, ingredients: readonly NamedIngredient[]) =>
    ingredients.length > 0
      ? intl.formatMessage(message, { ingredients: getProductIngredientsList(ingredients) })
      : null;
  return {
    addedIngredients,
    addedIngredientsText: describe(messages.addedIngredients, addedIngredients),
    removedIngredients,
    removedIngredientsText: describe(messages.removedIngredients, removedIngredients),
  };
}

/** The price of one piece. */
export function useLineItemPrice({
  perItemCost,
  quantity,
}: {
  /** Cents. */
  perItemCost?: Maybe<number>;
  quantity?: Maybe<number>;
}): string {
  const { formatMessage } = useIntl();
  const price = useFormatPrice()(perItemCost ?? 0);
  return (quantity ?? 1) > 1 ? formatMessage(messages.pricePerEach, { price }) : price;
}
