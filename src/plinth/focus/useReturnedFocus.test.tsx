import { act, render, screen } from '@testing-library/react';
import { View } from 'react-native';

import { PageRegion } from '../modals/PageRegion';
import { useReturnedFocus } from './useReturnedFocus';

function Chip({ name }: { name: string }) {
  return (
    <View ref={useReturnedFocus()}>
      <button type="button">{name}</button>
    </View>
  );
}

const draw = (names: string[]) => (
  <View>
    <button type="button">Add</button>
    <View>
      {names.map((name) => (
        <Chip key={name} name={name} />
      ))}
    </View>
  </View>
);

async function removeWithFocus(names: string[], cameFrom: string) {
  const { rerender } = render(draw(['Feta', 'Mint']));
  act(() => screen.getByText(cameFrom).focus());
  act(() => screen.getByText('Mint').focus());
  await act(async () => rerender(draw(names)));
  return document.activeElement?.textContent;
}

it.each([
  ['back to where it came from', ['Feta'], 'Feta', 'Feta'],
  ['to the nearest control if that has gone too', [], 'Feta', 'Add'],
  ['nowhere while its holder stays', ['Mint'], 'Feta', 'Mint'],
])('hands the focus %s', async (_, names, cameFrom, expected) => {
  expect(await removeWithFocus(names, cameFrom)).toBe(expected);
});

function Question({ text }: { text: string }) {
  return (
    <View ref={useReturnedFocus(true, { toPage: true })}>
      <button type="button">Go back</button>
      <button type="button">{text}</button>
    </View>
  );
}

it('hands the focus to the dialog when the next question takes the place of one', async () => {
  const drawQuestion = (text: string) => (
    <div role="dialog" tabIndex={-1}>
      <Question key={text} text={text} />
    </div>
  );
  const { rerender } = render(drawQuestion('No base?'));
  act(() => screen.getByText('No base?').focus());
  await act(async () => rerender(drawQuestion('No topping?')));
  expect(document.activeElement).toBe(screen.getByRole('dialog'));
});

it('leaves the focus to the page below when its own page has gone', async () => {
  const drawPages = (isBagOpen: boolean) => (
    <View>
      <button type="button">Open bag</button>
      {isBagOpen && (
        <main>
          <Chip name="Mint" />
        </main>
      )}
    </View>
  );
  const { rerender } = render(drawPages(true));
  act(() => screen.getByText('Mint').focus());
  await act(async () => rerender(drawPages(false)));
  expect(document.activeElement).toBe(document.body);
});

it('keeps the focus in a page whose element has no box of its own', async () => {
  // As browsers answer; the test's own has no such function.
  Element.prototype.checkVisibility = function () {
    return getComputedStyle(this).display !== 'contents';
  };
  const drawPage = (names: string[]) => <PageRegion label="Your bag">{draw(names)}</PageRegion>;
  const { rerender } = render(drawPage(['Mint']));
  act(() => screen.getByText('Mint').focus());
  await act(async () => rerender(drawPage([])));
  expect(document.activeElement).toBe(screen.getByText('Add'));
  Reflect.deleteProperty(Element.prototype, 'checkVisibility');
});
