/*
 * Renders one location card with a started search and checks its label, its text, and whether a
 * press opens the place or first asks about the distance. Each test calls `open`, which sets the
 * mocked flags and the search context before rendering, because the card reads both while it
 * renders. The shared `onPress` mock records the presses that the card lets through.
 */
import { act, fireEvent, screen } from '@testing-library/react';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import type { LocationResult } from '@/domain/locations/LocationResult';
import type { LocationSearchContext } from '@/domain/locations/machine/LocationSearchContext';
import { soho } from '@/domain/locations/testing/soho';
import { startLocationSearch } from '@/domain/locations/testing/startLocationSearch';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { LocationCardDialogs } from './LocationCardDialogs';
import { LocationResultsCard } from './LocationResultsCard';

jest.mock('@/domain/flags/useFeatureFlag');

/**
 * One degree along a meridian of a sphere with a radius of 3959 miles, about 69.1 miles. Moving
 * only in latitude keeps the sum simple: 2 miles are about 0.029 degrees.
 */
const MILES_PER_DEGREE = (3959 * Math.PI) / 180;
const here = { latitude: 40, longitude: -74 };
const milesAway = (miles: number) => ({ lat: 40 + miles / MILES_PER_DEGREE, lng: -74 });
/**
 * Spread over `soho`, the explicit undefined replaces its value, so the card falls back to its
 * default of true.
 */
const home = { isDelivery: true, name: '', address: '2 Elm St, Troy, NY 12180', acceptingOrders: undefined };

const onPress = jest.fn();

interface Case {
  location?: Partial<LocationResult>;
  context?: Partial<LocationSearchContext>;
  areDistancesShown?: boolean;
  farthest?: number;
}

/**
 * With a threshold of -1 the card never asks, since it needs one above 0.
 */
async function open({ location, context, areDistancesShown = true, farthest = -1 }: Case) {
  fakeOrderApi({});
  const { search } = startLocationSearch({ context: { currentPosition: here, ...context } });
  jest
    .mocked(useFeatureFlag)
    .mockImplementation((key) =>
      key.startsWith('DEZO-4212') ? farthest : key.startsWith('DEZO-4064') && areDistancesShown,
    );
  const card = (
    <LocationCardDialogs>
      <LocationResultsCard locationSearchActorRef={search} location={{ ...soho, ...location }} onPress={onPress} />
    </LocationCardDialogs>
  );
  await renderRoutes({ index: () => card }, '/');
}
const getCard = () => screen.getByRole('button', { name: /^Location result for/ });
const press = (name: string | RegExp) => act(async () => fireEvent.click(screen.getByRole('button', { name })));

beforeEach(() => {
  setWindowSize(390);
  onPress.mockClear();
});

// 0.125 miles become 0.13 through `toFixed(2)`. A latitude of 0 counts as unknown because the card
// tests it for truthiness.
it.each<[string, Case, string, string]>([
  ['from the customer', { location: milesAway(0.125) }, 'Soho, 0.13 miles away', 'Soho0.13 miles away · 1 Main St'],
  [
    'from the searched place',
    {
      location: milesAway(2),
      context: { currentPosition: undefined, baseLocation: { ...here, name: 'Troy', types: [] } },
    },
    'Soho, 2.00 miles away',
    'Soho2.00 miles away · 1 Main St',
  ],
  ['to no unknown place', { location: { lat: 0, lng: -74 } }, 'Soho', 'Soho1 Main St'],
  ['only when distances are shown', { location: milesAway(2), areDistancesShown: false }, 'Soho', 'Soho1 Main St'],
])('shows the distance %s', async (_, given, name, text) => {
  await open(given);
  expect(getCard().getAttribute('aria-label')).toBe(`Location result for ${name}`);
  expect(getCard().textContent).toBe(text);
});

// A delivery shows no closed notice even when it accepts no orders, and a state and zip code
// without a city give no line.
it.each<[string, Partial<LocationResult>, string]>([
  [
    'a closed restaurant',
    { acceptingOrders: false, city: 'Troy', state: 'NY', zipCode: '12180' },
    'Soho1 Main StTroy, NY 12180Closed',
  ],
  ['a restaurant without a town', { city: '', state: 'NY', zipCode: '12180' }, 'Soho1 Main St'],
  [
    'a delivery',
    { ...home, name: 'home', estimatedDeliveryTime: '25-35', acceptingOrders: false },
    'Home2 Elm St, Troy, NY 1218025-35 minutes',
  ],
])('shows the details of %s', async (_, location, text) => {
  await open({ location, context: { currentPosition: undefined } });
  expect(getCard().textContent).toBe(text);
});

// The unrounded distance is compared: 4.996 and 5.004 both print as 5.00, but only the second
// exceeds 5. A hidden distance is undefined and a threshold of 0 turns the question off, so 50
// miles pass in both cases.
it.each<[string, Case, boolean]>([
  ['4.996 miles', { location: milesAway(4.996), farthest: 5 }, false],
  ['5.004 miles, which show as 5.00 too', { location: milesAway(5.004), farthest: 5 }, true],
  ['any distance while none is shown', { location: milesAway(50), farthest: 5, areDistancesShown: false }, false],
  ['any distance while none is too far', { location: milesAway(50), farthest: 0 }, false],
])('asks before it opens a place far away: %s', async (_, given, isAsking) => {
  await open(given);
  await press(/^Location result/);
  expect(screen.queryByRole('dialog') !== null).toBe(isAsking);
  expect(onPress).toHaveBeenCalledTimes(isAsking ? 0 : 1);
});

it('opens a place far away only when the customer goes on', async () => {
  const location = { ...home, ...milesAway(9) };
  await open({ location, farthest: 5 });
  await press(/^Location result for Delivery/);
  expect(screen.getByRole('heading').textContent).toBe(
    'Heads up - it appears you are far away from 2 Elm St, Troy, NY 12180',
  );
  await press('Go Back');
  expect(onPress).not.toHaveBeenCalled();
  expect(getCard()).toBeTruthy();

  await press(/^Location result for Delivery/);
  await press('Continue');
  // Only Continue runs the callback given to the dialog, so two presses and one Go Back leave
  // exactly one call.
  expect(onPress.mock.calls).toEqual([[{ ...soho, ...location }, { entryPoint: 'delivery-cta' }]]);
});
