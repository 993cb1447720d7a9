import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Container, useContainerSpacing } from '@/plinth/container';
import { theme, useResponsive } from '@/plinth/theme';

/** What a band of the rewards tab keeps free at its sides. */
export function useBandSpacing(): number {
  const spacing = useContainerSpacing();
  return useResponsive().minWidth.isLG ? theme.spacing[30] : spacing;
}

type LoyaltyHomeBandProps = Omit<ComponentProps<typeof View>, 'style'> & {
  /** Of the whole width: its ground and lines. */
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
};

/** A strip of the page in a colour of its own, whose content lines up with all others. */
export function LoyaltyHomeBand({ style, contentStyle, ...props }: LoyaltyHomeBandProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const customSpacing = useBandSpacing();
  return (
    <View style={[styles.band, style]}>
      <Container
        {...props}
        customSpacing={customSpacing}
        style={[styles.content, !isXS && styles.wide, contentStyle]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  band: { width: '100%', backgroundColor: theme.colors.FOREST },
  content: { paddingVertical: theme.spacing[10] },
  wide: { gap: theme.spacing[6] },
});
