/*
 * Wraps its children in a scroll view and fades them out for a placeholder while isLoading is
 * true. One animated value follows isLoading and drives the opacity of the content; another
 * follows the scroll offset and drives a gradient at the top edge. The children stay mounted
 * throughout, so the state they hold survives a reload.
 */
import type { ReactNode } from 'react';
import { type ScrollViewInstance, StyleSheet } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedRef,
  useAnimatedStyle,
  useDerivedValue,
  useScrollOffset,
  withTiming,
} from 'react-native-reanimated';

import { FadeView } from '@/plinth/images';
import { LoadingPlaceholder } from '@/plinth/loading';
import { theme } from '@/plinth/theme';
import { useInaccessibleElement } from '@/ui/accessibility/useInaccessibleElement';

/** A list that gives way to its placeholder while it loads anew, and fades out at its top once it is scrolled. */
export function PredictionsScrollView({ isLoading, children }: { isLoading: boolean; children: ReactNode }) {
  const scrollView = useAnimatedRef<ScrollViewInstance>();
  const scrollOffset = useScrollOffset(scrollView);
  // Reruns when isLoading changes and eases to the new target instead of jumping there.
  const presence = useDerivedValue(() => withTiming(isLoading ? 0 : 1, { duration: theme.transitions.base }));
  const contentStyle = useAnimatedStyle(() => ({ opacity: presence.get() }));
  // At offset 0 the fade is invisible, at 10 half shown, from 20 on full. Clamping keeps an
  // overscroll below 0 or a long scroll from leaving that range.
  const fadeStyle = useAnimatedStyle(() => ({
    opacity: interpolate(scrollOffset.get(), [0, FULL_FADE_OFFSET], [0, 1], Extrapolation.CLAMP),
  }));
  // Nobody should press what they can't see.
  const hiddenProps = useInaccessibleElement(isLoading);

  // Touches are cut off as soon as loading starts, while the fade-out still runs. Gradient and
  // placeholder lie beside the scroll view, not in it, so they stay put as the list moves, and
  // both let touches through to it.
  return (
    <>
      <Animated.ScrollView
        ref={scrollView}
        scrollEventThrottle={16}
        keyboardShouldPersistTaps="handled"
        // The keyboard covers half of what is offered.
        keyboardDismissMode="on-drag"
        contentContainerStyle={styles.content}
      >
        <Animated.View {...hiddenProps} style={[styles.list, contentStyle, isLoading && styles.untouchable]}>
          {children}
        </Animated.View>
      </Animated.ScrollView>
      <Animated.View style={[styles.fade, fadeStyle]} />
      <FadeView show={isLoading} style={styles.placeholder}>
        <LoadingPlaceholder rows={5} rowHeight={44} palette="cream" />
      </FadeView>
    </>
  );
}

const FULL_FADE_OFFSET = 20;
const { CREAM, OPACITY } = theme.colors;

/**
 * The placeholder has a ground of its own, to cover the list while that is still fading.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: theme.spacing[4] },
  list: { gap: theme.spacing[5] },
  untouchable: { pointerEvents: 'none' },
  placeholder: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    minHeight: 300,
    padding: theme.spacing[4],
    backgroundColor: theme.colors.APP_BACKGROUND,
    pointerEvents: 'none',
  },
  fade: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 80,
    backgroundImage: `linear-gradient(${CREAM}, ${OPACITY.CREAM.TRANSPARENT})`,
    pointerEvents: 'none',
  },
});
