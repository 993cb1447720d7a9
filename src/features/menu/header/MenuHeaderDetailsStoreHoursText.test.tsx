import { act, render, screen } from '@testing-library/react';
import { useIsFocused } from 'expo-router';
import { IntlProvider } from 'react-intl';

import type { OrderChannel } from '@/domain/store/channelMessages';
import { parseHours } from '@/domain/store/hours/testing/parseHours';

import { MenuHeaderDetailsStoreHoursText } from './MenuHeader';

jest.mock('expo-router', () => ({ useIsFocused: jest.fn(() => true) }));

interface Week {
  store: string;
  regular?: string;
  channel?: OrderChannel;
  offset?: number | null;
}

const draw = ({ store, regular = store, channel = 'pickup', offset = -5 }: Week) => (
  <IntlProvider locale="en-US" defaultLocale="en-US">
    <MenuHeaderDetailsStoreHoursText
      storeHours={parseHours(store)}
      permanentHours={parseHours(regular)}
      orderChannel={channel}
      utcOffsetHours={offset ?? undefined}
    />
  </IntlProvider>
);

/** Formats a moment in the store's time, for a week that begins on Sunday, the 3rd of March, in New York. */
const at = (moment: string) => {
  const [day = '', time = ''] = moment.split(' ');
  const date = 3 + ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'].indexOf(day);
  return new Date(`2024-03-0${date}T${time}-05:00`);
};

beforeEach(() => {
  jest.useFakeTimers();
  // The phone is in Chicago.
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(360);
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const weekdays = 'Mon 10:30-21:00, Tue 10:30-21:00, Wed 10:30-21:00';
const early = { store: 'Mon 10:30-17:00', regular: 'Mon 10:30-21:00' };

it.each<[moment: string, line: string, week: Week]>([
  ['Tue 09:00:00', 'Opens at 10:30am', { store: weekdays }],
  ['Tue 10:30:00', 'Open until 9:00pm', { store: weekdays }],
  ['Tue 21:00:00', 'Open until 9:00pm', { store: weekdays }],
  ['Tue 21:00:01', 'Opens Wednesday at 10:30am', { store: weekdays }],
  ['Wed 00:00:00', 'Opens at 10:30am', { store: weekdays }],
  ['Sat 22:00:00', 'Opens Monday at 10:30am', { store: `${weekdays}, Sun -` }],
  ['Tue 21:30:00', '', { store: 'Tue 10:30-21:00' }],
  ['Tue 12:00:00', '', { store: 'Tue -' }],
  ['Tue 12:00:00', 'Open until 8:00pm', { store: 'TUE 10:30-21:00, tue 10:30-20:00, Tuesday 10:30-19:00' }],

  ['Mon 12:00:00', 'Open until 5:00pm (temporary hours)', early],
  ['Mon 09:00:00', 'Opens at 10:30am', early],
  ['Sun 20:00:00', 'Opens Monday at 10:30am', early],
  [
    'Sun 20:00:00',
    'Opens Monday at 10:30am (temporary hours)',
    { store: 'Mon 10:30-21:00', regular: 'Tue 10:30-21:00' },
  ],
  ['Mon 09:00:00', 'Opens at 10:30am (temporary hours)', { store: 'Mon 10:30-21:00', regular: 'Mon 10:00-21:00' }],

  ['Tue 09:00:00', '', { store: weekdays, channel: 'outpost' }],
  ['Tue 12:00:00', '', { store: weekdays, channel: 'outpost' }],
  ['Tue 21:30:00', 'Opens Wednesday', { store: weekdays, channel: 'outpost' }],

  ['Tue 23:59:59', 'Open until 12:00am', { store: 'Tue 17:00-00:00' }],
  ['Tue 10:00:00', 'Open until 10:00am', { store: 'Tue 08:00-10:00' }],
  ['Tue 10:30:00', 'Open until 10:00am', { store: 'Tue 08:00-10:00', offset: null }],
  ['Tue 10:30:00', 'Open until 4:00pm', { store: 'Tue 15:00-16:00', offset: 0 }],
])('at %s says "%s"', (moment, line, week) => {
  jest.setSystemTime(at(moment));
  const { container } = render(draw(week));
  expect(container.textContent).toBe(line && ` · ${line}`);
});

it('changes as the store closes, and as soon as the guest is back', () => {
  jest.setSystemTime(at('Tue 20:59:00'));
  const { rerender } = render(draw({ store: weekdays }));
  act(() => jest.advanceTimersByTime(60_000));
  expect(screen.getByText(/Open until 9:00pm/)).toBeTruthy();
  act(() => jest.advanceTimersByTime(1));
  expect(screen.getByText(/Opens Wednesday at 10:30am/)).toBeTruthy();

  jest.mocked(useIsFocused).mockReturnValue(false);
  rerender(draw({ store: weekdays }));
  act(() => jest.advanceTimersByTime(15 * 60 * 60_000));
  expect(screen.getByText(/Opens Wednesday at 10:30am/)).toBeTruthy();

  jest.mocked(useIsFocused).mockReturnValue(true);
  rerender(draw({ store: weekdays }));
  act(() => jest.advanceTimersByTime(0));
  expect(screen.getByText(/Open until 9:00pm/)).toBeTruthy();
});
