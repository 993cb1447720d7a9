/*
 * Draws a bar with a title and a close button over a scrolling page, and exports its height so
 * that the page can leave room for it. The page owns the scroll offset as a shared value, from
 * which the header derives an opacity. That opacity goes to the backdrop layer alone, so the title
 * and the button stay visible at every offset.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';

import { useInsets } from '@/plinth/headers/useInsets';
import { IconLink } from '@/plinth/icons';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

/** The header's height, including the device's own bar. */
export function useProductDetailsNavigationHeaderHeight(): number {
  // The same top inset is the header's top padding, so the title is centered in the part below the
  // device's own bar.
  return theme.spacing[18] + useInsets().top;
}

interface ProductDetailsNavigationHeaderProps {
  title: string;
  foregroundColor?: string;
  backgroundColor?: string;
  /** Lets a picture at the top of the page shine through. */
  isTransparentAtRest?: boolean;
  /** The page's scroll offset. */
  scrollOffsetSV: SharedValue<number>;
  closeButtonA11yLabel: string;
  onCloseButtonPress: () => void;
}

/** The header that floats over the page. Over a picture, its background fades in when the page scrolls. */
export function ProductDetailsNavigationHeader({
  title,
  foregroundColor = theme.colors.WHITE,
  backgroundColor = theme.colors.KALE,
  isTransparentAtRest = false,
  scrollOffsetSV,
  closeButtonA11yLabel,
  onCloseButtonPress,
}: ProductDetailsNavigationHeaderProps) {
  const height = useProductDetailsNavigationHeaderHeight();
  const { top } = useInsets();
  // Any offset above 0 starts the fade to 1, and a return to the top fades back to 0. A negative
  // offset, as in an overscroll, counts as being at rest. When isTransparentAtRest is false, the
  // target is 1 at every offset.
  const opacitySV = useDerivedValue(() => withTiming(scrollOffsetSV.get() > 0 || !isTransparentAtRest ? 1 : 0));
  const backdrop = useAnimatedStyle(() => ({ opacity: opacitySV.get() }));
  return (
    <View role="banner" style={[styles.header, { height, paddingTop: top }]}>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor }, backdrop]} />
      <BodyText sizeMatch={['16']} numberOfLines={1} style={[styles.title, { color: foregroundColor }]}>
        {title}
      </BodyText>
      <View style={styles.closeButton}>
        <View style={[StyleSheet.absoluteFill, styles.disc, { backgroundColor: foregroundColor }]} />
        <IconLink
          name="IconClose"
          color={foregroundColor}
          width={CLOSE_SIZE}
          height={CLOSE_SIZE}
          accessibilityLabel={closeButtonA11yLabel}
          onPress={onCloseButtonPress}
        />
      </View>
    </View>
  );
}

/**
 * Also the title's left margin, which balances the button on the right and so keeps the title in
 * the middle of the bar.
 */
const CLOSE_SIZE = 40;

const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: theme.spacing[4],
  },
  title: { flex: 1, marginLeft: CLOSE_SIZE, paddingHorizontal: theme.spacing[4], textAlign: 'center' },
  closeButton: { width: CLOSE_SIZE, height: CLOSE_SIZE },
  disc: { borderRadius: CLOSE_SIZE, opacity: 0.2 },
});
