import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { type DishMedia, getCarouselItems, type ProductDetailsCarouselItem } from '@/domain/menu/dishMedia';
import { getCloudinaryUrl } from '@/plinth/images';
import { ProductCardConstants } from '@/plinth/products';

interface Dish {
  /** The brand's pictures and films of the dish. */
  carousel?: readonly DishMedia[];
  /** The dish's picture on the menu, if it has one. */
  productAssetUrl?: string;
  productName: string;
}

/** The slides of a dish's card, with the menu's picture among them. Without the brand's media, there are none. */
export function useProductDetailsCarouselItems({ carousel = [], productAssetUrl, productName }: Dish) {
  const carouselVariation = useFeatureFlag('DEZO-4498-product-details-carousel-variation');
  if (carousel.length === 0) return { carouselVariation, carouselItems: [] };
  const picture: ProductDetailsCarouselItem | undefined = productAssetUrl
    ? {
        type: 'image',
        source: getCloudinaryUrl(productAssetUrl, ProductCardConstants.IMAGE_TRANSFORM_CONFIG),
        alt: productName,
        contentFit: 'contain',
      }
    : undefined;
  return { carouselVariation, carouselItems: getCarouselItems(carouselVariation, picture, carousel) };
}
