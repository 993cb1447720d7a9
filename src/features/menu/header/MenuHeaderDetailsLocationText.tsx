import { useIntl } from 'react-intl';

import { channelMessages } from '@/domain/store/channelMessages';
import type { OrderChannel } from '@/domain/store/OrderChannel';

import { MenuHeaderDetailsTextItem } from './MenuHeaderDetailsTextItem';

interface MenuHeaderDetailsLocationTextProps {
  orderChannel: OrderChannel;
  locationName: string;
}

export function MenuHeaderDetailsLocationText({ orderChannel, locationName }: MenuHeaderDetailsLocationTextProps) {
  const { formatMessage } = useIntl();
  const prefix = formatMessage(channelMessages.prefix, { order_channel: orderChannel });
  return <MenuHeaderDetailsTextItem>{prefix ? `${prefix} ${locationName}` : locationName}</MenuHeaderDetailsTextItem>;
}
