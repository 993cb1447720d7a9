/*
 * Draws the frame of the bar at a fixed height and spreads its children in a row, so that three
 * children end up left, in the middle and right.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

import { Container } from '@/plinth/container';
import { theme } from '@/plinth/theme';

import { NAVBAR_HEADER_HEIGHT } from '../barHeights';

/** The bar itself, over the whole width. */
export function NavbarMainContent({ children, style, ...props }: ViewProps) {
  // Props after the spread can't be replaced by the caller, those before it can: the role is open,
  // the test ID is not.
  return (
    <View role="navigation" {...props} testID="nav-bar" style={[styles.bar, style]}>
      <Container customSpacing={theme.spacing[10]} style={styles.content}>
        {children}
      </Container>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    height: NAVBAR_HEADER_HEIGHT,
    backgroundColor: theme.colors.CREAM,
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.DARK_KALE,
  },
  content: {
    height: NAVBAR_HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.spacing[4],
  },
});
