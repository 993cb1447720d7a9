import { StyleSheet, View } from 'react-native';

import { COLORS } from '../theme/colors';
import { LoadingDot } from './LoadingDot';
import type { Swing } from './Swing';

// The delays are below zero, so that the dots run after each other from the first moment on.
const swings = [-480, -320, -160].map(
  (delay): Swing => ({
    from: { transform: 'translateY(2px)' },
    to: { transform: 'translateY(-3px)' },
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

const styles = StyleSheet.create({
  row: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 2 },
});
