export type MapPoint = { lat: number; lng: number };

export type MapRegion = MapPoint & {
  /** The map's zoom level, if it is known. */
  zoom?: number;
};

/** The region without any places. */
export const EMPTY_REGION: MapRegion = { lat: Number.NaN, lng: Number.NaN };

type Corner = { latitude: number; longitude: number };

export function findCenterPoint({ topLeft, bottomRight }: { topLeft: Corner; bottomRight: Corner }): MapPoint {
  return {
    lat: (topLeft.latitude + bottomRight.latitude) / 2,
    lng: (topLeft.longitude + bottomRight.longitude) / 2,
  };
}

/** Shows a street with its corners. The map never zooms in further, even when the places are close together. */
export const DEFAULT_ZOOM_LEVEL = 17;

/** The width of the whole world at zoom level 0, in px. It doubles with each level. */
const WORLD_SIZE = 512;

/** A latitude's position on the world's map, from 0 at the top to 1 at the bottom. */
function getMapHeight(latitude: number): number {
  return 0.5 - Math.asinh(Math.tan((latitude * Math.PI) / 180)) / (2 * Math.PI);
}

/** The region that shows all places on a map of that size. Places at 0, 0 have no known position. */
export function findCenterRegion(
  places: readonly MapPoint[],
  { width, height }: { width: number; height: number } = { width: 0, height: 0 },
): MapRegion {
  const points = places.filter(({ lat, lng }) => lat || lng);
  if (points.length === 0) return EMPTY_REGION;

  const { topLeft, bottomRight } = findRegionBounds(points);
  const center = { lat: (topLeft.lat + bottomRight.lat) / 2, lng: (topLeft.lng + bottomRight.lng) / 2 };
  if (!width || !height) return center;

  const widthAtZero = ((bottomRight.lng - topLeft.lng) / 360) * WORLD_SIZE;
  const heightAtZero = (getMapHeight(bottomRight.lat) - getMapHeight(topLeft.lat)) * WORLD_SIZE;
  return {
    ...center,
    zoom: Math.min(Math.log2(width / widthAtZero), Math.log2(height / heightAtZero), DEFAULT_ZOOM_LEVEL),
  };
}

export type RegionBounds = { topLeft: MapPoint; bottomRight: MapPoint };

/** The corners of the smallest area that holds all points. */
export function findRegionBounds(points: readonly MapPoint[]): RegionBounds {
  const latitudes = points.map(({ lat }) => lat);
  const longitudes = points.map(({ lng }) => lng);
  return {
    topLeft: { lat: Math.max(...latitudes), lng: Math.min(...longitudes) },
    bottomRight: { lat: Math.min(...latitudes), lng: Math.max(...longitudes) },
  };
}

const CUSTOMER_PIN_ID = 'customer';

type CustomerPosition = {
  geolocation: { latitude: number; longitude: number } | null | undefined;
  customerName: string | undefined;
  selectedPin: string | undefined;
};

/** The pin of the guest's own position; undefined for 0, 0, which means unknown. */
export function getCustomerGeolocationPin({ geolocation, customerName, selectedPin }: CustomerPosition) {
  if (!geolocation?.latitude && !geolocation?.longitude) return undefined;
  return {
    id: CUSTOMER_PIN_ID,
    active: selectedPin === CUSTOMER_PIN_ID,
    name: customerName,
    lat: geolocation.latitude,
    lng: geolocation.longitude,
    isCustomer: true,
  };
}
