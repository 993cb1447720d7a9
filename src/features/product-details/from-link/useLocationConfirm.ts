/*
 * Asks the server whether one restaurant sells a linked dish and moves the guest on by the answer.
 * A check started by handleLocationConfirm ends in one of three ways: a failure banner on this
 * screen, the dish itself, or the restaurant's menu with a notice. Each check puts its own object
 * into a ref, so an answer counts only while its check is the latest and the screen is still
 * mounted.
 */
import { useEffect, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { useClient } from 'urql';

import { useDeliveryOrderInFlight } from '@/domain/cart/useDeliveryOrderInFlight';
import { useNavigateToCustomization } from '@/domain/navigation/useNavigateToCustomization';
import { useNavigateToMenu } from '@/domain/navigation/useNavigateToMenu';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { useNoticeBannersStackContext, usePushWhenGone } from '@/plinth/notices';

import { ProductForRestaurantDocument, type ProductForRestaurantQuery } from './ProductForRestaurant.generated';

const messages = {
  unavailable: { id: '4MMtmX', defaultMessage: "We're sorry, this item is no longer available." },
  tryAgain: { id: 'H+maWh', defaultMessage: 'Something went wrong. Please try again in a few moments.' },
} as const;

/**
 * A fixed id lets the next check take away the banner that a failed one has left.
 */
const FAILURE_ID = 'order-product.check-failed';

interface ConfirmedLocation {
  baseProductSlug: string;
  restaurantId?: string;
  restaurantSlug?: string;
  /** Only for a delivery. */
  deliveryAddressId?: string;
}

/** The last step of a dish link. It opens the dish if the chosen restaurant sells it, else the restaurant's menu. */
export function useLocationConfirm({
  baseProductSlug,
  restaurantId = '',
  restaurantSlug,
  deliveryAddressId,
}: ConfirmedLocation) {
  const { formatMessage } = useIntl();
  const client = useClient();
  const { track } = useTelemetry();
  const { push, remove } = useNoticeBannersStackContext();
  const pushWhenGone = usePushWhenGone();
  const navigateToMenu = useNavigateToMenu();
  const navigateToCustomization = useNavigateToCustomization({ restaurantSlug, deliveryAddressId });
  // The dish and the menu read this answer from the cache.
  useDeliveryOrderInFlight();

  const [isFetchingProduct, setIsFetchingProduct] = useState(false);
  /** The latest check, the only one whose answer counts. It is cleared when the guest leaves. */
  const lastCheck = useRef<object>(undefined);
  useEffect(
    () => () => {
      lastCheck.current = undefined;
    },
    [],
  );

  async function handleLocationConfirm(): Promise<void> {
    // A new object equals nothing but itself, so it can mark this check. If the guest confirms
    // twice, the first answer finds the second object in the ref and is dropped.
    const check = {};
    lastCheck.current = check;
    setIsFetchingProduct(true);
    remove(FAILURE_ID);
    const { data, error } = await client.query<ProductForRestaurantQuery>(
      ProductForRestaurantDocument,
      { baseProductSlug, restaurantId },
      { requestPolicy: 'network-only' },
    );
    // This comes before any state change: a stale answer must not clear the loading state of a
    // newer check, nor navigate after the guest has left.
    if (lastCheck.current !== check) return;
    setIsFetchingProduct(false);

    // The query resolves with an error field instead of rejecting. An answer that lacks
    // productForRestaurant is not a failure: it leads to the menu below.
    if (error || !data) {
      push({ id: FAILURE_ID, palette: 'caution', text: formatMessage(messages.tryAgain) }, true);
    } else if (data.productForRestaurant) {
      track('deep-linking.continue_pdp_flow');
      navigateToCustomization(data.productForRestaurant);
    } else {
      pushWhenGone({ palette: 'caution', text: formatMessage(messages.unavailable) });
      const orderType = deliveryAddressId ? 'delivery' : 'pickup';
      navigateToMenu({ orderType, restaurantSlug, deliveryOrderDetail: { addressId: deliveryAddressId } });
    }
  }

  return { handleLocationConfirm, isFetchingProduct };
}
