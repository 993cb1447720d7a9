/*
 * Draws one pressable row of the location search: an optional icon, the text with its matching
 * parts highlighted, and a caret at the end. The row takes the icon, text and highlights for
 * itself and passes all other props to the Pressable, which is how the label, the hint and the
 * press handler get there.
 */
import { Pressable, type PressableProps, StyleSheet } from 'react-native';

import { Icon, type IconName } from '@/plinth/icons';
import { HighlightWords } from '@/plinth/links';
import { theme } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';

interface Props extends Pick<PressableProps, 'accessibilityHint'> {
  accessibilityLabel: string;
  icon?: IconName;
  text: string;
  /** The parts of the text that match the typed text. */
  highlights?: readonly string[];
  onPress: () => void;
}

/**
 * React Native itself reports only pressed. The other two come from the web, and while they are
 * undefined the row keeps its plain background.
 */
interface PressableState {
  pressed: boolean;
  hovered?: boolean;
  focused?: boolean;
}

/** A row with a place that the customer can choose in the location search. */
export function PlaceRow({ icon, text, highlights, ...pressable }: Props) {
  return (
    <Pressable
      {...pressable}
      accessibilityRole="button"
      style={({ pressed, hovered, focused }: PressableState) => [
        styles.row,
        focusRing,
        (hovered || focused) && styles.visited,
        pressed && styles.pressed,
      ]}
    >
      {icon && <Icon name={icon} />}
      <HighlightWords text={text} highlights={highlights} numberOfLines={2} selectable={false} style={styles.text} />
      <Icon name="IconCaretRight" width={16} height={16} />
    </Pressable>
  );
}

const { DARK_KALE } = theme.colors.OPACITY;

/**
 * The row lists pressed after visited, so the pressed background wins when both apply. The text
 * takes no pointer events, which leaves them to the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[3],
    minHeight: theme.spacing[12],
    padding: theme.spacing[2],
    borderRadius: theme.radius.small,
  },
  visited: { backgroundColor: DARK_KALE.ALMOST_TRANSPARENT },
  pressed: { backgroundColor: DARK_KALE.LIGHTEST },
  text: { flex: 1, pointerEvents: 'none' },
});
