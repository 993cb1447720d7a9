import { ProductCardV2 } from '@/plinth/products';
import type { ContentEntry } from '@/services/content/ContentClient';

import type { ProductDetailsFields } from '../data/ProductDetailsFields';
import type { MenuProduct } from './MenuProduct';

export interface MenuContentProductCardPictureProps {
  product: MenuProduct;
  /** What the brand tells of the dish, if anything. */
  details?: ContentEntry<ProductDetailsFields>;
  imageFetchingPriority: 'low' | 'normal';
}

/** The dish, and over it another picture while a pointer rests there. */
export function MenuContentProductCardPicture({
  product: { asset, name, outOfStock },
  details,
  imageFetchingPriority,
}: MenuContentProductCardPictureProps) {
  const { cardHoverImage, cardHoverStaticImage } = details?.fields ?? {};
  const hoverImageUrl = cardHoverImage?.fields.file?.url;
  return (
    <>
      {hoverImageUrl ? (
        <ProductCardV2.HoverImage
          source={hoverImageUrl}
          staticSource={cardHoverStaticImage?.fields.file?.url}
          alt={cardHoverImage?.fields.title}
        />
      ) : null}
      {asset?.url ? (
        <ProductCardV2.Image
          source={asset.url}
          alt={name}
          isUnavailable={outOfStock}
          priority={imageFetchingPriority}
        />
      ) : null}
    </>
  );
}
