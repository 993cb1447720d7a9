import { useState } from 'react';
import { useIntl } from 'react-intl';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { Modal, ModalDialogue } from '@/plinth/modals';
import { HStack } from '@/plinth/stacks';
import { theme } from '@/plinth/theme';
import { liveActivities } from '@/services/live-activities/liveActivities';

import { useCancelOrderV2 } from './useCancelOrderV2';

/** Whether the dialog that confirms a cancellation is open. */
export function useOrderCancellationModal() {
  const { track } = useTelemetry();
  const [isOrderCancellationModalVisible, setIsVisible] = useState(false);
  return {
    isOrderCancellationModalVisible,
    showOrderCancellationModal() {
      setIsVisible(true);
      track('order_cancel.tapped');
    },
    hideOrderCancellationModal: () => setIsVisible(false),
  };
}

interface OrderCancellationModalProps {
  isVisible: boolean;
  orderId: string;
  restaurantId: string;
  /** Called when the order is canceled. The refund may still have failed. */
  onSuccess?: (orderId: string) => void;
  /** Called when the kitchen has to decide, which takes a while. */
  onAsyncCancelation?: (orderId: string) => void;
  /** Called when the answer got lost and the order doesn't appear as canceled. The guest can try again. */
  onOutcomeUnknown?: () => void;
  onRequestClose: () => void;
}

/** Asks whether the guest really wants to cancel an order, and cancels it. */
export function OrderCancellationModal({
  isVisible,
  orderId,
  restaurantId,
  onSuccess,
  onAsyncCancelation,
  onOutcomeUnknown,
  onRequestClose,
}: OrderCancellationModalProps) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const hasLiveActivities = useFeatureFlag('DEZO-3466-braze-live-activities-enabled');

  const finish = (report?: (orderId: string) => void) => () => {
    report?.(orderId);
    onRequestClose();
    if (hasLiveActivities) liveActivities.cancel(orderId);
  };
  const { cancelOrder, isCancellingOrder } = useCancelOrderV2({
    orderId,
    restaurantId,
    onSuccess: finish(onSuccess),
    onAsyncCancelation: finish(onAsyncCancelation),
    onError: onRequestClose,
    onOutcomeUnknown,
  });

  // The dialog can't be closed while the cancellation is running, since the guest has to learn its outcome.
  const close = () => {
    if (!isCancellingOrder) onRequestClose();
  };
  const confirm = () => {
    track('order_cancel.confirmed');
    void cancelOrder();
  };

  return (
    <ModalDialogue
      visible={isVisible}
      size="small"
      accessibilityLabel={formatMessage({
        id: 'orderCancellation.label',
        defaultMessage: 'Order cancelation modal',
      })}
      headline={formatMessage({ id: 'orderCancellation.heading', defaultMessage: 'Cancel your order?' })}
      body={formatMessage({
        id: 'orderCancellation.body',
        defaultMessage:
          "As long as your order hasn't been made, we’re able to refund and cancel your order. At this time, we are not able to reissue rewards applied to canceled orders. Do you want to proceed with the cancelation?",
      })}
      onRequestClose={close}
    >
      <Modal.Footer withoutTopBorder>
        <HStack role="none" itemsPerRow={2} gap={theme.spacing[4]}>
          <Button size="large" palette="secondary" disabled={isCancellingOrder} onPress={close}>
            {formatMessage({ id: 'orderCancellation.goBack', defaultMessage: 'Go back' })}
          </Button>
          <Button size="large" palette="caution" isLoading={isCancellingOrder} onPress={confirm}>
            {formatMessage({ id: 'orderCancellation.confirm', defaultMessage: 'Cancel order' })}
          </Button>
        </HStack>
      </Modal.Footer>
    </ModalDialogue>
  );
}
