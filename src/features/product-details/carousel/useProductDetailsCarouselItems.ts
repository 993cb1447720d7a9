import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { type DishMedia, getCarouselItems, type ProductDetailsCarouselItem } from '@/domain/menu/dishMedia';
import { type CloudinaryConfig, getCloudinaryUrl } from '@/plinth/images';

import type { BaseProduct } from '../data/useProductDetailsRemoteData';

const transformation: CloudinaryConfig = [{ crop: 'crop', height: 0.95, width: 0.7 }, { width: 1000 }];

interface Dish {
  baseProduct: Pick<BaseProduct, 'name' | 'asset'>;
  /** The brand's pictures and films of the dish. */
  carousel: readonly DishMedia[];
}

/** The slides of a dish's page, with its own picture among them. */
export function useProductDetailsCarouselItems({ baseProduct: { name, asset }, carousel }: Dish) {
  const carouselVariation = useFeatureFlag('DEZO-4498-product-details-carousel-variation');
  const picture: ProductDetailsCarouselItem | undefined = asset
    ? { type: 'image', source: getCloudinaryUrl(asset.url, transformation), alt: name, contentFit: 'contain' }
    : undefined;
  return { carouselVariation, carouselItems: getCarouselItems(carouselVariation, picture, carousel) };
}
