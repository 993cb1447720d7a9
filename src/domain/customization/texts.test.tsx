import { renderHook } from '@testing-library/react';
import { createIntl, IntlProvider } from 'react-intl';

import { getLineItemModifications, useLineItemModifierIngredients } from './lineItemModifiers';
import { describeDroppedIngredients, describeIncludedIngredients } from './useCustomizationExternalActions';

const locale = { locale: 'en-US', defaultLocale: 'en-US' };
const intl = createIntl(locale);

test.each([
  [[], undefined],
  [['Feta 2/2'], "We've made Feta included. Your order is priced at its best."],
  [['Feta 1/3'], "We've made 1 portion of Feta included. Your order is priced at its best."],
  [['Feta 2/3', 'Corn 1/1'], "We've made 2 portions of Feta and Corn included. Your order is priced at its best."],
  [['A 1/1', 'B 1/1', 'C 1/1'], "We've made 3 ingredients included. Your order is priced at its best."],
])('names the ingredients that have become included: %s', (promotions, text) => {
  const read = promotions.map((promotion) => {
    const [ingredientName = '', quantities = ''] = promotion.split(' ');
    const [includedQuantity = 0, totalQuantity = 0] = quantities.split('/').map(Number);
    return { ingredientId: ingredientName, ingredientName, includedQuantity, totalQuantity };
  });
  expect(describeIncludedIngredients(intl, read)).toBe(text);
});

test.each([
  [['Avocado'], 'Main Street', 'Unfortunately, avocado is currently unavailable at the Main Street store.'],
  [['A', 'B', 'C'], undefined, 'Unfortunately, a, b and c are currently unavailable for your delivery address.'],
])('names the choices that are no longer available: %s', (names, locationName, text) => {
  expect(describeDroppedIngredients(intl, names, locationName)).toBe(text);
});

type Modifiers = Parameters<typeof getLineItemModifications>[0]['selectedModifiers'];
type ModifierType = Modifiers[number]['modifierType'];

/** Reads lines such as "ADDITION avocado PREMIUM 150". With "… of 0", the modifier replaces the first one. */
const readModifiers = (lines: readonly string[]): Modifiers =>
  lines.map((line, index) => {
    const [type, name, kind, cost, , parent] = line.split(' ');
    const ingredient = { id: `id-${name}`, name, kind };
    return { id: String(index), modifierType: type as ModifierType, cost: Number(cost), parentId: parent, ingredient };
  });

const swap = ['REMOVAL feta TOPPING 0', 'SUBSTITUTION brie TOPPING 50 of 0'];
const baseSwap = ['REMOVAL kale BASE 0', 'ADDITION rice BASE 50'];

test.each<[string, string[], string | undefined, string | undefined, string[]?]>([
  [
    'portions together',
    ['ADDITION Avocado PREMIUM 150', 'INCLUDED kale TOPPING 0', 'ADDITION avocado PREMIUM 150'],
    'Add avocado (double, +$3.00), kale',
    undefined,
  ],
  [
    'by kind',
    ['ADDITION corn TOPPING 0', 'ADDITION salt SPICE 0', 'ADDITION rice BASE 100'],
    'Add rice (+$1.00), corn, salt',
    undefined,
  ],
  ['a whole base, which is two halves, once', Array(2).fill('ADDITION rice BASE 50'), 'Add rice (+$1.00)', undefined],
  ['many portions', Array(5).fill('ADDITION corn TOPPING 100'), 'Add corn (5 portions, +$5.00)', undefined],
  [
    'no bread, and not the dish’s own dressing',
    ['ADDITION Bread TOPPING 0', 'INCLUDED Caesar DRESSING 0'],
    undefined,
    undefined,
  ],
  ['what came and what went', swap, 'Add brie (+$0.50)', 'Remove feta'],
  ['not as gone what came back', ['REMOVAL Brie TOPPING 0', 'SUBSTITUTION brie TOPPING 0'], 'Add brie', undefined],
  ['half of a base that can be split', baseSwap, 'Add half rice (+$0.50)', undefined, ['kale', 'kale']],
  ['both halves', [...baseSwap, ...baseSwap], 'Add rice (+$1.00)', 'Remove kale', ['kale', 'kale']],
  ['a base that is always whole', baseSwap, 'Add rice (+$0.50)', 'Remove kale', ['kale']],
])('describes the changes of a dish in the cart: %s', (_, lines, added, removed, bases = []) => {
  const recipe = bases.map((name) => ({ id: `id-${name}`, name, kind: 'BASE' }));
  const product = { ingredients: [...recipe, { name: 'Caesar', kind: 'DRESSING' }] };
  const { result } = renderHook(
    () => useLineItemModifierIngredients({ selectedModifiers: readModifiers(lines), product }),
    { wrapper: ({ children }) => <IntlProvider {...locale}>{children}</IntlProvider> },
  );
  expect(result.current).toMatchObject({ addedIngredientsText: added, removedIngredientsText: removed });
});

test.each([
  ['a swap is one change', swap, false, '', '', 'feta>brie'],
  ['one whose parent is gone stands alone', ['ADDITION corn TOPPING 0 of 9'], false, 'corn', '', ''],
  ['a lone swap of a usual dish is none', ['SUBSTITUTION corn TOPPING 0'], false, '', '', ''],
  ['in a dish built from nothing it is an addition', ['SUBSTITUTION corn TOPPING 0'], true, 'corn', '', ''],
  [
    'each by its kind',
    ['INCLUDED corn TOPPING 0', 'REMOVAL feta TOPPING 0', 'MIXED_DRESSING caesar DRESSING 0'],
    false,
    'corn',
    'feta',
    '',
  ],
])('sends the changes of a dish of the cart again: %s', (_, lines, isCustomProduct, added, removed, swapped) => {
  const changes = getLineItemModifications({ selectedModifiers: readModifiers(lines), isCustomProduct });
  const name = (id: string) => id.replace('id-', '');
  const list = (some: readonly { ingredientId: string }[]) => some.map((one) => name(one.ingredientId)).join();
  const swaps = changes.substitutions.map((one) => `${name(one.removedIngredientId)}>${name(one.addedIngredientId)}`);
  expect([list(changes.additions), list(changes.removals), swaps.join()]).toEqual([added, removed, swapped]);
});
