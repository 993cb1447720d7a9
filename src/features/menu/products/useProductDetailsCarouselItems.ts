import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { getCloudinaryUrl } from '@/plinth/images';
import { ProductCardConstants } from '@/plinth/products';

import type { ProductDetailsMedia } from '../data/RestaurantData';

export interface ProductCarouselItem {
  type: 'image' | 'video';
  source?: string;
  /** A still picture in place of a film. */
  staticSource?: string;
  alt?: string;
  contentFit?: 'contain';
}

interface Dish {
  /** What the brand shows of the dish. */
  carousel?: readonly ProductDetailsMedia[];
  /** Its picture on the menu. */
  productAssetUrl: string;
  productName: string;
}

function getMediaItem({ fields: { imageVideo, staticImage } }: ProductDetailsMedia): ProductCarouselItem {
  const { file, title, description } = imageVideo?.fields ?? {};
  return {
    type: file?.contentType?.startsWith('video') ? 'video' : 'image',
    source: file?.url,
    staticSource: staticImage?.fields.file?.url,
    alt: title || description,
  };
}

function getSlides(variation: string, picture: ProductCarouselItem, media: ProductCarouselItem[]) {
  if (media.length === 0 || variation === 'HIDE_BASE_IMAGE') return media;
  return variation === 'BASE_IMAGE_LAST' ? [...media, picture] : [picture, ...media];
}

/** The slides of a dish's card, with the picture from the menu among them. Without media of the brand's there are none. */
export function useProductDetailsCarouselItems({ carousel = [], productAssetUrl, productName }: Dish) {
  const carouselVariation = useFeatureFlag('DEZO-4498-product-details-carousel-variation');
  const picture: ProductCarouselItem = {
    type: 'image',
    source: getCloudinaryUrl(productAssetUrl, ProductCardConstants.IMAGE_TRANSFORM_CONFIG),
    alt: productName,
    contentFit: 'contain',
  };
  return { carouselVariation, carouselItems: getSlides(carouselVariation, picture, carousel.map(getMediaItem)) };
}
