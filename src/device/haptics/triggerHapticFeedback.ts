import { ImpactFeedbackStyle as HapticFeedbackStyle, impactAsync } from 'expo-haptics';
import { Platform } from 'react-native';

import { attempt } from '../attempt';

export { HapticFeedbackStyle };

/** Does nothing in browsers. On iPhones, the package would press a hidden control there, as if the guest had. */
export async function triggerHapticFeedback(style = HapticFeedbackStyle.Light): Promise<void> {
  if (Platform.OS === 'web') return;
  await attempt('Haptic feedback', () => impactAsync(style));
}
