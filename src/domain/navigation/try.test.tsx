import { act, render } from '@testing-library/react';
import { ExpoRoot, Stack, router, useNavigationContainerRef } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import { Text } from 'react-native';
import { useNavigationReset } from './useNavigationReset';
import { useRedirectAfterAuthStateChange } from './useRedirectAfterAuthStateChange';
jest.mock('@/domain/session/useIsFirstAuthAttempt', () => ({ useIsFirstAuthAttempt: () => false }));

(globalThis as any).ResizeObserver = class { observe() {} unobserve() {} disconnect() {} };
process.env.EXPO_ROUTER_IMPORT_MODE = 'sync';
let reset: any; let nav: any; let fromScreen: any; let fromRouter: any;
function Root() { reset = useNavigationReset(); nav = useNavigationContainerRef(); fromRouter = useRedirectAfterAuthStateChange(); return <Stack />; }
const page = (name: string) => ({ default: () => <Text>{name}</Text> });
const files: Record<string, any> = {
  './_layout.tsx': { default: Root, unstable_settings: { anchor: '(tabs)' } },
  './(tabs)/_layout.tsx': { default: () => <Tabs><Tabs.Screen name="(home)"/><Tabs.Screen name="menu"/><Tabs.Screen name="account"/></Tabs> },
  './(tabs)/(home)/_layout.tsx': { default: () => <Stack /> },
  './(tabs)/(home)/index.tsx': page('Home'),
  './(tabs)/menu.tsx': page('Menu'),
  './(tabs)/account/_layout.tsx': { default: () => <Stack /> },
  './(tabs)/account/menu/index.tsx': page('AccountMenu'),
  './(tabs)/account/info.tsx': page('Info'),
  './(auth)/_layout.tsx': { default: () => <Stack /> },
  './(auth)/join-or-sign-in.tsx': { default: () => { fromScreen = useRedirectAfterAuthStateChange(true); return null; } },
  './(modals)/_layout.tsx': { default: () => <Stack /> },
  './(modals)/bag.tsx': page('Bag'),
};
const context = Object.assign((id: string) => files[id], { keys: () => Object.keys(files), resolve: (k: string) => k, id: '0' });
function show(state: any, d = 0): string { return state.routes.map((r: any, i: number) => '  '.repeat(d) + (i === state.index ? '*' : ' ') + r.name + ' ' + r.key + '\n' + (r.state ? show(r.state, d + 1) : '')).join(''); }
it('x', async () => {
  const log: string[] = [];
  const snap = (l: string) => log.push(l + '\n' + show(nav.getRootState()));
  await act(async () => { render(<ExpoRoot context={context as any} location="/menu" />); });
  snap('start');
  const wait = (ms: number) => act(() => new Promise((r) => setTimeout(r, ms)));
  for (const target of ['/bag', '/', '/account/info', '/menu']) for (const order of [0, 1]) {
    await act(async () => router.navigate('/account/info'));
    await act(async () => router.navigate('/bag'));
    await act(async () => router.navigate('/join-or-sign-in')); snap('before');
    const calls = order ? [fromScreen, fromRouter] : [fromRouter, fromScreen];
    await act(async () => calls[0](target));
    await wait(5);
    await act(async () => calls[1](target));
    snap('reset ' + target + order);
    await wait(520); snap('after');
  }
  require('fs').writeFileSync('/work/scratch/session/nav.log', log.join('\n'));
});
