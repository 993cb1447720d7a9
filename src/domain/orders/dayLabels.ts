import { format } from 'date-fns/format';
import { defineMessages, useIntl } from 'react-intl';

import { countDaysAhead } from '@/common/dates/calendarDays';
import { useAppState } from '@/device/useAppState';
import { useNow } from '@/device/useNow';

const messages = defineMessages({
  unknown: { id: 'ubIvlh', defaultMessage: 'unknown' },
  today: { id: 'OxZG8y', defaultMessage: 'today' },
  tomorrow: { id: '0FA6Kq', defaultMessage: 'tomorrow' },
});

/** The day of an order within a sentence, by the restaurant's calendar. Without its hours from UTC, the phone's counts. */
export function useDayLabel(date: Date | null | undefined, utcOffset?: number): string {
  const { formatMessage } = useIntl();
  const now = useNow(useAppState() === 'active', 60_000);
  if (!date) return formatMessage(messages.unknown);
  const daysAhead = countDaysAhead(date, utcOffset, now);
  if (daysAhead === 0) return formatMessage(messages.today);
  return daysAhead === 1 ? formatMessage(messages.tomorrow) : format(date, 'M/d');
}

/** For `month`: its number from 0, or its English name in lower case. */
export const monthMessages = {
  id: '724Mn7',
  defaultMessage: `{month, select,
    0 {January} 1 {February} 2 {March} 3 {April} 4 {May} 5 {June}
    6 {July} 7 {August} 8 {September} 9 {October} 10 {November} 11 {December}
    january {January} february {February} march {March} april {April} may {May} june {June}
    july {July} august {August} september {September} october {October} november {November} december {December}
    other {}}`,
};

/** For `weekday`: its number from 0 for Sunday, or its English name in lower case. */
export const weekdayMessages = {
  id: 'E96YOH',
  defaultMessage: `{weekday, select,
    0 {Sunday} 1 {Monday} 2 {Tuesday} 3 {Wednesday} 4 {Thursday} 5 {Friday} 6 {Saturday}
    sunday {Sunday} monday {Monday} tuesday {Tuesday} wednesday {Wednesday} thursday {Thursday} friday {Friday}
    saturday {Saturday} other {}}`,
};
