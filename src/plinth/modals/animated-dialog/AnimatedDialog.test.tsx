/*
 * Renders the sheet and checks when its overlay unmounts, when a close request reaches the caller,
 * and how a mounted page behaves while another is current. Fake timers drive the fades, so a test
 * moves time forward itself and then looks at the tree.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';

import { AnimatedDialog } from './AnimatedDialog';
import { AnimatedDialogScrollViewMounted } from './AnimatedDialogViews';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The async variant lets promises settle between timers, and `act` applies the state updates they
 * cause before the next expectation.
 */
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const queryOverlay = () => screen.queryByLabelText('Dismiss modal');

it('keeps its overlay until it has completely faded out', async () => {
  const { rerender } = render(<AnimatedDialog show />);
  await wait(400);
  expect(queryOverlay()).toBeTruthy();

  rerender(<AnimatedDialog show={false} />);
  // 200 ms is inside the 300 ms fade, so showing the sheet again interrupts it; the long wait then
  // proves that the interrupted fade doesn't remove the overlay later.
  await wait(200);
  expect(queryOverlay()).toBeTruthy();
  rerender(<AnimatedDialog show />);
  await wait(1000);
  expect(queryOverlay()).toBeTruthy();

  rerender(<AnimatedDialog show={false} />);
  await wait(400);
  expect(queryOverlay()).toBeNull();
});

it('asks its caller to close it after a press on its overlay and after Escape, while it is open', () => {
  const dismissModal = jest.fn();
  const { rerender } = render(<AnimatedDialog show dismissModal={dismissModal} />);
  fireEvent.click(screen.getByRole('button', { name: 'Dismiss modal' }));
  fireEvent.keyDown(document.body, { key: 'Escape' });
  expect(dismissModal).toHaveBeenCalledTimes(2);
  rerender(<AnimatedDialog show={false} dismissModal={dismissModal} />);
  fireEvent.keyDown(document.body, { key: 'Escape' });
  expect(dismissModal).toHaveBeenCalledTimes(2);
});

it('keeps a hidden page mounted, and hides it from screen readers', () => {
  const draw = (lockFocus: boolean) => (
    <AnimatedDialog show>
      <AnimatedDialogScrollViewMounted show lockFocus={lockFocus}>
        <Text>Card number</Text>
      </AnimatedDialogScrollViewMounted>
    </AnimatedDialog>
  );
  const { rerender } = render(draw(false));
  const page = screen.getByText('Card number');
  expect(page.closest('[aria-hidden="true"]')).toBeTruthy();
  expect(page.closest('[inert]')).toBeNull();
  rerender(draw(true));
  // The same element, not just the same text: a remount would have lost the page's state.
  expect(screen.getByText('Card number')).toBe(page);
  expect(page.closest('[aria-hidden="true"]')).toBeNull();
});
