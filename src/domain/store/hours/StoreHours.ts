import type { RestaurantHoursPeriod } from '@/order-api/schemaTypes.generated';

export type OpeningHours = Pick<RestaurantHoursPeriod, 'day' | 'start' | 'end'>;

export interface StoreHours {
  /** The regular week. */
  permanentHours: readonly OpeningHours[];
  /** The week as it is now. */
  storeHours: readonly OpeningHours[];
  /** From UTC to the store's clock. Without it, the phone's clock counts. */
  utcOffsetHours?: number;
}
