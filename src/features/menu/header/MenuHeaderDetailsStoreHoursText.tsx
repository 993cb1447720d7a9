import { useIntl } from 'react-intl';

import type { StoreHours } from '@/domain/store/hours/StoreHours';
import { useClosestStoreHoursInfo } from '@/domain/store/hours/useClosestStoreHoursInfo';
import type { OrderChannel } from '@/domain/store/OrderChannel';

import { getStoreHoursMessage } from './getStoreHoursMessage';
import { MenuHeaderDetailsTextItem } from './MenuHeaderDetailsTextItem';

const dayMessage = {
  id: 'GtnCVH',
  defaultMessage:
    '{week_day, select, sun {Sunday} mon {Monday} tue {Tuesday} wed {Wednesday} thu {Thursday} fri {Friday} sat {Saturday} other {}}',
};

type MenuHeaderDetailsStoreHoursTextProps = StoreHours & { orderChannel: OrderChannel };

/** Whether the store is open, or when it opens next. */
export function MenuHeaderDetailsStoreHoursText({ orderChannel, ...hours }: MenuHeaderDetailsStoreHoursTextProps) {
  const { formatMessage } = useIntl();
  const closest = useClosestStoreHoursInfo(hours);
  const { message, hour } = (closest && getStoreHoursMessage(closest, orderChannel)) ?? {};
  if (!closest || !message) return null;

  const day = formatMessage(dayMessage, { week_day: closest.weekDay });
  return <MenuHeaderDetailsTextItem withSeparator>{formatMessage(message, { day, hour })}</MenuHeaderDetailsTextItem>;
}
