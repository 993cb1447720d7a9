import { useSelector } from '@xstate/react';
import { useIntl } from 'react-intl';

import { useLocationSearchFlags } from '@/domain/locations/useLocationSearchFlags';
import { useLocationSearchHelpers } from '@/domain/locations/useLocationSearchHelpers';

import type { LocationSearchViewProps } from '../LocationSearchViewProps';
import { LocationSearchField } from './LocationSearchField';
import { messages } from './messages';
import { useTypedAddress } from './useTypedAddress';

type Props = Pick<LocationSearchViewProps, 'locationSearchActorRef'>;

/** Asks for the address to deliver to, or for what a restaurant or an outpost is called or near to. */
export function LocationSearchFieldForSearchType({ locationSearchActorRef: search }: Props) {
  const { formatMessage } = useIntl();
  const isDelivery = useSelector(search, ({ context }) => context.locationSearchType === 'delivery');
  const searchString = useSelector(search, ({ context }) => context.searchString);
  const address = useTypedAddress(useSelector(search, ({ context }) => context.deliverySearchString));
  const { isLoadingLocations } = useLocationSearchFlags({ locationSearchActorRef: search });
  const { searchDeliveryAddresses, showRecentAndNearbyLocations } = useLocationSearchHelpers({
    locationSearchActorRef: search,
  });

  // Each has a field of its own: what was typed into one must not stay in the other.
  return isDelivery ? (
    <LocationSearchField
      key="delivery"
      value={address.text}
      placeholder={formatMessage(messages.enterAddress)}
      isDisabled={isLoadingLocations}
      onChangeText={(text) => {
        address.remember(text);
        searchDeliveryAddresses(text);
      }}
    />
  ) : (
    <LocationSearchField
      key="locations"
      value={searchString}
      placeholder={formatMessage(messages.search)}
      isDisabled={isLoadingLocations}
      enterKeyHint="done"
      dataDetectorTypes="address"
      onChangeText={(text) => search.send({ type: 'SEARCH_FOR_PREDICTIONS', searchString: text })}
      onClear={showRecentAndNearbyLocations}
    />
  );
}
