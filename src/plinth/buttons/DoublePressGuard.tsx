import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';

/** In ms. */
const DOUBLE_PRESS = 400;

/**
 * Ignores presses for a moment after it appears. Place it as the last child of anything that opens under the guest's
 * finger. Otherwise the second half of a double press would land there, and add another dish, or place an order unseen.
 */
export function DoublePressGuard() {
  const [isUp, setIsUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsUp(false), DOUBLE_PRESS);
    return () => clearTimeout(timer);
  }, []);
  return isUp && <View style={[styles.guard, noSelection]} />;
}

/** Otherwise a double click would select the text below. */
const noSelection = webOnlyStyles({ userSelect: 'none' });

const styles = StyleSheet.create({ guard: { ...StyleSheet.absoluteFill, zIndex: 1 } });
