import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Container, useContainerSpacing } from '@/plinth/container';
import { theme, useResponsive } from '@/plinth/theme';

/** The space at the sides of a band on the rewards tab. */
export function useBandSpacing(): number {
  const spacing = useContainerSpacing();
  return useResponsive().minWidth.isLG ? theme.spacing[30] : spacing;
}

type LoyaltyHomeBandProps = Omit<ComponentProps<typeof View>, 'style'> & {
  /** The style of the whole width, such as its background and lines. */
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
};

/** A strip of the page with its own color. Its content lines up with the rest of the page. */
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
