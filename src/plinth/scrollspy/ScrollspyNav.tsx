import type { ComponentProps } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { SIZES } from '../theme/sizes';

export type ScrollspyNavProps = ComponentProps<typeof ScrollView> & {
  /** Between the links, in px. */
  gap?: number;
  /** Before the first link and after the last, in px. */
  stagePadding?: number;
};

/** The strip of links. */
export function ScrollspyNav({
  gap = SIZES[1],
  stagePadding,
  style,
  contentContainerStyle,
  ...props
}: ScrollspyNavProps) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      style={[styles.strip, style]}
      contentContainerStyle={[styles.content, { gap, paddingHorizontal: stagePadding }, contentContainerStyle]}
      {...props}
    />
  );
}

/** The links take touches above and below what they draw: the strip must not cut that off. */
const REACH = SIZES[2];

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginVertical: -REACH },
  content: { alignItems: 'center', paddingVertical: REACH },
});
