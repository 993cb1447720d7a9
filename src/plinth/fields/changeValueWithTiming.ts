/*
 * Animates a number towards its target with the shared label timing, from within a worklet.
 */
import { withTiming } from 'react-native-reanimated';

import { LABEL_ANIMATION_CONFIG } from './textFieldConstants';

export function changeValueWithTiming(target: number): number {
  'worklet';
  return withTiming(target, LABEL_ANIMATION_CONFIG);
}
