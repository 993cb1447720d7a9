import type { MessageDescriptor } from 'react-intl';

import type { ClosestStoreHoursInfo } from '@/domain/store/hours/getClosestStoreHoursInfo';
import type { OrderChannel } from '@/domain/store/OrderChannel';

const messages = {
  openUntil: {
    regular: { id: '/FLPlt', defaultMessage: 'Open until {hour}' },
    temporary: { id: 'XIbyXJ', defaultMessage: 'Open until {hour} (temporary hours)' },
  },
  opensAt: {
    regular: { id: 'EEwUxv', defaultMessage: 'Opens at {hour}' },
    temporary: { id: 'd5j/hP', defaultMessage: 'Opens at {hour} (temporary hours)' },
  },
  opensOnDayAt: {
    regular: { id: '/U5Uhf', defaultMessage: 'Opens {day} at {hour}' },
    temporary: { id: 'XCzMlb', defaultMessage: 'Opens {day} at {hour} (temporary hours)' },
  },
  opensOnDay: { id: 'Nx7DdB', defaultMessage: 'Opens {day}' },
} as const;

interface StoreHoursMessage {
  message: MessageDescriptor;
  hour?: string;
}

/** What the closest hours mean to a guest. An outpost has delivery times of its own: only its closed days count. */
export function getStoreHoursMessage(
  { state, storeHours: { start, end } }: ClosestStoreHoursInfo,
  orderChannel: OrderChannel,
): StoreHoursMessage | undefined {
  if (orderChannel === 'outpost') return state.isToday ? undefined : { message: messages.opensOnDay };
  const { hour, isTemporary } = state.isOpen ? end : start;
  const { regular, temporary } = state.isOpen
    ? messages.openUntil
    : messages[state.isToday ? 'opensAt' : 'opensOnDayAt'];
  return { message: isTemporary ? temporary : regular, hour };
}
