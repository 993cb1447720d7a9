import type { ReactNode, RefObject } from 'react';
import { type HostInstance, type ScrollViewProps, StyleSheet, View, type ViewProps } from 'react-native';
import Animated, { type SharedValue, useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { FadeView } from '@/plinth/images';
import { useKeptInView } from '@/plinth/notices';
import { OPACITY, theme, useResponsive } from '@/plinth/theme';
import { useFloatingBottomBarSpacing } from '@/ui/floating-buttons/FloatingButtons';
import { FloatingGround, useFloatingScrollPadding } from '@/ui/floating-buttons/FloatingGround';
import { Main } from '@/ui/page/PageWrapper';

/** The whole screen. On phones it has one column; on wider screens, the dish and its ingredients are side by side. */
export function CustomizationContainer({ style, ...props }: ViewProps) {
  const { match } = useResponsive();
  const selector = useA11ySelector(A11Y_SELECTORS.CUSTOMIZATION.CONTAINER);
  return (
    <Main {...selector.props} {...props} style={[styles.screen, { flexDirection: match(['column', 'row']) }, style]} />
  );
}

/** The column that shows the current dish. */
export function CustomizationAside({ children }: { children: ReactNode }) {
  const { match } = useResponsive();
  const selector = useA11ySelector(A11Y_SELECTORS.CUSTOMIZATION.ASIDE_PRODUCT_CONFIGURATION);
  return (
    <View {...selector.props} style={[styles.aside, match([styles.fluidAside, styles.narrowAside, styles.wideAside])]}>
      {children}
    </View>
  );
}

/** Gives the scroll position, for the header that lies over the content. */
export function useHeaderScroll() {
  const scrollOffsetSV = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrollOffsetSV.set(contentOffset.y));
  return { scrollOffsetSV, onScroll };
}

export interface HeaderScroll {
  scrollOffsetSV: SharedValue<number>;
  onScroll: ReturnType<typeof useAnimatedScrollHandler>;
}

/** The space at a page's end for the main button and the dish's values above it, in px. */
export const FLOATING_ROOM = theme.spacing[40] + theme.spacing[10];

/** A scroll view with space at its end for the bar that floats above it. */
export function CustomizationScrollView({
  onScroll,
  contentContainerStyle,
  ...props
}: Omit<ScrollViewProps, 'onScroll'> & Partial<Pick<HeaderScroll, 'onScroll'>>) {
  return (
    <Animated.ScrollView
      bounces={false}
      scrollEventThrottle={16}
      onScroll={onScroll}
      {...props}
      style={[styles.scroll, useFloatingScrollPadding()]}
      contentContainerStyle={[styles.scrolled, contentContainerStyle]}
    />
  );
}

export const MAIN_BUTTON_HEIGHT = theme.spacing[16];

interface BarProps {
  ref?: RefObject<HostInstance | null>;
  children: ReactNode;
}

/** A bar that floats at the bottom of a column. Touches beside its buttons reach the content below. */
export function CustomizationFloatingBar({ ref, children }: BarProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const { floatingBottomBarStyle } = useFloatingBottomBarSpacing();
  const bar = useKeptInView(true, undefined, ref);
  return (
    <>
      {isXS ? <View style={styles.shade} /> : <FloatingGround color={theme.colors.CREAM} />}
      <View ref={bar} style={[styles.floatingBar, floatingBottomBarStyle]}>
        {children}
      </View>
    </>
  );
}

interface BottomBarProps extends BarProps {
  /** Whether the content below fades out. */
  withGradient?: boolean;
}

/** The same bar for the right part of a wide column. */
export function CustomizationBottomBar({ ref, withGradient = false, children }: BottomBarProps) {
  return (
    <View ref={ref} style={styles.bottomBar}>
      {withGradient && <View style={styles.shade} />}
      {children}
    </View>
  );
}

/** An overlay that blocks touches while the dish is being added to the bag. */
export function CustomizationLoadingOverlay({ show }: { show: boolean }) {
  return <FadeView show={show} style={[StyleSheet.absoluteFill, styles.overlay]} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: theme.colors.QUINOA },
  aside: { backgroundColor: theme.colors.CREAM },
  fluidAside: { flex: 1 },
  narrowAside: { width: '100%', maxWidth: 376, borderRightWidth: 1, borderRightColor: theme.colors.DARK_KALE },
  wideAside: { width: '100%', maxWidth: 400, borderRightWidth: 1, borderRightColor: theme.colors.DARK_KALE },
  scroll: { flex: 1 },
  scrolled: { flexGrow: 1, paddingBottom: FLOATING_ROOM },
  shade: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    // Up to the button's upper edge.
    height: theme.spacing[24],
    backgroundImage: `linear-gradient(${OPACITY.OATMEAL.TRANSPARENT}, ${theme.colors.OATMEAL} 40%)`,
    pointerEvents: 'none',
  },
  floatingBar: {
    position: 'absolute',
    left: theme.spacing[4],
    right: theme.spacing[4],
    gap: theme.spacing[4],
    pointerEvents: 'box-none',
  },
  bottomBar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'flex-end',
    gap: theme.spacing[3],
    padding: theme.spacing[4],
    pointerEvents: 'box-none',
  },
  overlay: { zIndex: 1, backgroundColor: OPACITY.WHITE.DARKER },
});
