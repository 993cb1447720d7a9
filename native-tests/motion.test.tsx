/** What a phone moves with React Native's own animations. */
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo, Animated } from 'react-native';

import type { SwingingViewProps } from '@/plinth/motion/Swing';

const swing: SwingingViewProps['swing'] = { from: { translateY: 0 }, to: { translateY: 5 }, duration: 400 };

afterEach(() => jest.restoreAllMocks());

it('swings the whole way again after less motion was asked for', async () => {
  let tellReduced = (_isReduced: boolean) => {};
  jest.spyOn(AccessibilityInfo, 'addEventListener').mockImplementation((...[, listener]: unknown[]) => {
    tellReduced = listener as typeof tellReduced;
    return { remove() {} } as never;
  });
  const begins: number[] = [];
  jest.spyOn(Animated.Value.prototype, 'animate').mockImplementation(function (this: Animated.Value) {
    begins.push(Number(JSON.stringify(this)));
    this.setValue(0.6);
  });
  const { SwingingView } = await import('@/plinth/motion/SwingingView');

  await render(<SwingingView swing={swing} />);
  for (const isReduced of [false, true, false]) await act(async () => tellReduced(isReduced));
  expect(begins).toEqual([0, 0]);
});

it('fades out what is removed from the picture of an ingredient', async () => {
  const { IngredientCardV2 } = await import('@/plinth/ingredients');
  const badge = (show: boolean) => <IngredientCardV2.UpsellBadge show={show}>+$2</IngredientCardV2.UpsellBadge>;
  const { rerender } = await render(badge(true));
  await rerender(badge(false));
  expect(screen.queryByText('+$2')).not.toBeNull();
  await waitFor(() => expect(screen.queryByText('+$2')).toBeNull());
});
