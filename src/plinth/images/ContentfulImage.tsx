import { Image, type ImageProps } from './Image';
import type { ImageSourceRecord } from './ImageSource';
import { type ContentfulImageOptions, getContentfulImageUrl, MAX_DPR_SETTING } from './imageUrls';

export type ContentfulImageProps = Omit<ImageProps, 'source' | 'staticSourceUrl'> & {
  baseUrl: string;
  /** A still version of a moving picture. */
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

/** One source for each pixel ratio. When the options set no size, all would be the same, so this gives a single one. */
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
