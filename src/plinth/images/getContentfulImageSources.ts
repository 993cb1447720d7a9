import { type ContentfulImageOptions, getContentfulImageUrl } from './getContentfulImageUrl';
import type { ImageSourceRecord } from './ImageSource';
import { MAX_DPR_SETTING } from './pixelScale';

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
