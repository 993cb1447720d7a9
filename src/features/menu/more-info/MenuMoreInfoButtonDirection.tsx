import { useIntl } from 'react-intl';

import { tryToOpenUrl } from '@/device/links/tryToOpenUrl';
import { getLocationAddressGeolocationLink } from '@/domain/addresses/getLocationAddressGeolocationLink';

import { getStoreAddress, type StoreAddress } from './getStoreAddress';
import { MenuMoreInfoButton } from './MenuMoreInfoButton';

export function MenuMoreInfoButtonDirection({ restaurantAddress }: { restaurantAddress: StoreAddress }) {
  const { formatMessage } = useIntl();
  return (
    <MenuMoreInfoButton
      label={formatMessage({ id: 'NAnDHI', defaultMessage: 'Get directions' })}
      onPress={() => tryToOpenUrl(getLocationAddressGeolocationLink(getStoreAddress(restaurantAddress)))}
    />
  );
}
