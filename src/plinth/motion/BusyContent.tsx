import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';

import { LoadingDots } from './LoadingDots';

/** Dots in place of a button's content, which keeps its room unseen: the button doesn't shrink under the finger. */
export function BusyContent({ color, children }: { color: string | undefined; children: ReactNode }) {
  return (
    <>
      <View style={[styles.hidden, webOnlyStyles({ visibility: 'hidden' })]}>{children}</View>
      <View testID="button-focus-ring" style={[StyleSheet.absoluteFill, styles.dots]}>
        <LoadingDots color={color} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  hidden: { flexDirection: 'row', alignItems: 'center', opacity: 0 },
  dots: { flexDirection: 'row' },
});
