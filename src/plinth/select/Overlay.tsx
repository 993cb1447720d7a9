import type { ReactNode } from 'react';
import { Modal, Pressable, StyleSheet } from 'react-native';

export type OverlayProps = {
  accessibilityLabel?: string;
  /** Called for a press anywhere but on the content, and for what goes back on the device. */
  dismiss: () => void;
  children: ReactNode;
};

/** A layer over the whole window, for what floats beside the control that opened it. */
export function Overlay({ accessibilityLabel, dismiss, children }: OverlayProps) {
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      accessibilityLabel={accessibilityLabel}
      onRequestClose={dismiss}
    >
      {/* It also covers the control: pressing that closes the layer and does not open it again. */}
      <Pressable accessible={false} aria-hidden tabIndex={-1} onPress={dismiss} style={styles.backdrop} />
      {children}
    </Modal>
  );
}

const styles = StyleSheet.create({ backdrop: { ...StyleSheet.absoluteFill, cursor: 'auto' } });
