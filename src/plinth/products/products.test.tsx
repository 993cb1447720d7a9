/*
 * Checks the texts and the behaviour of the product cards: how ingredients are counted and
 * written, how nutrition values break into lines, that empty parts render nothing, and what the
 * tag and the buttons of the one-piece card do. Text functions are called directly, while
 * components are rendered into a DOM and judged by their elements, texts and clicks.
 */
import { fireEvent, render, screen } from '@testing-library/react';

import { ProductCardV2 } from './menu-card/ProductCardV2';
import { ProductIngredientsList } from './ProductIngredientsList';
import { getProductIngredientsList } from './productTexts';
import { getPriceTag, ProductCard } from './whole-card/ProductCard';

/**
 * Leaves out the kind, so that each repeat of a name counts.
 */
const toIngredients = (...names: (string | undefined)[]) => names.map((name) => ({ name }));
const base = { name: 'Warm Quinoa', kind: 'BASE' };

// An undefined capitalizeFirst makes the default, true, apply. Names are put in lower case before
// they are counted, so "Kale" and "kale" make 2.
it.each([
  { names: ['Kale', 'kale', 'Tomato'], capitalizeFirst: undefined, text: '2 Kale, tomato' },
  { names: ['Kale', 'Tomato', 'kale'], capitalizeFirst: false, text: '2 kale, tomato' },
  { names: ['AVOCADO'], capitalizeFirst: true, text: 'Avocado' },
  { names: [], capitalizeFirst: true, text: '' },
])('writes $names as "$text"', ({ names, capitalizeFirst, text }) => {
  expect(getProductIngredientsList(toIngredients(...names), capitalizeFirst)).toBe(text);
});

it('names a base once, of which there are two halves', () => {
  // The base occurs twice but stays at 1, while the mint reaches 2. The base keeps its first place
  // although it comes again at the end, and only the first name gets a capital.
  expect(getProductIngredientsList([base, ...toIngredients('Mint', 'Mint'), base])).toBe('Warm quinoa, 2 mint');
});

it('shows a line for each list that is not empty, without its label if that is empty', () => {
  const { container, rerender } = render(
    <ProductIngredientsList addedIngredients={toIngredients('Mint')} removedIngredients={toIngredients('Feta')} />,
  );
  // Reads the container anew on each call, so it also sees the lines after a rerender.
  const getLines = () => [...container.children].map((line) => line.textContent);
  expect(getLines()).toEqual(['Add: Mint', 'Remove: Feta']);
  // No added ingredients are passed this time, so their line has to disappear.
  rerender(<ProductIngredientsList removedIngredientsLabel="" removedIngredients={toIngredients('Feta')} />);
  expect(getLines()).toEqual(['Feta']);
});

describe('the parts of a card', () => {
  it.each([
    { count: 3, lineBreakAfter: 2, lines: [3] },
    { count: 4, lineBreakAfter: 2, lines: [2, 2] },
    { count: 5, lineBreakAfter: 2, lines: [2, 3] },
    { count: 5, lineBreakAfter: undefined, lines: [5] },
  ])('lay $count values out in lines of $lines', ({ count, lineBreakAfter, lines }) => {
    const values = Array.from({ length: count }, (_, index) => `${index}g`);
    const { Stack, Item } = ProductCardV2.NutritionData;
    render(
      <Stack lineBreakAfter={lineBreakAfter}>
        {values.map((value) => (
          <Item key={value} value={value} label="Protein" />
        ))}
      </Stack>,
    );
    // Items have text and breaks have none, so 5 values with a break after 2 give "xx xxx", whose
    // parts are 2 and 3 long.
    const marks = [...screen.getByRole('list').children].map((child) => (child.textContent ? 'x' : ' ')).join('');
    expect(marks.split(' ').map((line) => line.length)).toEqual(lines);
  });

  it('take no room while they are empty', () => {
    const { Footer, ProductDetailsContainer, ButtonsContainer } = ProductCardV2;
    const { container } = render(
      <>
        <Footer />
        <ProductDetailsContainer>{false}</ProductDetailsContainer>
        <ButtonsContainer>
          {null}
          {undefined}
        </ButtonsContainer>
      </>,
    );
    // A child that is false, null or undefined must count as no child, or a wrapper with its
    // spacing would remain.
    expect(container.childElementCount).toBe(0);
  });
});

describe('the card in one piece', () => {
  // An undefined price lets the calories stand alone, but an empty one empties the whole tag.
  it.each([
    { price: '$14.95', calories: '620 cal', tag: '$14.95 — 620 cal' },
    { price: undefined, calories: '620 cal', tag: '620 cal' },
    { price: '', calories: '620 cal', tag: '' },
    { price: '$14.95', calories: undefined, tag: '$14.95' },
  ])('says "$tag" for the price $price and $calories', ({ price, calories, tag }) => {
    expect(getPriceTag(price, calories)).toBe(tag);
  });

  it('has a button for itself, its heart and sharing, none inside another', () => {
    const presses: string[] = [];
    const card = (isDisabled: boolean) => (
      <ProductCard
        name="Berry Patch"
        isDisabled={isDisabled}
        onCardPress={() => presses.push('card')}
        onFavorite={() => presses.push('heart')}
        onShare={() => presses.push('share')}
      />
    );
    const pressAll = () => {
      // getByRole throws if a button is missing, so the disabled round also proves that the card's
      // button is still there.
      for (const name of ['Berry Patch', 'favorite product', 'Share']) {
        fireEvent.click(screen.getByRole('button', { name }));
      }
      // Returns the log and empties it in one step, so that the next round starts from nothing.
      return presses.splice(0);
    };
    const { container, rerender } = render(card(false));
    expect(pressAll()).toEqual(['card', 'heart', 'share']);
    expect(container.querySelector('button button')).toBeNull();
    rerender(card(true));
    // Disabling the card stops only its own press, not the heart or sharing.
    expect(pressAll()).toEqual(['heart', 'share']);
  });
});
