import type { FlattenedOrderStatuses } from '@/order-api/schemaTypes.generated';
import { findCenterRegion, getCustomerGeolocationPin, type MapPoint } from '@/plinth/map-regions';
import type { MapPin } from '@/services/maps/MapPin';
import type { MapRegion } from '@/services/maps/MapRegion';

/** The places on an order's map. A latitude of 0 means that the place is unknown. */
export interface OrderPlaces {
  orderType?: string;
  orderStatus?: FlattenedOrderStatuses;
  locationName?: string;
  locationLatitude?: number;
  locationLongitude?: number;
  customerName?: string;
  customerLatitude?: number;
  customerLongitude?: number;
  deliveryAddressName?: string;
  deliveryAddressType?: 'custom' | 'home' | 'work';
  deliveryAddressLatitude?: number;
  deliveryAddressLongitude?: number;
  courierName?: string;
  courierLatitude?: number;
  courierLongitude?: number;
}

/** Keeps only the places that matter for this type of order. */
export function filterPropsByOrderType({ orderType, orderStatus, ...places }: OrderPlaces): OrderPlaces {
  const { locationName, locationLatitude, locationLongitude } = places;
  const location = { locationName, locationLatitude, locationLongitude };
  if (orderType === 'outpost') return { orderType, ...location };
  if (orderType === 'pickup' || orderType === 'in-store') {
    const { customerName, customerLatitude, customerLongitude } = places;
    return { orderType, ...location, customerName, customerLatitude, customerLongitude };
  }
  const { deliveryAddressName, deliveryAddressType, deliveryAddressLatitude, deliveryAddressLongitude } = places;
  const { courierName, courierLatitude, courierLongitude } = places;
  return {
    orderType,
    deliveryAddressName,
    deliveryAddressType,
    deliveryAddressLatitude,
    deliveryAddressLongitude,
    ...(orderStatus === 'delivering' && { courierName, courierLatitude, courierLongitude }),
  };
}

/** The pins of all known places. */
export function getOrderPins(selectedPin: string, places: OrderPlaces): MapPin[] {
  const pins: (MapPin | false | undefined)[] = [
    Boolean(places.locationLatitude) && {
      id: 'location',
      name: places.locationName,
      lat: places.locationLatitude,
      lng: places.locationLongitude,
      acceptingOrders: true,
      isOutpost: places.orderType === 'outpost',
    },
    getCustomerGeolocationPin({
      geolocation: { latitude: places.customerLatitude ?? 0, longitude: places.customerLongitude ?? 0 },
      customerName: places.customerName,
      selectedPin,
    }),
    Boolean(places.deliveryAddressLatitude) && {
      id: 'deliveryAddress',
      name: places.deliveryAddressName,
      lat: places.deliveryAddressLatitude,
      lng: places.deliveryAddressLongitude,
      isDeliveryAddress: true,
      deliveryAddressType: places.deliveryAddressType,
    },
    Boolean(places.courierLatitude) && {
      id: 'courier',
      name: places.courierName,
      lat: places.courierLatitude,
      lng: places.courierLongitude,
      isCourier: true,
    },
  ];
  return pins.flatMap((pin) => (pin ? { ...pin, active: pin.id === selectedPin } : []));
}

interface MapSize {
  width: number;
  height: number;
}

const CLOSEST_ZOOM = 16;

const getPoints = (pins: readonly MapPin[]) =>
  pins.flatMap(({ lat, lng }): MapPoint[] => (lat && lng ? [{ lat, lng }] : []));

/** The region that shows all places, with space around them; undefined without any. */
export function getOrderRegion(pins: readonly MapPin[], mapSize: MapSize): MapRegion | undefined {
  const points = getPoints(pins);
  if (points.length === 0) return undefined;
  const region = findCenterRegion(points, mapSize);
  return { ...region, zoom: Math.min((region.zoom || 21) - 1, CLOSEST_ZOOM) };
}

/** The width of the world at zoom level 0, in px. */
const WORLD_SIZE = 512;

/** Whether a region still shows all places: then the map can stay as it is, however the courier moves. */
export function checkIfInRegion({ lat, lng, zoom = 0 }: MapRegion, pins: readonly MapPin[], mapSize: MapSize): boolean {
  const degreesPerPixel = 360 / (WORLD_SIZE * 2 ** zoom);
  const reach = {
    lng: (mapSize.width / 2) * degreesPerPixel,
    // At the latitudes of our restaurants, a degree of latitude is longer on the map than one of longitude.
    lat: (mapSize.height / 2) * degreesPerPixel * 0.7,
  };
  return getPoints(pins).every(
    (point) => Math.abs(point.lat - lat) <= reach.lat && Math.abs(point.lng - lng) <= reach.lng,
  );
}
