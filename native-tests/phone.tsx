import path from 'node:path';
import { cleanup, configure, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { ExpoRoot } from 'expo-router';
import requireContext from 'expo-router/build/testing-library/require-context-ponyfill';

import { AuthStorage } from '@/order-api/credentials/AuthStorage';

import { tellSandbox } from '../e2e/sandbox';

process.env.EXPO_ROUTER_IMPORT_MODE = 'sync';
const routes = requireContext(path.resolve('app'), true, /\.tsx?$/);

// A busy machine is slow, which is not the app's fault.
configure({ asyncUtilTimeout: 20_000 });
jest.setTimeout(600_000);

beforeAll(() => {
  const { error } = console;
  for (const level of ['debug', 'info', 'warn'] as const) jest.spyOn(console, level).mockImplementation();
  // The app goes on working between two steps of a test. React warns about that, and the warnings are left out.
  jest.spyOn(console, 'error').mockImplementation((...texts) => {
    if (!String(texts[0]).includes('act(')) error(...texts);
  });
});

beforeEach(() => tellSandbox({ reset: true }));

/** Starts the app at an address, as a link does. The storage of an earlier start is still there. */
export async function open(address: string): Promise<void> {
  await cleanup();
  await render(<ExpoRoot context={routes} location={new URL(address, 'ostrel-order://')} />);
}

export async function see(text: string | RegExp): Promise<void> {
  await screen.findAllByText(text);
}

export async function press(role: 'button' | 'link' | 'radio' | 'tab', name: string | RegExp): Promise<void> {
  const control = await waitFor(() => {
    const [found] = screen.getAllByRole(role, { name });
    expect(found).toBeEnabled();
    return found;
  });
  if (control) await userEvent.press(control);
}

/** Signs the phone in as June, who has addresses, cards and past orders. Call this before opening a screen. */
export async function signIn(): Promise<void> {
  await open('/');
  await see('Order now');
  await tellSandbox({ signIn: { csrf: await AuthStorage.getToken(), customer: 'regular' } });
}
