import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

import { COLORS } from '../theme/colors';

/** The line between a navigation header and the content that goes under it. The style makes it visible. */
export function HeaderShadow({ style }: Pick<ComponentProps<typeof Animated.View>, 'style'>) {
  return <Animated.View style={[styles.line, style]} />;
}

const styles = StyleSheet.create({
  line: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.GRAY,
    opacity: 0,
    pointerEvents: 'none',
  },
});
