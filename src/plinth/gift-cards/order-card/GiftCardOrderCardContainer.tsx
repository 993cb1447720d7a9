import { StyleSheet, View, type ViewProps } from 'react-native';

import { SIZES } from '../../theme/sizes';

/** Stands over the row's link and lets presses through to it. */
export function GiftCardOrderCardContainer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.row, style]} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', columnGap: SIZES[4], paddingVertical: SIZES[2], pointerEvents: 'none' },
});
