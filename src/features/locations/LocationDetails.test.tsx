import { act, fireEvent, screen, within } from '@testing-library/react';

import { copyText } from '@/device/copyText';
import { tryToOpenUrl } from '@/device/links/tryToOpenUrl';
import type { LocationResult } from '@/domain/locations/LocationResult';
import { soho } from '@/domain/locations/testing/soho';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { LocationResultCardDetailsModal } from './LocationDetails';

jest.mock('@/device/copyText');
jest.mock('@/device/links/tryToOpenUrl');
jest.mock('@/services/maps/importMapCanvas', () => require('@/services/maps/testing/FakeMapCanvas'));

const town = { city: 'Troy', state: 'NY', zipCode: '12180' };
const grade = { sanitaryGradeDisplayText: 'Sanitary grade: A', sanitaryGradeUrl: 'https://grades.example' };
const home = { isDelivery: true, name: 'home', address: '2 Elm St, Troy, NY 12180', estimatedDeliveryTime: '25-35' };
const calls: unknown[][] = [];

async function open(changes: Partial<LocationResult>, width = 390) {
  fakeOrderApi({});
  setWindowSize(width);
  const modal = (
    <LocationResultCardDetailsModal
      visible
      location={{ ...soho, ...town, ...changes }}
      onRequestClose={() => calls.push(['close'])}
      onOrderNowBtnPress={(location, options) => calls.push([location.name, options])}
    />
  );
  await renderRoutes({ index: () => modal }, '/');
  return within(screen.getByRole('dialog', { name: /^Location details for/ }));
}
const press = (name: string) => act(async () => fireEvent.click(screen.getByRole('button', { name })));

it.each<[string, Partial<LocationResult>, string, string, boolean]>([
  [
    'an open restaurant',
    { storeHours: '10:30AM - 9:00PM', flexMessage: 'In the courtyard', ...grade },
    'Soho1 Main StTroy, NY 1218010:30AM - 9:00PMIn the courtyardSanitary grade: A',
    'Order now',
    false,
  ],
  [
    'a closed restaurant',
    { acceptingOrders: false, notAcceptingOrdersReason: 'Back on Monday' },
    'SohoClosedBack on Monday1 Main StTroy, NY 12180',
    'Closed',
    true,
  ],
  ['an outpost, which has no grade', { isOutpost: true, ...grade }, 'Soho1 Main StTroy, NY 12180', 'Order now', false],
  ['a delivery', home, 'Home2 Elm St, Troy, NY 1218025-35 minutes', 'Order now', false],
  [
    'a delivery for later',
    { ...home, estimatedDeliveryTime: undefined, isClosed: true },
    'Home2 Elm St, Troy, NY 12180',
    'Schedule for later',
    false,
  ],
])('shows the details of %s', async (_, changes, facts, label, isDisabled) => {
  const dialog = await open(changes);
  expect(dialog.getByRole('heading').parentElement?.textContent).toBe(facts);
  expect(dialog.getByRole('button', { name: label }).getAttribute('aria-disabled') === 'true').toBe(isDisabled);
});

it('closes before it hands the location on', async () => {
  await open({});
  await press('Order now');
  expect(calls).toEqual([['close'], ['Soho', { entryPoint: 'details' }]]);
});

it('uses the full address with its town for other apps', async () => {
  jest.mocked(copyText).mockResolvedValue(true);
  await open({ phone: '2125550141' });
  await press('Call');
  await press('Directions');
  await press('Copy Address');
  await press('Copy Address');
  expect(jest.mocked(tryToOpenUrl).mock.calls).toEqual([
    ['tel:+12125550141'],
    [expect.stringMatching(/=1%20Main%20St%2C%20Troy%2C%20NY%2012180$/)],
  ]);
  expect(copyText).toHaveBeenLastCalledWith('1 Main St, Troy, NY 12180');
  expect(screen.getAllByText('Address copied to your clipboard')).toHaveLength(1);
});

it('shows a map instead of the buttons on wider screens', async () => {
  const dialog = await open({ lat: 42.7, lng: -73.69 }, 1024);
  expect(await dialog.findByRole('button', { name: 'ground', hidden: true })).toBeTruthy();
  expect(dialog.queryByRole('button', { name: 'Directions' })).toBeNull();
});
