import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { SIZES } from '../theme/sizes';
import { LedgerLabelText, type LedgerLabelTextProps } from './LedgerLabelText';
import { LedgerRowLabel, type LedgerRowLabelProps } from './LedgerRowLabel';

export type LedgerRowProps = Omit<LedgerRowLabelProps, 'children'> &
  Pick<LedgerLabelTextProps, 'palette' | 'bold' | 'sizeMatch'> & {
    /** As it is to be shown; several are added up in words, such as money and points. */
    amount: string | readonly string[];
    /** Shows that something is wrong, unless a palette says otherwise. */
    isInvalid?: boolean;
    /** Of the amount. */
    testID?: string;
    style?: StyleProp<ViewStyle>;
  };

export function LedgerRow({
  label,
  amount,
  isInvalid = false,
  palette = isInvalid ? 'caution' : 'standard',
  bold,
  sizeMatch,
  testID,
  style,
  ...help
}: LedgerRowProps) {
  const look = { palette, bold, sizeMatch };
  return (
    <View style={[styles.row, style]}>
      <View style={styles.label}>
        <LedgerRowLabel {...help} label={label}>
          <LedgerLabelText {...look} label={label} helperText={help.helperText} />
        </LedgerRowLabel>
      </View>
      <View style={styles.amount}>
        <LedgerLabelText {...look} label={[amount].flat().join(' + ')} alignment="right" testID={testID} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SIZES[2] },
  label: { flex: 1, flexDirection: 'row' },
  // A long name gives way: what something costs can always be read.
  amount: { flexShrink: 0, maxWidth: '100%' },
});
