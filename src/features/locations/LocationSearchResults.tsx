import { shallowEqual, useSelector } from '@xstate/react';
import { type MessageDescriptor, useIntl } from 'react-intl';

import { useCustomer } from '@/domain/customer/customer';
import { checkIfDoor, type LocationResult } from '@/domain/locations/LocationResult';
import { LOCATION_SEARCH_MACHINE_MINIMAL_CHARACTERS_FOR_SEARCH } from '@/domain/locations/machine/constants';
import type { LocationSearchActorRef, LocationSearchSnapshot } from '@/domain/locations/machine/locationSearchMachine';
import { useLocationSearchFlags } from '@/domain/locations/useLocationSearchFlags';
import { usePredictions } from '@/domain/locations/usePredictions';
import { IllusDelivery_1, IllusEmpty_1, IllusLocation } from '@/plinth/illustrations';
import type { ImageSource } from '@/plinth/images';
import { useResponsive } from '@/plinth/theme';

import {
  LocationSearchDeliveryResultWithoutNearbyStore,
  PredictedAddresses,
  SavedAddresses,
} from './DeliveryAddresses';
import type { InteractedLocation } from './LocationResultsCard';
import { LocationResultsListInfoMessage } from './LocationResultsListInfoMessage';
import { LocationResultsListsContainer, LocationResultsListsV2 } from './LocationResultsListsV2';
import { LocationSearchPredictionsList } from './LocationSearchPredictionsList';

interface SearchProps {
  locationSearchActorRef: LocationSearchActorRef;
}

interface LocationSearchResultsProps extends SearchProps, InteractedLocation {
  /** Whether the content at the bottom keeps its distance from the system's bar on phones. */
  withSafeAreaInsets?: boolean;
}

/** The search's current content: results, suggestions, or a hint. */
export function LocationSearchResults({ withSafeAreaInsets, ...props }: LocationSearchResultsProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const outcome = useSearchOutcome(props);
  switch (outcome) {
    case 'nothing':
      return null;
    case 'recent-and-nearby':
    case 'results': {
      const isStart = outcome === 'recent-and-nearby';
      const variation = isStart ? outcome : 'standard';
      return (
        <LocationResultsListsContainer key={outcome}>
          {isXS ? (
            <LocationResultsListsV2.XS
              {...props}
              variation={variation}
              isExpandedByDefault={isStart}
              withSafeAreaInsets={withSafeAreaInsets}
            />
          ) : (
            <LocationResultsListsV2.SM {...props} variation={variation} />
          )}
        </LocationResultsListsContainer>
      );
    }
    case 'suggestions':
      return <LocationSearchPredictionsList {...props} />;
    case 'saved-addresses':
      return <SavedAddresses {...props} />;
    case 'predictions':
      return <PredictedAddresses {...props} />;
    case 'no-store':
      return <LocationSearchDeliveryResultWithoutNearbyStore {...props} />;
    default: {
      const { illustration, label, title, text, isAnswer } = hints[outcome];
      return (
        <LocationResultsListInfoMessage
          illustration={illustration}
          illustrationAriaLabel={label && formatMessage(label)}
          title={title && formatMessage(title)}
          text={text && formatMessage(text)}
          isAnswer={isAnswer}
        />
      );
    }
  }
}

type HintName = 'start-locations' | 'no-locations' | 'no-predictions' | 'start' | 'invalid-address';

interface Hint {
  illustration: ImageSource;
  label?: MessageDescriptor;
  title?: MessageDescriptor;
  text?: MessageDescriptor;
  isAnswer?: boolean;
}

/** The hints that are shown when there is nothing to choose from. */
const hints: Record<HintName, Hint> = {
  'start-locations': {
    illustration: IllusLocation,
    label: { id: 'BLnf7h', defaultMessage: 'Ostrel customer with the location pin' },
    text: { id: '3lI8JU', defaultMessage: 'Enter an address above to get started.' },
  },
  'no-locations': {
    illustration: IllusEmpty_1,
    label: { id: 'SfDdR+', defaultMessage: 'Seedless pea pod' },
    title: { id: 'HCRTD/', defaultMessage: "Oops, we couldn't find any Ostrel locations. Try another search" },
    isAnswer: true,
  },
  'no-predictions': {
    illustration: IllusEmpty_1,
    title: { id: 'fDgbQF', defaultMessage: "Oh no! We couldn't find any locations." },
    text: { id: 'VtDB6M', defaultMessage: 'Try another search' },
    isAnswer: true,
  },
  start: {
    illustration: IllusDelivery_1,
    text: { id: 'Zw2FwV', defaultMessage: 'Enter an address above to get started.' },
  },
  'invalid-address': {
    illustration: IllusEmpty_1,
    title: { id: 'orfDsy', defaultMessage: 'Sorry, the address you provided is not valid.' },
    text: {
      id: '/j6Ynr',
      defaultMessage: 'Please make sure to include the complete street address, including the zip code',
    },
    isAnswer: true,
  },
};

const pickFound = ({ context }: LocationSearchSnapshot) => ({
  channel: context.locationSearchType,
  text: context.deliverySearchString,
  predictionsCount: context.deliveryAddressPredictions.length,
  deliveryLocation: context.deliveryLocation,
  locations: context.locations,
});

function useSearchOutcome(props: SearchProps) {
  const flags = useLocationSearchFlags(props);
  const { shouldRenderPredictions } = usePredictions(props);
  const savedAddressesCount = useCustomer().customer.addresses?.length ?? 0;
  const found = useSelector(props.locationSearchActorRef, pickFound, shallowEqual);
  const { channel, deliveryLocation, locations } = found;

  const isDelivery = channel === 'delivery';
  const outcome = isDelivery
    ? chooseDeliveryOutcome({ ...flags, ...found, savedAddressesCount })
    : chooseLocationsOutcome({ ...flags, shouldRenderPredictions, foundCount: countLocations(locations) });
  const hasResults = isDelivery ? deliveryLocation : locations?.[channel === 'outpost' ? 'outpost' : 'pickup'].length;
  return outcome === 'results' && !flags.isLoadingLocations && !hasResults ? 'nothing' : outcome;
}

const countLocations = (locations: LocationSearchSnapshot['context']['locations']) =>
  locations && locations.pickup.length + locations.outpost.length;

interface LocationsSearch {
  /** Whether the search is in the state of suggestions. There may be none for the text. */
  shouldRenderPredictions: boolean;
  isLoadingLocations: boolean;
  isLoadingRecentAndNearbyLocations: boolean;
  shouldRenderRecentAndNearbyLocations: boolean;
  /** Whether the request has failed. A notice tells the customer. */
  hasFailedToLoadPredictions: boolean;
  /** The number of results on all channels; undefined before the first search. */
  foundCount: number | undefined;
}

/** Chooses the content for restaurants and outposts. Suggestions for a typed text come before nearby places. */
export function chooseLocationsOutcome(search: LocationsSearch) {
  if (search.shouldRenderPredictions) return 'suggestions';
  if (search.isLoadingLocations) return 'results';
  if (search.hasFailedToLoadPredictions && search.isLoadingRecentAndNearbyLocations) return 'nothing';
  if (search.shouldRenderRecentAndNearbyLocations) return 'recent-and-nearby';
  if (search.foundCount === undefined) return search.hasFailedToLoadPredictions ? 'nothing' : 'start-locations';
  return search.foundCount > 0 ? 'results' : 'no-locations';
}

interface DeliverySearch {
  text: string;
  savedAddressesCount: number;
  predictionsCount: number;
  deliveryLocation?: Pick<LocationResult, 'zipCode' | 'restaurantSlug' | 'isStreetIncomplete' | 'addressId'>;
  isLoadingLocations: boolean;
  isLoadingPredictions: boolean;
  /** Whether the request has failed. Then the app can't tell whether there is an address for the text. */
  hasFailedToLoadPredictions: boolean;
}

type DeliveryOutcome =
  | 'saved-addresses'
  | 'predictions'
  | 'no-predictions'
  | 'start'
  | 'invalid-address'
  | 'no-store'
  /** Also covers the empty list while the first suggestions load. */
  | 'results';

/** Chooses the content for the search by delivery address. The first case that applies counts. */
export function chooseDeliveryOutcome(search: DeliverySearch): DeliveryOutcome {
  const { deliveryLocation } = search;
  if (!search.isLoadingLocations && !deliveryLocation) {
    const isTyped = search.text.length >= LOCATION_SEARCH_MACHINE_MINIMAL_CHARACTERS_FOR_SEARCH;
    const isAnswered = !search.isLoadingPredictions && !search.hasFailedToLoadPredictions;
    if (!isTyped && search.savedAddressesCount > 0) return 'saved-addresses';
    if (isTyped && search.predictionsCount > 0) return 'predictions';
    if (isAnswered) return isTyped ? 'no-predictions' : 'start';
  }
  if (deliveryLocation && !(deliveryLocation.zipCode && checkIfDoor(deliveryLocation))) return 'invalid-address';
  if (deliveryLocation && !deliveryLocation.restaurantSlug) return 'no-store';
  return 'results';
}
