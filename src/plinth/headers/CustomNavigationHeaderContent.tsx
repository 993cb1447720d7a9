import { StyleSheet, type ViewProps } from 'react-native';
import Animated, { type SharedValue } from 'react-native-reanimated';

import { useOpacityAnimation } from './useOpacityAnimation';

export type CustomNavigationHeaderContentProps = ViewProps & {
  scrollOffsetSV?: SharedValue<number>;
  /** Fades in as the content's own heading leaves; null for what is always there. */
  transition?: 'opacity' | null;
};

/** What stands between the buttons. */
export function CustomNavigationHeaderContent({
  scrollOffsetSV,
  transition = 'opacity',
  style,
  ...props
}: CustomNavigationHeaderContentProps) {
  const fade = useOpacityAnimation({ scrollOffsetSV });
  return <Animated.View {...props} style={[transition === 'opacity' ? fade : styles.content, style]} />;
}

const styles = StyleSheet.create({ content: { flex: 1 } });
