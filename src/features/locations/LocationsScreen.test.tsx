import { act, fireEvent, screen } from '@testing-library/react';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { noReorder } from '@/domain/reorder/reorderContext';
import { useReorderState } from '@/domain/reorder/useReorderState';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderInApp } from '@/ui/testing/renderInApp';

import { LocationsScreen } from './LocationsScreen';

function mockDevice() {
  const response = { status: 'undetermined', canAskAgain: true };
  return { isAvailable: true, read: async () => response, request: jest.fn() };
}
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useIsFocused: () => true }));
jest.mock('@/device/permissions/locationPermission', () => ({ locationPermission: mockDevice() }));
jest.mock('@/device/permissions/pushNotificationPermission', () => ({ pushNotificationPermission: mockDevice() }));
jest.mock('@/domain/flags/useFeatureFlag', () => ({ useFeatureFlag: jest.fn() }));
jest.mock('@/domain/reorder/useReorderState', () => ({ useReorderState: jest.fn() }));
jest.mock('@/features/permissions/loadPermissionsPrimer', () => ({
  loadPermissionsPrimer: async () => jest.requireActual('@/features/permissions/PermissionsPrimer'),
}));
jest.mock('./LocationSearch', () => ({
  LocationSearch: (props: object) => <output>{JSON.stringify(props)}</output>,
}));

async function open({ variant = 'disabled', width = 390, reorder = {} } = {}) {
  setWindowSize(width);
  fakeOrderApi({});
  jest.mocked(useFeatureFlag).mockReturnValue(variant);
  jest.mocked(useReorderState).mockReturnValue({
    ...noReorder,
    currentStep: 'idle',
    previousEvent: noReorder,
    ...reorder,
  });
  readTrackedEvents();
  await renderInApp(<LocationsScreen />);
}
/** Reads the options with which the search was opened. */
const readSearch = () => JSON.parse(screen.getByRole('status').textContent ?? '');

it('asks for notifications and the location first, and takes a no for an answer', async () => {
  await open({ variant: 'B' });
  expect(readTrackedEvents()).toContainEqual(['location.view', { variant: 'B' }]);
  for (const heading of ['Get the most out of our app…', 'faster ordering.']) {
    expect((await screen.findByRole('heading')).textContent).toContain(heading);
    expect(screen.queryByRole('status')).toBeNull();
    await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Not now' })));
  }
  expect(readSearch()).toEqual({ shouldRequestLocationPermission: false });
});

it.each([
  ['a phone asks for the location itself', { width: 390 }, { shouldRequestLocationPermission: true }],
  ['a wider screen waits until it is asked to', { width: 1024 }, {}],
  [
    'a reorder tells where it comes from',
    { width: 1024, reorder: { reordering: true, restaurantSlug: 'soho', deliveryOrderDetail: { addressId: '2001' } } },
    { interactedLocationRestaurantSlug: 'soho', interactedLocationDeliveryAddressId: '2001' },
  ],
])('without a primer, %s', async (_, options, search) => {
  await open(options);
  expect(readSearch()).toEqual(search);
});
