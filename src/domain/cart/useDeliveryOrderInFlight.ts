import { useRouter } from 'expo-router';
import type { RequestPolicy } from 'urql';

import { useIsLoggedIn } from '@/domain/session/authState';

import { useInFlightDeliveryOrderQuery } from './InFlightDeliveryOrder.generated';

interface Options {
  pause?: boolean;
  requestPolicy?: RequestPolicy;
}

/** While a delivery is on its way, the customer can't order another one. A notice leads to that order instead. */
export function useDeliveryOrderInFlight({ pause = false, requestPolicy = 'cache-and-network' }: Options = {}) {
  const router = useRouter();
  const isLoggedIn = useIsLoggedIn();
  const [{ data }] = useInFlightDeliveryOrderQuery({ requestPolicy, pause: pause || !isLoggedIn });
  // A paused query keeps its last answer, even after the customer has signed out.
  const inFlightDeliveryOrderId = isLoggedIn ? data?.inFlightDeliveryOrder?.id : undefined;

  return {
    inFlightDeliveryOrderId,
    navigateToDeliveryOrderInFlightScreen() {
      if (!inFlightDeliveryOrderId) return;
      router.navigate({ pathname: '/delivery-order-in-flight', params: { orderId: inFlightDeliveryOrderId } });
    },
  };
}
