import { lazy, type ReactNode, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ProductDetailsCarouselItem, ProductDetailsFields } from '@/domain/menu/dishMedia';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { ProductCardConstants, ProductCardV2 } from '@/plinth/products';
import { theme } from '@/plinth/theme';
import type { ContentEntry } from '@/services/content/ContentClient';
import { ProductDetailsLink } from '@/ui/product-details/ProductDetailsLink';

import type { MenuProduct } from './MenuProduct';

/** The carousel brings a film player, which most menus don't need. */
const ProductDetailsCardCarousel = lazy(async () => {
  const { ProductDetailsCardCarousel: component } = await import('@/ui/product-details/ProductDetailsCardCarousel');
  return { default: component };
});

interface MenuContentProductCardFrameProps {
  product: MenuProduct;
  /** The brand's content about the dish, if there is any. */
  details?: ContentEntry<ProductDetailsFields>;
  /** The slides replace the dish's picture, which the card then leaves out. */
  carouselItems: readonly ProductDetailsCarouselItem[];
  /** Does the same as a press on the card. */
  onSlidePress?: () => void;
  /** The card. */
  children: ReactNode;
}

/** Puts elements with their own press or swipe over a dish's card, since a button can't contain another one. */
export function MenuContentProductCardFrame({
  product,
  details,
  carouselItems,
  onSlidePress,
  children,
}: MenuContentProductCardFrameProps) {
  const { track } = useTelemetry();
  const { asset, baseProduct, id, name, outOfStock } = product;
  const baseProductSlug = details?.fields.isEnabled ? baseProduct.slug : undefined;
  if (!baseProductSlug && carouselItems.length === 0) return children;

  const trackPress = () => {
    const dish = { baseProductSlug, productId: id, productName: name };
    track('product-details.menu-card.link.tapped', { ...dish, carouselVariation: 'BASE_IMAGE_FIRST' });
  };
  return (
    <View style={styles.frame}>
      {children}
      {carouselItems.length > 0 && (
        <View style={[styles.media, outOfStock && styles.faded]}>
          <Suspense
            fallback={
              <View style={styles.still}>{asset && <ProductCardV2.Image source={asset.url} alt={name} />}</View>
            }
          >
            <ProductDetailsCardCarousel items={carouselItems} onSlidePress={onSlidePress} />
          </Suspense>
        </View>
      )}
      {baseProductSlug && (
        <ProductDetailsLink
          href={{ pathname: '/product-details/[baseProductSlug]', params: { baseProductSlug } }}
          name={name}
          onPress={trackPress}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexGrow: 1, flexShrink: 1, width: '100%' },
  media: {
    position: 'absolute',
    top: theme.spacing[2],
    left: ProductCardConstants.CONTAINER_PADDING_X_MEDIUM,
    right: ProductCardConstants.CONTAINER_PADDING_X_MEDIUM,
    zIndex: 1,
    pointerEvents: 'box-none',
  },
  /** Until the slides are there, presses reach the card below. */
  still: { pointerEvents: 'none' },
  faded: { opacity: 0.6 },
});
