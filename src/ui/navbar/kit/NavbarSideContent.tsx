/*
 * Lays out the two outer groups of the bar, each with accessibility props from its own selector.
 * Equal flex gives both the same width, whatever number of links they hold.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { A11Y_SELECTORS } from '@/common/accessibility/A11Y_SELECTORS';
import { useA11ySelector } from '@/common/accessibility/useA11ySelector';
import { theme } from '@/plinth/theme';

/** Both sides are equally wide, which keeps what stands between them in the middle of the bar. */
export function NavbarLeftContent({ children }: PropsWithChildren) {
  // Spread before the style, so that the selector's props can't undo the layout.
  const { props } = useA11ySelector(A11Y_SELECTORS.NAVBAR.LEFT_CONTAINER);
  return (
    <View {...props} style={[styles.side, styles.left]}>
      {children}
    </View>
  );
}

/**
 * Packs its items against the outer end, with a smaller gap than on the left.
 */
export function NavbarRightContent({ children }: PropsWithChildren) {
  const { props } = useA11ySelector(A11Y_SELECTORS.NAVBAR.RIGHT_CONTAINER);
  return (
    <View {...props} style={[styles.side, styles.right]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  side: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  left: { gap: theme.spacing[10] },
  right: { justifyContent: 'flex-end', gap: theme.spacing[6] },
});
