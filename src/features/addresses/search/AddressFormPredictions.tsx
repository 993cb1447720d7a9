import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import type { useAddressSearch } from '@/domain/addresses/search/useAddressSearch';
import { theme } from '@/plinth/theme';

import { AddressSearchField } from './AddressSearchField';
import { AddressSearchResults } from './AddressSearchResults';
import { SEARCH_RESULT_HEIGHT } from './SEARCH_RESULT_HEIGHT';

interface Props {
  search: ReturnType<typeof useAddressSearch>;
  disabled?: boolean;
}

/** The field for the street address. What is found lies over the fields below it. */
export function AddressFormPredictions({ search, disabled }: Props) {
  const { formatMessage } = useIntl();
  return (
    <View style={styles.search}>
      <AddressSearchField
        value={search.text}
        hasResults={!search.noResults}
        disabled={disabled}
        accessibilityLabel={formatMessage({ id: 'addresses.searchA11y', defaultMessage: 'Delivery address' })}
        onChangeText={search.search}
        onSubmit={search.submit}
      />
      {search.isListOpen && (
        <View testID="location.auto-complete-results.wrapper" style={styles.list}>
          <AddressSearchResults
            suggestions={search.suggestions}
            loading={search.loading}
            hasFailed={search.hasFailed}
            onPick={search.pick}
          />
        </View>
      )}
    </View>
  );
}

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
});
