/*
 * Checks which screen opens for a chosen location: the menu, or the review of conflicts with the
 * cart. The hook runs for real, while the cart, the route, the reorder step and both destinations
 * are mocked. Each case sets the mocked cart and step first and renders after that, because the
 * hook reads them during the render.
 */
import { renderHook } from '@testing-library/react';

import { cartMock } from '@/domain/cart/testing/cartMock';

import type { LocationResult } from './LocationResult';
import { soho } from './testing/soho';
import { useLocationSearchNavigation } from './useLocationSearchMachine';

/**
 * Jest lifts the mock factories above these declarations, and allows them to use outer variables
 * only with names that start with "mock". The factories read them inside functions, so later
 * values count.
 */
const mockNavigateToMenu = jest.fn();
const mockReviewConflicts = jest.fn();
let mockCart: typeof cartMock | undefined;
let mockStep: string;
jest.mock('expo-router', () => ({ useRouter: jest.fn(), useLocalSearchParams: () => ({ category: 'bowls' }) }));
// Only the hook is replaced; the module's other exports stay real. The cart counts as empty
// exactly when there is none.
jest.mock('@/domain/cart/useCart', () => ({
  ...jest.requireActual('@/domain/cart/useCart'),
  useCart: () => ({ cart: mockCart, isCartEmpty: !mockCart }),
}));
jest.mock('@/domain/navigation/useNavigateToMenu', () => ({ useNavigateToMenu: () => mockNavigateToMenu }));
jest.mock('@/domain/reorder/useReorderState', () => ({ useReorderState: () => ({ currentStep: mockStep }) }));
jest.mock('@/domain/reorder/steps/useConflictReview', () => ({ useConflictReview: () => mockReviewConflicts }));

/**
 * Differs from soho only in its slug, the one field by which a pickup cart is compared with a
 * restaurant.
 */
const hudsonSquare = { ...soho, restaurantSlug: 'hudson-square' };
const home: LocationResult = {
  ...hudsonSquare,
  name: 'home',
  isDelivery: true,
  addressId: '2001',
  deliveryVendorName: 'Bluebird Couriers',
  deliveryVendorRestaurantId: 'bluebird-101',
};
/**
 * Without delivery details, the same cart is one for pickup.
 */
const pickupCart = { ...cartMock, deliveryOrderDetail: null };
const deliveryCart = cartMock;

const atSoho = { orderType: 'pickup', restaurantId: '1', restaurantSlug: 'soho', restaurantName: 'Soho' };
const toHome = {
  orderType: 'delivery',
  restaurantSlug: 'hudson-square',
  deliveryAddressName: 'home',
  deliveryOrderDetail: {
    addressId: '2001',
    deliveryFee: 0,
    tip: 0,
    vendor: 'Bluebird Couriers',
    vendorRestaurantId: 'bluebird-101',
  },
};

// The columns are the case's name, the cart, the chosen location, the expected screen and the
// details that it must at least get.
it.each<[string, typeof mockCart, LocationResult, 'menu' | 'review', object]>([
  ['an empty cart', undefined, soho, 'menu', { ...atSoho, category: 'bowls' }],
  ['a cart from there', pickupCart, hudsonSquare, 'menu', { orderType: 'pickup' }],
  ['a cart for the same address', deliveryCart, home, 'menu', toHome],
  ['a cart from elsewhere', pickupCart, soho, 'review', { ...atSoho, orderId: '9001' }],
  ['a cart for pickup, and an address', pickupCart, home, 'review', { ...toHome, orderId: '9001' }],
  ['a cart for delivery, and its restaurant', deliveryCart, hudsonSquare, 'review', { orderId: '9001' }],
  [
    'a cart for delivery, and another address',
    deliveryCart,
    { ...home, addressId: '2' },
    'review',
    { orderId: '9001' },
  ],
])('opens the right screen with %s', (_, cart, location, place, details) => {
  mockCart = cart;
  mockStep = 'idle';
  const { navigateToLocation, navigateToDeliveryLocation } = renderHook(useLocationSearchNavigation).result.current;
  if (location.isDelivery) navigateToDeliveryLocation({ deliveryLocation: location });
  else navigateToLocation({ activeLocation: location });
  // Puts the expected destination first, so the same two checks serve both outcomes.
  const [taken, other] =
    place === 'menu' ? [mockNavigateToMenu, mockReviewConflicts] : [mockReviewConflicts, mockNavigateToMenu];
  // lastCall is the list of arguments, hence the array. Its object may hold more than the listed
  // details.
  expect(taken.mock.lastCall).toMatchObject([details]);
  expect(other).not.toHaveBeenCalled();
});

// The cart is from elsewhere, which would normally add its orderId. The exact comparison shows
// that neither this nor the category is passed during a reorder.
it('leaves the other details to a reorder that is under way', () => {
  mockCart = pickupCart;
  mockStep = 'locationSearch';
  renderHook(useLocationSearchNavigation).result.current.navigateToLocation({ activeLocation: soho });
  expect(mockReviewConflicts.mock.lastCall).toEqual([atSoho]);
});

// Without this, calls from one case would count in the next, and the check that the other screen
// stayed closed would fail.
afterEach(() => jest.clearAllMocks());
