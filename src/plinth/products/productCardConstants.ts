import type { CloudinaryConfig, ContentfulImageOptions } from '../images/imageUrls';
import { SIZES } from '../theme/sizes';

/** Values that the card shares with the slides that may replace its picture. Lengths are in px. */
export const ProductCardConstants = {
  IMAGE_SIZE: 343,
  IMAGE_TRANSFORM_CONFIG: [{ crop: 'crop', height: 0.7, width: 0.4 }, { width: 343 }] satisfies CloudinaryConfig,
  IMAGE_TRANSFORM_CONFIG_CONTENTFUL: { fm: 'webp', q: 70, w: 343, fit: 'scale' } satisfies ContentfulImageOptions,
  CONTAINER_PADDING_X_MEDIUM: SIZES[4],
  CONTAINER_PADDING_LARGE: SIZES[6],
} as const;
