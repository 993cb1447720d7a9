/*
 * Checks where the focus goes when scopes are enabled, disabled, mounted and removed. Each test
 * renders a small page, often focuses a control first, then rerenders with another layer and looks
 * at `document.activeElement`. The cases cover both directions: which element of a scope receives
 * the focus, and which element gets it back afterwards.
 */
import { act, render } from '@testing-library/react';

import { FocusScope } from './FocusScope';

/**
 * An empty async `act` lets pending effects and promise callbacks run. Each render is followed by
 * it before the focus is checked.
 */
const settle = () => act(async () => {});

/** Draws a page with a sheet over it. Only one of them can have the focus. */
const draw = (isSheetOpen: boolean, isLocked = true) => (
  <>
    <FocusScope enabled={!isSheetOpen} testID="page">
      <button type="button">Checkout</button>
    </FocusScope>
    <FocusScope enabled={isSheetOpen} lockFocus={isLocked} testID="sheet">
      <button type="button">Pay</button>
    </FocusScope>
  </>
);

it('hands the focus from one layer to the other, and back to the control that had it', async () => {
  const { rerender, getByText, getByTestId } = render(draw(false));
  await settle();
  // This gives the page a control to return to. The last step expects this very button again, not
  // the page's scope.
  getByText('Checkout').focus();

  rerender(draw(true));
  await settle();
  expect(document.activeElement).toBe(getByTestId('sheet'));
  expect(getByTestId('page').hasAttribute('inert')).toBe(true);

  rerender(draw(false));
  await settle();
  expect(document.activeElement).toBe(getByText('Checkout'));
  expect(getByTestId('sheet').hasAttribute('inert')).toBe(true);
});

it('leaves the focus alone where it does not lock it', async () => {
  const { rerender, getByTestId } = render(draw(false));
  await settle();
  rerender(draw(true, false));
  await settle();
  // `contains` is also true for the node itself, so this rules out both the sheet and its button.
  expect(getByTestId('sheet').contains(document.activeElement)).toBe(false);
});

it('begins at the heading of a layer that has no name', async () => {
  const { getByText } = render(
    <FocusScope enabled>
      <button type="button">Go back</button>
      <h2>Select a card</h2>
    </FocusScope>,
  );
  await settle();
  // The button comes first in the document, yet the heading gets the focus.
  expect(document.activeElement).toBe(getByText('Select a card'));
});

it.each([
  ['heading', <h1 key="1">Menu</h1>],
  [
    'page, if it has no heading',
    <section key="1" role="region">
      Menu
    </section>,
  ],
])('hands the focus to the %s when nothing had it before', async (_, page) => {
  const drawPage = (isSheetOpen: boolean) => (
    <>
      {page}
      {isSheetOpen && (
        <FocusScope enabled>
          <button type="button">Got it</button>
        </FocusScope>
      )}
    </>
  );
  // The scope is there from the first render, so no control was focused before it.
  const { rerender, getByText } = render(drawPage(true));
  await settle();
  rerender(drawPage(false));
  await settle();
  expect(document.activeElement).toBe(getByText('Menu'));
});

it('goes on with what stands there now when its opener has gone', async () => {
  const drawDish = (ingredients: string[], openName?: string) => (
    <main>
      <h1>North Pier</h1>
      {ingredients.map((name) => (
        <div key={name}>
          <button type="button">{name}</button>
          {name === openName && <FocusScope enabled />}
        </div>
      ))}
    </main>
  );
  const { rerender, getByText } = render(drawDish(['Feta', 'Mint', 'Peas']));
  getByText('Mint').focus();
  rerender(drawDish(['Feta', 'Mint', 'Peas'], 'Mint'));
  await settle();
  // Mint's row goes together with the scope inside it. The focus is expected on Peas, which has
  // moved into its place, rather than on the heading.
  rerender(drawDish(['Feta', 'Peas']));
  await settle();
  expect(document.activeElement).toBe(getByText('Peas'));
});
