import { NotificationFeedbackType as HapticNotificationFeedbackStyle, notificationAsync } from 'expo-haptics';

import { attempt } from '../attempt';

export { HapticNotificationFeedbackStyle };

export async function triggerHapticNotificationFeedback(kind = HapticNotificationFeedbackStyle.Success): Promise<void> {
  await attempt('Haptic feedback', () => notificationAsync(kind));
}
