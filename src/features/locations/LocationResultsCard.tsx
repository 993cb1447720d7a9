import { useSelector } from '@xstate/react';
import { createContext, type RefObject, use, useEffect, useId, useRef } from 'react';
import { useIntl } from 'react-intl';
import { type HostInstance, Pressable, StyleSheet, View } from 'react-native';

import { noop } from '@/common/functions/functions';
import { webOnlyProps, webOnlyStyles } from '@/device/platform/platform';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { getLocationOrderChannel, type LocationResult } from '@/domain/locations/LocationResult';
import type { LocationSearchActorRef } from '@/domain/locations/machine/locationSearchMachine';
import { getDistanceInMiles } from '@/domain/locations/rules/distance';
import { useLocationContent } from '@/domain/locations/useLocationContent';
import { Button } from '@/plinth/buttons';
import { IconLink } from '@/plinth/icons';
import { LoadingPlaceholder } from '@/plinth/loading';
import { theme, useResponsive } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';

import { getCityLine, locationMessages } from './LocationDetails';
import { LocationResultCardContentV2 } from './LocationResultCardContentV2';
import {
  LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL_SM,
  LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL_XS,
} from './results-sheet/sizes';

const messages = {
  label: { id: '5XPcGe', defaultMessage: 'Location result for {restaurant}' },
  labelWithDistance: { id: 'sCJ7mQ', defaultMessage: 'Location result for {restaurant}, {distance} miles away' },
  delivery: { id: 'Tdpwgv', defaultMessage: 'Delivery' },
  distance: { id: 'aUsoT7', defaultMessage: '{distance} miles away' },
  details: { id: 'EJtz6b', defaultMessage: 'Open location details for {name}' },
  orderLater: { id: 'QcwxLJ', defaultMessage: 'Order later' },
  orderNow: { id: '1Uh1bm', defaultMessage: 'Order now' },
} as const;

type PressHandler = (location: LocationResult, options: { entryPoint: string }) => void;

export type CardDialog =
  | { kind: 'details'; location: LocationResult; onOrder: PressHandler }
  | { kind: 'distance'; location: LocationResult; onContinue: () => void };

/** Opens a dialog about a card's location. It is drawn outside of the lists, and stays when the card goes. */
export const CardDialogContext = createContext<(dialog: CardDialog) => void>(noop);

interface LocationResultsCardProps {
  locationSearchActorRef: LocationSearchActorRef;
  location: LocationResult;
  /** The text about prices that differ from those in the restaurant. */
  feeDisclosure?: string;
  shouldShowLocationOrderChannel?: boolean;
  /** Hides the button that a delivery has on wider screens. */
  withoutOrderNowBtn?: boolean;
  /** Whether the location is being opened. */
  isLoading?: boolean;
  isDisabled?: boolean;
  onPress: PressHandler;
  onLayout?: (card: RefObject<HostInstance | null>, id: string) => void;
  onUmount?: (id: string) => void;
}

/** The card of a found location. A press opens its menu; for a location far away, a question comes first. */
export function LocationResultsCard({
  locationSearchActorRef,
  location,
  feeDisclosure,
  shouldShowLocationOrderChannel,
  withoutOrderNowBtn = false,
  isLoading = false,
  isDisabled = false,
  onPress,
  onLayout,
  onUmount,
}: LocationResultsCardProps) {
  const { id, address, isDelivery, acceptingOrders = true } = location;
  // Some delivery addresses have no name.
  const name = location.name || address;
  const { formatMessage } = useIntl();
  const { match, minWidth } = useResponsive();
  const card = useRef<HostInstance>(null);
  const contentId = useId();
  const distance = useDistanceInMiles(locationSearchActorRef, location);
  const farthest = useFeatureFlag('DEZO-4212-too-far-location-threshold-in-miles');
  const openDialog = use(CardDialogContext);

  useEffect(() => () => onUmount?.(id), [id, onUmount]);

  const select = () => onPress(location, { entryPoint: isDelivery ? 'delivery-cta' : 'card' });
  const isTooFar = farthest > 0 && distance !== undefined && distance > farthest;
  const press = isTooFar ? () => openDialog({ kind: 'distance', location, onContinue: select }) : select;
  const isIdle = !isDisabled && !isLoading;

  const miles = distance?.toFixed(2);
  const label = { restaurant: isDelivery ? formatMessage(messages.delivery) : location.name, distance: miles };
  const cityLine = getCityLine(location);
  const isClosed = !isDelivery && !acceptingOrders;

  return (
    <View ref={card} onLayout={() => onLayout?.(card, id)}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={formatMessage(miles ? messages.labelWithDistance : messages.label, label)}
        // The label hides the card's text from screen readers. So browsers get it as a description, phones as a hint.
        accessibilityHint={[address, cityLine, isClosed && formatMessage(locationMessages.closed)]
          .filter(Boolean)
          .join(', ')}
        {...webOnlyProps({ 'aria-describedby': contentId })}
        aria-busy={isLoading}
        // A browser would take the focus from a disabled button. So a busy one stays enabled and ignores presses.
        disabled={isDisabled}
        onPress={isIdle ? press : undefined}
        style={({ pressed, hovered }: { pressed: boolean; hovered?: boolean }) => [
          { paddingVertical: match(LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL) },
          focusRing,
          transition,
          isIdle && (pressed || hovered) && styles.touched,
          isDisabled && styles.disabled,
        ]}
      >
        <View id={contentId}>
          <LocationResultCardContentV2
            locationName={location.name}
            locationOrderChannel={getLocationOrderChannel(location)}
            address={miles ? `${formatMessage(messages.distance, label)} · ${address}` : address}
            addressDetails={cityLine}
            estimatedDeliveryTime={location.estimatedDeliveryTime}
            feeDisclosure={feeDisclosure}
            withLocationOrderChannel={shouldShowLocationOrderChannel}
            shouldDisplayClosedNotice={isClosed}
            isLoading={isLoading}
          />
        </View>
      </Pressable>
      <IconLink
        name="IconBadgeInfo"
        accessibilityLabel={formatMessage(messages.details, { name })}
        disabled={!isIdle}
        onPress={() => openDialog({ kind: 'details', location, onOrder: onPress })}
        // While the location is being opened, the loading sign replaces this.
        style={[styles.info, isLoading && styles.hidden]}
      />
      {minWidth.isSM && isDelivery && !withoutOrderNowBtn && (
        <Button size="large" isLoading={isLoading} disabled={isDisabled} onPress={press}>
          {formatMessage(location.isClosed ? messages.orderLater : messages.orderNow)}
        </Button>
      )}
    </View>
  );
}

/** Above and below what is on a card: on phones, and on wider screens. */
const LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL = [
  LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL_XS,
  LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL_SM,
] as const;

/** The placeholder for a card while the results load. */
export function LocationResultCardLoading() {
  const { match } = useResponsive();
  return (
    <View style={{ paddingVertical: match(LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL) }}>
      <LoadingPlaceholder rowHeight={100} palette="cream" />
    </View>
  );
}

/** The distance from the customer, or else from the searched place; undefined while distances aren't shown. */
function useDistanceInMiles(search: LocationSearchActorRef, { lat, lng }: LocationResult): number | undefined {
  const isShown = useFeatureFlag('DEZO-4064-surface-prediction-distance-on-location-cards-enabled');
  const origin = useSelector(search, ({ context }) => context.currentPosition ?? context.baseLocation);
  if (!isShown || !origin || !lat || !lng) return undefined;
  return getDistanceInMiles(origin, { latitude: lat, longitude: lng });
}

/** The location that the customer has chosen for a reorder. */
export interface InteractedLocation {
  interactedLocationRestaurantSlug?: string;
  interactedLocationDeliveryAddressId?: string;
}

/** A location can take a moment to open. Meanwhile its card is shown as busy, and the others are disabled. */
export function getCardActivity(
  { isDelivery, addressId, restaurantSlug }: LocationResult,
  { interactedLocationRestaurantSlug, interactedLocationDeliveryAddressId }: InteractedLocation,
) {
  const isAnyChosen = Boolean(interactedLocationRestaurantSlug || interactedLocationDeliveryAddressId);
  const isChosen = isDelivery
    ? addressId === interactedLocationDeliveryAddressId
    : restaurantSlug === interactedLocationRestaurantSlug;
  return { isLoading: isAnyChosen && isChosen, isDisabled: isAnyChosen && !isChosen };
}

/** Gives a function that tells how a location's prices differ. A whole list can share one call of this hook. */
export function useLocationResultsFeeDisclosure() {
  const { isFetchingContent, deliveryDisclosure, outpostDisclosure } = useLocationContent();
  return (location: LocationResult): string | undefined => {
    if (isFetchingContent) return undefined;
    if (location.isDelivery)
      return location.showDeliveryPriceDifferenciationDisclosure ? deliveryDisclosure : undefined;
    return location.isOutpost && location.outpostPriceDifferentiationEnabled ? outpostDisclosure : undefined;
  };
}

const transition = webOnlyStyles({ transition: theme.transitions.presets.opacity });

const styles = StyleSheet.create({
  info: { position: 'absolute', top: theme.spacing[3], right: 0 },
  hidden: { opacity: 0 },
  touched: { opacity: 0.7 },
  disabled: { opacity: 0.6 },
});
