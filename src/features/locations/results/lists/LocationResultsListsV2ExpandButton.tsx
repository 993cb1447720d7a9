/*
 * Draws the round-the-clock visible part of the collapsed list that leads to all locations, and
 * records each press.
 */
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { useTelemetry } from '@/domain/telemetry/useTelemetry';
import { IconLink } from '@/plinth/icons';
import { theme } from '@/plinth/theme';

export function LocationResultsListsV2ExpandButton({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  return (
    <IconLink
      name="IconList"
      iconSize={24}
      width={SIZE}
      height={SIZE}
      color={theme.colors.DARK_KALE}
      accessibilityLabel={formatMessage({ id: 'WyqTGu', defaultMessage: 'Show all locations' })}
      onPress={() => {
        onPress();
        track('location.listview.tapped');
      }}
      style={styles.button}
    />
  );
}

/**
 * Leaves (48 - 24) / 2 = 12 around the icon, which makes the target for a finger larger than what
 * is drawn.
 */
const SIZE = 48;

const styles = StyleSheet.create({
  button: { ...theme.elevations[4], alignSelf: 'flex-end', backgroundColor: theme.colors.APP_BACKGROUND },
});
