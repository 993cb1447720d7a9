/*
 * Turns the costs of an order into labelled, formatted rows and draws them with the total set
 * apart in larger type. `getLedgerEntries` does the work without hooks, so it can be called with
 * any `intl` object, and `BagLedger` just feeds it and lays out the result. The sums come from
 * `sumLedgerTotal`; here amounts are filtered, signed and formatted.
 */
import { type IntlShape, useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { formatPrice } from '@/common/money/useFormatPrice';
import { sumLedgerTotal } from '@/domain/bag/ledger';
import type { CartLedgerFragment } from '@/order-api/documents/Cart.generated';
import { Ledger, type LedgerEntry } from '@/plinth/ledger';
import { theme } from '@/plinth/theme';

const messages = {
  subtotal: { id: 'AVMDr+', defaultMessage: 'Subtotal' },
  tax: { id: '6sYQ+d', defaultMessage: 'Tax' },
  tip: { id: 'bag.ledger.tip', defaultMessage: 'Tip' },
  credit: { id: 'B2hQgS', defaultMessage: 'Credit' },
  total: { id: '3jzFiU', defaultMessage: 'Total' },
};

/** Amounts are in cents. */
interface Costs {
  /**
   * May be missing, in which case the fees and discounts are empty and the tax shows as 0.
   */
  ledger?: CartLedgerFragment;
  tip: number;
  /** The checkout refuses a higher tip, and its row says so. */
  maxTipAmount: number;
  availableCredit: number;
  shouldUseCredit: boolean;
  /** A text that explains every discount, instead of the discount's own description. */
  discountInfo?: string;
}

/** Gives the rows of the order's price, and the total. */
export function getLedgerEntries(
  intl: Pick<IntlShape, 'formatMessage' | 'formatNumber'>,
  { ledger, tip, maxTipAmount, availableCredit, shouldUseCredit, discountInfo }: Costs,
): { entries: LedgerEntry[]; total: LedgerEntry } {
  // `credit` is the part of the available credit that is really used: with 5000 available for an
  // order of 1100, it is 1100 and the total is 0.
  const { total, subtotal, credit } = sumLedgerTotal(ledger, tip, availableCredit, shouldUseCredit);
  const { formatMessage } = intl;
  const format = (cents: number) => formatPrice(intl, cents);
  // Marks both the tip's row and the total. A tip equal to the maximum is still valid.
  const isInvalid = tip > maxTipAmount;

  // Charges of 0 get no row. Equal names are not merged, so two bag fees make two rows.
  const fees = (ledger?.fees ?? []).filter(({ amount }) => amount);
  const discounts = (ledger?.discounts ?? []).filter(({ amount }) => amount);
  // The order matters to the reader: what adds to the price comes first, then what lowers it.
  // Discounts and credit are positive amounts here, so the minus sign is put before the formatted
  // text. Subtotal and tax show even at 0, while tip and credit need an amount.
  return {
    entries: [
      { label: formatMessage(messages.subtotal), amount: format(subtotal) },
      { label: formatMessage(messages.tax), amount: format(ledger?.tax ?? 0) },
      ...fees.map(({ name, amount, description }) => ({
        label: name,
        amount: format(amount),
        helperText: description ?? undefined,
      })),
      ...(tip ? [{ label: formatMessage(messages.tip), amount: format(tip), isInvalid }] : []),
      ...discounts.map(({ name, amount, description }) => ({
        label: name,
        amount: `-${format(amount)}`,
        helperText: discountInfo ?? description ?? undefined,
        palette: 'success' as const,
      })),
      ...(credit > 0
        ? [{ label: formatMessage(messages.credit), amount: `-${format(credit)}`, palette: 'success' as const }]
        : []),
    ],
    total: {
      label: formatMessage(messages.total),
      amount: format(total),
      isInvalid,
      bold: true,
      testID: 'ledger.total',
    },
  };
}

/** The order's price in the checkout sheet, with all its parts. */
export function BagLedger(costs: Costs) {
  const { entries, total } = getLedgerEntries(useIntl(), costs);
  return (
    <View style={styles.ledger}>
      <Ledger items={entries} sizeMatch={['14']} style={styles.entries} />
      <Ledger.Row {...total} sizeMatch={['22']} style={styles.total} />
    </View>
  );
}

const styles = StyleSheet.create({
  // These margins cancel the sheet's own side margins.
  ledger: {
    marginHorizontal: -theme.spacing[4],
    paddingHorizontal: theme.spacing[4],
    paddingBottom: theme.spacing[4],
    borderTopWidth: theme.spacing[2],
    borderTopColor: theme.colors.OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
  entries: { paddingBottom: theme.spacing[2] },
  total: { marginTop: theme.spacing[1] },
});
