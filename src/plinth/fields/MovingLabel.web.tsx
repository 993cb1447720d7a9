import { View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';

import { useReduceMotionStatus } from '../motion/useReduceMotionStatus';
import type { MovingLabelProps } from './MovingLabelProps';
import { LABEL_ANIMATION_CONFIG } from './textFieldConstants';

const movement = webOnlyStyles({ transition: `transform ${LABEL_ANIMATION_CONFIG.duration}ms ease-in-out` });

/** The browser animates the label itself, so that pages with a field don't need the animation library. */
export function MovingLabel({ x, y, scale, children }: MovingLabelProps) {
  const isStill = useReduceMotionStatus() === 'enabled';
  return (
    <View style={[!isStill && movement, { transform: [{ translateX: x }, { translateY: y }, { scale }] }]}>
      {children}
    </View>
  );
}
