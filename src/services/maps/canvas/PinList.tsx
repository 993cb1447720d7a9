import { Pressable, StyleSheet, View } from 'react-native';

import type { PlacedPin } from '../MapPin';

interface PinListProps {
  pins: readonly PlacedPin[];
  onPress: (pinId: string) => void;
}

/** The phone's map paints its pins, so a screen reader finds none there. It finds them here, unseen by all others. */
export function PinList({ pins, onPress }: PinListProps) {
  return (
    <View style={styles.list}>
      {pins.map((pin) => (
        <Pressable
          key={pin.id}
          role="button"
          aria-label={pin.name || pin.address}
          onPress={() => onPress(pin.id)}
          style={styles.pin}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
  pin: { position: 'absolute', width: 1, height: 1 },
});
