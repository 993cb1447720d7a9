import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { type RequestPolicy, useClient } from 'urql';

import { useIsLoggedIn } from '@/domain/session/authState';
import { askNetworkInTime, LONGEST_CHECK_MS, readCache } from '@/order-api/requests';

import {
  InFlightDeliveryOrderDocument,
  type InFlightDeliveryOrderQuery,
  useInFlightDeliveryOrderQuery,
} from './InFlightDeliveryOrder.generated';

interface Options {
  pause?: boolean;
  requestPolicy?: RequestPolicy;
}

/** While a delivery is on its way, the customer can't order another one. A notice leads to that order instead. */
export function useDeliveryOrderInFlight({ pause = false, requestPolicy = 'cache-and-network' }: Options = {}) {
  const router = useRouter();
  const isLoggedIn = useIsLoggedIn();
  // A screen that is being opened in the background doesn't ask yet: the answer would reach the screen below, whose
  // update begins the opening anew, which would ask again, without an end.
  const [isShown, setIsShown] = useState(false);
  useEffect(() => setIsShown(true), []);
  const [{ data }] = useInFlightDeliveryOrderQuery({
    requestPolicy: isShown ? requestPolicy : 'cache-only',
    pause: pause || !isLoggedIn,
  });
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

/**
 * Gives a function that finds the id of the delivery on its way. It looks only when asked: a menu has a card for each
 * dish. Mostly the cache knows, as the screens ask when they open.
 */
export function useFindDeliveryInFlight(): () => Promise<string | undefined> {
  const client = useClient();
  const isLoggedIn = useIsLoggedIn();

  return async () => {
    if (!isLoggedIn) return undefined;
    const question = { limitMs: LONGEST_CHECK_MS };
    const known =
      (await readCache<InFlightDeliveryOrderQuery>(client, InFlightDeliveryOrderDocument)) ??
      (await askNetworkInTime<InFlightDeliveryOrderQuery>(client, InFlightDeliveryOrderDocument, question)).data;
    return known?.inFlightDeliveryOrder?.id;
  };
}

/** Gives a function that opens the notice of the delivery on its way, if there is one. */
export function useOpenDeliveryInFlight(): () => Promise<boolean> {
  const router = useRouter();
  const findDeliveryInFlight = useFindDeliveryInFlight();

  return async () => {
    const orderId = await findDeliveryInFlight();
    if (orderId) router.navigate({ pathname: '/delivery-order-in-flight', params: { orderId } });
    return orderId !== undefined;
  };
}
