import { act, screen, waitFor } from '@testing-library/react';

import { useCart } from '@/domain/cart/useCart';
import { ann } from '@/domain/session/testing/ann';
import { openAccountPage, press, type } from '@/features/account/testing/openAccountPage';
import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';
import { DeliveryPreferenceType } from '@/order-api/schemaTypes.generated';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';

import { AddressesScreen, describePlace } from './AddressesScreen';

jest.mock('@/order-api/cache/storage/entryStore', () => jest.requireActual('@/order-api/cache/storage/entryStore.ts'));
jest.mock('@/domain/cart/useCart', () => ({ ...jest.requireActual('@/domain/cart/useCart'), useCart: jest.fn() }));

/** Tests can't load the animation of the header's title. */
function MockPage(props: object) {
  const { PageWrapper } = jest.requireActual('@/ui/page/PageWrapper');
  return <PageWrapper {...props} withHeaderTitle={false} />;
}
jest.mock('@/ui/page/PageWrapper', () => ({ ...jest.requireActual('@/ui/page/PageWrapper'), PageWrapper: MockPage }));

const home: AddressFragment = {
  ...{ __typename: 'Address', id: '1', name: 'home', street: '48 Perry St', secondaryStreet: 'Apt 3B' },
  ...{ city: 'New York', state: 'NY', zipCode: '10014', country: 'US', latitude: 40.7, longitude: -74, notes: '' },
  ...{ deliveryPreference: DeliveryPreferenceType.Door, googlePlaceId: 'place' },
};
const work = { ...home, id: '2', name: 'work', street: '1 Main St', googlePlaceId: 'other-place' };

it.each([
  [{}, '48 Perry St\nApt 3B\nNew York, NY 10014'],
  [{ secondaryStreet: null, state: '' }, '48 Perry St\nNew York, 10014'],
  [{ secondaryStreet: '', city: '', state: '', zipCode: '' }, '48 Perry St'],
])('writes an address without empty lines: %j', (changes, lines) => {
  expect(describePlace({ ...home, ...changes })).toBe(lines);
});

it('warns before the address of the bag is changed, and reads the bag after the address was deleted', async () => {
  setWindowSize(390);
  const fetchCart = jest.fn();
  const cart = { deliveryOrderDetail: { address: { id: '1' } } };
  jest.mocked(useCart).mockReturnValue({ cart, isCartEmpty: false, fetchCart } as never);
  const customer = { data: { currentCustomer: { ...ann, addresses: [home, work] } } };
  const deleted = { data: { deleteAddress: { __typename: 'DeleteAddressSuccess', success: true } } };
  await openAccountPage({ 'account/addresses/index': AddressesScreen }, '/account/addresses', {
    ...{ customer, currentCustomer: customer, deleteAddress: deleted },
  });

  await press('link', 'Select home address');
  expect(screen.getByText('You have an active bag with this address.')).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Remove address' })).toBeNull();
  await press('button', 'Edit address');
  await press('button', 'Remove address');
  await waitFor(() => expect(screen.queryByRole('link', { name: 'Select home address' })).toBeNull());
  expect(fetchCart).toHaveBeenCalledTimes(1);
  await waitFor(() => expect(document.activeElement).toBe(screen.getByRole('link', { name: 'Add new address' })));

  await act(async () => {});
  await press('link', 'Select work address');
  expect(await screen.findByRole('button', { name: 'Remove address' })).toBeTruthy();
  expect(readTrackedEvents().filter(([name]) => name === 'addresses.active_bag')).toHaveLength(1);
});

it('checks whether an address was deleted when there is no answer', async () => {
  setWindowSize(390);
  jest.mocked(useCart).mockReturnValue({ isCartEmpty: true } as never);
  const hold = (...addresses: object[]) => ({ data: { currentCustomer: { ...ann, addresses } } });
  const api = await openAccountPage({ 'account/addresses/index': AddressesScreen }, '/account/addresses', {
    customer: hold(home, work),
    currentCustomer: hold(home, work),
    deleteAddress: new Error('Network request failed'),
  });
  await press('link', 'Select work address');
  await press('button', 'Remove address');
  expect(await screen.findAllByText(/We have not heard back about your address/)).not.toHaveLength(0);

  api.answers.currentCustomer = hold(home);
  await press('button', 'Remove address');
  await waitFor(() => expect(screen.queryByRole('link', { name: 'Select work address' })).toBeNull());
  expect(screen.queryByRole('button', { name: 'Remove address' })).toBeNull();
});

it.each([
  ['has worked', { __typename: 'UpdateAddressSuccess', address: { ...work, notes: 'Ring twice' } }, false],
  ['is refused', { __typename: 'InvalidAddress', message: 'No', status: '400' }, true],
])('opens an address with what is being saved of it, and keeps that when the save %s', async (_, end, isUnsaved) => {
  setWindowSize(390);
  jest.mocked(useCart).mockReturnValue({ isCartEmpty: true } as never);
  const customer = { data: { currentCustomer: { ...ann, addresses: [home, work] } } };
  let answer = (_: object) => {};
  const api = await openAccountPage({ 'account/addresses/index': AddressesScreen }, '/account/addresses', {
    ...{ customer, currentCustomer: customer },
    updateAddress: () => new Promise<object>((resolve) => (answer = resolve)),
  });
  const canPress = (name: string) => screen.queryByRole('button', { name })?.ariaDisabled === null;
  const save = 'Submit address form';
  const notes = 'Delivery notes for courier, max of 128 characters...';

  await press('link', 'Select work address');
  await type(notes, 'Ring twice');
  await press('button', save);
  await press('button', 'Close dialog');
  await press('link', 'Select home address');
  await type(notes, 'Ring once');
  expect(canPress(save)).toBe(true);
  await press('button', 'Close dialog');
  await press('link', 'Select work address');
  expect((await screen.findByLabelText<HTMLInputElement>(notes)).value).toBe('Ring twice');
  expect([canPress(save), canPress('Remove address')]).toEqual([false, false]);

  await act(async () => answer({ data: { updateAddress: end } }));
  await waitFor(() => expect(canPress('Remove address')).toBe(true));
  expect(canPress(save)).toBe(isUnsaved);
  await type('Secondary street', 'Apt 9');
  await press('button', save);
  expect(api.requests.at(-1)?.variables.input).toMatchObject({ notes: 'Ring twice', secondaryStreet: 'Apt 9' });
  await act(async () => answer({ data: { updateAddress: end } }));
});

it('closes an address that was opened again while it was being removed', async () => {
  setWindowSize(390);
  jest.mocked(useCart).mockReturnValue({ isCartEmpty: true } as never);
  const customer = { data: { currentCustomer: { ...ann, addresses: [home, work] } } };
  let answer = (_: object) => {};
  await openAccountPage({ 'account/addresses/index': AddressesScreen }, '/account/addresses', {
    ...{ customer, currentCustomer: customer },
    deleteAddress: () => new Promise<object>((resolve) => (answer = resolve)),
  });
  await press('link', 'Select work address');
  await press('button', 'Remove address');
  await press('button', 'Close dialog');
  await press('link', 'Select work address');
  expect(await screen.findByRole('button', { name: 'Submit address form' })).toBeTruthy();
  await act(async () => answer({ data: { deleteAddress: { __typename: 'DeleteAddressSuccess', success: true } } }));
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Submit address form' })).toBeNull());
});
