/*
 * Draws a wheel as a window of fixed height in which the band stays still and the list moves. The
 * gesture and the offset both come from the wheel prop; the detector spans the whole window, so a
 * swipe may start on any row. The offset is a shared value read in an animated style, which moves
 * the list without rendering the rows again.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';

import { OPACITY } from '../theme/opacity';
import { RADIUS } from '../theme/radius';
import {
  PICKER_OPTION_HEIGHT,
  PICKER_OPTIONS_WRAPPER_HEIGHT,
  PICKER_OPTIONS_WRAPPER_TOP_OFFSET,
} from './pickerMetrics';
import type { Wheel } from './usePickerGesturesEventsHandler';

export type PickerWheelViewProps = {
  wheel: Wheel;
  selectionBorderRadius: 'left' | 'right' | 'rounded';
  children: ReactNode;
};

/** The list turns behind a band that marks the choice. */
export function PickerWheelView({ wheel, selectionBorderRadius, children }: PickerWheelViewProps) {
  const { swipedDistance, animatedGestureHandler } = wheel;
  // At 0 the first row lies in the band, because the list's top padding equals the band's top. An
  // offset of minus two row heights brings up the third row.
  const listStyle = useAnimatedStyle(() => ({ transform: [{ translateY: swipedDistance.get() }] }));
  return (
    <GestureDetector gesture={animatedGestureHandler}>
      <View style={[styles.window, clipped]}>
        <View style={[styles.band, bandCorners[selectionBorderRadius]]} />
        <Animated.View role="list" style={[styles.list, listStyle]}>
          {children}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

// A browser scrolls what is merely hidden to show a focused row.
const clipped = webOnlyStyles({ overflow: 'clip' });

/**
 * Two wheels side by side use left and right, so that their bands join into one with rounded ends.
 */
const leftCorners = { borderTopLeftRadius: RADIUS.large, borderBottomLeftRadius: RADIUS.large };
const rightCorners = { borderTopRightRadius: RADIUS.large, borderBottomRightRadius: RADIUS.large };
const bandCorners = { left: leftCorners, right: rightCorners, rounded: { ...leftCorners, ...rightCorners } };

/**
 * Band and list share PICKER_OPTIONS_WRAPPER_TOP_OFFSET, and changing it for one alone would put
 * the chosen row beside the band. The zIndex keeps the rows' text above the band's colour.
 */
const styles = StyleSheet.create({
  window: { height: PICKER_OPTIONS_WRAPPER_HEIGHT, overflow: 'hidden' },
  band: {
    position: 'absolute',
    top: PICKER_OPTIONS_WRAPPER_TOP_OFFSET,
    left: 0,
    right: 0,
    height: PICKER_OPTION_HEIGHT,
    backgroundColor: OPACITY.KALE.LIGHTEST,
  },
  list: { paddingTop: PICKER_OPTIONS_WRAPPER_TOP_OFFSET, zIndex: 1 },
});
