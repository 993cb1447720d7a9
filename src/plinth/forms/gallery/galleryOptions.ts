/*
 * Sample texts and options for the form controls in the gallery.
 */
import { format } from 'date-fns/format';

/**
 * Date counts months from 0, so the indexes 0 to 11 give January to December.
 */
export const birthdayTexts = {
  label: 'Birthday',
  accessibilityLabel: 'Birthday',
  monthLabel: 'Month',
  dayLabel: 'Day',
  monthNames: Array.from({ length: 12 }, (_, month) => format(new Date(2024, month), 'LLLL')),
};

/**
 * Values differ across days, as they alone identify a choice.
 */
export const timesByDay = {
  Today: [
    { value: 'today-12', label: '12:00PM' },
    { value: 'today-1', label: '1:00PM', disabled: true },
    { value: 'today-2', label: '2:00PM' },
  ],
  Tomorrow: [{ value: 'tomorrow-11', label: '11:00AM' }],
};
