/*
 * Draws the modal window around a picker's content, with a backdrop, a close button, a scrolling
 * area and a footer that doesn't scroll. The breakpoint alone decides the shape: on XS a sheet
 * slides in at the bottom, otherwise a card fades in with the modal. The frame keeps no open
 * state, so it stays up for as long as its parent renders it. Backdrop, close button and the
 * modal's own request all end in onRequestClose, and the parent must then stop rendering it.
 */
import { type ReactNode, use } from 'react';
import { Modal, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { SlideInDown } from 'react-native-reanimated';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { IconLink } from '../icons/IconLink';
import { COLORS } from '../theme/colors';
import { ELEVATIONS } from '../theme/elevations';
import { OPACITY } from '../theme/opacity';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { TRANSITIONS } from '../theme/transitions';
import { useResponsive } from '../theme/useResponsive';

export type PickerDialogueFrameProps = {
  /**
   * Only names the modal for a screen reader; the frame doesn't draw it.
   */
  label?: string;
  /**
   * Android's back button arrives here too, through the Modal.
   */
  onRequestClose: () => void;
  /** Stays in sight below the content. */
  footer: ReactNode;
  children: ReactNode;
};

/** A sheet at the bottom of a phone, a card in the middle of a wider screen. */
export function PickerDialogueFrame({ label, onRequestClose, footer, children }: PickerDialogueFrameProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  // Reading the context directly gives null without a provider, where useSafeAreaInsets would
  // throw; the footer then counts the inset as 0. With a bottom inset of 34, a sheet pads its
  // footer by SIZES[4] + 34, but a card by SIZES[4] alone, since it doesn't touch the screen's
  // edge.
  const insets = use(SafeAreaInsetsContext);
  // A modal has a native view tree of its own on Android, so gestures inside it need this second
  // GestureHandlerRootView.
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      accessibilityLabel={label}
      onRequestClose={onRequestClose}
    >
      <GestureHandlerRootView style={[styles.window, isXS ? styles.bottom : styles.middle]}>
        <Pressable role="button" accessibilityLabel="dismiss dialog" onPress={onRequestClose} style={styles.backdrop} />
        <Animated.View
          entering={isXS ? SlideInDown.duration(TRANSITIONS.long) : undefined}
          style={[styles.panel, isXS ? styles.sheet : styles.card]}
        >
          <IconLink
            name="IconClose"
            palette="muted"
            width={SIZES[10]}
            height={SIZES[10]}
            accessibilityLabel="Close dialog"
            onPress={onRequestClose}
            style={[styles.close, { margin: isXS ? SIZES[4] : SIZES[6] }]}
          />
          <ScrollView style={styles.content}>{children}</ScrollView>
          <View style={[styles.footer, { paddingBottom: SIZES[4] + (isXS ? (insets?.bottom ?? 0) : 0) }]}>
            {footer}
          </View>
        </Animated.View>
      </GestureHandlerRootView>
    </Modal>
  );
}

/**
 * The window's padding keeps a strip of backdrop free to press even when the panel is at its full
 * height. The content doesn't grow, so a short picker gets a short panel, and its top margin
 * leaves room for the close button, which lies outside the layout flow.
 */
const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center' },
  bottom: { justifyContent: 'flex-end', paddingTop: SIZES[20] },
  middle: { justifyContent: 'center', paddingVertical: SIZES[20] },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: OPACITY.DARK_KALE.DARKER },
  panel: { width: '100%', maxHeight: '100%', overflow: 'hidden', backgroundColor: COLORS.APP_BACKGROUND },
  sheet: { ...ELEVATIONS[2], borderTopLeftRadius: RADIUS.large, borderTopRightRadius: RADIUS.large },
  card: { ...ELEVATIONS[3], maxWidth: 584, borderRadius: RADIUS.large },
  close: { position: 'absolute', top: 0, right: 0, zIndex: 1 },
  content: { flexGrow: 0, marginTop: SIZES[16] },
  footer: { paddingHorizontal: SIZES[4], paddingTop: SIZES[4], borderTopWidth: 1, borderTopColor: COLORS.LIGHT },
});
