/*
 * Draws the dark layer behind a dialog, fading it in, and makes it a pressable button only if
 * there is a handler.
 */
import type { ComponentProps } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';

import { DoublePressGuard } from '../buttons/DoublePressGuard';
import { FadeView } from '../images/FadeView';
import { COLORS } from '../theme/colors';
import { useResponsive } from '../theme/useResponsive';
import { Z_INDEX } from '../theme/zIndex';

export type ModalBackdropProps = Pick<ComponentProps<typeof Pressable>, 'onPress' | 'testID'> & {
  /** A number between 0 and 1. */
  opacity?: number;
  backdropAccessibilityLabel?: string;
};

/** Dims the screen below a dialog. A press on it closes the dialog. Without `onPress`, it isn't a button. */
export function ModalBackdrop({
  opacity = 0.64,
  backdropAccessibilityLabel = 'dismiss dialog',
  ...props
}: ModalBackdropProps) {
  // On a phone the layer takes 500 ms to fade in, as long as a sheet takes to slide in. On wider
  // screens it is there at once, and any fade is that of the window.
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <FadeView show duration={isXS ? 500 : 0} style={styles.place}>
      {props.onPress ? (
        <>
          <Pressable
            {...props}
            role="button"
            accessibilityLabel={backdropAccessibilityLabel}
            style={[styles.backdrop, insideRing, { opacity }]}
          />
          <DoublePressGuard />
        </>
      ) : (
        <View style={[styles.backdrop, { opacity }]} />
      )}
    </FadeView>
  );
}

/**
 * `Modal` draws the backdrop after the dialog's container, so their order on the screen rests on
 * `zIndex`.
 */
const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, zIndex: Z_INDEX.modalBackdrop },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: COLORS.DARK_KALE, cursor: 'auto' },
});
/**
 * The layer covers the whole window, so a focus ring outside its edges couldn't be seen. The
 * negative offset draws it 4 pixels inside.
 */
const insideRing = webOnlyStyles({ outlineColor: COLORS.WHITE, outlineOffset: -4 });
