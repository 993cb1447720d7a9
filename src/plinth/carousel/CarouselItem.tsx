/*
 * Draws one slide at the full width of its row; without flexShrink 0, several slides would be
 * squeezed to fit side by side.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

export function CarouselItem({ style, ...props }: ComponentProps<typeof Animated.View>) {
  return <Animated.View {...props} style={[styles.slide, style]} />;
}

const styles = StyleSheet.create({ slide: { width: '100%', flexShrink: 0 } });
