import { useCancelReorder } from '@/domain/reorder/steps/useCancelReorder';
import { useChangeLocation } from '@/domain/reorder/steps/useChangeLocation';
import { useConflictReview } from '@/domain/reorder/steps/useConflictReview';
import { useReorderState } from '@/domain/reorder/useReorderState';
import { LoadingAnimation } from '@/plinth/loading';

import { ReorderIssue } from '../frame/ReorderIssue';
import { StepFrame } from '../frame/StepFrame';
import { useOpenedReorder } from '../frame/useOpenedReorder';
import { DeliveryLocationCard } from './DeliveryLocationCard';
import { getReorderPin } from './getReorderPin';
import { ReorderConfirmLocationContent } from './ReorderConfirmLocationContent';
import { ReorderLocationMap } from './ReorderLocationMap';
import { ReorderTitle } from './ReorderTitle';
import { RestaurantLocationCard } from './RestaurantLocationCard';
import { useReorderConfirmLocationData } from './useReorderConfirmLocationData';

/** The step that shows where the bag or the past order goes, and asks whether that is right. */
export function ReorderConfirmLocation() {
  const { reordering } = useReorderState();
  const { restaurantId, orderType, deliveryOrderDetail } = useOpenedReorder();
  const { fetching, restaurant, address } = useReorderConfirmLocationData({
    restaurantId,
    addressId: deliveryOrderDetail?.addressId,
  });
  const cancelReorder = useCancelReorder();
  const changeLocation = useChangeLocation();
  const reviewConflicts = useConflictReview();
  const close = () => cancelReorder({ dismissToBagMenu: true });

  if (fetching) {
    return (
      <StepFrame onClose={close}>
        <LoadingAnimation />
      </StepFrame>
    );
  }
  if (!restaurant) return <ReorderIssue />;
  const deliveryCard = address && <DeliveryLocationCard address={address} />;
  return (
    <StepFrame title={<ReorderTitle orderType={orderType} />} onClose={close}>
      <ReorderConfirmLocationContent
        orderType={orderType}
        map={<ReorderLocationMap pin={getReorderPin(restaurant, address)} />}
        card={orderType === 'delivery' ? deliveryCard : <RestaurantLocationCard restaurant={restaurant} />}
        isLoading={reordering}
        onClose={close}
        onContinue={() => reviewConflicts()}
        onMoreLocations={() => changeLocation()}
      />
    </StepFrame>
  );
}
