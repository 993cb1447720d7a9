import { ImpactFeedbackStyle as HapticFeedbackStyle, impactAsync } from 'expo-haptics';

import { attempt } from '../attempt';

export { HapticFeedbackStyle };

export async function triggerHapticFeedback(style = HapticFeedbackStyle.Light): Promise<void> {
  await attempt('Haptic feedback', () => impactAsync(style));
}
