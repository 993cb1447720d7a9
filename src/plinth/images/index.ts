export {
  AspectRatioImage,
  AspectRatioImageBackground,
  type AspectRatioImageBackgroundProps,
  type AspectRatioImageProps,
} from './AspectRatioImage';
export { BrandIcon, type BrandIconProps } from './BrandIcon';
export { ContentfulImage, type ContentfulImageProps, getContentfulImageSources } from './ContentfulImage';
export { FadeView } from './FadeView';
export type { FadeViewProps } from './FadeViewProps';
export { CloudinaryImage, type CloudinaryImageProps, FallbackImage, type FallbackImageProps } from './FallbackImage';
export { Image, type ImageProps } from './Image';
export type { ImageSource } from './ImageSource';
export {
  addHttpsProtocolToURL,
  type CloudinaryConfig,
  type ContentfulImageOptions,
  getCloudinaryUrl,
  getContentfulImageUrl,
  getContentfulVideoUrl,
} from './imageUrls';
