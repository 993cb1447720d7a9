import { useState } from 'react';

import { useTelemetry } from '@/domain/telemetry/telemetry';

/** Whether the guest is being asked if they really want to cancel an order. */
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
