import { TRANSITIONS } from '../theme/transitions';
import { getImageForCurrentScreen } from './getImageForCurrentScreen';
import type { ImageSource } from './ImageSource';
import { ImageWithSkeleton } from './ImageWithSkeleton';
import { PlatformImage } from './PlatformImage';
import type { PlatformImageProps } from './PlatformImageProps';
import { useImageSourceProps } from './useImageSourceProps';
import { withHttpsProtocol } from './withHttpsProtocol';

export type ImageProps = Omit<PlatformImageProps, 'source'> & {
  source: ImageSource | null | undefined;
  /** The same as `alt`. */
  'aria-label'?: string;
  /** The address of a still variant, for pictures that move. */
  staticSourceUrl?: string;
  /** Shows a shimmer of dots until the first picture is there. The image then fills its parent. */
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
