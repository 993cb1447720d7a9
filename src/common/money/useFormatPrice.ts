import { type IntlShape, useIntl } from 'react-intl';

import { convertPriceToFloat } from './convertPriceToFloat';

/** Cents as dollars: "$12.50". */
export const formatPrice = ({ formatNumber }: Pick<IntlShape, 'formatNumber'>, cents: number): string =>
  formatNumber(convertPriceToFloat(cents), { style: 'currency', currency: 'USD' });

/** Without the cents: "$12". */
export const formatDollars = (intl: Pick<IntlShape, 'formatNumber'>, cents: number): string =>
  formatPrice(intl, cents).replace(/\..*/, '');

/** Gives `formatPrice` to components. */
export function useFormatPrice(): (cents: number) => string {
  const intl = useIntl();
  return (cents) => formatPrice(intl, cents);
}
