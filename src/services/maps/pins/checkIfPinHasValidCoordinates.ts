import type { MapPin, PlacedPin } from '../MapPin';

export function checkIfPinHasValidCoordinates(pin: MapPin): pin is PlacedPin {
  return Number.isFinite(pin.lat) && Number.isFinite(pin.lng);
}
