import { Pressable, StyleSheet } from 'react-native';

/** The backdrop also covers the control that opened the layer. A press there closes it, and doesn't open it again. */
export function OverlayBackdrop({ onPress }: { onPress: () => void }) {
  return <Pressable accessible={false} aria-hidden tabIndex={-1} onPress={onPress} style={styles.backdrop} />;
}

const styles = StyleSheet.create({ backdrop: { ...StyleSheet.absoluteFill, cursor: 'auto' } });
