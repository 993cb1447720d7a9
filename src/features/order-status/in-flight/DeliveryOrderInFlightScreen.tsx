import { useLocalSearchParams, useRouter } from 'expo-router';

import { useNavigateBack } from '@/domain/navigation/useNavigateBack';
import { TransparentModal } from '@/plinth/modals';

import { DeliveryOrderInFlightContent } from './DeliveryOrderInFlightContent';

/** Tells a guest whose delivery is on its way that no other can be ordered until it is there. */
export function DeliveryOrderInFlightScreen() {
  const router = useRouter();
  const navigateBack = useNavigateBack();
  const { orderId = '' } = useLocalSearchParams<{ orderId?: string }>();
  return (
    <TransparentModal testID="delivery-order-in-flight" size="medium" onClose={navigateBack}>
      <DeliveryOrderInFlightContent
        onClose={navigateBack}
        // The notice has done its work: the way back from the order leads past it.
        onOrderStatus={() => router.replace({ pathname: '/order-status/[orderId]', params: { orderId } })}
      />
    </TransparentModal>
  );
}
