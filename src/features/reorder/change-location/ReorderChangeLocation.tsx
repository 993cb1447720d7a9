import { Suspense } from 'react';

import { useCancelReorder } from '@/domain/reorder/steps/useCancelReorder';
import { useReorderState } from '@/domain/reorder/useReorderState';
import { LoadingAnimation } from '@/plinth/loading';
import { useResponsive } from '@/plinth/theme';

import { TransparentModal } from '../frame/TransparentModal';
import { LateLocationSearch } from './LateLocationSearch';

/** The step in which the guest looks for another place. */
export function ReorderChangeLocation() {
  const { isXS } = useResponsive().currentBreakpoint;
  const { reordering, restaurantSlug, deliveryOrderDetail } = useReorderState();
  const cancelReorder = useCancelReorder();
  const close = () => cancelReorder();
  const interactedLocation = reordering && {
    interactedLocationRestaurantSlug: restaurantSlug,
    interactedLocationDeliveryAddressId: deliveryOrderDetail?.addressId ?? undefined,
  };
  return (
    <TransparentModal
      testID="reorder-change-location"
      size="large"
      offset="10%"
      disableAnimation={isXS}
      onClose={close}
    >
      <Suspense fallback={<LoadingAnimation />}>
        <LateLocationSearch isInsideModal withNavHeader onNavClose={close} {...interactedLocation} />
      </Suspense>
    </TransparentModal>
  );
}
