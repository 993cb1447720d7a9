/*
 * Checks when a date gets the caller's text for today and when it is written out.
 */
import { getFormattedLabelOfDate } from './getFormattedLabelOfDate';

// Half an hour before midnight, January 8 is near in hours but still another day.
beforeEach(() => jest.useFakeTimers({ now: new Date(2025, 0, 7, 23, 30) }));
afterEach(() => jest.useRealTimers());

it.each([
  ['Today', new Date(2025, 0, 7), { today: 'Today' }],
  ['Tue, Jan 7', new Date(2025, 0, 7), undefined],
  ['Wed, Jan 8', new Date(2025, 0, 8), { today: 'Today' }],
])('says %j', (label, date, labels) => {
  expect(getFormattedLabelOfDate({ date, labels })).toBe(label);
});
