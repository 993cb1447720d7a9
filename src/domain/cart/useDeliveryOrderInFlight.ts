import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { type RequestPolicy, useClient } from 'urql';

import { useCheckIfStillHere } from '@/device/useCheckIfStillHere';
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
    navigateToDeliveryOrderInFlightScreen(orderId = inFlightDeliveryOrderId) {
      if (orderId) router.navigate({ pathname: '/delivery-order-in-flight', params: { orderId } });
    },
  };
}

/**
 * Gives a function that finds the id of the delivery on its way. It looks only when asked: a menu has a card for each
 * dish. Mostly the cache knows that there is none, as the screens ask when they open. One that it names may have arrived.
 */
export function useFindDeliveryInFlight(): () => Promise<string | undefined> {
  const client = useClient();
  const isLoggedIn = useIsLoggedIn();

  return async () => {
    if (!isLoggedIn) return undefined;
    const question = { limitMs: LONGEST_CHECK_MS };
    const document = InFlightDeliveryOrderDocument;
    const known = await readCache<InFlightDeliveryOrderQuery>(client, document);
    if (known && !known.inFlightDeliveryOrder) return undefined;
    const { data = known } = await askNetworkInTime<InFlightDeliveryOrderQuery>(client, document, question);
    return data?.inFlightDeliveryOrder?.id;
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

/**
 * Gives a function that lets the guest go on to a menu or a dish for delivery, or opens the notice instead. It asks only
 * when the cache names a delivery, and a guest who has gone elsewhere meanwhile stays there.
 */
export function useGoOnToDelivery(): (goOn: () => void) => Promise<void> {
  const checkIfStillHere = useCheckIfStillHere();
  const findDeliveryInFlight = useFindDeliveryInFlight();
  const { inFlightDeliveryOrderId, navigateToDeliveryOrderInFlightScreen } = useDeliveryOrderInFlight({
    requestPolicy: 'cache-only',
  });

  return async (goOn) => {
    if (!inFlightDeliveryOrderId) return goOn();
    const orderId = await findDeliveryInFlight();
    if (!checkIfStillHere()) return;
    if (orderId) navigateToDeliveryOrderInFlightScreen(orderId);
    else goOn();
  };
}
