/*
 * Checks that a press beside the open stepper dismisses it, that unmounting dismisses it too, and
 * that the hook picks the side of the chip with room. The first two need only the rendered
 * overlay, the last only the hook with a stubbed element.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react';

import { setWindowSize } from '../../theme/setWindowSize';
import { ActiveIngredient } from './ActiveIngredient';
import { useActiveIngredientFloatingStepper } from './useActiveIngredientFloatingStepper';

// Runs the focus effect as a plain effect, so no navigator is needed and unmounting stands for
// leaving the screen. React is required inside because Jest hoists this call above the imports.
jest.mock('expo-router', () => {
  const { useEffect } = jest.requireActual<typeof import('react')>('react');
  return { useFocusEffect: (effect: () => void) => useEffect(effect, [effect]) };
});

const { Overlay, Container, Button } = ActiveIngredient.QuantityStepper;

function setUp(isVisible: boolean) {
  const dismiss = jest.fn();
  const onPress = jest.fn();
  const { unmount } = render(
    <Overlay
      isVisible={isVisible}
      stepperPositionX={100}
      stepperPositionY={200}
      dismiss={dismiss}
      accessibilityLabel="Close"
    >
      <Container isVisible={isVisible}>
        <Button name="IconPlus2" accessibilityLabel="More feta" onPress={onPress} />
      </Container>
    </Overlay>,
  );
  return { dismiss, onPress, unmount };
}

it('closes its stepper for a press beside it, not for one on it', () => {
  const { dismiss, onPress } = setUp(true);
  fireEvent.click(screen.getByRole('button', { name: 'More feta' }));
  expect([onPress, dismiss].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  expect([onPress, dismiss].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});

// The overlay registers its cleanup before it returns null, so even a closed stepper calls
// `dismiss` once on unmount.
it('closes its stepper when its screen is left, and shows nothing before it is opened', () => {
  const { dismiss, unmount } = setUp(false);
  expect(screen.queryByRole('button')).toBeNull();
  expect(dismiss).not.toHaveBeenCalled();
  unmount();
  expect(dismiss).toHaveBeenCalledTimes(1);
});

// The chip is 44 high and the stepper 54: 600 + 44 + 54 = 698 fits in 800, but 720 + 44 + 54 = 818
// doesn't. The x is the chip's middle, 20 + 100 / 2 = 70.
it.each([
  ['below its chip', 600, { y: 644, isAbove: false }],
  ['above a chip at the end of the window', 720, { y: 720, isAbove: true }],
])('opens its stepper %s', (_, y, place) => {
  setWindowSize(1280, 800);
  const { result } = renderHook(useActiveIngredientFloatingStepper);
  const chip = document.createElement('div');
  chip.getBoundingClientRect = () => new DOMRect(20, y, 100, 44);
  Object.assign(result.current.triggerRef, { current: chip });
  act(() => result.current.updateStepperTriggerCoordinates());
  expect(result.current.triggerCoordinates).toEqual({ x: 70, ...place });
});
