import { useIntl } from 'react-intl';
import { Pressable, StyleSheet } from 'react-native';

import { capitalizeFirstLetter } from '@/common/text/capitalizeFirstLetter';
import { getAddressTypeFromAddress } from '@/domain/addresses/rules/getAddressTypeFromAddress';
import { Icon } from '@/plinth/icons';
import { HighlightWords } from '@/plinth/links';
import { theme } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';

interface Props {
  /** What the customer calls it, when it is a saved one. */
  name?: string;
  /** In one line. */
  address: string;
  /** The pieces of the address that match what was typed. */
  highlights?: readonly string[];
  onPress: () => void;
}

interface PressableState {
  pressed: boolean;
  hovered?: boolean;
  focused?: boolean;
}

const icons = { home: 'IconHomeStrokeSm', work: 'IconWorkStrokeSm', custom: 'IconCustomStrokeSm' } as const;

/** An address to deliver to, as a row of the location search. */
export function LocationSearchAddress({ name, address, highlights, onPress }: Props) {
  const { formatMessage } = useIntl();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={formatMessage({ id: 'kjozsf', defaultMessage: 'Select {address} address' }, { address })}
      accessibilityHint={formatMessage({ id: 'O1fnmW', defaultMessage: 'Selects address' })}
      onPress={onPress}
      style={({ pressed, hovered, focused }: PressableState) => [
        styles.row,
        focusRing,
        (hovered || focused) && styles.visited,
        pressed && styles.pressed,
      ]}
    >
      <Icon name={icons[getAddressTypeFromAddress({ name })]} />
      <HighlightWords
        text={name ? `${capitalizeFirstLetter(name)} · ${address}` : address}
        highlights={highlights}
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
    minHeight: theme.spacing[14],
    padding: theme.spacing[2],
    borderRadius: theme.radius.small,
  },
  visited: { backgroundColor: DARK_KALE.ALMOST_TRANSPARENT },
  pressed: { backgroundColor: DARK_KALE.LIGHTEST },
  text: { flex: 1, pointerEvents: 'none' },
});
