/*
 * Mounts the picture at opacity 0 under a cover with loading dots, and swaps the two when the
 * picture reports its end. Both layers get the caller's style, so that the cover has the same
 * shape, such as rounded corners.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadingDots } from '../loading/LoadingDots';
import { COLORS } from '../theme/colors';
import { FadeView } from './FadeView';
import { PlatformImage } from './PlatformImage';
import type { PlatformImageProps } from './PlatformImageProps';

/** Covers the picture until it has loaded or failed. A later picture does not bring the cover back. */
export function ImageWithSkeleton({ onLoadEnd, style, ...props }: PlatformImageProps) {
  // Nothing sets this back to false, so only a new mount starts covered.
  const [isLoaded, setIsLoaded] = useState(false);
  return (
    <View style={styles.box}>
      <PlatformImage
        {...props}
        onLoadEnd={() => {
          setIsLoaded(true);
          onLoadEnd?.();
        }}
        style={[style, !isLoaded && styles.unseen]}
      />
      <FadeView show={!isLoaded} style={[StyleSheet.absoluteFill, styles.skeleton, style]}>
        <LoadingDots color={COLORS.CHARCOAL} />
      </FadeView>
    </View>
  );
}

/**
 * The box fills its parent, which must therefore have a size.
 */
const styles = StyleSheet.create({
  box: { width: '100%', height: '100%' },
  unseen: { opacity: 0 },
  skeleton: { backgroundColor: COLORS.LINEN, alignItems: 'center', justifyContent: 'center' },
});
