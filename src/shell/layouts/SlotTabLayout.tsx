import { Slot } from 'expo-router';
import { View } from 'react-native';

import { SLOT_CONTAINER_STYLES } from '@/ui/headers/screenOptions';

/** For a tab with a single screen: it has no history of its own. */
export function SlotTabLayout() {
  return (
    <View style={SLOT_CONTAINER_STYLES.container}>
      <Slot />
    </View>
  );
}
