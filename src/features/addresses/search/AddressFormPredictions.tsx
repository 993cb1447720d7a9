/*
 * Shows the street address field of a form, with the list of suggestions laid over what follows
 * it. The search object owns the state: typing goes to its search method, submitting to its submit
 * method, and a chosen row to its pick method, while its flags decide whether the list is open,
 * loading or failed. A press travels from the row through the list's onPick to the local pick
 * function, which settles the focus before it tells the search. The field, the list and the row
 * hold no state of their own.
 */
import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { type HostInstance, Pressable, ScrollView, StyleSheet, type TextInputInstance, View } from 'react-native';

import { getBrowserElement } from '@/device/platform/platform';
import type { AddressSuggestion } from '@/domain/addresses/search/AddressSuggestion';
import type { useAddressSearch } from '@/domain/addresses/search/useAddressSearch';
import { DoublePressGuard } from '@/plinth/buttons/DoublePressGuard';
import { TextField, type TextFieldProps } from '@/plinth/fields';
import { HighlightWords } from '@/plinth/links';
import { LoadingPlaceholder } from '@/plinth/loading';
import { VStack } from '@/plinth/stacks';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';

/** The height of one search result, in px. */
export const SEARCH_RESULT_HEIGHT = 56;

/**
 * The search comes from the caller, so the form and this field work on the same text and
 * suggestions.
 */
interface Props {
  search: ReturnType<typeof useAddressSearch>;
  disabled?: boolean;
}

/** The field for the street address. What is found lies over the fields below it. */
export function AddressFormPredictions({ search, disabled }: Props) {
  const { formatMessage } = useIntl();
  const field = useRef<TextInputInstance>(null);
  const list = useRef<HostInstance>(null);
  // The focus has to move before search.pick, while the focused row still exists. Afterwards the
  // row would be gone, and someone using the keyboard would lose their place in the form. Only a
  // row with visible focus counts, and where there is no browser element the focus is left alone.
  const pick = (suggestion: AddressSuggestion) => {
    // The list closes now. After a tap, a phone's keyboard mustn't come back with the focus.
    if (getBrowserElement(list.current)?.querySelector(':focus-visible')) field.current?.focus();
    search.pick(suggestion);
  };
  return (
    <View style={styles.search}>
      <AddressSearchField
        ref={field}
        value={search.text}
        hasResults={!search.noResults}
        disabled={disabled}
        accessibilityLabel={formatMessage({ id: 'addresses.searchA11y', defaultMessage: 'Delivery address' })}
        onChangeText={search.search}
        onSubmit={search.submit}
      />
      {search.isListOpen && (
        <View ref={list} testID="location.auto-complete-results.wrapper" style={styles.list}>
          <AddressSearchResults
            suggestions={search.suggestions}
            loading={search.loading}
            hasFailed={search.hasFailed}
            onPick={pick}
          />
        </View>
      )}
    </View>
  );
}

/** The field isn't marked as invalid until its text is longer than this. */
const LONGEST_BEGINNING = 3;

/**
 * The value is required here, because its length is read on every render.
 */
type AddressSearchFieldProps = TextFieldProps & { value: string; hasResults: boolean };

/**
 * The remaining props are spread last, so a caller can replace any default set here, such as the
 * label or the test ID. A style from the caller replaces the minimum height instead of adding to
 * it.
 */
export function AddressSearchField({ value, hasResults, ...props }: AddressSearchFieldProps) {
  const { formatMessage } = useIntl();
  // With a limit of 3, "48 " is never marked, while "48 P" has 4 characters and is marked as soon
  // as hasResults is false. The notice follows the same condition, so the mark and its text appear
  // together.
  const isInvalid = value.length > LONGEST_BEGINNING && !hasResults;
  return (
    <TextField
      testID="address-search-autocomplete"
      label={formatMessage({ id: 'addresses.searchLabel', defaultMessage: 'Enter your delivery address' })}
      autoComplete="street-address"
      autoCorrect={false}
      clearButtonType="text"
      clearBtnLabel={formatMessage({ id: 'addresses.clear', defaultMessage: 'Clear' })}
      clearBtnAccessibilityHint={formatMessage({ id: 'addresses.clearHint', defaultMessage: 'Clears entered text' })}
      hideSubmitButton
      value={value}
      invalid={isInvalid}
      notice={
        isInvalid
          ? formatMessage({ id: 'addresses.searchInvalid', defaultMessage: 'Enter a valid address' })
          : undefined
      }
      style={styles.input}
      {...props}
    />
  );
}

/**
 * loading and hasFailed are independent. The placeholder takes the place of the suggestions, but
 * the failure message is added below whichever of the two is shown.
 */
interface AddressSearchResultsProps {
  suggestions: readonly AddressSuggestion[];
  loading: boolean;
  hasFailed: boolean;
  onPick: (suggestion: AddressSuggestion) => void;
}

/** The addresses found for a text. */
export function AddressSearchResults({ suggestions, loading, hasFailed, onPick }: AddressSearchResultsProps) {
  const { formatMessage } = useIntl();
  // Handled taps persist, so the first tap on a row chooses it even while the keyboard is open,
  // instead of only closing the keyboard. The guard's key joins the ids of the suggestions: going
  // from "a,b" to "a,c" mounts a new guard, while the same ids in the same order keep the old one.
  return (
    <ScrollView
      testID="location.auto-complete-results"
      // This list is inside a form that scrolls, too.
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      style={styles.searchResultsList}
    >
      {loading ? (
        <View testID="location-loading-results" style={styles.loading}>
          <LoadingPlaceholder rows={5} rowHeight={44} gridGapY={theme.spacing[2]} palette="cream" />
        </View>
      ) : (
        <>
          <VStack gap={0} hasDivider dividerColor={theme.colors.LIGHT}>
            {suggestions.map((suggestion) => (
              <AddressSearchResult key={suggestion.id} {...suggestion} onPress={() => onPick(suggestion)} />
            ))}
          </VStack>
          {/* Other addresses come under the guest's finger while they type. */}
          <DoublePressGuard key={suggestions.map(({ id }) => id).join()} />
        </>
      )}
      {hasFailed && (
        <View role="alert" testID="location-results-error-message" style={styles.failure}>
          <BodyText size={4} style={styles.failureText}>
            {formatMessage({
              id: 'addresses.searchFailure',
              defaultMessage: 'Oh no! Please try again. We’re having a connection issue.',
            })}
          </BodyText>
        </View>
      )}
    </ScrollView>
  );
}

type AddressSearchResultProps = Pick<AddressSuggestion, 'text' | 'highlights'> & { onPress: () => void };

export function AddressSearchResult({ text, highlights, onPress }: AddressSearchResultProps) {
  const { formatMessage } = useIntl();
  // The highlighted text is a render function's result because the underline depends on the press
  // and hover state, which only the Pressable knows. The row's own style is fixed.
  return (
    <Pressable
      testID={`location-search-result-${text}`}
      accessibilityRole="button"
      accessibilityLabel={formatMessage(
        { id: 'addresses.resultA11y', defaultMessage: 'Select {address}' },
        { address: text },
      )}
      accessibilityHint={formatMessage({ id: 'addresses.resultHint', defaultMessage: 'Selects location' })}
      onPress={onPress}
      style={[styles.row, focusRing]}
    >
      {({ pressed, hovered }: { pressed: boolean; hovered?: boolean }) => (
        <HighlightWords text={text} highlights={highlights} numberOfLines={1} underline={pressed || hovered} />
      )}
    </Pressable>
  );
}

/**
 * The sizes are multiples of the row height of 56. The wrapper is at least 3 rows or 168 px high,
 * even with fewer suggestions, and the list scrolls beyond 5.5 rows or 308 px. The wrapper is
 * positioned absolutely, so opening it doesn't push the form's other fields down, and the zIndex
 * of the search lifts it above them.
 */
const styles = StyleSheet.create({
  search: { zIndex: theme.zIndex.popover },
  list: {
    position: 'absolute',
    top: theme.spacing[14],
    left: 0,
    right: 0,
    minHeight: 3 * SEARCH_RESULT_HEIGHT,
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.GRAY,
    backgroundColor: theme.colors.APP_BACKGROUND,
  },
  input: { minHeight: 42 },
  // Half a row at the end shows that the list goes on.
  searchResultsList: { maxHeight: 5.5 * SEARCH_RESULT_HEIGHT },
  loading: { paddingVertical: theme.spacing[4] },
  failure: { paddingVertical: theme.spacing[4] },
  failureText: { textAlign: 'center' },
  row: { height: SEARCH_RESULT_HEIGHT, justifyContent: 'center', borderRadius: theme.radius.small },
});
