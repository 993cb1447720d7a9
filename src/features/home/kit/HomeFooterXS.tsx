import type { PropsWithChildren } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { theme } from '@/plinth/theme';
import { FloatingButtons } from '@/ui/floating-buttons/FloatingButtons';

/** The end of the phone's home screen, with one item at each end of a row. */
export function HomeFooterXS({ marginBottom, children }: PropsWithChildren<{ marginBottom: number }>) {
  return <View style={[styles.row, { marginBottom }]}>{children}</View>;
}

/** A button that leads to the dishes that the customer had before. */
export function HomeReorderButton({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <FloatingButtons.Default palette="oatmeal" size="large" onPress={onPress}>
      {formatMessage({ id: 'home.reorder', defaultMessage: 'Reorder' })}
    </FloatingButtons.Default>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: theme.spacing[4] },
});
