export type CurrencyOptions = {
  prefix: string;
  decimalSeparator: string;
  groupSeparator: string;
  /** How many of the digits are decimals. */
  precision: number;
};

/** Writes an amount in its smallest unit, such as cents, in the usual way: "123456" gives "$1,234.56". */
export function maskAmount(digits: string, options: CurrencyOptions): string {
  if (digits === '') return '';
  const { prefix, decimalSeparator, groupSeparator, precision } = options;
  const amount = digits.replace(/^0+/, '').padStart(precision + 1, '0');
  const pointPosition = amount.length - precision;
  const units = amount.slice(0, pointPosition).replace(/\B(?=(\d{3})+$)/g, groupSeparator);
  return prefix + units + (precision > 0 ? decimalSeparator + amount.slice(pointPosition) : '');
}
