import { fireEvent, render, screen } from '@testing-library/react';

import { useScrollKeys } from './useScrollKeys';

/** jsdom computes no layout. Each area shows 400 of its 1000 px. */
const scrolls = { style: { overflowY: 'auto' } } as const;

function Page() {
  useScrollKeys();
  return (
    <>
      <main>
        <h1 tabIndex={-1}>Menu</h1>
        <button type="button">Change location</button>
        <input aria-label="Search" />
        <div {...scrolls} data-testid="dishes">
          <button type="button">Ember & Root</button>
        </div>
      </main>
      <div role="dialog" tabIndex={-1} aria-label="Bag">
        <div {...scrolls} data-testid="bag" />
      </div>
    </>
  );
}

it.each<[string, string, string | null]>([
  ['from the heading', 'Menu', 'dishes'],
  ['from a button above the dishes', 'Change location', 'dishes'],
  ['a dialog from the dialog itself', 'Bag', 'bag'],
  ['nothing while one types', 'Search', null],
  ['nothing twice, where the browser does it', 'Ember & Root', null],
])('lets a page key scroll %s', (_, from, area) => {
  jest.spyOn(Element.prototype, 'clientHeight', 'get').mockReturnValue(400);
  jest.spyOn(Element.prototype, 'scrollHeight', 'get').mockReturnValue(1000);
  const scrolled: unknown[] = [];
  Element.prototype.scrollBy = function (this: Element, to?: unknown) {
    scrolled.push([this.getAttribute('data-testid'), to]);
  } as Element['scrollBy'];
  render(<Page />);
  const start = screen.queryByText(from) ?? screen.getByLabelText(from);
  fireEvent.keyDown(start, { key: 'PageDown' });
  expect(scrolled).toEqual(area ? [[area, { top: 350 }]] : []);

  // The space key presses a button.
  scrolled.length = 0;
  fireEvent.keyDown(start, { key: ' ' });
  expect(scrolled).toHaveLength(area && !start.matches('button') ? 1 : 0);
});
