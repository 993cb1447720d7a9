import { useIntl } from 'react-intl';

import { MenuMoreInfoTextLink } from './MenuMoreInfoTextLink';

export function MenuMoreInfoContactUs({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <MenuMoreInfoTextLink onPress={onPress}>
      {formatMessage({ id: 'P6OUrc', defaultMessage: 'Contact Us' })}
    </MenuMoreInfoTextLink>
  );
}
