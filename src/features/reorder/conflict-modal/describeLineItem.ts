/*
 * Turns a past dish into a name and a list of lines that tell how it was changed. Ingredients
 * added, ingredients removed and the dressing with bread make up to three lines in this order, and
 * a line without content is left out. `formatMessage` comes in as an argument, so this is a plain
 * function and no hook.
 */
import type { IntlShape } from 'react-intl';

import { getProductIngredientsList } from '@/plinth/products';

import { conflictModalMessages as messages } from './conflictModalMessages';

interface Ingredient {
  id: string;
  name: string;
}

export interface PastDish {
  customName?: string | null;
  /** Whether the guest changed it. */
  isCustom?: boolean | null;
  addedIngredients?: readonly Ingredient[] | null;
  removedIngredients?: readonly Ingredient[] | null;
  dressingMode?: string | null;
  product: {
    name: string;
    isCustom?: boolean | null;
    enableDressingDetails?: boolean | null;
    asset?: { url: string } | null;
    ingredients?: readonly { id: string; kind?: string | null }[] | null;
  };
}

/** What a guest calls a dish, and how they changed it: one text a line. */
export function describeLineItem(dish: PastDish, { formatMessage }: Pick<IntlShape, 'formatMessage'>) {
  const { customName, isCustom, product, dressingMode } = dish;
  // Ids of the product's own dressings. `flatMap` drops the other kinds, as an empty array adds
  // nothing.
  const dressings = (product.ingredients ?? []).flatMap(({ id, kind }) => (kind === 'DRESSING' ? id : []));
  const added = dish.addedIngredients ?? [];
  // Bread and the dish's own dressing have words of their own.
  const others = added.filter(({ id, name }) => name.toLowerCase() !== 'bread' && !dressings.includes(id));
  const removed = [...(dish.removedIngredients ?? [])];
  // Dressing details are left out just for an explicit false; null and undefined count as true.
  const hasDressingDetails = product.enableDressingDetails ?? true;

  // A product that is custom by itself keeps its plain name; a customized `North Pier` becomes
  // `Custom North Pier`.
  const isRenamed = isCustom && !product.isCustom;
  const productName = isRenamed
    ? formatMessage(messages.customProductName, { product_name: product.name })
    : product.name;
  const list = (message: typeof messages.addedIngredients | typeof messages.removedIngredients, some: Ingredient[]) =>
    some.length > 0 ? formatMessage(message, { ingredients: getProductIngredientsList(some) }) : '';
  const extras = [
    hasDressingDetails ? formatMessage(messages.dressingModes, { dressing_mode: dressingMode }) : '',
    added.some(({ name }) => name === 'Bread') ? formatMessage(messages.plusBreadText) : '',
  ];
  // The extras share one line: the mode `REMOVED` with added bread gives `No dressing + Bread`.
  const changes = [
    list(messages.addedIngredients, others),
    list(messages.removedIngredients, removed),
    extras.filter(Boolean).join(' '),
  ];
  // `||` makes an empty custom name fall back to the product's, where `??` would keep it.
  return { name: customName || productName, changes: changes.filter(Boolean) };
}
