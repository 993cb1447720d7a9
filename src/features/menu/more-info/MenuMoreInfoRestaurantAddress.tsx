import { formatGoogleAddress } from '@/common/text/formatGoogleAddress';

import { MenuMoreInfoText } from './MenuMoreInfoText';

interface MenuMoreInfoRestaurantAddressProps {
  /** The street with its number. */
  shortAddress: string;
  city?: string | null;
  state?: string | null;
  zipCode?: string | null;
}

export function MenuMoreInfoRestaurantAddress({ shortAddress, ...town }: MenuMoreInfoRestaurantAddressProps) {
  return <MenuMoreInfoText>{[shortAddress, formatGoogleAddress(town)].filter(Boolean).join('\n')}</MenuMoreInfoText>;
}
