/*
 * Wraps a `VStack` in the ledger's top and bottom padding and, on request, a line along its top
 * edge.
 */
import { StyleSheet } from 'react-native';

import { VStack, type VStackProps } from '../stacks/VStack';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';

export type LedgerContainerProps = VStackProps & { hasTopBorder?: boolean };

export function LedgerContainer({ hasTopBorder = false, style, ...props }: LedgerContainerProps) {
  // The gap stands before the spread, so a caller can replace it. The caller's `style` comes last
  // and wins over the padding and border.
  return <VStack gap={SIZES[2]} {...props} style={[styles.list, hasTopBorder && styles.border, style]} />;
}

const styles = StyleSheet.create({
  list: { paddingTop: SIZES[6], paddingBottom: SIZES[4] },
  border: { borderTopWidth: 1, borderTopColor: COLORS.TEXT_COLOR },
});
