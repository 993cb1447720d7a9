/*
 * Shows a centred paragraph of the panel in one of two colours, dark kale by default.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { BodyText } from '../../text/BodyText';
import { COLORS } from '../../theme/colors';
import { SIZES } from '../../theme/sizes';

const colors = { darkKale: COLORS.DARK_KALE, neutral: COLORS.NEUTRAL_7 } as const;

export type ScanCardTextProps = { palette?: keyof typeof colors; children?: ReactNode };

/**
 * The container's palette does not reach this text, so on a dark ground the caller has to pass a
 * fitting one.
 */
export function ScanCardText({ palette = 'darkKale', children }: ScanCardTextProps) {
  return (
    <BodyText sizeMatch={['16']} style={[styles.text, { color: colors[palette] }]}>
      {children}
    </BodyText>
  );
}

const styles = StyleSheet.create({ text: { marginBottom: SIZES[10], textAlign: 'center' } });
