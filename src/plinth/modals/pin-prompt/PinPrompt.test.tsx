/*
 * Checks the PIN prompt from the outside, through what it renders and which callbacks it calls.
 * The first test reads the text of the cells, and the second presses a key and the close button in
 * an open dialog.
 */
import { fireEvent, render, screen } from '@testing-library/react';

import { PinPromptKeypadValueButton } from './PinPromptKeypad';
import { PinPromptInputDisplay, PinPromptModal } from './PinPromptModal';

it.each([
  ['12', ['1', '2', '', '']],
  ['123456', ['1', '2', '3', '4']],
])('shows what of %s fits into four cells', (value, expected) => {
  const { container } = render(<PinPromptInputDisplay value={value} maxLength={4} isInvalid={false} />);
  // The row is the first element and its children are the cells. For '12', value[2] and value[3]
  // are undefined and render nothing, so these cells read ''.
  const cells = Array.from(container.firstElementChild?.children ?? [], (cell) => cell.textContent);
  expect(cells).toEqual(expected);
});

it('types with its keys and closes with its button', () => {
  const onPress = jest.fn();
  const onRequestClose = jest.fn();
  render(
    <PinPromptModal visible accessibilityLabel="Enter the code" onRequestClose={onRequestClose}>
      <PinPromptKeypadValueButton value="0" onPress={onPress} />
    </PinPromptModal>,
  );
  fireEvent.click(screen.getByRole('button', { name: '0' }));
  expect(onPress).toHaveBeenCalledWith('0');
  fireEvent.click(screen.getByRole('button', { name: 'Close dialog' }));
  expect(onRequestClose).toHaveBeenCalledTimes(1);
});
