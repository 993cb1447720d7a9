import type { Href } from 'expo-router';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { telemetryProductFromInput } from '@/domain/telemetry/telemetryProductFromInput';
import { useTelemetry } from '@/domain/telemetry/useTelemetry';
import { ProductCardV2 } from '@/plinth/products';

import { MenuCategoriesGrid } from '../categories/MenuCategoriesGrid';
import { MenuContentProductCardBody, type MenuContentProductCardBodyProps } from './MenuContentProductCardBody';

interface LinkedProductCardProps extends MenuContentProductCardBodyProps {
  href: Href;
  restaurantSlug: string;
  spokenDescription: string;
}

/** Leads to where the dish is put together, unless it has run out. */
export function LinkedProductCard({ href, restaurantSlug, spokenDescription, ...body }: LinkedProductCardProps) {
  const { track } = useTelemetry();
  const carouselVariation = useFeatureFlag('DEZO-4498-product-details-carousel-variation');
  const { product } = body;
  const trackView = () => {
    const selectedProduct = telemetryProductFromInput({ ...product, location: restaurantSlug });
    track('pdp.view', { entryPoint: 'menu', selectedProduct, carouselVariation });
  };
  return (
    <MenuCategoriesGrid.ProductCardLink
      href={href}
      productName={product.name}
      isNavigationEnabled={!product.outOfStock}
      description={spokenDescription}
      onPress={trackView}
    >
      <MenuContentProductCardBody {...body} />
      {!product.isModifiable && (
        <ProductCardV2.AddToBagContainer>
          <ProductCardV2.AddToBagIcon isDisabled />
        </ProductCardV2.AddToBagContainer>
      )}
    </MenuCategoriesGrid.ProductCardLink>
  );
}
