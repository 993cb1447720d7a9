/*
 * Slides a dialog's container in and out with Reanimated: `isModalShown` picks the target of one
 * shared value, and the animated style turns that value into a vertical shift.
 */
import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { type ModalAnimatedContentProps, SLIDE_IN_TIME, SLIDE_OUT_TIME } from './ModalAnimatedContentProps';

const arrival = { duration: SLIDE_IN_TIME, easing: Easing.out(Easing.exp) };
const departure = { duration: SLIDE_OUT_TIME, easing: Easing.in(Easing.exp) };

export function ModalAnimatedContent({ isModalShown, isAnimated, style, ...props }: ModalAnimatedContentProps) {
  const { height } = useWindowDimensions();
  /** At 1, the sheet is below the screen; at 0, it is in place. */
  const distance = useSharedValue(1);

  // Also runs after mounting, so a dialog that is mounted as shown starts below the screen and
  // slides up.
  useEffect(() => {
    distance.set(isModalShown ? withTiming(0, arrival) : withTiming(1, departure));
  }, [isModalShown, distance]);

  // The value is a share of the window's height: at 0.25 in a window 800 high, the shift is 200.
  const slide = useAnimatedStyle(() => ({ transform: [{ translateY: isAnimated ? height * distance.get() : 0 }] }));
  return <Animated.View {...props} style={[style, slide]} />;
}
