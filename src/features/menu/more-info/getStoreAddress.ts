import { formatGoogleAddress } from '@/common/text/formatGoogleAddress';

export interface StoreAddress {
  /** The street with its number. */
  address: string;
  city?: string | null;
  state?: string | null;
  zipCode?: string | null;
}

/** In one line, for other apps. */
export function getStoreAddress({ address, city, state, zipCode }: StoreAddress): string {
  return formatGoogleAddress({ street: address, city, state, zipCode });
}
