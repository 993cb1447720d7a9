import { act, fireEvent, screen } from '@testing-library/react';
import { Stack, useIsFocused, useLocalSearchParams } from 'expo-router';
import { Text } from 'react-native';

import { useHasLoggedOut } from '@/domain/session/authState';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import { readTrackedEvents } from '../testing/readTrackedEvents';
import { renderRoutes } from '../testing/renderRoutes';
import { AccountSignedOutMessage } from './AccountSignedOutMessage';

jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useIsFocused: jest.fn() }));
jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  useHasLoggedOut: jest.fn(),
}));

/** Shows the address's parameters, with the page that opens after the sign-in. */
function Home() {
  const { redirectTo } = useLocalSearchParams<{ redirectTo?: string }>();
  return (
    <AccountSignedOutMessage
      redirectTo={redirectTo}
      onJoinOrSignInaBtnPress={() => calls.push(`pressed at ${window.location.pathname}`)}
      onMount={() => calls.push('mounted')}
    />
  );
}

const SignIn = () => <Text>Sign in, then {JSON.stringify(useLocalSearchParams())}</Text>;

const routes = { _layout: () => <Stack />, index: Home, '(auth)/join-or-sign-in/index': SignIn };

let calls: string[];

beforeEach(() => {
  calls = [];
  jest.mocked(useIsFocused).mockReturnValue(true);
  fakeOrderApi({});
  readTrackedEvents();
});

it.each([
  ['/?redirectTo=/account/orders', '{"redirect":"/account/orders"}'],
  ['/?redirectTo=', '{}'],
  ['/', '{}'],
])('leads from %s to the sign-in with %s', async (url, parameters) => {
  await renderRoutes(routes, url);
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Join or sign in' })));
  expect(screen.getByText(`Sign in, then ${parameters}`)).toBeTruthy();
  expect(calls).toEqual(['mounted', 'pressed at /']);
});

it.each([
  ['it is seen', { isFocused: true, hasLoggedOut: false }, [['account.logged_out_view']]],
  ['it only lies below another', { isFocused: false, hasLoggedOut: false }, []],
  ['signing out has already done so', { isFocused: true, hasLoggedOut: true }, []],
])('reports the page when %s: %j', async (_, { isFocused, hasLoggedOut }, events) => {
  jest.mocked(useIsFocused).mockReturnValue(isFocused);
  jest.mocked(useHasLoggedOut).mockReturnValue(hasLoggedOut);
  await renderRoutes(routes, '/');
  expect(readTrackedEvents()).toEqual(events);
});
