import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** In ms. */
const DOUBLE_PRESS = 400;

/**
 * Lies over what has just come up, as the last child there. What comes up where the guest has pressed would take the
 * second half of a double press, too: it would count one more, or place an order unseen.
 */
export function DoublePressGuard() {
  const [isUp, setIsUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsUp(false), DOUBLE_PRESS);
    return () => clearTimeout(timer);
  }, []);
  return isUp && <View style={styles.guard} />;
}

const styles = StyleSheet.create({ guard: { ...StyleSheet.absoluteFill, zIndex: 1 } });
