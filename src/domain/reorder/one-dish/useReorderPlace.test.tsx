import { renderHook, waitFor } from '@testing-library/react';

import { CartProviders } from '@/domain/cart/testing/CartProviders';
import { openOutsideWorld } from '@/domain/locations/testing/openOutsideWorld';

import { useReorderPlace } from './useReorderPlace';

let mockAddressId: string;
let mockOrderAddressId: string | undefined;
jest.mock('@/domain/store/lastInteractedStore', () => ({
  ...jest.requireActual('@/domain/store/lastInteractedStore'),
  useLastInteractedStore: () => ({ restaurantId: '104', addressId: mockAddressId }),
}));
jest.mock('@/domain/orders/validOrders', () => ({
  useLastValidOrder: () => ({
    lastValidOrder: {
      restaurant: { id: '102', name: 'Gramercy', slug: 'gramercy' },
      deliveryOrderDetail: mockOrderAddressId && { address: { id: mockOrderAddressId } },
    },
  }),
}));

it.each([
  ['the restaurant that delivers there now', '2001', undefined, 101],
  ['the last order’s, when nobody delivers there any more', '2004', undefined, 102],
  ['none, when the last order went there, too', '2004', '2004', undefined],
])('orders past dishes for the last address at %s', async (_, addressId, orderAddressId, restaurantId) => {
  mockAddressId = addressId;
  mockOrderAddressId = orderAddressId;
  openOutsideWorld({ signedInAs: 'regular' });
  const { result } = renderHook(() => useReorderPlace(), { wrapper: CartProviders });
  await waitFor(() => expect(result.current.isPending).toBe(false));
  expect(result.current.restaurantId).toBe(restaurantId);
});
