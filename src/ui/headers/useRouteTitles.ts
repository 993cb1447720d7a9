import { useIntl } from 'react-intl';

import { TITLES } from './TITLES';

export type RouteTitles = Readonly<Record<keyof typeof TITLES, string>>;

export function useRouteTitles(): RouteTitles {
  const intl = useIntl();
  const titles = Object.entries(TITLES).map(([key, message]) => [key, intl.formatMessage(message)]);
  return Object.fromEntries(titles);
}
