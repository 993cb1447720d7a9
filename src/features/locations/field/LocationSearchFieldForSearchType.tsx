import { useSelector } from '@xstate/react';
import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { Keyboard, StyleSheet } from 'react-native';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { noop } from '@/common/functions/functions';
import { useLocationSearchFlags } from '@/domain/locations/useLocationSearchFlags';
import { useLocationSearchHelpers } from '@/domain/locations/useLocationSearchHelpers';
import { TextField, type TextFieldProps } from '@/plinth/fields';
import { useDebounceFn } from '@/plinth/fields/useDebounceFn';

import type { LocationSearchViewProps } from '../LocationSearchViewProps';
import { messages } from './messages';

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

/** A little longer than the search waits for a pause in typing. */
const PAUSE_MS = 250;

/** The search hears of a typed address only when typing pauses: until then, what it knows is out of date. */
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
  /** Also told of the empty text when the field is cleared. */
  onChangeText: (text: string) => void;
  /** After the field was cleared. */
  onClear?: () => void;
  isDisabled?: boolean;
}

export function LocationSearchField({ isDisabled = false, style, ...props }: LocationSearchFieldProps) {
  const { formatMessage } = useIntl();
  const selector = useA11ySelector(A11Y_SELECTORS.LOCATIONS.SEARCH_FIELD);

  // The choice is made: the keyboard would cover what is found.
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

const styles = StyleSheet.create({ input: { minHeight: 42 } });
