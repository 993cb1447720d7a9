import { defineMessages, useIntl } from 'react-intl';

import { getMonthNames } from '@/common/dates/getMonthNames';

const messages = defineMessages({
  'general.month.january': { id: 'qfvESW', defaultMessage: 'January' },
  'general.month.february': { id: 'Maz12b', defaultMessage: 'February' },
  'general.month.march': { id: 'qFdq04', defaultMessage: 'March' },
  'general.month.april': { id: '03o7Om', defaultMessage: 'April' },
  'general.month.may': { id: '0h3tHX', defaultMessage: 'May' },
  'general.month.june': { id: 'IxBIS2', defaultMessage: 'June' },
  'general.month.july': { id: 'ivEYoG', defaultMessage: 'July' },
  'general.month.august': { id: 'yF3lgt', defaultMessage: 'August' },
  'general.month.september': { id: 'liDLRi', defaultMessage: 'September' },
  'general.month.october': { id: 'jiuenn', defaultMessage: 'October' },
  'general.month.november': { id: 'moDK0A', defaultMessage: 'November' },
  'general.month.december': { id: '3pInHA', defaultMessage: 'December' },
});

/** January first. */
export function useMonthNames(): string[] {
  const { formatMessage } = useIntl();
  return getMonthNames().map((month) => formatMessage(messages[month]));
}
