/*
 * Renders the parts of the card in a simulated browser and checks them through roles, names and
 * computed styles. The first group is about who gets a press, the surface or the stepper on it.
 * The others cover the menu of portions, its arrow keys and the badge.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';

import { IngredientCardV2 } from './IngredientCardV2';

const { Container, Pressable, ImageContainer, Quantity, QuantityStepper, PortionStepper, LabelContainer, Label } =
  IngredientCardV2;

/**
 * A missing element gives null or undefined and not false, so expecting false also proves that the
 * element exists.
 */
const takesTouches = (element?: Element | null) => element && getComputedStyle(element).pointerEvents !== 'none';

describe('a card with a stepper', () => {
  // The surface and the layer get the same isOpen, as they must in use: together they decide who
  // takes a press.
  const draw = (isOpen: boolean, onPress = jest.fn()) => (
    <Container>
      <Pressable accessibilityLabel="Add feta" isNestedElementFocused={isOpen} aria-selected onPress={onPress} />
      <ImageContainer isNestedElementFocused={isOpen} testID="picture layer">
        <QuantityStepper.Container nativeID="stepper">
          <QuantityStepper.StepperButton
            variation="decrease"
            accessibilityLabel="Less"
            ariaDisabled
            onPress={onPress}
          />
        </QuantityStepper.Container>
      </ImageContainer>
      <LabelContainer>
        <Label>Feta</Label>
      </LabelContainer>
    </Container>
  );

  it('takes every press itself while the stepper is closed', () => {
    render(draw(false));
    expect(takesTouches(screen.getByTestId('picture layer'))).toBe(false);
    // Being above the labels matters as much as the layer's letting go, because the surface comes
    // first in the card and would otherwise lie lowest.
    expect(getComputedStyle(screen.getByRole('button', { name: 'Add feta' })).zIndex).toBe('1');
  });

  it('leaves the open stepper its own presses, and takes those beside it', () => {
    render(draw(true));
    const stepper = document.getElementById('stepper');
    expect(takesTouches(stepper)).toBe(true);
    // On the web, "box-none" computes to "none" on the element itself, while its children can
    // still take touches. The label inherits "none" from its container.
    for (const other of [screen.getByTestId('picture layer'), stepper?.parentElement, screen.getByText('Feta')]) {
      expect(takesTouches(other)).toBe(false);
    }
    expect(getComputedStyle(screen.getByRole('button', { name: 'Add feta' })).zIndex).not.toBe('1');
  });

  it('says that it is chosen, and explains a button that only looks disabled', () => {
    const onPress = jest.fn();
    render(draw(true, onPress));
    // The card was given aria-selected, but the button has to expose it as a pressed state.
    expect(screen.queryByRole('button', { name: 'Add feta', pressed: true })).not.toBeNull();
    const less = screen.getByRole('button', { name: 'Less' });
    expect(less.getAttribute('aria-disabled')).toBe('true');
    // ariaDisabled only announces the state. The click must still arrive, so that the handler can
    // explain why nothing changes.
    fireEvent.click(less);
    expect(onPress).toHaveBeenCalledTimes(1);
  });
});

// The last row has 4 portions, which is not among the options: no item is current, but the remove
// button stays, because 4 is above 0.
it.each([
  { currentPortions: 0, selected: [], canRemove: false },
  { currentPortions: 2, selected: ['Double, +$6.50'], canRemove: true },
  { currentPortions: 4, selected: [], canRemove: true },
])('offers portions while $currentPortions are chosen', ({ currentPortions, selected, canRemove }) => {
  const onSelectPortion = jest.fn();
  const options = [
    { portions: 1, label: 'Single' },
    { portions: 2, label: 'Double', priceLabel: '+$6.50' },
  ];
  render(
    <PortionStepper
      show
      options={options}
      currentPortions={currentPortions}
      removeButtonAccessibilityLabel="Remove salmon"
      onSelectPortion={onSelectPortion}
      onRemove={jest.fn()}
    />,
  );
  const items = screen.getAllByRole('menuitem');
  // The drawn texts stand side by side without a comma, which is only in the accessible name.
  expect(items.map(({ textContent }) => textContent)).toEqual(['Single', 'Double+$6.50']);
  expect(screen.queryAllByRole('menuitem', { current: true }).map((item) => item.ariaLabel)).toEqual(selected);
  expect(screen.queryByRole('button', { name: 'Remove salmon' }) !== null).toBe(canRemove);

  fireEvent.click(screen.getByRole('menuitem', { name: 'Double, +$6.50' }));
  // Comparing all the calls proves that there was one, with the number alone and no press event.
  // In the second row, it also shows that a portion already chosen is reported again.
  expect(onSelectPortion.mock.calls).toEqual([[2]]);
});

it('lets the arrow keys go through the portions, and choose none by themselves', () => {
  const onSelectPortion = jest.fn();
  const options = ['Single', 'Double', 'Triple'].map((label, index) => ({ portions: index + 1, label }));
  render(<PortionStepper show {...{ options, onSelectPortion }} currentPortions={2} onRemove={jest.fn()} />);
  act(() => screen.getByRole('menuitem', { name: 'Double' }).focus());
  // Each key goes to the element that has the focus by then, so the presses build on one another.
  const press = (key: string) => {
    fireEvent.keyDown(document.activeElement ?? document.body, { key });
    return document.activeElement?.getAttribute('aria-label');
  };
  // From "Double", down leads to "Triple", down again wraps round to "Single", and up wraps back
  // to "Triple".
  expect(['ArrowDown', 'ArrowDown', 'ArrowUp'].map(press)).toEqual(['Triple', 'Single', 'Triple']);
  expect(onSelectPortion).not.toHaveBeenCalled();
});

it('marks an ingredient with its number or with an icon', () => {
  const { container, rerender } = render(<Quantity>{3}</Quantity>);
  expect(container.textContent).toBe('3');
  // The child is still 3, so the empty text shows that the icon replaces the number and doesn't
  // join it.
  rerender(<Quantity shouldUseIcon>{3}</Quantity>);
  expect(container.textContent).toBe('');
  expect(container.querySelector('svg')).not.toBeNull();
});
