/*
 * Draws one found address as a pressable row of fixed height, with the matching parts of its text
 * highlighted. The row doesn't know its suggestion's id: the caller binds the suggestion into
 * onPress.
 */
import { useIntl } from 'react-intl';
import { Pressable, StyleSheet } from 'react-native';

import type { AddressSuggestion } from '@/domain/addresses/search/AddressSuggestion';
import { HighlightWords } from '@/plinth/links';
import { theme } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';

import { SEARCH_RESULT_HEIGHT } from './SEARCH_RESULT_HEIGHT';

type Props = Pick<AddressSuggestion, 'text' | 'highlights'> & { onPress: () => void };

export function AddressSearchResult({ text, highlights, onPress }: Props) {
  const { formatMessage } = useIntl();
  // The underline follows the press and hover state, so the text is rendered by a function that
  // the Pressable calls with that state. The test ID contains the address, so a changed text
  // changes it too.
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

const styles = StyleSheet.create({
  row: { height: SEARCH_RESULT_HEIGHT, justifyContent: 'center', borderRadius: theme.radius.small },
});
