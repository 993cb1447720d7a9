import type { DeliveryDetailsData } from '@/domain/menu/getDeliveryDetails';
import type { RestaurantData } from '@/domain/menu/menuData';
import type { OrderChannel } from '@/domain/store/channelMessages';
import { useResponsive } from '@/plinth/theme';

import type { ProductDetailsMappedContent } from '../data/useProductDetailsContent';
import type { BaseProduct } from '../data/useProductDetailsRemoteData';
import { ProductDetailsReadySM } from './ProductDetailsReadySM';
import { ProductDetailsReadyXS } from './ProductDetailsReadyXS';

export interface ProductDetailsReadyProps {
  baseProduct: BaseProduct;
  /** The store's price in cents. */
  productCost?: number;
  restaurantData?: RestaurantData;
  deliveryDetailsData?: DeliveryDetailsData | null;
  orderChannel: OrderChannel;
  locationName: string;
  content: ProductDetailsMappedContent;
  hasNoSelectedLocation: boolean;
  /** Whether the store doesn't sell the dish, or has run out of it. */
  isUnavailableProduct: boolean;
  isAddingToBag: boolean;
  navigateBack: () => void;
  navigateToLocationSearch: () => void;
  onAddToBag: () => void;
}

/** One column on phones, else two below the app's navigation bar. */
export function ProductDetailsReady(props: ProductDetailsReadyProps) {
  return useResponsive().minWidth.isSM ? <ProductDetailsReadySM {...props} /> : <ProductDetailsReadyXS {...props} />;
}
