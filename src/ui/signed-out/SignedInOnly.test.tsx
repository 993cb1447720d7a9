import { act, fireEvent, screen } from '@testing-library/react';
import { Stack, useLocalSearchParams } from 'expo-router';
import { Text } from 'react-native';

import { useIsLoggedIn, useIsLoggingIn } from '@/domain/session/authState';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import { renderRoutes } from '../testing/renderRoutes';
import { SignedInOnly } from './SignedInOnly';

jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  useIsLoggedIn: jest.fn(),
  useIsLoggingIn: jest.fn(),
}));

const Page = () => (
  <SignedInOnly>
    <Text>Your credit</Text>
  </SignedInOnly>
);
const SignIn = () => <Text>Then to {useLocalSearchParams<{ redirect: string }>().redirect}</Text>;
const routes = { _layout: () => <Stack />, 'credit/[id]/index': Page, '(auth)/join-or-sign-in/index': SignIn };

async function open(isLoggingIn: boolean, isLoggedIn: boolean): Promise<void> {
  fakeOrderApi({});
  jest.mocked(useIsLoggingIn).mockReturnValue(isLoggingIn);
  jest.mocked(useIsLoggedIn).mockReturnValue(isLoggedIn);
  await renderRoutes(routes, '/credit/7?promoCode=SPRING');
}

it.each([
  [true, false, 0],
  [false, true, 1],
])('waits for the sign-in, then shows the page: %s, %s', async (isLoggingIn, isLoggedIn, pages) => {
  await open(isLoggingIn, isLoggedIn);
  expect(screen.queryAllByText('Your credit')).toHaveLength(pages);
  expect(screen.queryByRole('button', { name: 'Join or sign in' })).toBeNull();
});

it('leads guests to the sign-in and back, with all parameters of their link', async () => {
  await open(false, false);
  expect(screen.queryByText('Your credit')).toBeNull();
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Join or sign in' })));
  expect(screen.getByText('Then to /credit/7?promoCode=SPRING')).toBeTruthy();
});
