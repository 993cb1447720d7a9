import { fireEvent, render, renderHook, screen } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { setWindowSize } from '../theme/setWindowSize';
import { AnimatedDialog } from './animated-dialog/AnimatedDialog';
import { ModalDialogue } from './ModalDialogue';
import { ModalHeader } from './ModalParts';
import { TransparentModal } from './TransparentModal';
import { useModalBottomSpacingStyle } from './useModalBottomSpacingStyle';

it.each([
  [390, 34, 0],
  [390, 10, 14],
  [390, 0, 24],
  [1024, 34, 24],
])('with a width of %i and an inset of %i, the last row has %i px below it', (width, bottom, expected) => {
  setWindowSize(width);
  const wrapper = ({ children }: PropsWithChildren) => (
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom, left: 0 }}>{children}</SafeAreaInsetsContext>
  );
  const { result } = renderHook(() => useModalBottomSpacingStyle(), { wrapper });
  expect(result.current).toEqual({ paddingBottom: expected });
});

it('has a header with a close button, and a back button only with a handler', () => {
  const onGoBack = jest.fn();
  const { rerender } = render(<ModalHeader accessibilityLabel="Close dialog" />);
  expect(screen.getAllByRole('button')).toHaveLength(1);
  rerender(<ModalHeader accessibilityLabel="Close dialog" onGoBack={onGoBack} />);
  const [back] = screen.getAllByRole('button');
  if (back) fireEvent.click(back);
  expect(onGoBack).toHaveBeenCalledTimes(1);
});

it('shows a close button in a dialogue that can be closed', () => {
  const onRequestClose = jest.fn();
  const { rerender } = render(<ModalDialogue visible headline="Start a new bag?" />);
  expect(screen.getByRole('dialog', { name: 'Start a new bag?' })).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Close dialog' })).toBeNull();
  rerender(<ModalDialogue visible headline="Start a new bag?" onRequestClose={onRequestClose} />);
  fireEvent.click(screen.getByRole('button', { name: 'Close dialog' }));
  expect(onRequestClose).toHaveBeenCalledTimes(1);
});

it('makes a route a page on a phone, and a dialog that closes on a wider screen', () => {
  const onClose = jest.fn();
  const closeInEveryWay = () => {
    const backdrop = screen.queryByTestId('ot-transparent-modal.backdrop');
    if (backdrop) fireEvent.click(backdrop);
    fireEvent.keyDown(document.body, { key: 'Escape' });
  };
  setWindowSize(390);
  render(<TransparentModal accessibilityLabel="Your bag" onClose={onClose} />);
  closeInEveryWay();
  expect(onClose).not.toHaveBeenCalled();
  setWindowSize(1024);
  closeInEveryWay();
  expect(onClose).toHaveBeenCalledTimes(2);
});

it('keeps the content of a route, and the focus in it, when a phone is turned', async () => {
  setWindowSize(390);
  render(
    <TransparentModal accessibilityLabel="Your bag">
      <input />
    </TransparentModal>,
  );
  const field = screen.getByRole('textbox');
  field.focus();
  for (const width of [844, 390]) {
    setWindowSize(width);
    await Promise.resolve();
    expect(screen.getByRole('textbox')).toBe(field);
    expect(document.activeElement).toBe(field);
  }
});

it('closes an open sheet before its route, also after the phone was turned', () => {
  const [closeSheet, closeRoute] = [jest.fn(), jest.fn()];
  setWindowSize(390);
  render(
    <TransparentModal onClose={closeRoute}>
      <AnimatedDialog show dismissModal={closeSheet} />
    </TransparentModal>,
  );
  setWindowSize(844);
  fireEvent.keyDown(document.body, { key: 'Escape' });
  expect(closeSheet).toHaveBeenCalledTimes(1);
  expect(closeRoute).not.toHaveBeenCalled();
});
