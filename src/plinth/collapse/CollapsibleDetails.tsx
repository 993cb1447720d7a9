/*
 * Animates a box between nothing and the height of its content, following the `transition` value
 * from the context, where 0 is closed and 1 fully open. The content reports its height through
 * `measure`, the animated style multiplies that height by the openness, and a reaction tells React
 * when the value reaches 0, so that the content can be unmounted.
 */
import { type ComponentProps, use, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedReaction, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';

import { CollapsibleContext } from './CollapsibleContext';

export type CollapsibleDetailsProps = ComponentProps<typeof View>;

/** Grows to the height of its content as it opens. Its children are gone once it has closed. */
export function CollapsibleDetails({
  testID = 'ot-collapsible-details',
  onLayout,
  style,
  ...props
}: CollapsibleDetailsProps) {
  const { collapsed, transition } = use(CollapsibleContext);
  const [isClosed, setIsClosed] = useState(collapsed);
  const height = useSharedValue(0);

  useAnimatedReaction(
    () => (transition?.get() ?? 0) === 0,
    (isNowClosed) => scheduleOnRN(setIsClosed, isNowClosed),
  );

  const openStyle = useAnimatedStyle(() => {
    const openness = transition?.get() ?? 0;
    // With content 120 high and an openness of 0.5, the box is 60 high. Before the first
    // measurement it is 0.
    return { opacity: openness, height: openness * height.get() };
  });

  const measure = (event: LayoutChangeEvent) => {
    onLayout?.(event);
    height.set(event.nativeEvent.layout.height);
  };

  // Opening mounts the content at once, as `collapsed` is false; closing keeps it until `isClosed`
  // follows.
  return (
    <Animated.View testID={testID} style={[styles.outer, clipped, openStyle]}>
      {!(collapsed && isClosed) && (
        <View testID="ot-collapsible-details-inner" {...props} onLayout={measure} style={[styles.inner, style]} />
      )}
    </Animated.View>
  );
}

// Leaves room for the focus rings of what lies at the edges.
const clipped = webOnlyStyles({ overflow: 'clip', overflowClipMargin: 4 });

const styles = StyleSheet.create({
  outer: { overflow: 'hidden' },
  inner: { position: 'absolute', top: 0, left: 0, right: 0 },
});
