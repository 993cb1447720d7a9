import { Image, type ImageProps } from './Image';
import type { ImageSourceRecord } from './ImageSource';
import { type ContentfulImageOptions, getContentfulImageUrl, MAX_DPR_SETTING } from './imageUrls';

export type ContentfulImageProps = Omit<ImageProps, 'source' | 'staticSourceUrl'> & {
  baseUrl: string;
  /** A still variant, for pictures that move. */
  staticBaseUrl?: string;
  options?: ContentfulImageOptions;
};

/** A picture of the content service, in the size that this screen needs. */
export function ContentfulImage({ baseUrl, staticBaseUrl, options, ...props }: ContentfulImageProps) {
  return (
    <Image
      source={getContentfulImageSources(baseUrl, options)}
      staticSourceUrl={staticBaseUrl && getContentfulImageUrl(staticBaseUrl, options)}
      {...props}
    />
  );
}

/** One variant per pixel ratio, or a single record where the options set no size and all would be the same. */
export function getContentfulImageSources(
  url: string,
  options: ContentfulImageOptions = {},
  largestScale = 2,
): ImageSourceRecord | ImageSourceRecord[] {
  if (!('w' in options || 'h' in options || 'r' in options)) return { uri: getContentfulImageUrl(url, options) };
  return Array.from({ length: Math.min(largestScale, MAX_DPR_SETTING) }, (_, index) => {
    const scale = index + 1;
    return { uri: getContentfulImageUrl(url, options, scale), scale };
  });
}
