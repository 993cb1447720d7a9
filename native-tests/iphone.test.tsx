/** Tests what iPhones do differently. */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Platform, Text, TurboModuleRegistry } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { noop } from '@/common/functions/functions';
import { Overlay } from '@/plinth/modals/Overlay';

beforeEach(() => {
  jest.useFakeTimers();
  jest.replaceProperty(Platform, 'OS', 'ios');
});
afterEach(async () => {
  await cleanup();
  // The next test's first window waits until this one's have left.
  jest.runAllTimers();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const none = { top: 0, right: 0, bottom: 0, left: 0 };

/** A sheet doesn't reach up to the notch. */
const Sheet = ({ children }: PropsWithChildren) => (
  <SafeAreaInsetsContext value={none}>{children}</SafeAreaInsetsContext>
);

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
  await render(<Windows open="AB" />, { wrapper: Sheet });
  expect(screen.queryByText('inside A')).toBeTruthy();
  await fireEvent(screen.getByText('A'), 'show');
  await act(() => jest.advanceTimersByTime(5000));
  expect(screen.queryByText('B')).toBeNull();

  await screen.rerender(<Windows open="B" />);
  expect(screen.queryByText('B')).toBeNull();
  await act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByText('B')).toBeTruthy();
});

it('keeps the content of a window over a sheet clear of the notch', async () => {
  await render(
    <Overlay dismiss={noop}>
      <SafeAreaInsetsContext.Consumer>{(insets) => <Text>{insets?.top}</Text>}</SafeAreaInsetsContext.Consumer>
    </Overlay>,
    { wrapper: Sheet },
  );
  await fireEvent(screen.getByText('0'), 'insetsChange', { nativeEvent: { insets: { ...none, top: 59 } } });
  expect(screen.queryByText('59')).toBeTruthy();
});

it('deletes a cookie of an earlier start, and spares the others when it can find it', async () => {
  let stored = ['chat', 'theme'];
  let hasShownPage = false;
  const cookieManager = {
    getAllAsArray: async () => (hasShownPage ? stored : []),
    clearByName: async (_url: string, name: string) => {
      if (hasShownPage) stored = stored.filter((other) => other !== name);
    },
    clearAll: async () => {
      stored = [];
    },
  };
  jest.spyOn(TurboModuleRegistry, 'getEnforcing').mockReturnValue(cookieManager as never);
  const { deleteCookie } = jest.requireActual('@/device/web-views/deleteCookie');
  await deleteCookie('chat', 'https://chat.example');
  expect(stored).toEqual([]);

  stored = ['chat', 'theme'];
  hasShownPage = true;
  await deleteCookie('chat', 'https://chat.example');
  expect(stored).toEqual(['theme']);
});
