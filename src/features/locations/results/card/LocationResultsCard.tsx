/*
 * Draws one found location as a pressable area with an info button, on wider screens an order
 * button for deliveries, and two dialogs that mount on first use. LocationResultsCard works out
 * the distance, and from it whether a press opens the location or first asks; the pressable area
 * and the order button share that handler. The distance also goes down to the pressable part,
 * which turns it into visible text and a spoken label. Loading and disabled come from the parent
 * and hold back presses in each of these places.
 */
import { useSelector } from '@xstate/react';
import { type RefObject, useEffect, useId, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { type HostInstance, Pressable, StyleSheet, View } from 'react-native';

import { webOnlyProps, webOnlyStyles } from '@/device/platform/platform';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { getLocationOrderChannel, type LocationResult } from '@/domain/locations/LocationResult';
import type { LocationSearchActorRef } from '@/domain/locations/machine/locationSearchMachine';
import { getDistanceInMiles } from '@/domain/locations/rules/distance';
import { Button } from '@/plinth/buttons';
import { IconLink } from '@/plinth/icons';
import { Modal, ModalDialogue } from '@/plinth/modals';
import { HStack } from '@/plinth/stacks';
import { theme, useResponsive } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';

import { LocationResultCardDetailsModal } from '../details/LocationResultCardDetailsModal';
import { getCityLine, LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL } from './cardFacts';
import { LocationResultCardContentV2 } from './LocationResultCardContentV2';
import { messages } from './messages';

export interface LocationResultsCardProps {
  locationSearchActorRef: LocationSearchActorRef;
  location: LocationResult;
  /** What its prices differ by. */
  feeDisclosure?: string;
  shouldShowLocationOrderChannel?: boolean;
  /** On wider screens a delivery has a button of its own. */
  withoutOrderNowBtn?: boolean;
  /** The location is being opened. */
  isLoading?: boolean;
  isDisabled?: boolean;
  /**
   * The entry point is "delivery-cta" for deliveries and "card" for the others, whether the card
   * or its order button was pressed.
   */
  onPress: (location: LocationResult, options: { entryPoint: string }) => void;
  /**
   * Hands over the ref and not measurements, so the receiver has to measure the card itself.
   */
  onLayout?: (card: RefObject<HostInstance | null>, id: string) => void;
  /**
   * Besides unmounting, a new id or a new callback triggers it too, with the former id.
   */
  onUmount?: (id: string) => void;
}

/** One location that was found. A press opens it; one that is far away asks first. */
export function LocationResultsCard({
  locationSearchActorRef,
  location,
  withoutOrderNowBtn = false,
  isLoading = false,
  isDisabled = false,
  onPress,
  onLayout,
  onUmount,
  ...content
}: LocationResultsCardProps) {
  const { id, isDelivery, isClosed } = location;
  // Not every delivery address has a name.
  const name = location.name || location.address;
  const { formatMessage } = useIntl();
  const { isSM } = useResponsive().minWidth;
  const card = useRef<HostInstance>(null);
  const distance = useDistanceInMiles(locationSearchActorRef, location);
  // In miles; zero or less turns the question off.
  const farthest = useFeatureFlag('DEZO-4212-too-far-location-threshold-in-miles');
  // Undefined until first opened: a long list need not hold a closed dialog for each card.
  const [areDetailsOpen, setAreDetailsOpen] = useState<boolean>();
  // Undefined, true and false stand for not yet asked, open and closed. After the first time the
  // dialog stays mounted and is only hidden.
  const [isAsking, setIsAsking] = useState<boolean>();

  // Only the cleanup does anything. Pass a stable onUmount: a function made anew on each render
  // would report the card as gone after each one.
  useEffect(() => () => onUmount?.(id), [id, onUmount]);

  const select = () => onPress(location, { entryPoint: isDelivery ? 'delivery-cta' : 'card' });
  // An unknown distance does not ask, and neither does one exactly on the threshold: with 10 set,
  // 10 miles opens at once and 10.01 asks.
  const isTooFar = farthest > 0 && distance !== undefined && distance > farthest;
  // Shared by the card and the order button, so both ask alike. Continuing in the dialog calls
  // select directly; going through press would only ask again.
  const press = isTooFar ? () => setIsAsking(true) : select;

  return (
    <View ref={card} onLayout={() => onLayout?.(card, id)}>
      <LocationResultsCardPressable
        {...content}
        location={location}
        distance={distance}
        isLoading={isLoading}
        isDisabled={isDisabled}
        onPress={press}
      />
      <IconLink
        name="IconBadgeInfo"
        accessibilityLabel={formatMessage(messages.details, { name })}
        disabled={isDisabled || isLoading}
        onPress={() => setAreDetailsOpen(true)}
        // The sign that the location is being opened takes its place.
        style={[styles.info, isLoading && styles.hidden]}
      />
      {isSM && isDelivery && !withoutOrderNowBtn && (
        <Button size="large" isLoading={isLoading} disabled={isDisabled} onPress={press}>
          {formatMessage(isClosed ? messages.orderLater : messages.orderNow)}
        </Button>
      )}
      {areDetailsOpen !== undefined && (
        <LocationResultCardDetailsModal
          visible={areDetailsOpen}
          location={location}
          isLoading={isLoading}
          isDisabled={isDisabled}
          onRequestClose={() => setAreDetailsOpen(false)}
          onOrderNowBtnPress={onPress}
        />
      )}
      {isAsking !== undefined && (
        <LocationResultCardDistanceModal
          isVisible={isAsking}
          location={name}
          onRequestClose={() => setIsAsking(false)}
          onContinue={select}
        />
      )}
    </View>
  );
}

/** From the customer, or else from the place they searched. Nothing while distances are not shown. */
function useDistanceInMiles(search: LocationSearchActorRef, { lat, lng }: LocationResult): number | undefined {
  const isShown = useFeatureFlag('DEZO-4064-surface-prediction-distance-on-location-cards-enabled');
  // The customer's own position wins. The searched place counts only while that position is null
  // or undefined.
  const origin = useSelector(search, ({ context }) => context.currentPosition ?? context.baseLocation);
  // Stands after the hooks, which have to run on each render. An undefined result leaves the miles
  // out of the card and also keeps it from asking.
  if (!isShown || !origin || !lat || !lng) return undefined;
  return getDistanceInMiles(origin, { latitude: lat, longitude: lng });
}

interface LocationResultCardDistanceModalProps {
  isVisible: boolean;
  /** What the place is called. */
  location: string;
  /**
   * Has to set isVisible to false, as the dialog keeps no state of its own.
   */
  onRequestClose: () => void;
  onContinue: () => void;
}

/** Asks before a menu opens whose restaurant the customer would hardly go to. */
export function LocationResultCardDistanceModal({
  isVisible,
  location,
  onRequestClose,
  onContinue,
}: LocationResultCardDistanceModalProps) {
  const { formatMessage } = useIntl();
  return (
    <ModalDialogue
      visible={isVisible}
      size="medium"
      withCloseBtn={false}
      accessibilityLabel={formatMessage(messages.farLabel)}
      headline={formatMessage(messages.farHeadline, { location })}
      onRequestClose={onRequestClose}
    >
      <Modal.Footer withoutTopBorder>
        <HStack role="none" itemsPerRow={2} gap={theme.spacing[4]}>
          <Button size="large" palette="secondary" onPress={onRequestClose}>
            {formatMessage(messages.goBack)}
          </Button>
          <Button
            size="large"
            onPress={() => {
              // The location starts to open first, then the question goes away. Both happen in one
              // press, so the customer need not close anything.
              onContinue();
              onRequestClose();
            }}
          >
            {formatMessage(messages.continue)}
          </Button>
        </HStack>
      </Modal.Footer>
    </ModalDialogue>
  );
}

interface LocationResultsCardPressableProps {
  location: LocationResult;
  /** In miles. */
  distance?: number;
  feeDisclosure?: string;
  shouldShowLocationOrderChannel?: boolean;
  isLoading: boolean;
  isDisabled: boolean;
  onPress: () => void;
}

/** The part of a card that is pressed, with all that it tells. */
function LocationResultsCardPressable({
  location,
  distance,
  feeDisclosure,
  shouldShowLocationOrderChannel,
  isLoading,
  isDisabled,
  onPress,
}: LocationResultsCardPressableProps) {
  // Only undefined falls back to true: a location that says nothing about orders counts as open.
  const { name, address, estimatedDeliveryTime, isDelivery, acceptingOrders = true } = location;
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  // Unique to each card, so that in a list the description points to this card's content and not
  // to a neighbour's.
  const contentId = useId();

  // Text with two decimals: 1.234 gives "1.23". A distance of 0 gives "0.00", which is not empty,
  // so the checks on miles below still show it.
  const miles = distance?.toFixed(2);
  // Used in the spoken label only; the content below gets the name itself, also for a delivery.
  const restaurant = isDelivery ? formatMessage(messages.delivery) : name;
  const addressLine = miles ? `${formatMessage(messages.distance, { distance: miles })} · ${address}` : address;
  const cityLine = getCityLine(location);
  // Deliveries do not show the closed notice here, whatever acceptingOrders says.
  const isClosed = !isDelivery && !acceptingOrders;
  // Governs both the press handler and the touched look, so a busy card neither reacts nor seems
  // to.
  const isIdle = !isDisabled && !isLoading;
  const paddingVertical = match(LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL);

  // The hint takes the plain address, as the label has already given the distance. Filtering drops
  // a missing city line and the false of an open restaurant, so no stray commas are read out.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={
        miles
          ? formatMessage(messages.labelWithDistance, { restaurant, distance: miles })
          : formatMessage(messages.label, { restaurant })
      }
      // The label hides what is on the card: a browser reads it as the button's description, a phone as its hint.
      accessibilityHint={[address, cityLine, isClosed && formatMessage(messages.closed)].filter(Boolean).join(', ')}
      {...webOnlyProps({ 'aria-describedby': contentId })}
      aria-busy={isLoading}
      // A browser would take the focus away from a disabled button: one that is busy only takes no presses.
      disabled={isDisabled}
      onPress={isIdle ? onPress : undefined}
      style={({ pressed, hovered }: { pressed: boolean; hovered?: boolean }) => [
        { paddingVertical },
        focusRing,
        transition,
        isIdle && (pressed || hovered) && styles.touched,
        isDisabled && styles.disabled,
      ]}
    >
      <View id={contentId}>
        <LocationResultCardContentV2
          locationName={name}
          locationOrderChannel={getLocationOrderChannel(location)}
          address={addressLine}
          addressDetails={cityLine}
          estimatedDeliveryTime={estimatedDeliveryTime}
          feeDisclosure={feeDisclosure}
          withLocationOrderChannel={shouldShowLocationOrderChannel}
          shouldDisplayClosedNotice={isClosed}
          isLoading={isLoading}
        />
      </View>
    </Pressable>
  );
}

/**
 * Made once for all cards. It stands below the component because it is only read during render.
 */
const transition = webOnlyStyles({ transition: theme.transitions.presets.opacity });

/**
 * The info button is hidden by opacity and keeps its place; while hidden it is also disabled, so
 * it takes no presses.
 */
const styles = StyleSheet.create({
  info: { position: 'absolute', top: theme.spacing[3], right: 0 },
  hidden: { opacity: 0 },
  touched: { opacity: 0.7 },
  disabled: { opacity: 0.6 },
});
