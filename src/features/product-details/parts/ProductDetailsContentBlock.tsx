/*
 * Wraps a section of the page in a cream block whose padding grows on wider screens, with an
 * optional line at the bottom.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { theme, useResponsive } from '@/plinth/theme';

interface ProductDetailsContentBlockProps {
  /** Adds a line below the block. */
  withBorder?: boolean;
  children: ReactNode;
}

/** A part of the page, with space around it. */
export function ProductDetailsContentBlock({ withBorder = false, children }: ProductDetailsContentBlockProps) {
  const { match } = useResponsive();
  // The colour is set in every case, but without the border style the line has no width and stays
  // unseen.
  const borderBottomColor = match([theme.colors.KALE, theme.colors.DARK_KALE]);
  return (
    <View
      style={[
        styles.block,
        match([styles.narrow, styles.narrow, styles.wide]),
        withBorder && styles.border,
        { borderBottomColor },
      ]}
    >
      {children}
    </View>
  );
}

/**
 * In the narrow style, the specific bottom padding wins over the general one.
 */
const styles = StyleSheet.create({
  block: { gap: theme.spacing[6], backgroundColor: theme.colors.CREAM },
  narrow: { padding: theme.spacing[6], paddingBottom: theme.spacing[10] },
  wide: { paddingVertical: theme.spacing[10], paddingHorizontal: theme.spacing[16] },
  border: { borderBottomWidth: 1 },
});
