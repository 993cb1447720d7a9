import { lazy, Suspense } from 'react';

import { useCancelReorder } from '@/domain/reorder/steps/useCancelReorder';
import { useReorderState } from '@/domain/reorder/useReorderState';
import { LoadingAnimation } from '@/plinth/loading';
import { useResponsive } from '@/plinth/theme';

import { TransparentModal } from '../frame/TransparentModal';

const LocationSearch = lazy(async () => ({
  default: (await import('@/features/locations/LocationSearch')).LocationSearch,
}));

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
        <LocationSearch isInsideModal withNavHeader onNavClose={close} {...interactedLocation} />
      </Suspense>
    </TransparentModal>
  );
}
