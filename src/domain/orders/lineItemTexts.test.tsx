import { renderHook } from '@testing-library/react';
import { IntlProvider } from 'react-intl';

import {
  useLineItemDescription,
  useLineItemIngredients,
  useLineItemName,
  useLineItemPrice,
  useLineItemsNames,
} from './lineItemTexts';

function read<Result>(hook: () => Result): Result {
  const { result } = renderHook(hook, {
    wrapper: ({ children }) => (
      <IntlProvider locale="en-US" defaultLocale="en-US">
        {children}
      </IntlProvider>
    ),
  });
  return result.current;
}

it.each([
  ['Custom North Pier', { name: 'North Pier' }, { isCustom: true, customName: '' }],
  ["June's lunch", { name: 'North Pier' }, { isCustom: true, customName: "June's lunch" }],
  ['Your own salad', { name: 'Your own salad', isCustom: true }, { isCustom: true }],
  ['Small Soup', undefined, { product: { name: 'Small Soup' } }],
  ['', null, null],
])('calls a dish "%s"', (name, product, lineItem) => {
  expect(read(() => useLineItemName(product, lineItem))).toBe(name);
});

it('sums an order up with its plates first, otherwise as it is', () => {
  const dishes = ['sides', 'salads', 'drinks', 'bowls', 'salads'].map((categoryName, index) => ({
    product: { name: `${categoryName} ${index}`, categoryName },
  }));
  expect(read(() => useLineItemsNames(dishes))).toBe('salads 1, bowls 3, salads 4, sides 0, drinks 2');
  expect(read(() => useLineItemsNames(undefined))).toBe('');
});

it.each([
  ['Dressing mixed in + Bread', 'MIXED', 'Bread', true],
  ['Dressing on the side', 'ON_THE_SIDE', 'bread', null],
  ['+ Bread', 'NOT_DRESSABLE', 'Bread', true],
  ['+ Bread', 'MIXED', 'Bread', false],
  ['', 'MIXED', 'Kale', false],
] as const)('describes a dish as "%s"', (text, dressingMode, name, enableDressingDetails) => {
  const lineItem = { dressingMode, addedIngredients: [{ name }], product: { enableDressingDetails } };
  expect(read(() => useLineItemDescription(lineItem))).toBe(text);
});

it('lists what was added, without bread and the own dressing of the dish', () => {
  const lineItem = {
    addedIngredients: [
      { id: '1', name: 'kale' },
      { id: '2', name: 'Kale' },
      { id: '3', name: 'Tomato' },
      { id: '4', name: 'bread' },
      { id: '5', name: 'Pesto' },
    ],
    product: { ingredients: [{ id: '5', kind: 'DRESSING' as const }] },
  };
  expect(read(() => useLineItemIngredients(lineItem))).toMatchObject({
    addedIngredients: [{ id: '1' }, { id: '2' }, { id: '3' }],
    addedIngredientsText: 'Added: 2 Kale, tomato',
    removedIngredients: [],
    removedIngredientsText: null,
  });
});

const kale = { id: '1', name: 'Kale', kind: 'BASE' as const };
const rice = { id: '2', name: 'Rice', kind: 'BASE' as const };

it.each([
  ['one half of a bowl', [kale, kale], [rice], 'Added: Half rice', null],
  ['both halves', [kale, kale], [rice, rice], 'Added: Rice', 'Removed: Kale'],
  ["a salad's only base", [kale], [rice], 'Added: Rice', 'Removed: Kale'],
])('tells of another base: %s', (_, ingredients, addedIngredients, added, removed) => {
  const lineItem = { addedIngredients, removedIngredients: addedIngredients.map(() => kale), product: { ingredients } };
  expect(read(() => useLineItemIngredients(lineItem))).toMatchObject({
    addedIngredientsText: added,
    removedIngredientsText: removed,
  });
});

it.each([
  ['$12.95', { perItemCost: 1295 }],
  ['$12.95/ea', { perItemCost: 1295, quantity: 2 }],
  ['$0.00', { quantity: 1 }],
])('shows the price %s', (price, lineItem) => {
  expect(read(() => useLineItemPrice(lineItem))).toBe(price);
});
