/** The app asks for no year of birth, yet the order API wants one: every birthday is sent with this one. */
const PLACEHOLDER_YEAR = '1752';

/** Takes the picker's month and day, such as "3/7"; anything else counts as no birthday. */
export function formatBirthdayForSubmit(monthAndDay: string | null | undefined): string {
  const [month, day] = monthAndDay?.split('/') ?? [];
  return month && day ? [PLACEHOLDER_YEAR, month.padStart(2, '0'), day.padStart(2, '0')].join('-') : '';
}
