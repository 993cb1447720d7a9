/*
 * Connects the no-store layouts to the search actor. It reads the address from the context, picks
 * a layout by breakpoint and turns the two button presses into calls to the search helpers. The
 * layouts hold no search state of their own.
 */
import { useSelector } from '@xstate/react';

import { useLocationSearchHelpers } from '@/domain/locations/useLocationSearchHelpers';
import { useResponsive } from '@/plinth/theme';

import type { LocationSearchViewProps } from '../LocationSearchViewProps';
import { LocationSearchDeliveryResultWithoutNearbyStoreSM } from './LocationSearchDeliveryResultWithoutNearbyStoreSM';
import { LocationSearchDeliveryResultWithoutNearbyStoreXS } from './LocationSearchDeliveryResultWithoutNearbyStoreXS';

/** Nobody delivers to the address: the customer tries another, or picks the order up. */
export function LocationSearchDeliveryResultWithoutNearbyStore(
  props: Pick<LocationSearchViewProps, 'locationSearchActorRef'>,
) {
  const { isXS } = useResponsive().currentBreakpoint;
  // The optional chaining yields undefined once the delivery location is cleared, which
  // NoStoreProps allows.
  const address = useSelector(props.locationSearchActorRef, ({ context }) => context.deliveryLocation?.address);
  const { searchDeliveryAddresses, setLocationSearchType } = useLocationSearchHelpers(props);
  // Both components must keep accepting the same props, as they are rendered through this one
  // variable.
  const View = isXS
    ? LocationSearchDeliveryResultWithoutNearbyStoreXS
    : LocationSearchDeliveryResultWithoutNearbyStoreSM;
  return (
    <View
      address={address}
      onStartOver={() => searchDeliveryAddresses('')}
      onOrderPickup={() => setLocationSearchType('pickup')}
    />
  );
}
