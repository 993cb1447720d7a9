/*
 * Draws one button in an absolutely placed row that spans the full width of its parent. The parent
 * owns the loading and disabled state and the press handler; only the text and the layout are
 * settled here.
 */
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { ButtonSearch } from '@/plinth/buttons';
import { theme, useResponsive } from '@/plinth/theme';

interface LocationsMapSearchAreaProps {
  isLoading: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** Searches what the map shows. It lies over the map's upper edge, which stays free to be moved around it. */
export function LocationsMapSearchArea({ isLoading, disabled, onPress }: LocationsMapSearchAreaProps) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  const text = formatMessage({ id: 'od/lzm', defaultMessage: 'Search area' });
  // Both variants share the row, and match picks the second style: middle centres the button,
  // while left keeps it at the row's start with a smaller padding step.
  return (
    <View style={[styles.row, match([styles.left, styles.middle])]}>
      <ButtonSearch
        isLoading={isLoading}
        disabled={disabled}
        onPress={onPress}
        accessibilityLabel={text}
        accessibilityHint={text}
      >
        {text}
      </ButtonSearch>
    </View>
  );
}

/**
 * With box-none the row itself takes no touches but its button does; without it the full-width
 * strip would block the map underneath.
 */
const styles = StyleSheet.create({
  row: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, flexDirection: 'row', pointerEvents: 'box-none' },
  left: { padding: theme.spacing[4] },
  middle: { justifyContent: 'center', padding: theme.spacing[6] },
});
