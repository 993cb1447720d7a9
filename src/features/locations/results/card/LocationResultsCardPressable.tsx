/*
 * Turns a location and its state into one large button around the card's content. The facts are
 * worked out first, then used twice: as text for the eye in the content, and as label and hint for
 * screen readers. It keeps no state and does not decide what a press does; it only withholds the
 * handler while the card is busy or disabled.
 */
import { useId } from 'react';
import { useIntl } from 'react-intl';
import { Pressable, StyleSheet, View } from 'react-native';

import { webOnlyProps } from '@/device/platform/webOnlyProps';
import { webOnlyStyles } from '@/device/platform/webOnlyStyles';
import { getLocationOrderChannel } from '@/domain/locations/getLocationOrderChannel';
import type { LocationResult } from '@/domain/locations/LocationResult';
import { theme, useResponsive } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';

import { getCityLine } from './getCityLine';
import { LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL } from './LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL';
import { LocationResultCardContentV2 } from './LocationResultCardContentV2';
import { messages } from './messages';

interface LocationResultsCardPressableProps {
  location: LocationResult;
  /** In miles. */
  distance?: number;
  /**
   * Passed on as it is; undefined means there is no price difference to tell of.
   */
  feeDisclosure?: string;
  shouldShowLocationOrderChannel?: boolean;
  isLoading: boolean;
  isDisabled: boolean;
  onPress: () => void;
}

/** The part of a card that is pressed, with all that it tells. */
export function LocationResultsCardPressable({
  location,
  distance,
  feeDisclosure,
  shouldShowLocationOrderChannel,
  isLoading,
  isDisabled,
  onPress,
}: LocationResultsCardPressableProps) {
  // A missing acceptingOrders is read as true, so the closed notice needs an explicit value.
  const { name, address, estimatedDeliveryTime, isDelivery, acceptingOrders = true } = location;
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  // Ties the button to the View that wraps the content; both have to use this same id.
  const contentId = useId();

  // Rounded for display only: 2.5 becomes "2.50". Without a distance it stays undefined, which
  // selects the shorter label and the bare address.
  const miles = distance?.toFixed(2);
  const restaurant = isDelivery ? formatMessage(messages.delivery) : name;
  const addressLine = miles ? `${formatMessage(messages.distance, { distance: miles })} · ${address}` : address;
  // Undefined for deliveries and for incomplete addresses; the hint then skips it.
  const cityLine = getCityLine(location);
  // Feeds both the visible notice and the hint, so the two agree.
  const isClosed = !isDelivery && !acceptingOrders;
  // Busy and disabled both stop presses, but only disabled dims the card and reaches the Pressable
  // as such.
  const isIdle = !isDisabled && !isLoading;
  const paddingVertical = match(LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL);

  // Styles later in the list win over earlier ones. Touched needs an idle card and disabled rules
  // that out, so the two opacities do not compete.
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
 * Lets the opacity change of the touched and disabled styles run gradually in a browser.
 */
const transition = webOnlyStyles({ transition: theme.transitions.presets.opacity });

const styles = StyleSheet.create({
  touched: { opacity: 0.7 },
  disabled: { opacity: 0.6 },
});
