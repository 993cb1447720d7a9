/*
 * Puts the location search in a modal as a step of the reorder. The search gets the step's close
 * and back actions, and during a running reorder also the place that the guest last dealt with.
 * Closing the modal or the search cancels the reorder.
 */
import { useIntl } from 'react-intl';

import { useCancelReorder } from '@/domain/reorder/steps/endReorder';
import { useNavigationActions } from '@/domain/reorder/steps/useNavigationActions';
import { useReorderState } from '@/domain/reorder/useReorderState';
import { LocationSearch } from '@/features/locations/LocationSearch';
import { useResponsive } from '@/plinth/theme';
import { TransparentModal } from '@/ui/modal/TransparentModal';

import { StepArea } from '../frame/StepArea';
import { useForgottenReorder } from '../frame/useOpenedReorder';
import { reorderMessages } from '../reorderMessages';

/** The step in which the guest looks for another place. */
export function ReorderChangeLocation() {
  const { formatMessage } = useIntl();
  const isForgotten = useForgottenReorder();
  const { isXS } = useResponsive().currentBreakpoint;
  const { reordering, restaurantSlug, deliveryOrderDetail } = useReorderState();
  const { onBack } = useNavigationActions();
  const cancelReorder = useCancelReorder();
  // The wrapper keeps arguments of the close callbacks, such as a press event, from being passed
  // on as options.
  const close = () => cancelReorder();
  const label = formatMessage(reorderMessages.reorderChangeLocation);
  // When no reorder is running this is false, and spreading false adds no props. A null address ID
  // becomes undefined, as if the prop were left out.
  const interactedLocation = reordering && {
    interactedLocationRestaurantSlug: restaurantSlug,
    interactedLocationDeliveryAddressId: deliveryOrderDetail?.addressId ?? undefined,
  };
  if (isForgotten) return null;
  // On phones the modal has no label of its own and doesn't animate; the step area carries the
  // label at every size.
  return (
    <TransparentModal
      testID="reorder-change-location"
      accessibilityLabel={isXS ? undefined : label}
      size="large"
      offset="10%"
      disableAnimation={isXS}
      onClose={close}
    >
      <StepArea label={label}>
        <LocationSearch isInsideModal withNavHeader onNavClose={close} onBack={onBack} {...interactedLocation} />
      </StepArea>
    </TransparentModal>
  );
}
