/*
 * Checks the rail by what a guest can press, read or find: the reported ids, the selected card,
 * the heading while loading, the empty rail and the repeating pictures.
 */
import { fireEvent, render, screen } from '@testing-library/react';

import { getRewardIllustrationByPalette, RewardsRail } from './RewardsRail';

const rewards = [
  { id: '1', name: 'Free bread' },
  { id: '2', name: 'Free soup', isDisabled: true },
  { id: '3', name: '$5 credit' },
];

it('reports the reward that is pressed, and marks the selected one', () => {
  const onPress = jest.fn();
  render(<RewardsRail rewards={rewards} selectedRewardId="3" onPress={onPress} />);
  // The disabled reward is clicked too, and its id must be missing from the calls.
  for (const { name } of rewards) fireEvent.click(screen.getByLabelText(name));
  expect(onPress.mock.calls).toEqual([['1'], ['3']]);
  // Throws unless exactly one button is pressed, so no second card can be marked.
  expect(screen.getByRole('button', { pressed: true })).toBe(screen.getByTestId('reward-card-selected-5-credit'));
});

it('has its heading while it loads, and nothing for a guest without rewards', () => {
  // Rewards are passed along to show that `isLoading` wins over them.
  const { container, rerender } = render(<RewardsRail isLoading rewards={rewards} headerText="Your rewards" />);
  expect(screen.getByRole('heading', { name: 'Your rewards' })).toBeTruthy();
  expect(screen.queryByLabelText('Free bread')).toBeNull();
  rerender(<RewardsRail rewards={[]} headerText="Your rewards" />);
  expect(container.textContent).toBe('');
});

// The `kale` list has four pictures, so index 4 is its first again.
it('begins the pictures anew after the last one', () => {
  expect(getRewardIllustrationByPalette('kale', 4)).toBe(getRewardIllustrationByPalette('kale', 0));
});
