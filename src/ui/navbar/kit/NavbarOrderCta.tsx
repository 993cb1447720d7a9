/*
 * Draws the order link as a small secondary button, which is at least 120 px wide and grows with a
 * longer translation; its press handler comes from the caller.
 */
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { Button } from '@/plinth/buttons';

import { messages } from './messages';

export function NavbarOrderCta({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <Button
      testID="nav-bar.order"
      aria-label={formatMessage(messages.orderA11y)}
      palette="secondary"
      size="small"
      style={styles.box}
      onPress={onPress}
    >
      {formatMessage(messages.order)}
    </Button>
  );
}

const styles = StyleSheet.create({ box: { minWidth: 120 } });
