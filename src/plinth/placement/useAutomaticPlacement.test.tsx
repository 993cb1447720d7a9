/*
 * Tests placement through a small menu: a press on the trigger asks the hook for a position, the
 * hook reports the side, and the floating view turns the shared position into a transform. Sizes
 * come from a replaced `getBoundingClientRect` and a fixed window size, so the expected numbers
 * follow from plain arithmetic.
 */
import { act, render, screen } from '@testing-library/react';
import { useRef } from 'react';
import { type HostInstance, Pressable, Text, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';

import { setWindowSize } from '../theme/setWindowSize';
import { AutomaticallyPlacedView } from './AutomaticallyPlacedView';
import { type Placement, useAutomaticPlacement } from './useAutomaticPlacement';

type MenuProps = { placement?: Placement; isOpen?: boolean; onPlaced: (placement: Placement) => void };

function Menu({ placement, isOpen = true, onPlaced }: MenuProps) {
  const triggerRef = useRef<HostInstance>(null);
  const contentRef = useRef<HostInstance>(null);
  // The hook and the view must get the same two shared values, as the position passes between them
  // that way. While closed, the content's ref stays null and there is nothing to measure.
  const position = { placementX: useSharedValue(0), placementY: useSharedValue(0) };
  const { updatePlacement } = useAutomaticPlacement({
    ...position,
    triggerRef,
    contentRef,
    placement,
    setCurrentPlacement: onPlaced,
  });
  return (
    <>
      <Pressable ref={triggerRef} role="button" onPress={updatePlacement} />
      {isOpen && (
        <AutomaticallyPlacedView {...position} offsetY={4} testID="content">
          <View ref={contentRef}>
            <Text>Extra dressing</Text>
          </View>
        </AutomaticallyPlacedView>
      )}
    </>
  );
}

/** A trigger of 100 by 40 at that place in a window of 1024 by 600, and content of 200 by 300. */
function measureAt(x: number, y: number) {
  // Needs a `function`, not an arrow, because `this` is the measured element. Its role tells the
  // trigger from the content.
  jest.spyOn(Element.prototype, 'getBoundingClientRect').mockImplementation(function (this: Element) {
    return this.role === 'button' ? new DOMRect(x, y, 100, 40) : new DOMRect(0, 0, 200, 300);
  });
}

beforeEach(() => setWindowSize(1024, 600));
// The replacement sits on the prototype that every element shares, so it would otherwise leak into
// the next test.
afterEach(() => jest.restoreAllMocks());

const pressTrigger = () =>
  act(async () => {
    screen.getByRole('button').click();
    // The view moves in the next frame.
    await new Promise((resolve) => setTimeout(resolve, 50));
  });

// The menu is drawn 4 px further down than it is placed.
it.each([
  ['below where it fits', undefined, 400, 100, 'bottom', [350, 144]],
  ['above without room below', 'bottom', 400, 428, 'top', [350, 132]],
  ['above, even if it does not fit there, when it would touch the edge below', 'bottom', 400, 260, 'top', [350, -36]],
  ['on the left without room on the right', 'right', 800, 300, 'left', [600, 174]],
] as const)('places content %s', async (_, placement, x, y, side, [left, top]) => {
  measureAt(x, y);
  const onPlaced = jest.fn();
  render(<Menu placement={placement} onPlaced={onPlaced} />);
  await pressTrigger();
  expect(onPlaced.mock.calls).toEqual([[side]]);
  // For the first case, x is 400 + 50 - 100 = 350 and y is 100 + 40 + 4 = 144. In the third, the
  // room below is 600 - 300 = 300, which is not more than the content's 300, so it goes above at
  // 260 - 300 + 4 = -36.
  expect(screen.getByTestId('content').style.transform).toBe(`translateX(${left}px) translateY(${top}px)`);
});

it('does nothing while the content is not there', async () => {
  const onPlaced = jest.fn();
  render(<Menu isOpen={false} onPlaced={onPlaced} />);
  await pressTrigger();
  // A press without content must not report a side either, as no position was found.
  expect(onPlaced).not.toHaveBeenCalled();
});
