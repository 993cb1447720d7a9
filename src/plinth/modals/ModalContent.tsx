/*
 * Paints the surface on which a dialog's content lies: rounded at the top only on a phone, where
 * it rests on the lower edge, and on all corners elsewhere.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

import { useInsets } from '../headers/useInsets';
import { COLORS } from '../theme/colors';
import { ELEVATIONS } from '../theme/elevations';
import { RADIUS } from '../theme/radius';
import { useResponsive } from '../theme/useResponsive';
import { type ModalPalette, modalGrounds } from './modalPalettes';

export type ModalContentProps = ViewProps & {
  palette?: ModalPalette;
  /** Fills its container to the edges, without corners or shadow. */
  shouldFitToFill?: boolean;
  /** Keeps the content clear of the system's bar at the bottom. */
  withSafeAreaView?: boolean;
};

/** The panel of a dialog. */
export function ModalContent({
  palette = 'primary',
  shouldFitToFill = false,
  withSafeAreaView = true,
  style,
  ...props
}: ModalContentProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  // Read at each render, even if `withSafeAreaView` is false, because a hook can't be called
  // conditionally.
  const insets = useInsets();
  // The palette's ground replaces the default background of `panel`. The caller's `style` comes
  // last, so its own `paddingBottom` takes the place of the inset instead of adding to it.
  return (
    <View
      {...props}
      style={[
        styles.panel,
        isXS ? styles.sheet : styles.card,
        shouldFitToFill && styles.filling,
        { backgroundColor: modalGrounds[palette] },
        withSafeAreaView && { paddingBottom: insets.bottom },
        style,
      ]}
    />
  );
}

/**
 * `elevation` and `shadowOpacity` are both reset, as Android draws its shadow from the first and
 * iOS from the second.
 */
const styles = StyleSheet.create({
  panel: { flexShrink: 1, maxHeight: '100%', overflow: 'hidden', backgroundColor: COLORS.APP_BACKGROUND },
  sheet: { ...ELEVATIONS[2], borderTopLeftRadius: RADIUS.large, borderTopRightRadius: RADIUS.large },
  card: { ...ELEVATIONS[3], borderRadius: RADIUS.large },
  filling: {
    flexGrow: 1,
    borderRadius: 0,
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
    elevation: 0,
    shadowOpacity: 0,
  },
});
