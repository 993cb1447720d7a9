import { format } from 'date-fns/format';

import { countDaysAhead, isToday } from '@/common/dates/calendarDays';
import { getStartAndEndDates } from '@/common/dates/orderTimes';
import { adjustWantedTime, type WantedTime } from '@/domain/bag/wantedTimes';

const TIME = 'h:mma';

/** What the bag's own sentence says of the time: "at 12:40PM", "on Fri, 12:40PM", or "soon" while it is not known. */
export function getTimeParts(
  wantedTime: WantedTime | undefined,
  utcOffset: number | undefined,
): { state: string; time?: string; day?: string } {
  const date = adjustWantedTime(wantedTime);
  if (!date) return { state: 'invalid' };
  const time = format(date, TIME);
  return isToday(date, utcOffset) ? { state: 'today', time } : { state: 'future', time, day: format(date, 'EEE') };
}

export const formatWantedTime = (wantedTime?: WantedTime): string => {
  const date = adjustWantedTime(wantedTime);
  return date ? format(date, TIME) : '';
};

/** Gives the time for the order's review. For a delivery, it is a period. */
export function getTime(date: Date, orderChannel: string): string {
  if (orderChannel !== 'delivery') return format(date, TIME);
  const { startDate, endDate } = getStartAndEndDates(date);
  return `${format(startDate, 'h:mm')}-${format(endDate, TIME)}`;
}

export interface TimeOption {
  /** The API's own text. */
  value: string;
  label: string;
  /** The option's day, as a key. "As soon as possible" has its own key. */
  day: string;
  dayLabel: string;
}

interface DayNames {
  asap: string;
  today: string;
}

/** Lists the times with their days. From one week on, a day needs its date, as its name alone means this week's. */
export function getTimeOptions(
  wantedTimes: readonly WantedTime[],
  utcOffset: number | undefined,
  names: DayNames,
): TimeOption[] {
  return wantedTimes.flatMap((wantedTime, index) => {
    const date = adjustWantedTime(wantedTime);
    if (!date) return [];
    const option = { value: wantedTime.time, label: format(date, TIME) };
    if (isToday(date, utcOffset)) {
      return index === 0
        ? { ...option, day: 'asap', dayLabel: names.asap }
        : { ...option, day: 'today', dayLabel: names.today };
    }
    const isFarAhead = countDaysAhead(date, utcOffset) >= 7;
    return { ...option, day: format(date, 'yyyy-MM-dd'), dayLabel: format(date, isFarAhead ? 'EEEE, MMM d' : 'EEEE') };
  });
}

/** Finds the picker's selected option. One that is gone is replaced by the first of its day, or of all. */
export function findTimeOption(
  options: readonly TimeOption[],
  chosen?: Partial<Pick<TimeOption, 'value' | 'day'>>,
): TimeOption | undefined {
  return (
    options.find(({ value }) => value === chosen?.value) ?? options.find(({ day }) => day === chosen?.day) ?? options[0]
  );
}
