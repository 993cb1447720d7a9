import { NotificationFeedbackType as HapticNotificationFeedbackStyle, notificationAsync } from 'expo-haptics';
import { Platform } from 'react-native';

import { attempt } from '../attempt';

export { HapticNotificationFeedbackStyle };

/** Does nothing in browsers, like `triggerHapticFeedback`. */
export async function triggerHapticNotificationFeedback(kind = HapticNotificationFeedbackStyle.Success): Promise<void> {
  if (Platform.OS === 'web') return;
  await attempt('Haptic feedback', () => notificationAsync(kind));
}
