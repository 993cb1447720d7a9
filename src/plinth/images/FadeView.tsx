import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';

import { TRANSITIONS } from '../theme/transitions';
import type { FadeViewProps } from './FadeViewProps';

export function FadeView({ show, duration = TRANSITIONS.base, ...props }: FadeViewProps) {
  if (!show) return null;
  return <Animated.View entering={FadeIn.duration(duration)} exiting={FadeOut.duration(duration)} {...props} />;
}
