/*
 * Shows the suggestions for a typed address in a scrolling list, or a placeholder while they load,
 * with a failure message below when the search has failed. Each row's press is bound to its own
 * suggestion, which goes to onPick whole.
 */
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { AddressSuggestion } from '@/domain/addresses/search/AddressSuggestion';
import { LoadingPlaceholder } from '@/plinth/loading';
import { VStack } from '@/plinth/stacks';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import { AddressSearchResult } from './AddressSearchResult';
import { SEARCH_RESULT_HEIGHT } from './SEARCH_RESULT_HEIGHT';

/**
 * loading hides the suggestions, but hasFailed doesn't: suggestions that are passed along with a
 * failure stay visible and can be chosen.
 */
interface Props {
  suggestions: readonly AddressSuggestion[];
  loading: boolean;
  hasFailed: boolean;
  onPick: (suggestion: AddressSuggestion) => void;
}

/** The addresses found for a text. */
export function AddressSearchResults({ suggestions, loading, hasFailed, onPick }: Props) {
  const { formatMessage } = useIntl();
  // Taps that a row handles persist, so a row can be chosen with the first tap while the keyboard
  // is open.
  return (
    <ScrollView
      testID="location.auto-complete-results"
      // The form scrolls as well.
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      style={styles.list}
    >
      {loading ? (
        <View testID="location-loading-results" style={styles.loading}>
          <LoadingPlaceholder rows={5} rowHeight={44} gridGapY={theme.spacing[2]} palette="cream" />
        </View>
      ) : (
        <VStack gap={0} hasDivider dividerColor={theme.colors.LIGHT}>
          {suggestions.map((suggestion) => (
            <AddressSearchResult key={suggestion.id} {...suggestion} onPress={() => onPick(suggestion)} />
          ))}
        </VStack>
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

/**
 * With rows of 56 px, the list grows up to 308 px and scrolls from there.
 */
const styles = StyleSheet.create({
  // Half a row shows that there is more.
  list: { maxHeight: 5.5 * SEARCH_RESULT_HEIGHT },
  loading: { paddingVertical: theme.spacing[4] },
  failure: { paddingVertical: theme.spacing[4] },
  failureText: { textAlign: 'center' },
});
