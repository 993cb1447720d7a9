import type { Place } from './place.ts';

type Region = Omit<Place, 'id' | 'number' | 'street'>;

/** The parts of the map where guests look for restaurants. A neighborhood has its own name in place of the city's. */
export const regions: readonly Region[] = [
  { kind: 'town', city: 'New York', state: 'NY', latitude: 40.7128, longitude: -74.006 },
  { kind: 'town', city: 'Brooklyn', state: 'NY', latitude: 40.6782, longitude: -73.9442 },
  { kind: 'town', city: 'Queens', state: 'NY', latitude: 40.7282, longitude: -73.7949 },
  { kind: 'town', city: 'Staten Island', state: 'NY', latitude: 40.5795, longitude: -74.1502 },
  { kind: 'town', city: 'Boston', state: 'MA', latitude: 42.3601, longitude: -71.0589 },
  { kind: 'town', city: 'Chicago', state: 'IL', latitude: 41.8781, longitude: -87.6298 },
  { kind: 'town', city: 'Montauk', state: 'NY', latitude: 41.0359, longitude: -71.9545 },
  // Two towns have the same name, so that the app has to tell them apart.
  { kind: 'town', city: 'Springfield', state: 'MA', latitude: 42.1015, longitude: -72.5898 },
  { kind: 'town', city: 'Springfield', state: 'IL', latitude: 39.7817, longitude: -89.6501 },
  { kind: 'neighborhood', city: 'Greenwich Village', state: 'NY', latitude: 40.7336, longitude: -74.0027 },
  { kind: 'neighborhood', city: 'Fort Greene', state: 'NY', latitude: 40.6892, longitude: -73.9742 },
  { kind: 'neighborhood', city: 'Back Bay', state: 'MA', latitude: 42.3503, longitude: -71.081 },
  { kind: 'neighborhood', city: 'Logan Square', state: 'IL', latitude: 41.9231, longitude: -87.7093 },
  { kind: 'zip code', city: 'New York', state: 'NY', zipCode: '10013', latitude: 40.7201, longitude: -74.0051 },
  { kind: 'zip code', city: 'Boston', state: 'MA', zipCode: '02116', latitude: 42.3505, longitude: -71.0761 },
  { kind: 'zip code', city: 'Chicago', state: 'IL', zipCode: '60607', latitude: 41.8722, longitude: -87.6578 },
];
