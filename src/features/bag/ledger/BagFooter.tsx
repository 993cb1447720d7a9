import type { ReactNode } from 'react';
import { FormattedMessage } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

type BagFooterProps = { isDisabled: boolean; children: ReactNode };

/** Ends the bag. Its empty room is for the button that floats over it. */
export function BagFooter({ isDisabled, children }: BagFooterProps) {
  return <View style={[styles.footer, isDisabled && styles.disabled]}>{children}</View>;
}

type AmountRowProps = { label: ReactNode; cents: number; color?: string };

function AmountRow({ label, cents, color }: AmountRowProps) {
  const formatPrice = useFormatPrice();
  return (
    <View style={styles.row}>
      <BodyText sizeMatch={['18']} style={[styles.label, color && { color }]}>
        {label}
      </BodyText>
      <BodyText sizeMatch={['18']} style={color && { color }}>
        {formatPrice(cents)}
      </BodyText>
    </View>
  );
}

/** In cents. */
export function BagSubtotal({ subtotal }: { subtotal: number }) {
  return <AmountRow label={<FormattedMessage id="hMkjm5" defaultMessage="Subtotal" />} cents={subtotal} />;
}

/** In cents, as the order API counts it: above 0. */
export function BagDiscount({ name, amount }: { name: string; amount: number }) {
  return <AmountRow label={name} cents={-amount} color={theme.colors.SUCCESS} />;
}

const styles = StyleSheet.create({
  footer: {
    flexGrow: 1,
    // The bag keeps this much free at its sides.
    marginHorizontal: -theme.spacing[4],
    paddingHorizontal: theme.spacing[4],
    paddingTop: theme.spacing[6],
    paddingBottom: theme.spacing[30],
    gap: theme.spacing[6],
    backgroundColor: theme.colors.LINEN,
  },
  disabled: { backgroundColor: theme.colors.LIGHT },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: theme.spacing[6] },
  label: { flexShrink: 1 },
});
