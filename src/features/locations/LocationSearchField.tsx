import { useSelector } from '@xstate/react';
import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { Keyboard, StyleSheet, useWindowDimensions, View } from 'react-native';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { noop } from '@/common/functions/functions';
import type { LocationSearchActorRef } from '@/domain/locations/machine/locationSearchMachine';
import { useLocationSearchFlags } from '@/domain/locations/useLocationSearchFlags';
import { useLocationSearchHelpers } from '@/domain/locations/useLocationSearchHelpers';
import type { OrderChannel } from '@/domain/store/channelMessages';
import { Chip } from '@/plinth/choices';
import { TextField, type TextFieldProps } from '@/plinth/fields';
import { useDebounceFn } from '@/plinth/fields/useDebounceFn';
import { theme } from '@/plinth/theme';

const messages = {
  search: { id: 'm292zr', defaultMessage: 'Search store, city, state, or zip' },
  enterAddress: { id: '54h4DY', defaultMessage: 'Enter delivery address' },
  clear: { id: '7w/3+6', defaultMessage: 'Clear' },
  clearHint: { id: 'BK6Gjp', defaultMessage: 'Clears entered text' },
  channel: {
    id: 'ZwI4qV',
    defaultMessage: '{addressType, select, pickup {Pickup} outpost {Outpost} delivery {Delivery} other {Pickup}}',
  },
} as const;

interface SearchProps {
  locationSearchActorRef: LocationSearchActorRef;
}

/** The search field: for the delivery address, or for the name or surroundings of a restaurant or an outpost. */
export function LocationSearchFieldForSearchType({ locationSearchActorRef: search }: SearchProps) {
  const { formatMessage } = useIntl();
  const isDelivery = useSelector(search, ({ context }) => context.locationSearchType === 'delivery');
  const searchString = useSelector(search, ({ context }) => context.searchString);
  const address = useTypedAddress(useSelector(search, ({ context }) => context.deliverySearchString));
  const { isLoadingLocations } = useLocationSearchFlags({ locationSearchActorRef: search });
  const { searchDeliveryAddresses, showRecentAndNearbyLocations } = useLocationSearchHelpers({
    locationSearchActorRef: search,
  });

  // The two fields have different keys, so that the text of one doesn't stay in the other.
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

/** This is a little longer than the search's own delay after typing. */
const PAUSE_MS = 250;

/** The search gets a typed address only when the customer pauses. Until then, the field keeps the newer text itself. */
function useTypedAddress(knownText: string) {
  const [typedText, setTypedText] = useState<string>();
  const forget = useDebounceFn(() => setTypedText(undefined), PAUSE_MS);
  return {
    text: typedText ?? knownText,
    remember(text: string): void {
      setTypedText(text);
      forget();
    },
  };
}

type InputProps = Pick<TextFieldProps, 'enterKeyHint' | 'dataDetectorTypes' | 'style'>;

interface LocationSearchFieldProps extends InputProps {
  value: string;
  placeholder: string;
  /** Is also called with an empty text when the customer clears the field. */
  onChangeText: (text: string) => void;
  /** Is called after the customer has cleared the field. */
  onClear?: () => void;
  isDisabled?: boolean;
}

export function LocationSearchField({ isDisabled = false, style, ...props }: LocationSearchFieldProps) {
  const { formatMessage } = useIntl();
  const selector = useA11ySelector(A11Y_SELECTORS.LOCATIONS.SEARCH_FIELD);

  // The customer has made a choice, and the keyboard would cover the results.
  useEffect(() => {
    if (isDisabled) Keyboard.dismiss();
  }, [isDisabled]);

  return (
    <TextField
      {...selector.props}
      {...props}
      accessibilityLabel={formatMessage(messages.search)}
      clearButtonType="text"
      clearBtnLabel={formatMessage(messages.clear)}
      clearBtnAccessibilityHint={formatMessage(messages.clearHint)}
      disabled={isDisabled}
      hideNoticeSpace
      hideSubmitButton
      // The search runs while the customer types: the key only closes the keyboard.
      onSubmit={noop}
      containerTestID="locationsearch.location-search-bar"
      testID="location-search-input"
      style={[styles.input, style]}
    />
  );
}

const channels: readonly OrderChannel[] = ['pickup', 'delivery', 'outpost'];

const NARROW_WINDOW = 375;

/** In a narrower window, the buttons of the bar leave too little space for the chips. */
const NARROWEST_WINDOW = 350;

const LARGEST_TEXT = 1.2;

/** The choice between pickup, delivery and outpost. It decides what is searched. */
export function LocationSearchTypePicker(props: SearchProps) {
  const { formatMessage } = useIntl();
  const { width, fontScale } = useWindowDimensions();
  // Larger fonts leave less space, like a narrower window.
  const room = width / Math.min(fontScale, LARGEST_TEXT);
  const selector = useA11ySelector(A11Y_SELECTORS.LOCATIONS.ORDER_CHANNEL_PICKER.CONTAINER);
  const current = useSelector(props.locationSearchActorRef, ({ context }) => context.locationSearchType);
  const { isLoadingLocations } = useLocationSearchFlags(props);
  const { setLocationSearchType } = useLocationSearchHelpers(props);

  return (
    <View {...selector.props}>
      <Chip.Menu
        value={current}
        onChange={setLocationSearchType}
        style={[styles.menu, room <= NARROWEST_WINDOW && styles.narrowestMenu]}
      >
        {channels.map((channel) => {
          const label = formatMessage(messages.channel, { addressType: channel });
          return (
            <Chip
              key={channel}
              value={channel}
              accessibilityLabel={label}
              accessibilityState={{ checked: channel === current }}
              disabled={isLoadingLocations}
              maxFontSizeMultiplier={width <= NARROWEST_WINDOW ? 1 : LARGEST_TEXT}
              testID={`search-bar.chip.${channel}`}
              style={[room <= NARROW_WINDOW && styles.narrowChip, room <= NARROWEST_WINDOW && styles.narrowestChip]}
            >
              {label}
            </Chip>
          );
        })}
      </Chip.Menu>
    </View>
  );
}

const styles = StyleSheet.create({
  input: { minHeight: 42 },
  // In a browser with large text, the chips need a second line.
  menu: { flexWrap: 'wrap', justifyContent: 'center' },
  narrowChip: { paddingHorizontal: theme.spacing[3] },
  // These values leave some space for the buttons at both sides.
  narrowestMenu: { gap: theme.spacing[1] },
  narrowestChip: { paddingHorizontal: 6 },
});
