/*
 * Shows the panel's heading, centred and in one of two colours, dark kale by default.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { DisplayText } from '../../text/DisplayText';
import { COLORS } from '../../theme/colors';
import { SIZES } from '../../theme/sizes';

const colors = { darkKale: COLORS.DARK_KALE, oatmeal: COLORS.OATMEAL } as const;

export type ScanCardTitleProps = { palette?: keyof typeof colors; children?: ReactNode };

/**
 * Screen readers get a second-level heading. Type scaled up by the system stops growing at 1.5
 * times, so a long title leaves room for the parts below.
 */
export function ScanCardTitle({ palette = 'darkKale', children }: ScanCardTitleProps) {
  return (
    <DisplayText
      role="heading"
      aria-level={2}
      sizeMatch={['32']}
      maxFontSizeMultiplier={1.5}
      style={[styles.title, { color: colors[palette] }]}
    >
      {children}
    </DisplayText>
  );
}

const styles = StyleSheet.create({ title: { marginBottom: SIZES[10], textAlign: 'center' } });
