import type { MapPin, PlacedPin } from '../MapPin';
import courier from './pictures/courier.png';
import custom from './pictures/custom.png';
import customer from './pictures/customer.png';
import home from './pictures/home.png';
import location from './pictures/location.png';
import minimizedClosed from './pictures/minimized-closed.png';
import minimizedOpen from './pictures/minimized-open.png';
import outpost from './pictures/outpost.png';
import outpostClosed from './pictures/outpost-closed.png';
import pickup from './pictures/pickup.png';
import pickupClosed from './pictures/pickup-closed.png';
import work from './pictures/work.png';

/** The pictures that `scripts/makeMapPins.ts` draws. */
export const PIN_IMAGES = {
  'pin-customer': customer,
  'pin-courier': courier,
  'pin-location': location,
  'pin-home': home,
  'pin-work': work,
  'pin-custom': custom,
  'pin-minimized-open': minimizedOpen,
  'pin-minimized-closed': minimizedClosed,
  'pin-outpost': outpost,
  'pin-outpost-closed': outpostClosed,
  'pin-pickup-closed': pickupClosed,
  'pin-pickup': pickup,
} as const;

/** In points. The files have more pixels, so that the pins stay sharp. */
export const PIN_SIZE = 38.4;

/** The distance from a pin's place to its callout. */
export const CALLOUT_HEIGHT = PIN_SIZE + 2;

export type PinImageKey = keyof typeof PIN_IMAGES | 'pin-brand';

function getDeliveryKey({ brandIconSrc, deliveryAddressType }: MapPin): PinImageKey {
  if (brandIconSrc) return 'pin-brand';
  if (deliveryAddressType === 'home') return 'pin-home';
  return deliveryAddressType === 'work' ? 'pin-work' : 'pin-custom';
}

/** Chooses a pin's picture. A restaurant counts as closed unless it says that it takes orders. */
export function getPinImageKey(pin: MapPin): PinImageKey {
  const { acceptingOrders } = pin;
  if (pin.isCustomer) return 'pin-customer';
  if (pin.isCourier) return 'pin-courier';
  if (pin.isSelectedLocation) return 'pin-location';
  if (pin.isDeliveryAddress) return getDeliveryKey(pin);
  if (pin.isMinimized) return acceptingOrders ? 'pin-minimized-open' : 'pin-minimized-closed';
  if (pin.brandIconSrc && acceptingOrders) return 'pin-brand';
  if (pin.isOutpost) return acceptingOrders ? 'pin-outpost' : 'pin-outpost-closed';
  return acceptingOrders ? 'pin-pickup' : 'pin-pickup-closed';
}

export function checkIfPinHasValidCoordinates(pin: MapPin): pin is PlacedPin {
  return Number.isFinite(pin.lat) && Number.isFinite(pin.lng);
}
