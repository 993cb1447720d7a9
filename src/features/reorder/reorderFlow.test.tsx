import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { router, Stack, useLocalSearchParams, usePathname } from 'expo-router';
import { useEffect } from 'react';
import { createActor } from 'xstate';

import { GlobalAppStateProvider } from '@/domain/app-state/GlobalAppStateProvider';
import { useGlobalAppState } from '@/domain/app-state/useGlobalAppState';
import { useCart } from '@/domain/cart/useCart';
import { openOutsideWorld } from '@/domain/locations/testing/openOutsideWorld';
import { soho } from '@/domain/locations/testing/soho';
import { useLocationSearchNavigation } from '@/domain/locations/useLocationSearchNavigation';
import { reorderMachine } from '@/domain/reorder/reorderMachine';
import { useReorderIfRequired } from '@/domain/reorder/starts/useReorderIfRequired';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { ReorderChangeLocation } from './change-location/ReorderChangeLocation';
import { ReorderConfirmLocation } from './confirm-location/ReorderConfirmLocation';
import { ReorderConflictReview } from './conflict-review/ReorderConflictReview';

const gramercy = { ...soho, restaurantId: '102', restaurantSlug: 'gramercy', restaurantName: 'Gramercy' };

function mockLocationSearch() {
  const { navigateToLocation } = useLocationSearchNavigation();
  return (
    <button type="button" onClick={() => navigateToLocation({ activeLocation: gramercy })}>
      Gramercy
    </button>
  );
}
jest.mock('@/features/locations/LocationSearch', () => ({ LocationSearch: () => mockLocationSearch() }));
jest.mock('@/ui/map/NamedMap', () => ({ NamedMap: () => null }));

const steps = {
  '/reorder-confirm-location': 'locationConfirmation',
  '/reorder-change-location': 'locationSearch',
  '/reorder-conflict-review': 'conflictReview',
} as const;

const reorderMachineRef = createActor(reorderMachine).start();

function Layout() {
  const pathname = usePathname();
  // As the shell does: a reorder ends with the screen of its step.
  useEffect(() => {
    const step = Object.entries(steps).find(([path]) => path === pathname)?.[1];
    return () => void (step && reorderMachineRef.send({ type: 'CANCEL_REORDER', step }));
  }, [pathname]);
  return (
    <GlobalAppStateProvider machines={{ ...useGlobalAppState(), reorderMachineRef }}>
      <output>{useCart().cart?.restaurant.slug}</output>
      <Stack />
    </GlobalAppStateProvider>
  );
}

function Menu() {
  const { restaurantSlug } = useLocalSearchParams<{ restaurantSlug: string }>();
  useReorderIfRequired(restaurantSlug);
  return null;
}

const Blank = () => null;
const routes = {
  _layout: Layout,
  '(tabs)/_layout': Stack,
  '(tabs)/index': Blank,
  '(tabs)/(menu)/_layout': Stack,
  '(tabs)/(menu)/[restaurantSlug]/menu/index': Menu,
  '(modals)/_layout': Stack,
  '(modals)/bag/index': Blank,
  '(modals)/reorder-change-location/index': ReorderChangeLocation,
  '(modals)/reorder-confirm-location/index': ReorderConfirmLocation,
  '(modals)/reorder-conflict-review/index': ReorderConflictReview,
};

const press = (name: string) => act(async () => fireEvent.click(await screen.findByRole('button', { name })));
const expectPath = (path: string) => waitFor(() => expect(window.location.pathname).toBe(path));

it('x', async () => {
  jest.spyOn(console, 'info').mockImplementation();
  setWindowSize(390);
  const { sandbox, questions } = openOutsideWorld();
  await sandbox.addDish('north-pier-101');
  await renderRoutes(routes, '/fort-greene/menu');
  await expectPath('/reorder-confirm-location');
  await press('Continue to bag');
  await expectPath('/reorder-conflict-review');
  console.log(document.body.textContent, questions.map((q) => q.name));
});
