/*
 * Shows a picture above the panel's text, whole and uncropped, in a box of fixed height.
 */
import { StyleSheet } from 'react-native';

import { Image } from '../../images/Image';
import type { ImageSource } from '../../images/ImageSource';
import { SIZES } from '../../theme/sizes';

export type ScanCardIllustrationProps = { source: ImageSource; accessibilityLabel?: string };

export function ScanCardIllustration({ source, accessibilityLabel }: ScanCardIllustrationProps) {
  return <Image source={source} alt={accessibilityLabel} contentFit="contain" style={styles.illustration} />;
}

/**
 * On a panel with less than 263 px of room, maxWidth narrows the box and the picture shrinks
 * within it.
 */
const styles = StyleSheet.create({
  illustration: { width: 263, maxWidth: '100%', height: 160, marginBottom: SIZES[10] },
});
