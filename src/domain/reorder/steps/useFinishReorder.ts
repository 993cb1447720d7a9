import { useGlobalAppState } from '@/domain/app-state/globalAppState';
import type { CartDataFragment } from '@/order-api/documents/Cart.generated';

import { reorderLogger } from '../reorderLogger';
import { useReorderNavigation } from './useReorderNavigation';

/** Gives a function that ends the reorder in a bag, above the menu that the bag belongs to. */
export function useFinishReorder() {
  const { reorderMachineRef } = useGlobalAppState();
  const { finishReorder } = useReorderNavigation();

  return (bag: CartDataFragment | undefined): void => {
    reorderLogger.info('Finish Reorder', reorderMachineRef?.getSnapshot().context);
    finishReorder(bag?.restaurant.slug, bag?.deliveryOrderDetail?.address?.id);
    reorderMachineRef?.send({ type: 'FINISH_REORDER' });
  };
}
