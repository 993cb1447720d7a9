import { capitalizeFirstLetter } from '@/common/text/text';
import type { LocationLists, LocationResult } from '@/domain/locations/LocationResult';
import type { Position } from '@/domain/locations/Position';
import type { OrderChannel } from '@/domain/store/channelMessages';
import type { MapPin } from '@/services/maps/MapPin';

interface MapPlaces {
  locationSearchType: OrderChannel | undefined;
  locations?: LocationLists;
  deliveryLocation?: LocationResult;
  /** The place that the customer has searched for. */
  selectedPredictionLocation?: Position & { name: string };
}

/** A pin goes by the id of its location. */
function toPin(location: LocationResult, isMinimized = false): MapPin {
  const { id, name, lat, lng, address, restaurantSlug, acceptingOrders, isOutpost } = location;
  return {
    id,
    name: capitalizeFirstLetter(name),
    lat,
    lng,
    address,
    restaurantSlug,
    restaurantName: name,
    acceptingOrders,
    isOutpost,
    isMinimized,
    deliveryAddressType: name === 'home' || name === 'work' ? name : 'custom',
  };
}

/** What the map shows on each channel. The restaurants are of no interest to who looks for an outpost. */
export function generateMapPinsForLocations({
  locationSearchType,
  locations,
  deliveryLocation,
  selectedPredictionLocation: place,
}: MapPlaces): MapPin[] {
  if (locationSearchType === 'delivery') {
    return deliveryLocation ? [{ ...toPin(deliveryLocation), isDeliveryAddress: true }] : [];
  }
  const { pickup = [], outpost = [] } = locations ?? {};
  const pins = [
    ...pickup.map((location) => toPin(location, locationSearchType === 'outpost')),
    ...(locationSearchType === 'pickup' ? [] : outpost).map((location) => toPin(location)),
  ];
  if (!place) return pins;
  const { name, latitude: lat, longitude: lng } = place;
  return [{ id: 'selected-prediction-location', name, lat, lng, isSelectedLocation: true }, ...pins];
}
