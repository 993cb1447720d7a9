import { Slot } from 'expo-router';
import { View } from 'react-native';

import { SLOT_CONTAINER_STYLES } from '@/ui/headers/screenOptions';

import { renderScreen } from './renderScreen';

/** For a tab with a single screen: it has no history of its own. */
export function SlotTabLayout() {
  return <View style={SLOT_CONTAINER_STYLES.container}>{renderScreen({ children: <Slot /> })}</View>;
}
