import { useCart } from '@/domain/cart/useCart';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useResponsive } from '@/plinth/theme/useResponsive';

import { getMaxAvailableUpsellItems, mapUpsellItems } from './upsellItems';
import { useExtrasOfMenu, useIsTooLate } from './upsells';

/**
 * Whether extras have a screen of their own after a dish was added: on wide screens, unless an experiment offers them
 * in the bag.
 */
export function useIsUpsellScreenEnabled(): boolean {
  const isEnabled = useFeatureFlag('DEZO-4432-upsell-modal-order');
  const placement = useFeatureFlag('dezo-5394-order-upsell-placement-experiment');
  return useResponsive().minWidth.isSM && isEnabled && placement === 'control';
}

const noLineItems: readonly never[] = [];

/** The extras for the guest's bag, as the screen after a dish offers them. */
export function useUpsellsV2() {
  const { cart, cartOrderType } = useCart();
  const maxNumberOfUpsellProducts = useFeatureFlag('permanent-order-upsell-number-of-products');
  const { categories, fetching } = useExtrasOfMenu(cart?.restaurant.id ?? '', cartOrderType);
  const upsellProducts = getMaxAvailableUpsellItems({
    lineItems: cart?.lineItems ?? noLineItems,
    upsellItems: mapUpsellItems(categories, []),
    maxNumberOfUpsellProducts,
  });
  const isLoading = fetching && !categories;
  return { upsellProducts, isLoadingUpsells: !useIsTooLate(isLoading) && isLoading };
}
