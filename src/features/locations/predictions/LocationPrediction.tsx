import { useIntl } from 'react-intl';
import { Pressable, StyleSheet } from 'react-native';

import type { FormattedPrediction } from '@/domain/locations/formatPrediction';
import { Icon } from '@/plinth/icons';
import { getSubstringsByPositions, HighlightWords } from '@/plinth/links';
import { theme } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';

interface LocationPredictionProps {
  prediction: FormattedPrediction;
  onPress: () => void;
}

/** A place to search around. */
export function LocationPrediction({
  prediction: { address, matchedSubstrings = [] },
  onPress,
}: LocationPredictionProps) {
  const { formatMessage } = useIntl();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={formatMessage({ id: 'RxbcFj', defaultMessage: 'Selects "{address}" address' }, { address })}
      onPress={onPress}
      style={({ pressed, hovered }: { pressed: boolean; hovered?: boolean }) => [
        styles.row,
        focusRing,
        hovered && styles.hovered,
        pressed && styles.pressed,
      ]}
    >
      <HighlightWords
        text={address}
        highlights={getSubstringsByPositions(address, matchedSubstrings)}
        numberOfLines={2}
        selectable={false}
        style={styles.text}
      />
      <Icon name="IconCaretRight" width={16} height={16} />
    </Pressable>
  );
}

const { DARK_KALE } = theme.colors.OPACITY;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[3],
    minHeight: theme.spacing[12],
    padding: theme.spacing[2],
    borderRadius: theme.radius.small,
  },
  hovered: { backgroundColor: DARK_KALE.ALMOST_TRANSPARENT },
  pressed: { backgroundColor: DARK_KALE.LIGHTEST, opacity: 0.6 },
  text: { flex: 1, pointerEvents: 'none' },
});
