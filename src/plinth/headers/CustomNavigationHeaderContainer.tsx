import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';

import { useKeptInView } from '../notices/noticeRoom';
import { COLORS } from '../theme/colors';
import { OPACITY } from '../theme/opacity';
import { SIZES } from '../theme/sizes';
import {
  CUSTOM_NAVIGATION_HEADER_BUTTON_SIZE,
  CUSTOM_NAVIGATION_HEADER_CONTENT_HORIZONTAL_PADDING,
  CUSTOM_NAVIGATION_HEADER_HEIGHT,
  CUSTOM_NAVIGATION_HEADER_HORIZONTAL_PADDING,
} from './headerSizes';
import { useInsets } from './useInsets';

/** The edges of the screen that a header touches: its content keeps clear of notches there. */
type SafeAreaEdges = readonly ('top' | 'right' | 'left')[] | null;

type ColorRange = readonly [atRest: string, scrolled: string];

type HeaderColors = {
  /** The background of a header that doesn't change when the content scrolls. */
  still: string;
  background: ColorRange;
  border: ColorRange;
};

const darkBorder: ColorRange = [OPACITY.DARK_KALE.TRANSPARENT, COLORS.DARK_KALE];

const oatmealBackground: ColorRange = [OPACITY.OATMEAL.ALMOST_TRANSPARENT, COLORS.OATMEAL];

export const headerPalettes = {
  default: { still: COLORS.APP_BACKGROUND, background: oatmealBackground, border: darkBorder },
  oatmeal: { still: COLORS.OATMEAL, background: oatmealBackground, border: darkBorder },
  cream: {
    still: COLORS.CREAM,
    background: [OPACITY.CREAM.ALMOST_TRANSPARENT, COLORS.CREAM],
    border: darkBorder,
  },
  kale: {
    still: COLORS.KALE,
    background: [OPACITY.KALE.ALMOST_TRANSPARENT, COLORS.KALE],
    border: [OPACITY.KALE.TRANSPARENT, COLORS.KALE],
  },
  'dark-kale': {
    still: COLORS.DARK_KALE,
    background: [OPACITY.DARK_KALE.ALMOST_TRANSPARENT, COLORS.DARK_KALE],
    border: [OPACITY.CREAM.TRANSPARENT, COLORS.CREAM],
  },
} as const satisfies Record<string, HeaderColors>;

export type HeaderPalette = keyof typeof headerPalettes;

export type CustomNavigationHeaderContainerProps = {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  safeAreaEdges?: SafeAreaEdges;
  palette?: HeaderPalette;
  /** The width kept free for each button, in px. */
  buttonSize?: number;
  buttonsReservedSpace?: ButtonsReservedSpace;
  /** The content's scroll position. Without it, the header doesn't change. */
  scrollOffsetSV?: SharedValue<number>;
  /** The part of the header that appears when the content scrolls. With null, the header doesn't change. */
  transition?: 'background-and-border' | 'gradient' | null;
  /** The colors of the "gradient" transition. The default is a faint shadow. */
  gradientColors?: GradientColors;
  /** By default touches on the header's empty parts reach what lies under it. */
  pointerEvents?: ViewStyle['pointerEvents'];
  testID?: string;
};

const faintShadow: GradientColors = [OPACITY.DARK_KALE.ALMOST_TRANSPARENT, OPACITY.DARK_KALE.TRANSPARENT];

export function CustomNavigationHeaderContainer({
  children,
  style,
  safeAreaEdges = ['top'],
  palette = 'default',
  buttonSize = CUSTOM_NAVIGATION_HEADER_BUTTON_SIZE,
  buttonsReservedSpace = 'left-and-right',
  scrollOffsetSV,
  transition = 'background-and-border',
  gradientColors = faintShadow,
  pointerEvents = 'box-none',
  testID,
}: CustomNavigationHeaderContainerProps) {
  const containerHeightSV = useSharedValue(0);
  const background = useBackgroundAnimation({ scrollOffsetSV, palette, safeAreaEdges });
  const border = useBorderAnimation({ scrollOffsetSV, palette });
  const insets = useInsets();
  const header = useKeptInView();
  const getPadding = (edge: 'top' | 'right' | 'left') =>
    safeAreaEdges?.includes(edge) ? Math.min(insets[edge], SIZES[12]) : 0;

  return (
    <Animated.View
      ref={header}
      testID={testID}
      // Browsers know "box-none" only as a prop: in the style of an animated view it is lost.
      pointerEvents={pointerEvents}
      onLayout={({ nativeEvent }) => containerHeightSV.set(nativeEvent.layout.height)}
      style={[
        styles.header,
        {
          paddingTop: getPadding('top'),
          paddingRight: getPadding('right'),
          paddingLeft: getPadding('left'),
        },
        transition === 'background-and-border'
          ? [background, border]
          : { backgroundColor: headerPalettes[palette].still },
        style,
      ]}
    >
      <View pointerEvents={pointerEvents} style={[styles.row, getRowPadding(buttonSize, buttonsReservedSpace)]}>
        {children}
      </View>
      {transition === 'gradient' && (
        <CustomNavigationHeaderGradient {...{ containerHeightSV, scrollOffsetSV, gradientColors }} />
      )}
    </Animated.View>
  );
}

type BorderAnimation = { scrollOffsetSV?: SharedValue<number>; palette?: HeaderPalette };

export function useBorderAnimation({ scrollOffsetSV, palette = 'default' }: BorderAnimation) {
  const colors = headerPalettes[palette].border;
  return useAnimatedStyle(() => ({
    borderBottomWidth: 1,
    borderBottomColor: interpolateColor(scrollOffsetSV?.get() ?? 0, [0, CUSTOM_NAVIGATION_HEADER_HEIGHT], colors),
  }));
}

/** The sides at which a header keeps room for a button. */
type ButtonsReservedSpace = 'none' | 'left' | 'right' | 'left-and-right';

export function getRowPadding(buttonSize: number, reservedSpace: ButtonsReservedSpace) {
  if (reservedSpace === 'none') return undefined;
  const free = CUSTOM_NAVIGATION_HEADER_CONTENT_HORIZONTAL_PADDING;
  const reserved = CUSTOM_NAVIGATION_HEADER_HORIZONTAL_PADDING + buttonSize + free;
  return {
    paddingLeft: reservedSpace === 'right' ? free : reserved,
    paddingRight: reservedSpace === 'left' ? free : reserved,
  };
}

type BackgroundAnimation = {
  scrollOffsetSV?: SharedValue<number>;
  palette?: HeaderPalette;
  safeAreaEdges?: SafeAreaEdges;
};

export function useBackgroundAnimation({ scrollOffsetSV, palette = 'default', safeAreaEdges }: BackgroundAnimation) {
  const { top } = useInsets();
  const topPadding = safeAreaEdges?.includes('top') ? top : 0;
  const colors = headerPalettes[palette].background;
  return useAnimatedStyle(() => ({
    minHeight: CUSTOM_NAVIGATION_HEADER_HEIGHT + topPadding,
    backgroundColor: interpolateColor(scrollOffsetSV?.get() ?? 0, [0, CUSTOM_NAVIGATION_HEADER_HEIGHT], colors),
  }));
}

type GradientColors = readonly [top: string, bottom: string];

type CustomNavigationHeaderGradientProps = GradientAnimation & { gradientColors: GradientColors };

/** A gradient directly below the header, over the content. */
export function CustomNavigationHeaderGradient({
  gradientColors: [top, bottom],
  ...animation
}: CustomNavigationHeaderGradientProps) {
  const backgroundImage = `linear-gradient(${top}, ${bottom})`;
  return <Animated.View style={[styles.strip, { backgroundImage }, useGradientAnimation(animation)]} />;
}

type GradientAnimation = {
  /** The header's height; 0 before its layout is known. */
  containerHeightSV: SharedValue<number>;
  scrollOffsetSV?: SharedValue<number>;
};

export function useGradientAnimation({ containerHeightSV, scrollOffsetSV }: GradientAnimation) {
  return useAnimatedStyle(() => {
    const height = containerHeightSV.get();
    return { opacity: height > 0 ? interpolate(scrollOffsetSV?.get() ?? 0, [0, height], [0, 1], 'clamp') : 0 };
  });
}

const styles = StyleSheet.create({
  header: { zIndex: 1 },
  row: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SIZES[2],
    minHeight: CUSTOM_NAVIGATION_HEADER_HEIGHT,
    paddingVertical: SIZES[2],
  },
  // One pixel lies over the header, so that no gap opens between them.
  strip: { position: 'absolute', left: 0, right: 0, bottom: -SIZES[6], height: SIZES[6] + 1, pointerEvents: 'none' },
});
