/*
 * Wraps the slides in the area that listens for the swipe, leaving vertical panning to the browser
 * through the touch action "pan-y".
 */
import { type ReactNode, useRef } from 'react';
import { type HostInstance, View } from 'react-native';
import { GestureDetector, type PanGesture } from 'react-native-gesture-handler';
import type { SharedValue } from 'react-native-reanimated';

import { useClickGuard } from './useClickGuard';

type CarouselSwipeAreaProps = { gesture: PanGesture; isDragged: SharedValue<boolean>; children: ReactNode };

export function CarouselSwipeArea({ gesture, isDragged, children }: CarouselSwipeAreaProps) {
  // The click guard and the View share this ref, so the guard works on the element that encloses
  // the slides.
  const area = useRef<HostInstance>(null);
  useClickGuard(area, isDragged);
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <View ref={area}>{children}</View>
    </GestureDetector>
  );
}
