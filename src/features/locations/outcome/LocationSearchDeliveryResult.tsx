/*
 * Reads the delivery side of the search actor, reduces it to one named outcome and renders the
 * view for that outcome. chooseDeliveryOutcome holds the whole decision as a pure function, while
 * LocationSearchDeliveryResult gathers its input through hooks and maps the answer to a component.
 * The lists and the no-store view report presses through the search helpers, which act on the same
 * actor. A changed selection then leads to a new outcome on the next render.
 */
import { useSelector } from '@xstate/react';
import type { ComponentProps, ReactNode } from 'react';
import { useIntl } from 'react-intl';

import { useIsRadarUsed } from '@/domain/addresses/useIsRadarUsed';
import { useCustomer } from '@/domain/customer/customer';
import { convertToAddressDetails } from '@/domain/locations/delivery/existingDeliveryAddress';
import type { AddressDetails, LocationResult } from '@/domain/locations/LocationResult';
import { LOCATION_SEARCH_MACHINE_MINIMAL_CHARACTERS_FOR_SEARCH } from '@/domain/locations/machine/constants';
import type { DeliveryAddressPrediction } from '@/domain/locations/predictionTexts';
import { useLocationSearchFlags } from '@/domain/locations/useLocationSearchFlags';
import { useLocationSearchHelpers } from '@/domain/locations/useLocationSearchHelpers';
import { AddressRows } from '@/features/addresses/location-rows/AddressRows';
import { Location } from '@/features/addresses/location-rows/Location';
import { Button } from '@/plinth/buttons';
import { IllusDelivery_1, IllusEmpty_1 } from '@/plinth/illustrations';
import { getSubstringsByPositions } from '@/plinth/links';
import { Modal } from '@/plinth/modals';
import { HStack } from '@/plinth/stacks';
import { theme, useResponsive } from '@/plinth/theme';

import { useMapCover } from '../content/mapCover';
import type { LocationSearchViewProps } from '../LocationSearchViewProps';
import { LocationResultsListInfoMessage } from '../predictions/LocationResultsListInfoMessage';
import { LocationResults } from './LocationResults';
import { LocationSearchDeliveryResultWithoutNearbyStoreSM } from './LocationSearchDeliveryResultWithoutNearbyStoreSM';
import { messages } from './messages';
import type { NoStoreProps, OutcomeProps } from './outcomeProps';

/** Where the search for a delivery address has nothing to choose from, it says what to do. */
const deliveryHints = {
  'no-predictions': {
    illustration: IllusEmpty_1,
    title: messages.noAddressTitle,
    text: messages.noAddressText,
  },
  start: { illustration: IllusDelivery_1, title: undefined, text: messages.startDelivery },
  'invalid-address': {
    illustration: IllusEmpty_1,
    title: messages.invalidAddressTitle,
    text: messages.invalidAddressText,
  },
} as const;

/** What the search for a delivery address has come to. */
export function LocationSearchDeliveryResult(props: OutcomeProps) {
  const { locationSearchActorRef: search } = props;
  const { formatMessage } = useIntl();
  const isRadarUsed = useIsRadarUsed();
  // A customer without an address list counts as having zero saved addresses.
  const savedAddresses = useCustomer().customer.addresses?.map(convertToAddressDetails) ?? [];
  // Separate selectors return single values, so a change elsewhere in the context does not by
  // itself render this component again.
  const text = useSelector(search, ({ context }) => context.deliverySearchString);
  const predictions = useSelector(search, ({ context }) => context.deliveryAddressPredictions);
  const deliveryLocation = useSelector(search, ({ context }) => context.deliveryLocation);
  const flags = useLocationSearchFlags(props);
  const helpers = useLocationSearchHelpers(props);

  // The flags supply the loading and failure fields; the fields after the spread would win over
  // equal names in it.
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
      // The two lists hand different things to their helpers: the second passes only the id of the
      // pressed suggestion, so each list must stay paired with its own helper.
      return isRadarUsed ? (
        <RadarPredictionAddressesList addresses={predictions} onPress={helpers.setDeliveryPredictionDetails} />
      ) : (
        <LocationSearchPredictionAddressesList addresses={predictions} onPress={helpers.setDeliveryPredictionPlaceId} />
      );
    // What remains here is 'no-predictions', 'start' and 'invalid-address', exactly the keys of
    // deliveryHints. A new outcome needs either its own case or an entry there.
    default: {
      // This text is the hint's message and shadows the typed search text above. The title is
      // undefined for 'start', so formatMessage must be skipped for it.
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

/** Radar's suggestions: their list fills a phone's screen, but knows of no map. */
function RadarPredictionAddressesList(props: ComponentProps<typeof Location.SearchPredictionAddressesList>) {
  // Hooks cannot be called conditionally, so this small wrapper exists to run the map cover only
  // while the list is rendered.
  useMapCover();
  return <Location.SearchPredictionAddressesList {...props} />;
}

interface LocationSearchAddressesListProps {
  addresses: readonly AddressDetails[];
  /**
   * Receives the whole address, not just its id.
   */
  onPress: (address: AddressDetails) => void;
}

/** The customer's saved addresses. */
export function LocationSearchAddressesList({ addresses, onPress }: LocationSearchAddressesListProps) {
  return (
    <DeliveryAddressesList>
      {addresses.map((address) => (
        <Location.SearchAddress
          key={address.addressId}
          name={address.name}
          address={address.formattedAddress}
          onPress={() => onPress(address)}
        />
      ))}
    </DeliveryAddressesList>
  );
}

/** Nobody delivers to the address: the customer tries another, or picks the order up. */
export function LocationSearchDeliveryResultWithoutNearbyStore(
  props: Pick<LocationSearchViewProps, 'locationSearchActorRef'>,
) {
  const { isXS } = useResponsive().currentBreakpoint;
  // Selects only the address string, which is undefined as long as no delivery location is set.
  const address = useSelector(props.locationSearchActorRef, ({ context }) => context.deliveryLocation?.address);
  const { searchDeliveryAddresses, setLocationSearchType } = useLocationSearchHelpers(props);
  // The variable holds a component type, so crossing the breakpoint unmounts one layout and mounts
  // the other. Both take the same NoStoreProps and can be swapped freely.
  const View = isXS
    ? LocationSearchDeliveryResultWithoutNearbyStoreXS
    : LocationSearchDeliveryResultWithoutNearbyStoreSM;
  // Neither layout knows the search actor; these two callbacks are their only way back into the
  // search.
  return (
    <View
      address={address}
      onStartOver={() => searchDeliveryAddresses('')}
      onOrderPickup={() => setLocationSearchType('pickup')}
    />
  );
}

interface LocationSearchPredictionAddressesListProps {
  addresses: readonly DeliveryAddressPrediction[];
  /** With the id of the suggested place. */
  onPress: (id: string) => void;
}

/** The addresses that a typed text may mean. */
export function LocationSearchPredictionAddressesList({
  addresses,
  onPress,
}: LocationSearchPredictionAddressesListProps) {
  // Suggestions may come without matched substrings, hence the empty default. The positions are
  // applied to the address, not to the name.
  return (
    <DeliveryAddressesList>
      {addresses.map(({ id, name, address, matchedSubstrings = [] }) => (
        <Location.SearchAddress
          key={id}
          name={name}
          address={address}
          highlights={getSubstringsByPositions(address, matchedSubstrings)}
          onPress={() => onPress(id)}
        />
      ))}
    </DeliveryAddressesList>
  );
}

/** Only its two buttons lead on: without another address there is nothing to go back to. */
export function LocationSearchDeliveryResultWithoutNearbyStoreXS({
  address,
  onStartOver,
  onOrderPickup,
}: NoStoreProps) {
  const { formatMessage } = useIntl();
  // Serves as both the visible headline and the modal's accessibility label, so the two cannot
  // drift apart.
  const headline = formatMessage(messages.noStoreHeadline);
  // The modal is always visible while mounted and gets no close handler. It disappears when a
  // button changes the search and the parent renders another outcome.
  return (
    <Modal visible animationType="fade" accessibilityLabel={headline}>
      <Modal.Headline style={{ marginTop: theme.spacing[6] }}>{headline}</Modal.Headline>
      <Modal.BodyText>{address}</Modal.BodyText>
      <Modal.Footer withoutTopBorder>
        <HStack role="none" itemsPerRow={2} gap={theme.spacing[4]}>
          <Button size="large" palette="secondary" onPress={onStartOver}>
            {formatMessage(messages.noStoreClose)}
          </Button>
          <Button size="large" onPress={onOrderPickup}>
            {formatMessage(messages.noStorePickup)}
          </Button>
        </HStack>
      </Modal.Footer>
    </Modal>
  );
}

/**
 * Plain values and counts instead of hooks or the actor, so the choice depends on nothing but its
 * argument. Only the four location fields that the checks read are required.
 */
interface DeliverySearch {
  text: string;
  savedAddressesCount: number;
  predictionsCount: number;
  deliveryLocation?: Pick<LocationResult, 'zipCode' | 'restaurantSlug' | 'isStreetIncomplete' | 'addressId'>;
  isLoadingLocations: boolean;
  isLoadingPredictions: boolean;
  /** Nobody knows then whether there is an address for the text. */
  hasFailedToLoadPredictions: boolean;
}

/**
 * The outcomes exclude each other. LocationSearchDeliveryResult has a case of its own for four of
 * them and looks up the other three in deliveryHints.
 */
type DeliveryOutcome =
  | 'saved-addresses'
  | 'predictions'
  | 'no-predictions'
  | 'start'
  | 'invalid-address'
  | 'no-store'
  /** Also an empty area, while the first suggestions are on their way. */
  | 'results';

/** What the search for a delivery address has come to. The first that applies counts. */
export function chooseDeliveryOutcome(search: DeliverySearch): DeliveryOutcome {
  const { deliveryLocation } = search;
  // Saved addresses, suggestions and hints matter only while no location is set or being loaded.
  // Once there is one, the typed text no longer affects the outcome.
  if (!search.isLoadingLocations && !deliveryLocation) {
    // The raw length counts, spaces included, and a text of exactly the minimum length is already
    // typed.
    const isTyped = search.text.length >= LOCATION_SEARCH_MACHINE_MINIMAL_CHARACTERS_FOR_SEARCH;
    // A failed request is not an answer, so it must not lead to 'no-predictions'.
    const isAnswered = !search.isLoadingPredictions && !search.hasFailedToLoadPredictions;
    // Needs no answer from the suggestions: a text below the minimum with 2 saved addresses gives
    // 'saved-addresses' even while a request is running.
    if (!isTyped && search.savedAddressesCount > 0) return 'saved-addresses';
    // Checked before isAnswered, so suggestions already in the context stay on screen while newer
    // ones load or after a request has failed.
    if (isTyped && search.predictionsCount > 0) return 'predictions';
    // Without an answer the code falls through. With deliveryLocation undefined, both location
    // checks below are skipped and the outcome is 'results', for which LocationResults renders
    // null when nothing is loading.
    if (isAnswered) return isTyped ? 'no-predictions' : 'start';
  }
  // What the customer has saved before is known to be a door.
  const isDoor = deliveryLocation?.addressId || !deliveryLocation?.isStreetIncomplete;
  // The zip code is required even for a saved address. With a zip code and an incomplete street, a
  // location without addressId is invalid, while one with addressId passes.
  if (deliveryLocation && !(deliveryLocation.zipCode && isDoor)) return 'invalid-address';
  // Comes after the validity check, so an incomplete address asks for a correction instead of
  // claiming that no store delivers there.
  if (deliveryLocation && !deliveryLocation.restaurantSlug) return 'no-store';
  // Reached with a location that has a restaurantSlug, or with no location while locations load or
  // suggestions are unanswered.
  return 'results';
}

/** Addresses to deliver to. On a phone they hide the map. */
function DeliveryAddressesList({ children }: { children: ReactNode }) {
  // Called here so that the cover applies only while an address list is rendered; the hints and
  // results do not go through this component.
  useMapCover();
  return <AddressRows>{children}</AddressRows>;
}
