/*
 * Plays taps on the quick actions through a mocked native module and checks which addresses the
 * router gets. It is one long test because the taps build on each other: the one that started the
 * app, those while the hook is mounted, and one between two mounts.
 */
import { renderHook } from '@testing-library/react';
import { type Action, addListener, setItems } from 'expo-quick-actions';
import type { PropsWithChildren } from 'react';
import { IntlProvider } from 'react-intl';

import { TelemetryProvider } from '@/domain/telemetry/telemetry';
import { readSentEvents } from '@/services/outside/sentEvents';

import { useQuickActions } from './useQuickActions';

/**
 * Jest moves the mocks above this line and lets their factories use outer variables only if the
 * names start with `mock`. The router is read when the hook runs, by which time it exists.
 */
const mockRouter = { navigate: jest.fn(), canDismiss: () => false };

jest.mock('expo-router', () => ({ useRouter: () => mockRouter, useNavigationContainerRef: () => ({}) }));
jest.mock('expo-quick-actions', () => ({
  initial: { id: 'scan-at-checkout', title: 'Scan', params: { href: '/scan-at-checkout' } },
  setItems: jest.fn(),
  addListener: jest.fn(),
}));

function Providers({ children }: PropsWithChildren) {
  return (
    <IntlProvider locale="en-US" defaultLocale="en-US">
      <TelemetryProvider>{children}</TelemetryProvider>
    </IntlProvider>
  );
}

/**
 * Takes the first listener ever registered, even after an unmount, so a tap can arrive while no
 * hook is mounted.
 */
function tap(action: Action): void {
  const [listener] = jest.mocked(addListener).mock.calls[0] ?? [];
  listener?.(action);
}

const opened = () => mockRouter.navigate.mock.calls.flat();

it('follows each tap once, also one that came before there was a screen', () => {
  const first = renderHook(useQuickActions, { wrapper: Providers });
  expect(opened()).toEqual(['/scan-at-checkout']);
  expect(readSentEvents().at(-1)?.details).toEqual([
    'quick_action.tapped',
    { title: 'Scan', path: '/scan-at-checkout' },
  ]);
  expect(jest.mocked(setItems).mock.calls[0]?.[0]?.map(({ title }) => title)).toEqual([
    'Menu',
    'Scan',
    'Reorder',
    'Rewards',
  ]);

  // Of these three taps only the first opens a screen at once. The second has no address, and the
  // third comes after the unmount.
  tap({ id: 'menu', title: 'Menu', params: { href: '/menu' } });
  tap({ id: 'other', title: 'Other' });
  first.unmount();
  tap({ id: 'rewards', title: 'Rewards', params: { href: '/rewards' } });
  expect(opened()).toEqual(['/scan-at-checkout', '/menu']);

  // The new mount receives the tap that waited, and doesn't repeat the two that were already
  // followed.
  renderHook(useQuickActions, { wrapper: Providers });
  expect(opened()).toEqual(['/scan-at-checkout', '/menu', '/rewards']);
});
