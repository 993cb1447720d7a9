import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import { getCartLedgerTotal } from '@/domain/cart/cartRules';
import type { ParsedPayment } from '@/domain/payments/parsePayments';
import { Icon } from '@/plinth/icons';
import { Ledger, type LedgerEntry } from '@/plinth/ledger';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import type { OrderLedger } from './data/orderFacts';

interface LedgerOptions {
  ledger?: OrderLedger;
  showTaxes: boolean;
  /** When false, the reward's discount is left open until the checkout. */
  showReward: boolean;
  showTotal: boolean;
  showTip: boolean;
  orderStatusRewardDiscountNote?: string;
}

/** The rows with an order's costs. */
export function useLedgerLineItems({
  ledger = {},
  showTaxes,
  showReward,
  showTotal,
  showTip,
  orderStatusRewardDiscountNote,
}: LedgerOptions): LedgerEntry[] {
  const { formatMessage } = useIntl();
  const formatPrice = useFormatPrice();
  const { subtotal = 0, tax = 0, tip = 0, fees = [], discounts = [], credits = [] } = ledger;

  const rows: (LedgerEntry | false)[] = [
    { label: formatMessage({ id: 'IXvNG/', defaultMessage: 'Subtotal' }), amount: formatPrice(subtotal) },
    showTaxes && { label: formatMessage({ id: 'FI1HLk', defaultMessage: 'Tax' }), amount: formatPrice(tax) },
    ...fees
      .filter(({ amount }) => amount !== 0)
      .map(({ name, amount, description }) => ({
        label: name,
        amount: formatPrice(amount),
        helperText: description || undefined,
      })),
    !showReward && {
      label: formatMessage({ id: '6jVEas', defaultMessage: 'Reward' }),
      amount: formatMessage({ id: 'RGieoN', defaultMessage: 'Calculated at checkout' }),
    },
    showTip && { label: 'Tip', amount: formatPrice(tip) },
    ...(showReward ? discounts : [])
      .filter(({ amount }) => amount !== 0)
      .map(({ name, amount, description }) => ({
        label: name,
        amount: `-${formatPrice(amount)}`,
        palette: 'success' as const,
        helperText: description ? orderStatusRewardDiscountNote : undefined,
      })),
    ...credits
      .filter(({ amount }) => amount > 0)
      .map(({ name, amount, description }) => ({
        label: name,
        amount: `-${formatPrice(amount)}`,
        palette: 'success' as const,
        helperText: description || undefined,
      })),
    showTotal && {
      label: formatMessage({ id: 'pL8qEA', defaultMessage: 'Total' }),
      // An order from a till comes with its total. For other orders, the total is calculated.
      amount: formatPrice(ledger.total ?? getCartLedgerTotal(ledger)),
      bold: true,
      testID: 'ledger.total',
    },
  ];
  return rows.filter((row) => row !== false);
}

export function OrderStatusLedger({ ledger }: { ledger: OrderLedger }) {
  const showTip = (ledger.tip ?? 0) > 0;
  const items = useLedgerLineItems({ ledger, showTip, showTotal: true, showTaxes: true, showReward: true });
  return <Ledger items={items} hasTopBorder />;
}

const methods = {
  GIFT_CARD: { id: 'IMmksJ', defaultMessage: 'Gift card' },
  STIPEND: { id: 'F2rPfB', defaultMessage: 'OT Credit' },
  CREDIT_CARD: { id: 'xGT0FK', defaultMessage: 'Credit card' },
};

/** The order's payments and refunds. */
export function OrderStatusPayments({ payments }: { payments: readonly ParsedPayment[] }) {
  const { formatMessage, formatNumber } = useIntl();
  const money = (dollars: number) => formatNumber(dollars, { style: 'currency', currency: 'USD' });
  return (
    <View style={styles.payments}>
      <BodyText bold sizeMatch={['16']} role="heading" aria-level={2}>
        {formatMessage({ id: 'sdV26P', defaultMessage: 'Payment method' })}
      </BodyText>
      {payments.map(({ type, metadata, icon, amount, refund }, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: two payments may be alike, and their order never changes.
          key={index}
          style={styles.payments}
        >
          <View style={styles.row}>
            <View style={styles.method}>
              {icon && <Icon name={icon} width={theme.spacing[5]} height={theme.spacing[5]} />}
              <BodyText size={4} style={styles.label}>
                {metadata || formatMessage(methods[type])}
              </BodyText>
            </View>
            <BodyText size={4}>{money(amount)}</BodyText>
          </View>
          {refund.status !== 'none' && (
            <View style={styles.row}>
              <BodyText size={4} style={styles.refund}>
                {formatMessage({ id: '4zSTse', defaultMessage: 'Refund amount' })}
              </BodyText>
              <BodyText size={4} style={styles.refund}>
                {money(refund.refundedAmount)}
              </BodyText>
            </View>
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  payments: { gap: theme.spacing[4] },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: theme.spacing[4] },
  method: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: theme.spacing[2] },
  label: { flexShrink: 1 },
  refund: { color: theme.colors.SUCCESS },
});
