/*
 * Draws one text of a ledger row, either a label or an amount, in the colour of its palette. The
 * text sits in a box of its own, which takes the caller's `style`.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { BodyText, type BodyTextProps } from '../text/BodyText';
import { type LedgerPalette, ledgerPalettes } from './ledgerPalettes';

export type LedgerLabelTextProps = Omit<BodyTextProps, 'children' | 'style'> & {
  label: string;
  /** Underlines the label: there is something to read about it. */
  helperText?: string;
  palette?: LedgerPalette;
  alignment?: 'left' | 'right';
  style?: StyleProp<ViewStyle>;
};

export function LedgerLabelText({
  label,
  helperText,
  palette = 'standard',
  alignment = 'left',
  style,
  ...props
}: LedgerLabelTextProps) {
  // Size, line count and underline stand before the spread and are only defaults. The palette's
  // colour comes after it, so `props` can't replace it.
  return (
    <View style={[styles.box, style]}>
      <BodyText
        size={4}
        numberOfLines={1}
        underline={Boolean(helperText)}
        {...props}
        style={[ledgerPalettes[palette], alignment === 'right' && styles.right]}
      >
        {label}
      </BodyText>
    </View>
  );
}

/**
 * React Native's views don't shrink by default. With this, a long text is cut to its one line
 * instead of pushing the box wider than the row.
 */
const styles = StyleSheet.create({ box: { flexShrink: 1 }, right: { textAlign: 'right' } });
