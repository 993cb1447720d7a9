import { type RefObject, useEffect, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { type HostInstance, StyleSheet, View } from 'react-native';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import type { LocationResult } from '@/domain/locations/LocationResult';
import type { LocationSearchActorRef } from '@/domain/locations/machine/locationSearchMachine';
import { Button } from '@/plinth/buttons';
import { IconLink } from '@/plinth/icons';
import { theme, useResponsive } from '@/plinth/theme';

import { LocationResultCardDetailsModal } from '../details/LocationResultCardDetailsModal';
import { LocationResultCardDistanceModal } from './LocationResultCardDistanceModal';
import { LocationResultsCardPressable } from './LocationResultsCardPressable';
import { messages } from './messages';
import { useDistanceInMiles } from './useDistanceInMiles';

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
  onPress: (location: LocationResult, options: { entryPoint: string }) => void;
  onLayout?: (card: RefObject<HostInstance | null>, id: string) => void;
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
  const farthest = useFeatureFlag('DEZO-4212-too-far-location-threshold-in-miles');
  // Undefined until first opened: a long list need not hold a closed dialog for each card.
  const [areDetailsOpen, setAreDetailsOpen] = useState<boolean>();
  const [isAsking, setIsAsking] = useState<boolean>();

  useEffect(() => () => onUmount?.(id), [id, onUmount]);

  const select = () => onPress(location, { entryPoint: isDelivery ? 'delivery-cta' : 'card' });
  const isTooFar = farthest > 0 && distance !== undefined && distance > farthest;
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

const styles = StyleSheet.create({
  info: { position: 'absolute', top: theme.spacing[3], right: 0 },
  hidden: { opacity: 0 },
});
