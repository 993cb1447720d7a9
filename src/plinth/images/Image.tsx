import { useState } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';

import { LoadingDots } from '../motion/LoadingDots';
import { useReduceMotionStatus } from '../motion/useReduceMotionStatus';
import { COLORS } from '../theme/colors';
import { TRANSITIONS } from '../theme/transitions';
import { FadeView } from './FadeView';
import { type ImageSource, isSourceList, type PlatformImageProps, type SingleImageSource } from './ImageSource';
import { addHttpsProtocolToURL } from './imageUrls';
import { PlatformImage } from './PlatformImage';

export type ImageProps = Omit<PlatformImageProps, 'source'> & {
  source: ImageSource | null | undefined;
  /** Another name for `alt`. */
  'aria-label'?: string;
  /** The address of a still version of a moving picture. */
  staticSourceUrl?: string;
  /** Shows a shimmer until the first picture has loaded. The image then fills its parent. */
  withLoadingSkeleton?: boolean;
};

export function Image({
  source,
  staticSourceUrl,
  withLoadingSkeleton = false,
  alt,
  'aria-label': label = alt,
  ...props
}: ImageProps) {
  const chosen = useImageSourceProps({ source, staticSourceUrl });
  const Picture = withLoadingSkeleton ? ImageWithSkeleton : PlatformImage;
  return (
    <Picture
      alt={label}
      transition={TRANSITIONS.image}
      {...props}
      source={getImageForCurrentScreen(withHttpsProtocol(chosen.source))}
    />
  );
}

/** Chooses the picture's version for this screen, so that no other one is downloaded. */
export function getImageForCurrentScreen(source: ImageSource | undefined): SingleImageSource | undefined {
  if (!isSourceList(source)) return source;
  return source[Math.ceil(PixelRatio.get()) - 1] ?? source.at(-1);
}

export function addHttpsProtocol(source: SingleImageSource): SingleImageSource {
  if (typeof source === 'string') return addHttpsProtocolToURL(source);
  return typeof source === 'object' && source.uri ? { ...source, uri: addHttpsProtocolToURL(source.uri) } : source;
}

/** Adds the scheme to addresses that lack it; undefined for an empty source. */
export function withHttpsProtocol(source: ImageSource | null | undefined): ImageSource | undefined {
  if (!source) return undefined;
  return isSourceList(source) ? source.map(addHttpsProtocol) : addHttpsProtocol(source);
}

type Sources<Source> = {
  source: Source;
  /** A still variant of a moving picture. */
  staticSourceUrl?: string;
};

/** The picture to draw. Guests who asked for less motion get the still version. */
export function useImageSourceProps<Source extends ImageSource | null | undefined>({
  source,
  staticSourceUrl,
}: Sources<Source>): { source: Source | string } {
  const isStill = useReduceMotionStatus() === 'enabled';
  return { source: (isStill && staticSourceUrl) || source };
}

/** Covers the picture until it has loaded or failed. A later picture does not bring the cover back. */
function ImageWithSkeleton({ onLoadEnd, style, ...props }: PlatformImageProps) {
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

const styles = StyleSheet.create({
  box: { width: '100%', height: '100%' },
  unseen: { opacity: 0 },
  skeleton: { backgroundColor: COLORS.LINEN, alignItems: 'center', justifyContent: 'center' },
});
