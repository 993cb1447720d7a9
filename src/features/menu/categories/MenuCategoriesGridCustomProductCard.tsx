/*
 * Shows a banner for a self-composed dish, with content chosen by the product's custom type. A
 * press on its button opens the address that the caller builds from the product's slug, unless the
 * product is out of stock.
 */
import { type Href, useRouter } from 'expo-router';

import type { CustomProductType } from '@/order-api/schemaTypes.generated';
import { ProductBannerCardWithOverlay } from '@/plinth/products';

import { useCustomProductContent } from './useCustomProductContent';

interface MenuCategoriesGridCustomProductCardProps {
  product: { slug: string; customType?: CustomProductType | null; outOfStock: boolean };
  generateHref: (productSlug: string) => Href;
}

/** A bowl or a plate that a guest puts together from nothing. */
export function MenuCategoriesGridCustomProductCard({
  product,
  generateHref,
}: MenuCategoriesGridCustomProductCardProps) {
  const router = useRouter();
  // Only a missing heading or body falls back here; what remains in `look` goes to the banner
  // unchanged.
  const { heading = '', body = '', buttonLabel, buttonPalette, ...look } = useCustomProductContent(product.customType);
  return (
    <ProductBannerCardWithOverlay
      {...look}
      title={heading}
      description={body}
      ctaLabel={buttonLabel}
      ctaPalette={buttonPalette}
      isDisabled={product.outOfStock}
      onCtaPress={() => router.navigate(generateHref(product.slug))}
    />
  );
}
