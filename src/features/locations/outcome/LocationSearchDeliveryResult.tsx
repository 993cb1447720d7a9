import { useSelector } from '@xstate/react';
import { useIntl } from 'react-intl';

import { useIsRadarUsed } from '@/domain/addresses/useIsRadarUsed';
import { useCustomer } from '@/domain/customer/useCustomer';
import { convertToAddressDetails } from '@/domain/locations/delivery/convertToAddressDetails';
import { useLocationSearchFlags } from '@/domain/locations/useLocationSearchFlags';
import { useLocationSearchHelpers } from '@/domain/locations/useLocationSearchHelpers';

import { LocationResultsListInfoMessage } from '../predictions/LocationResultsListInfoMessage';
import { LocationSearchAddressesList } from '../predictions/LocationSearchAddressesList';
import { LocationSearchPredictionAddressesList } from '../predictions/LocationSearchPredictionAddressesList';
import { chooseDeliveryOutcome } from './chooseDeliveryOutcome';
import { deliveryHints } from './deliveryHints';
import { LocationResults } from './LocationResults';
import { LocationSearchDeliveryResultWithoutNearbyStore } from './LocationSearchDeliveryResultWithoutNearbyStore';
import type { OutcomeProps } from './OutcomeProps';
import { RadarPredictionAddressesList } from './RadarPredictionAddressesList';

/** What the search for a delivery address has come to. */
export function LocationSearchDeliveryResult(props: OutcomeProps) {
  const { locationSearchActorRef: search } = props;
  const { formatMessage } = useIntl();
  const isRadarUsed = useIsRadarUsed();
  const savedAddresses = useCustomer().customer.addresses?.map(convertToAddressDetails) ?? [];
  const text = useSelector(search, ({ context }) => context.deliverySearchString);
  const predictions = useSelector(search, ({ context }) => context.deliveryAddressPredictions);
  const deliveryLocation = useSelector(search, ({ context }) => context.deliveryLocation);
  const flags = useLocationSearchFlags(props);
  const helpers = useLocationSearchHelpers(props);

  const outcome = chooseDeliveryOutcome({
    ...flags,
    text,
    deliveryLocation,
    savedAddressesCount: savedAddresses.length,
    predictionsCount: predictions.length,
  });
  switch (outcome) {
    case 'results':
      return <LocationResults {...props} />;
    case 'no-store':
      return <LocationSearchDeliveryResultWithoutNearbyStore locationSearchActorRef={search} />;
    case 'saved-addresses':
      return <LocationSearchAddressesList addresses={savedAddresses} onPress={helpers.setDeliveryCustomerAddress} />;
    case 'predictions':
      return isRadarUsed ? (
        <RadarPredictionAddressesList addresses={predictions} onPress={helpers.setDeliveryPredictionDetails} />
      ) : (
        <LocationSearchPredictionAddressesList addresses={predictions} onPress={helpers.setDeliveryPredictionPlaceId} />
      );
    default: {
      const { illustration, title, text } = deliveryHints[outcome];
      return (
        <LocationResultsListInfoMessage
          illustration={illustration}
          title={title && formatMessage(title)}
          text={formatMessage(text)}
        />
      );
    }
  }
}
