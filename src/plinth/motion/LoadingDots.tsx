import { StyleSheet, View } from 'react-native';

import { COLORS } from '../theme/colors';
import type { Swing } from './Swing';
import { SwingingView } from './SwingingView';

// With negative delays, the dots follow each other from the first moment.
const swings = [-480, -320, -160].map(
  (delay): Swing => ({
    from: { translateY: 2 },
    to: { translateY: -3 },
    duration: 480,
    delay,
  }),
);

/** Three small dots that bounce in turn, in the middle of the room they are given. */
export function LoadingDots({ color = COLORS.DARK_KALE }: { color?: string }) {
  return (
    <View style={styles.row}>
      {swings.map((swing) => (
        <LoadingDot key={swing.delay} color={color} swing={swing} />
      ))}
    </View>
  );
}

export function LoadingDot({ color, swing }: { color: string; swing: Swing }) {
  return <SwingingView swing={swing} style={[styles.dot, { backgroundColor: color }]} />;
}

const styles = StyleSheet.create({
  row: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 2 },
  dot: { width: 5, height: 5, borderRadius: 5 },
});
