import type { ImageSource } from '@/plinth/images/ImageSource';

/** One place on the map. Without a position it is not drawn. */
export interface MapPin {
  id: string;
  name?: string;
  lat?: number;
  lng?: number;
  address?: string;
  restaurantSlug?: string;
  restaurantName?: string;
  acceptingOrders?: boolean;
  isOutpost?: boolean;
  /** Of no interest for now: the map leaves it out. */
  isMinimized?: boolean;
  /** The guest's own position. */
  isCustomer?: boolean;
  isCourier?: boolean;
  /** The place that the guest has searched for. */
  isSelectedLocation?: boolean;
  isDeliveryAddress?: boolean;
  deliveryAddressType?: 'home' | 'work' | 'custom';
  /** A picture in place of the usual one. All pins of a map that have one show the first. */
  brandIconSrc?: ImageSource;
  /** Gets the callout, unless the map is told which pin does. */
  active?: boolean;
}

export type PlacedPin = MapPin & { lat: number; lng: number };
