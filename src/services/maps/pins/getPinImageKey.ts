import type { MapPin } from '../MapPin';
import type { PIN_IMAGES } from './PIN_IMAGES';

export type PinImageKey = keyof typeof PIN_IMAGES | 'pin-brand';

function getDeliveryKey({ brandIconSrc, deliveryAddressType }: MapPin): PinImageKey {
  if (brandIconSrc) return 'pin-brand';
  if (deliveryAddressType === 'home') return 'pin-home';
  return deliveryAddressType === 'work' ? 'pin-work' : 'pin-custom';
}

/** Which picture a pin gets. A restaurant that doesn't say that it takes orders counts as closed. */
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
