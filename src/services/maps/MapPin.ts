import type { ImageSource } from '@/plinth/images/ImageSource';

/** A place on the map. Without a position, it isn't drawn. */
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
  /** Hides the pin for now. */
  isMinimized?: boolean;
  /** The guest's own position. */
  isCustomer?: boolean;
  isCourier?: boolean;
  /** The place that the guest has searched for. */
  isSelectedLocation?: boolean;
  isDeliveryAddress?: boolean;
  deliveryAddressType?: 'home' | 'work' | 'custom';
  /** A picture that replaces the usual one. If several pins of a map have one, all show the first. */
  brandIconSrc?: ImageSource;
  /** Gives this pin the callout, unless the map names another one. */
  active?: boolean;
}

export type PlacedPin = MapPin & { lat: number; lng: number };
