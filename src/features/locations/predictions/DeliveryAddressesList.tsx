import type { ReactNode } from 'react';

import { AddressRows } from '@/features/addresses/location-rows/AddressRows';

import { useMapCover } from '../content/useMapCover';

/** Addresses to deliver to. On a phone they hide the map. */
export function DeliveryAddressesList({ children }: { children: ReactNode }) {
  useMapCover();
  return <AddressRows>{children}</AddressRows>;
}
