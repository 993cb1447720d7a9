import { createListener, createRecorder, silenceFailures } from '@/services/outside/listeningServices';
import type { CustomerRecord } from '@/services/outside/personalData';

/** Loads the pixel's script. Callers needn't wait for it. */
export const addSnapPixelScript: () => Promise<void> = createRecorder('Snap')('loadScript');

interface AddedProduct {
  priceInDollars?: number;
  productId: string;
  productName: string;
  quantity: number;
}

interface Purchase {
  priceInDollars: number;
  orderId: string;
  productIds: readonly string[];
  lineItemsQuantity: number;
}

interface SnapPixel {
  /** Starts again with this customer; without one, for a guest. */
  init(user?: Omit<CustomerRecord, 'id' | 'trackingUuid'>): Promise<void>;
  trackPageView(page: { description: string }): Promise<void>;
  trackViewContent(product: { productId: string; productName: string }): Promise<void>;
  trackAddCart(product: AddedProduct): Promise<void>;
  trackPurchase(purchase: Purchase): Promise<void>;
}

export const snapPixel: SnapPixel = silenceFailures(
  createListener('Snap', ['init', 'trackPageView', 'trackViewContent', 'trackAddCart', 'trackPurchase']),
);

export function useSnapPixel(): SnapPixel {
  return snapPixel;
}
