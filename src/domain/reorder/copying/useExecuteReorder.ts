import type { ReorderDetails } from '../ReorderDetails';
import type { ReorderContext, ReorderStep } from '../reorderContext';
import { useCopyToBag } from './useCopyToBag';

/** Gives a function that carries a reorder out, as far as nothing speaks against it. */
export function useExecuteReorder() {
  const copyToBag = useCopyToBag();

  return (step: ReorderStep, context: ReorderContext, details: ReorderDetails = {}) =>
    copyToBag({
      orderId: details.orderId ?? context.orderId,
      lineItemId: details.lineItemId ?? context.lineItemId,
      restaurantId: details.restaurantId ?? context.restaurantId,
      // A place found in the search brings its own address, or is none that we deliver to.
      deliveryOrderDetail:
        details.deliveryOrderDetail ?? (step === 'locationSearch' ? undefined : context.deliveryOrderDetail),
    });
}
