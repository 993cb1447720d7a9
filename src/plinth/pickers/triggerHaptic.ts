import { HapticFeedbackStyle, triggerHapticFeedback } from '@/device/haptics/triggerHapticFeedback';

/** The tick of a wheel that passes a row. */
export function triggerHaptic(): void {
  triggerHapticFeedback(HapticFeedbackStyle.Medium);
}
