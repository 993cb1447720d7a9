/*
 * Draws a button laid over the list and, on a press, first hands control to the owner through
 * `onPress`, then records the tap. It holds no state of its own.
 */
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useTelemetry } from '@/domain/telemetry/useTelemetry';
import { Button } from '@/plinth/buttons';
import { theme } from '@/plinth/theme';

/** Stands over the right end of the list's first row. */
export function LocationResultsListsV2ViewMap({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  return (
    <View style={styles.corner}>
      <Button
        palette="kaleLightest"
        leftIcon="IconMapPin"
        onPress={() => {
          onPress();
          track('location.mapview.tapped');
        }}
      >
        {formatMessage({ id: 'HuxIlM', defaultMessage: 'View map' })}
      </Button>
    </View>
  );
}

/**
 * Absolute positioning takes the button out of the layout, so it claims no room from its siblings.
 */
const styles = StyleSheet.create({
  corner: { position: 'absolute', top: theme.spacing[4], right: theme.spacing[4], zIndex: 1 },
});
