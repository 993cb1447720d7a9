import { Pressable, StyleSheet } from 'react-native';

/** It also covers the control that opened the layer: pressing that closes the layer and does not open it again. */
export function OverlayBackdrop({ onPress }: { onPress: () => void }) {
  return <Pressable accessible={false} aria-hidden tabIndex={-1} onPress={onPress} style={styles.backdrop} />;
}

const styles = StyleSheet.create({ backdrop: { ...StyleSheet.absoluteFill, cursor: 'auto' } });
