import type { ReactNode } from 'react';
import { FormattedMessage } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { FloatingGround, useFloatingRoom } from '@/ui/floating-buttons/FloatingGround';

type BagFooterProps = { isDisabled: boolean; children: ReactNode };

/** The end of the bag. Its empty space is for the button that floats above it. */
export function BagFooter({ isDisabled, children }: BagFooterProps) {
  return (
    <View style={[styles.footer, { paddingBottom: useFloatingRoom(), backgroundColor: getGround(isDisabled) }]}>
      {children}
    </View>
  );
}

/** Goes on from the footer under the button. */
export function BagFloatingGround({ isDisabled }: Pick<BagFooterProps, 'isDisabled'>) {
  return <FloatingGround color={getGround(isDisabled)} />;
}

const getGround = (isDisabled: boolean) => (isDisabled ? theme.colors.LIGHT : theme.colors.LINEN);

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

/** The subtotal is in cents. */
export function BagSubtotal({ subtotal }: { subtotal: number }) {
  return <AmountRow label={<FormattedMessage id="hMkjm5" defaultMessage="Subtotal" />} cents={subtotal} />;
}

/** The amount is in cents and above 0, as the order API gives it. */
export function BagDiscount({ name, amount }: { name: string; amount: number }) {
  return <AmountRow label={name} cents={-amount} color={theme.colors.SUCCESS} />;
}

const styles = StyleSheet.create({
  footer: {
    flexGrow: 1,
    // These margins cancel the bag's own side margins.
    marginHorizontal: -theme.spacing[4],
    paddingHorizontal: theme.spacing[4],
    paddingTop: theme.spacing[6],
    gap: theme.spacing[6],
  },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: theme.spacing[6] },
  label: { flexShrink: 1 },
});
