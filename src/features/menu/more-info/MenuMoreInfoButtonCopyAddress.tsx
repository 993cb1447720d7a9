import { useIntl } from 'react-intl';

import { useCopyAddress } from '@/domain/addresses/useCopyAddress';

import { getStoreAddress, type StoreAddress } from './getStoreAddress';
import { MenuMoreInfoButton } from './MenuMoreInfoButton';

export function MenuMoreInfoButtonCopyAddress({ restaurantAddress }: { restaurantAddress: StoreAddress }) {
  const { formatMessage } = useIntl();
  const copyAddress = useCopyAddress({
    id: 'menu.more-info.address-copied',
    text: formatMessage({ id: 'Gp5Ki3', defaultMessage: 'Address copied to your clipboard' }),
    autoHideTimeout: 3000,
  });
  return (
    <MenuMoreInfoButton
      label={formatMessage({ id: 'OziQjr', defaultMessage: 'Copy address' })}
      onPress={() => copyAddress(getStoreAddress(restaurantAddress))}
    />
  );
}
