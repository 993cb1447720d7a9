import type { DeliveryDetailsData } from '@/domain/menu/getDeliveryDetails';
import { useTelemetry } from '@/domain/telemetry/useTelemetry';
import { ProductCardV2 } from '@/plinth/products';

import { MenuCategoriesGrid } from '../categories/MenuCategoriesGrid';
import { MenuContentProductCardBody, type MenuContentProductCardBodyProps } from './MenuContentProductCardBody';
import { useOneClickAddToBag } from './useOneClickAddToBag';

interface QuickAddProductCardProps extends MenuContentProductCardBodyProps {
  restaurantSlug: string;
  deliveryDetails?: DeliveryDetailsData | null;
  spokenDescription: string;
}

/** Puts the dish into the bag with one press. */
export function QuickAddProductCard({
  restaurantSlug,
  deliveryDetails,
  spokenDescription,
  ...body
}: QuickAddProductCardProps) {
  const { track } = useTelemetry();
  const { addProductToBag, isAddingProductToBag } = useOneClickAddToBag({
    restaurantSlug,
    deliveryDetails,
    onSuccess: (selectedProduct) => track('menu.one_click_add_to_bag_submit', { selectedProduct }),
    onError: (message) => track('menu.one_click_add_to_bag_fail', { message }),
  });
  const { product } = body;
  return (
    <MenuCategoriesGrid.ProductCardPressable
      productName={product.name}
      isLoading={isAddingProductToBag}
      description={spokenDescription}
      onPress={() => addProductToBag(product, 1)}
    >
      <MenuContentProductCardBody {...body} />
      <ProductCardV2.AddToBagContainer>
        <ProductCardV2.AddToBagIcon isLoading={isAddingProductToBag} />
      </ProductCardV2.AddToBagContainer>
    </MenuCategoriesGrid.ProductCardPressable>
  );
}
