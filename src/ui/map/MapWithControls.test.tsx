import { act, fireEvent, screen } from '@testing-library/react';

import { locationPermission } from '@/device/permissions/locationPermission';
import { readCurrentPosition } from '@/domain/locations/search/readCurrentPosition';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { cameraMoves } from '@/services/maps/testing/FakeMapCanvas';

import { renderInApp } from '../testing/renderInApp';
import { MapWithControls, type MapWithControlsProps } from './MapWithControls';

jest.mock('@/services/maps/importMapCanvas', () => require('@/services/maps/testing/FakeMapCanvas'));
jest.mock('@/domain/locations/search/readCurrentPosition');

const request = jest.spyOn(locationPermission, 'request');
const alert = jest.spyOn(window, 'alert').mockImplementation();
const market = { id: '7', name: 'Market', lat: 40.72, lng: -74 };

beforeEach(() => {
  cameraMoves.length = 0;
  alert.mockClear();
});

const press = (name: string) => act(async () => fireEvent.click(screen.getByRole('button', { name })));

async function open(props: Partial<MapWithControlsProps> = {}) {
  fakeOrderApi({});
  await renderInApp(<MapWithControls pins={[market]} region={market} {...props} />);
  await screen.findByRole('button', { name: 'Market' });
}

it('zooms in and out by one level', async () => {
  await open();
  await press('Zoom in');
  await press('Zoom out');
  expect(cameraMoves).toEqual([{ zoom: 13 }, { zoom: 11 }]);
});

const locate = 'Get current location and center map on it';
const position = { latitude: 40.7, longitude: -74.1 };
const flight = { center: [-74.1, 40.7], zoom: 14 };

it.each([
  ['flies to the guest', 'granted', async () => position, [flight], 0],
  ['asks for the permission that was refused', 'denied', async () => position, [], 1],
  ['stays when the position of the guest is unknown', 'granted', () => Promise.reject(new Error('Lost')), [], 0],
] as const)('%s', async (_, status, read, moves, alerts) => {
  request.mockResolvedValue({ status, canAskAgain: false });
  jest.mocked(readCurrentPosition).mockImplementation(read);
  await open();
  await press(locate);
  expect(cameraMoves).toEqual(moves);
  expect(alert).toHaveBeenCalledTimes(alerts);
});

it('lets the screen replace the search for the position', async () => {
  const find = jest.fn().mockReturnValueOnce(undefined).mockResolvedValueOnce({ coords: position });
  await open({ onGeolocateUserBtnPress: find });
  await press(locate);
  expect(cameraMoves).toEqual([]);
  await press(locate);
  expect(cameraMoves).toEqual([flight]);
});
