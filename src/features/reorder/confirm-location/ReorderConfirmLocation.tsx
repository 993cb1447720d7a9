import { useIntl } from 'react-intl';

import { useCancelReorder } from '@/domain/reorder/steps/useCancelReorder';
import { useChangeLocation } from '@/domain/reorder/steps/useChangeLocation';
import { useConflictReview } from '@/domain/reorder/steps/useConflictReview';
import { useReorderState } from '@/domain/reorder/useReorderState';
import { LoadingAnimation } from '@/plinth/loading';

import { ReorderIssue } from '../frame/ReorderIssue';
import { StepFrame } from '../frame/StepFrame';
import { useOpenedReorder } from '../frame/useOpenedReorder';
import { reorderMessages } from '../reorderMessages';
import { DeliveryLocationCard } from './DeliveryLocationCard';
import { getReorderPin } from './getReorderPin';
import { ReorderConfirmLocationContent } from './ReorderConfirmLocationContent';
import { ReorderLocationMap } from './ReorderLocationMap';
import { ReorderTitle } from './ReorderTitle';
import { RestaurantLocationCard } from './RestaurantLocationCard';
import { useReorderConfirmLocationData } from './useReorderConfirmLocationData';

/** The step that shows where the bag or the past order goes, and asks whether that is right. */
export function ReorderConfirmLocation() {
  const { formatMessage } = useIntl();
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

  if (!restaurant && !fetching) return <ReorderIssue />;
  const deliveryCard = address && <DeliveryLocationCard address={address} />;
  return (
    <StepFrame
      label={formatMessage(reorderMessages.reorderConfirmLocation, { channel: orderType })}
      title={<ReorderTitle orderType={orderType} />}
      onClose={close}
    >
      {restaurant ? (
        <ReorderConfirmLocationContent
          orderType={orderType}
          map={<ReorderLocationMap pin={getReorderPin(restaurant, address)} />}
          card={orderType === 'delivery' ? deliveryCard : <RestaurantLocationCard restaurant={restaurant} />}
          isLoading={reordering}
          onClose={close}
          onContinue={() => reviewConflicts()}
          onMoreLocations={() => changeLocation()}
        />
      ) : (
        <LoadingAnimation />
      )}
    </StepFrame>
  );
}
