/*
 * Draws one round dot, 5 wide and 5 high, whose movement comes entirely from the swing it is
 * given.
 */
import { StyleSheet } from 'react-native';

import type { Swing } from './Swing';
import { SwingingView } from './SwingingView';

export function LoadingDot({ color, swing }: { color: string; swing: Swing }) {
  return <SwingingView swing={swing} style={[styles.dot, { backgroundColor: color }]} />;
}

const styles = StyleSheet.create({
  dot: { width: 5, height: 5, borderRadius: 5 },
});
