/*
 * Checks how a week folds into timetable rows, and when the present week gets a table of its own.
 * Weeks are written as short texts, and both tables come back as lists of strings to compare.
 */
import { generateStoreHoursTimetable } from './storeHours';
import { parseHours } from './testing/parseHours';

/**
 * With one argument both weeks are equal, so the second table is null and `table?.map` turns it
 * into undefined.
 */
const fold = (permanent: string, store = permanent) => {
  const tables = generateStoreHoursTimetable(parseHours(permanent), parseHours(store));
  // `join` writes a missing `to` as nothing, so a single Thursday reads "thu-" and a pair
  // "mon-tue".
  const [regular, temporary] = [tables.permanentOperatingHoursTimetable, tables.storeOperatingHoursTimetable].map(
    (table) => table?.map(({ days, hours }) => `${[days.from, days.to].join('-')} ${hours.from} ${hours.to}`),
  );
  return { regular, temporary };
};

it.each([
  [
    'joins neighbours only',
    'Mon 10:30-21:00, Tue 10:30-21:00, Thu 10:30-21:00, Fri 11:00-21:00',
    ['mon-tue 10:30am 9:00pm', 'thu- 10:30am 9:00pm', 'fri- 11:00am 9:00pm'],
  ],
  [
    'begins on Monday and ends on Sunday',
    'Sun 10:30-21:00, Mon 10:30-21:00, Sat 10:30-21:00',
    ['mon- 10:30am 9:00pm', 'sat-sun 10:30am 9:00pm'],
  ],
  [
    'leaves out a closed day',
    'Mon 10:30-21:00, Tue -, Wed 10:30-21:00',
    ['mon- 10:30am 9:00pm', 'wed- 10:30am 9:00pm'],
  ],
])('%s', (_, hours, rows) => {
  expect(fold(hours)).toEqual({ regular: rows, temporary: undefined });
});

// Each regular day is looked up in the present week, not the reverse, so an added Wednesday alone
// yields no second table.
it.each([
  ['another minute', 'Mon 10:30-20:59, Tue 10:30-21:00', ['mon- 10:30am 8:59pm', 'tue- 10:30am 9:00pm']],
  ['a day less', 'Tue 10:30-21:00', ['tue- 10:30am 9:00pm']],
  ['only a day more', 'Mon 10:30-21:00, Tue 10:30-21:00, Wed 10:30-21:00', undefined],
])('takes for temporary hours: %s', (_, hours, rows) => {
  expect(fold('Mon 10:30-21:00, Tue 10:30-21:00', hours).temporary).toEqual(rows);
});
