import type { ComponentProps } from 'react';
import type { ScrollView } from 'react-native';
import Animated from 'react-native-reanimated';

export type ScrollspyScrollViewProps = ComponentProps<typeof ScrollView>;

/** The list of sections. It takes the `scrollViewRef` and the two handlers of `useScrollspy`. */
export function ScrollspyScrollView(props: ScrollspyScrollViewProps) {
  return <Animated.ScrollView scrollEventThrottle={16} {...props} />;
}
