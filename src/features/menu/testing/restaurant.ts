/*
 * Gives tests one fixed restaurant record, typed so that the compiler objects when RestaurantData
 * asks for something it lacks.
 */
import type { RestaurantData } from '@/domain/menu/menuData';

/**
 * Saturday and Sunday get no entry at all, rather than an entry marked as closed. The permanent
 * and the store hours below share this one array.
 */
const hours = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri'].map((day) => ({ day, start: '10:30', end: '21:00' }));

/** A restaurant that opens on weekdays and has an empty menu. */
export const restaurant: RestaurantData = {
  __typename: 'Restaurant',
  id: '7',
  slug: 'seaport',
  name: 'Seaport',
  address: '92 Seaport Boulevard',
  city: 'Boston',
  state: 'MA',
  zipCode: '02210',
  phone: '6175550158',
  isOutpost: false,
  showDeliveryFeeDisclosure: true,
  sanitaryGradeDisplayText: 'Sanitary grade: A',
  sanitaryGradeUrl: 'https://example.com/grade',
  utcOffset: -5,
  isAcceptingOrders: true,
  notAcceptingOrdersReason: null,
  deliveryFee: 300,
  flexMessage: 'The street is being repaved.',
  hours: { formatted: null, permanent: hours, store: hours },
  menu: { __typename: 'Menu', id: '7', categories: [] },
};
