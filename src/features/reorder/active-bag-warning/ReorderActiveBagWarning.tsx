/*
 * Asks a guest who starts a reorder while the bag has dishes what to do, and passes the answer on
 * to the next step. Going back ends the reorder with the present cart, while a new order goes on
 * to the location step. Which location step that is depends on whether the past order's delivery
 * address still exists, so the address is looked up as soon as the step is shown.
 */
import { useIntl } from 'react-intl';

import { useCart } from '@/domain/cart/useCart';
import { useCancelReorder, useFinishReorder } from '@/domain/reorder/steps/endReorder';
import { useChangeLocation, useConfirmLocation } from '@/domain/reorder/steps/openStep';
import { useReorderState } from '@/domain/reorder/useReorderState';
import { useReorderTelemetry } from '@/domain/reorder/useReorderTelemetry';
import { IllusEmployeeBag } from '@/plinth/illustrations';
import { ModalBodyText } from '@/plinth/modals';

import { useReorderDeliveryAddressQuery } from '../confirm-location/ReorderLocation.generated';
import { IllustratedStep } from '../frame/IllustratedStep';
import { useForgottenReorder } from '../frame/useOpenedReorder';
import { reorderMessages } from '../reorderMessages';

/** The step that asks a guest with a full bag whether to order anew. */
export function ReorderActiveBagWarning() {
  const { formatMessage } = useIntl();
  const isForgotten = useForgottenReorder();
  const { previousEvent } = useReorderState();
  const addressId = previousEvent.deliveryOrderDetail?.addressId;
  // Without an address ID the query is paused, so the fallback variable is never sent. A cached
  // answer can arrive first and be replaced by the one from the network.
  const [{ data: saved }] = useReorderDeliveryAddressQuery({
    variables: { addressId: addressId ?? '' },
    // The cache keeps deleted addresses.
    requestPolicy: 'cache-and-network',
    pause: !addressId,
  });
  const { cart } = useCart();
  const { newOrderTelemetry, returnToBagTelemetry } = useReorderTelemetry();
  const changeLocation = useChangeLocation();
  const confirmLocation = useConfirmLocation();
  const finishReorder = useFinishReorder();
  const cancelReorder = useCancelReorder();

  // Telemetry is sent first, before the step ends. Closing the step runs this too, so it counts as
  // going back to the bag.
  const returnToBag = () => {
    returnToBagTelemetry();
    finishReorder(cart);
  };
  // Only an explicit null means that the address is gone. While the answer is still loading, or
  // for an order without an address, the value is undefined and the guest confirms the past
  // location.
  const startNewOrder = () => {
    newOrderTelemetry();
    // The past order may have gone to an address that is deleted by now.
    if (saved?.address === null) changeLocation();
    else confirmLocation(previousEvent);
  };

  // This check has to stay below the hooks, which must run on every render.
  if (isForgotten) return null;
  // Close and dismiss differ: close returns to the bag, dismiss cancels the reorder.
  return (
    <IllustratedStep
      testID="reorder-active-bag-warning"
      illustration={IllusEmployeeBag}
      headline={formatMessage(reorderMessages.reorderActiveBagWarningHeadline)}
      actions={[
        {
          label: formatMessage(reorderMessages.reorderActiveBagWarningReturnToBag),
          testID: 'reorder.active-bag-warning.return-to-bag',
          onPress: returnToBag,
        },
        {
          label: formatMessage(reorderMessages.reorderActiveBagWarningNewOrder),
          testID: 'reorder.active-bag-warning.new-order',
          onPress: startNewOrder,
        },
      ]}
      onClose={returnToBag}
      closeHint={formatMessage(reorderMessages.reorderActiveBagWarningCloseA11yHint)}
      onDismiss={() => cancelReorder()}
    >
      <ModalBodyText>{formatMessage(reorderMessages.reorderActiveBagWarningMessage)}</ModalBodyText>
    </IllustratedStep>
  );
}
