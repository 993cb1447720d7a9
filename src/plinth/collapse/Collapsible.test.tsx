/*
 * Opens and closes a collapsible through its summary, and checks the accessible state, the mounted
 * details and the reports to `onChange`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';

import { Collapsible } from './Collapsible';

// Fake timers let the test run the animation to its end without waiting.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the summary is called what it says, and shows the details while it is expanded', async () => {
  const onChange = jest.fn();
  render(
    <Collapsible onChange={onChange}>
      <Collapsible.Summary testID="faq">
        <Text>How do I earn points?</Text>
      </Collapsible.Summary>
      <Collapsible.Details>
        <Text>With every order.</Text>
      </Collapsible.Details>
    </Collapsible>,
  );
  const summary = screen.getByRole('button', { name: 'How do I earn points?', expanded: false });
  expect(screen.getByTestId('faq')).toBe(summary);
  expect(screen.queryByText('With every order.')).toBeNull();

  fireEvent.click(summary);
  await act(() => jest.runAllTimersAsync());
  expect(summary.getAttribute('aria-expanded')).toBe('true');
  expect(screen.getByText('With every order.')).toBeTruthy();

  fireEvent.click(summary);
  // The details stay mounted until the closing transition reaches 0, so the timers must run out
  // before they can be found missing.
  await act(() => jest.runAllTimersAsync());
  expect(screen.queryByText('With every order.')).toBeNull();
  expect(onChange.mock.calls).toEqual([[true], [false]]);
});
