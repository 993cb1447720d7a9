/** Tests what iPhones do differently. */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Platform, Text } from 'react-native';

import { noop } from '@/common/functions/functions';
import { Overlay } from '@/plinth/modals/Overlay';

beforeEach(() => {
  jest.useFakeTimers();
  jest.replaceProperty(Platform, 'OS', 'ios');
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

function Windows({ open }: { open: string }) {
  return [...open].map((name) => (
    <Overlay key={name} dismiss={noop}>
      <Text>{name}</Text>
      {name === 'A' && (
        <Overlay dismiss={noop}>
          <Text>inside A</Text>
        </Overlay>
      )}
    </Overlay>
  ));
}

it('opens a window once the earlier one has closed, and one inside another at once', async () => {
  await render(<Windows open="AB" />);
  expect(screen.queryByText('inside A')).toBeTruthy();
  await fireEvent(screen.getByText('A'), 'show');
  await act(() => jest.advanceTimersByTime(5000));
  expect(screen.queryByText('B')).toBeNull();

  await screen.rerender(<Windows open="B" />);
  expect(screen.queryByText('B')).toBeNull();
  await act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByText('B')).toBeTruthy();
});
