import { StyleSheet, View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';
import { ShadowDivider } from '@/plinth/headers';
import { theme } from '@/plinth/theme';

import { useFloatingBottomBarSpacing } from './FloatingButtons';

/** Of a floating row with the air around it, in px. */
const ROW_HEIGHT = theme.spacing[18];

/** Above the row, in px. */
const AIR = theme.spacing[4];

/** Ends at the button's upper edge: in the corners beside it, words would show through, in px. */
const FADE_HEIGHT = theme.spacing[6];

/** How much of a page's end a floating row needs for itself, in px. */
export function useFloatingRoom(): number {
  return useFloatingBottomBarSpacing().floatingBottomBarSpacing + ROW_HEIGHT + AIR;
}

/** For the scroll view below a floating row. A browser then shows what gets the keyboard's focus above that row. */
export function useFloatingScrollPadding() {
  return webOnlyStyles({ scrollPaddingBottom: useFloatingRoom() });
}

/** Lies under a floating row: the page would poke out around it. It fades upwards, and takes the touches beside the row. */
export function FloatingGround({ color }: { color: string }) {
  return (
    <View style={[styles.layer, { height: useFloatingRoom() }]}>
      <ShadowDivider orientation="up" height={FADE_HEIGHT} color={color} />
      <View style={[styles.solid, { backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'box-none' },
  solid: { flex: 1 },
});
