import { useState } from 'react';
import { View } from 'react-native';
import { soho } from '@/domain/locations/testing/soho';
import { startLocationSearch } from '@/domain/locations/testing/startLocationSearch';
import { LocationSearchLists } from '@/features/locations/content/LocationSearchLists';
import { useResponsive } from '@/plinth/theme';

export const title = 'Tmp results';

const photo = 'http://localhost:4001/pictures/product/north-pier.webp';
const base = { ...soho, city: 'New York', state: 'NY', zipCode: '10013', lat: 40.7264, lng: -74.0076, phone: '2125550141', storeHours: '10:30AM - 9:30PM', acceptingOrders: true };
const make = (n: number, more = {}) => ({ ...base, id: String(100 + n), restaurantId: String(100 + n), restaurantSlug: `r${n}`, name: `Restaurant ${n}`, restaurantName: `Restaurant ${n}`, address: `${n} Hudson Street`, lat: 40.72 + n / 300, ...more });
const long = 'The Old Apothecary Arcade at Hudson Square and King';
const some = [
  make(1, { name: long, address: '1188 Avenue of the Americas, Lobby of the Lantern Building', imageUrl: photo, sanitaryGradeDisplayText: 'Sanitary grade: A', sanitaryGradeUrl: 'https://example.com', flexMessage: 'Orders wait on the oak shelves, left of the door.' }),
  make(2, { acceptingOrders: false, notAcceptingOrdersReason: 'We open again on Monday at 10:30AM.', imageUrl: photo }),
  make(3),
  make(4, { name: 'gramercy' }),
];
const outposts = [1, 2, 3].map((n) => make(50 + n, { isOutpost: true, name: n === 2 ? long : `Outpost ${n}`, outpostPriceDifferentiationEnabled: true, acceptingOrders: n !== 3 }));
const delivery = { ...base, id: 'd1', name: 'home', isDelivery: true, addressId: '2001', address: '48 Perry Street, New York, NY 10014', estimatedDeliveryTime: '25-35', showDeliveryPriceDifferenciationDisclosure: true, acceptingOrders: undefined, storeHours: undefined };
const many = Array.from({ length: 60 }, (_, n) => make(n + 1));
const currentPosition = { latitude: 40.72, longitude: -74 };
const predictions = ['Brooklyn, NY, USA', 'Brooklyn Heights (Old Town), Brooklyn, New York, NY, United States of America', 'Brookline, MA, USA'].map((description, n) => ({ place_id: `p${n}`, description, matched_substrings: [{ offset: 0, length: 5 }] }));

const scenes: Record<string, () => object> = {
  recent: () => ({ locationSearchType: 'pickup', currentPosition, recentLocations: [some[0], delivery, outposts[0]], nearbyLocations: { pickup: some, outpost: outposts } }),
  outpost: () => ({ locationSearchType: 'outpost', currentPosition, locations: { pickup: some, outpost: outposts } }),
  pickup: () => ({ locationSearchType: 'pickup', currentPosition, locations: { pickup: some, outpost: outposts } }),
  many: () => ({ locationSearchType: 'pickup', currentPosition, locations: { pickup: many, outpost: outposts } }),
  delivery: () => ({ locationSearchType: 'delivery', deliveryLocation: delivery }),
  closed: () => ({ locationSearchType: 'delivery', deliveryLocation: { ...delivery, isClosed: true, name: '' } }),
  places: () => ({ locationSearchType: 'pickup', predictionsSearchQuery: 'brook', predictions, predictionLocations: { pickup: many.slice(0, 12), outpost: [] } }),
  onlyplaces: () => ({ locationSearchType: 'pickup', predictionsSearchQuery: 'brook', predictions, predictionLocations: { pickup: [], outpost: [] } }),
  nothing: () => ({ locationSearchType: 'pickup', predictionsSearchQuery: 'brook', predictionLocations: { pickup: [], outpost: [] } }),
  typed: () => ({ locationSearchType: 'delivery', deliverySearchString: '48 Pe', deliveryAddressPredictions: [{ id: 'a', name: 'home', address: '48 Perry Street, New York, NY', matchedSubstrings: [{ offset: 0, length: 5 }] }, { id: 'b', name: '', address: '48 Pearl Street (Rear.), New York, NY', matchedSubstrings: [{ offset: 0, length: 5 }] }] }),
  start: () => ({ locationSearchType: 'pickup' }),
};

export default function Page() {
  const { isXS } = useResponsive().currentBreakpoint;
  const [scene] = useState(() => new URLSearchParams(window.location.search).get('scene') ?? 'recent');
  const [kit] = useState(() => {
    const started = startLocationSearch({ context: scenes[scene]?.() as never });
    Object.assign(window, { kit: started, many });
    return started;
  });
  const busy = new URLSearchParams(window.location.search).get('busy') ?? undefined;
  return (
    <View style={{ position: 'fixed' as never, top: 0, left: 0, bottom: 0, width: isXS ? '100%' : 375, backgroundColor: isXS ? '#cde' : '#f8f7f0', zIndex: 10, borderRightWidth: 1 }}>
      <LocationSearchLists locationSearchActorRef={kit.search} interactedLocationRestaurantSlug={busy} />
    </View>
  );
}
