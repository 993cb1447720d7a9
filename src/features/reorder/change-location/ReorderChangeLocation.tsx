import { Suspense } from 'react';
import { useIntl } from 'react-intl';

import { useCancelReorder } from '@/domain/reorder/steps/useCancelReorder';
import { useReorderState } from '@/domain/reorder/useReorderState';
import { LoadingAnimation } from '@/plinth/loading';
import { useResponsive } from '@/plinth/theme';

import { StepArea } from '../frame/StepArea';
import { TransparentModal } from '../frame/TransparentModal';
import { reorderMessages } from '../reorderMessages';
import { LateLocationSearch } from './LateLocationSearch';

/** The step in which the guest looks for another place. */
export function ReorderChangeLocation() {
  const { formatMessage } = useIntl();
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
      <StepArea label={formatMessage(reorderMessages.reorderChangeLocation)}>
        <Suspense fallback={<LoadingAnimation />}>
          <LateLocationSearch isInsideModal withNavHeader onNavClose={close} {...interactedLocation} />
        </Suspense>
      </StepArea>
    </TransparentModal>
  );
}
