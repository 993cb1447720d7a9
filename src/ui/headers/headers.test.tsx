import { act, fireEvent, screen } from '@testing-library/react';
import { Stack, usePathname, useRouter } from 'expo-router';
import { Text } from 'react-native';

import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { setWindowSize } from '@/plinth/theme/setWindowSize';

import { renderInApp } from '../testing/renderInApp';
import { renderRoutes } from '../testing/renderRoutes';
import { DefaultHeaderLeft } from './DefaultHeaderLeft';
import { HeaderLeft } from './useHeaderLeft';
import { HeaderRight, type HeaderRightProps } from './useHeaderRight';

function Page() {
  const router = useRouter();
  return (
    <>
      <DefaultHeaderLeft fallbackHref="/account/menu" />
      <button type="button" onClick={() => router.push('/bag')}>
        Open
      </button>
      <Text>{usePathname()}</Text>
    </>
  );
}

const routes = { _layout: () => <Stack screenOptions={{ headerShown: false }} />, index: Page, '[...path]': Page };
const items = [
  { key: 'edit', icon: 'IconEdit', accessibilityLabel: 'Edit' },
  { key: 'like', icon: 'IconHeartStroke', accessibilityLabel: 'Like' },
] as const;
const close = { onPress: () => {}, accessibilityLabel: 'Close' };

beforeEach(() => {
  fakeOrderApi({});
});

const click = (name: string) =>
  act(async () => fireEvent.click(screen.getAllByRole('button', { name }).at(-1) as Element));

it('goes back, or to the given fallback when there is no screen below', async () => {
  await renderRoutes(routes, '/');
  await click('Open');
  expect(window.location.pathname).toBe('/bag');
  await click('Go back');
  expect(screen.getByText('/')).toBeTruthy();
  await click('Go back');
  expect(screen.getAllByText('/account/menu')).toBeTruthy();
});

it.each<[string, number, HeaderRightProps, string[]]>([
  ['a phone', 390, { items, close }, ['Like', 'Edit', 'Close']],
  ['a wider screen', 720, { items, close }, ['Like', 'Edit']],
  ['a wider screen with nothing else', 720, { close }, []],
])('ends a row of buttons on %s', async (_, width, props, names) => {
  setWindowSize(width);
  await renderInApp(<HeaderRight {...props} testID="actions" />);
  expect(screen.queryAllByRole('button').map((button) => button.getAttribute('aria-label'))).toEqual(names);
  expect(screen.queryAllByTestId('actions')).toHaveLength(names.length && 1);
  expect(screen.queryAllByTestId('actions.close')).toHaveLength(names.includes('Close') ? 1 : 0);
});

it('draws no empty row', async () => {
  await renderInApp(<HeaderLeft testID="actions" />);
  expect(screen.queryByTestId('actions')).toBeNull();
});
