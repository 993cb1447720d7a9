import {
  type ComponentProps,
  type ReactNode,
  type RefObject,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import {
  type HostInstance,
  type LayoutChangeEvent,
  Pressable,
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { useAnimatedReaction, useAnimatedRef, useScrollOffset } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { findPositionInParent } from '@/device/measuring/findPositionInParent';
import { webOnlyProps, webOnlyStyles } from '@/device/platform/platform';

import { Button, type ButtonProps } from '../buttons/Button';
import { useReduceMotionStatus } from '../motion/useReduceMotionStatus';
import { useKeptInView } from '../notices/noticeRoom';
import { focusRing } from '../theme/focusRing';
import { SIZES } from '../theme/sizes';
import { getCurrentProps } from './getCurrentProps';
import { makeScrollspy } from './makeScrollspy';

/** The parts of a long list of sections, and of its navigation, which marks the section on view. See `useScrollspy`. */
export const Scrollspy = {
  Nav: ScrollspyNav,
  NavItem: ScrollspyNavItem,
  NavItemPressable: ScrollspyNavItemPressable,
  ScrollView: ScrollspyScrollView,
  Target: ScrollspyTarget,
};

export type ScrollspyScrollViewProps = ComponentProps<typeof ScrollView>;

/** The list of sections. It takes the `scrollViewRef` and the two handlers of `useScrollspy`. */
function ScrollspyScrollView(props: ScrollspyScrollViewProps) {
  return <Animated.ScrollView scrollEventThrottle={16} {...props} />;
}

export type ScrollspyTargetProps = Omit<ComponentProps<typeof View>, 'ref'> &
  Pick<ScrollspyState, 'measureCoordinates' | 'deregisterTarget'> & {
    targetId: string;
    /** Data attributes for the browser's element. */
    dataSet?: Readonly<Record<string, string>>;
  };

/** A section of the list, at any depth inside it. */
function ScrollspyTarget({
  targetId,
  measureCoordinates,
  deregisterTarget,
  onLayout,
  style,
  ...props
}: ScrollspyTargetProps) {
  const section = useRef<HostInstance>(null);

  useEffect(() => {
    measureCoordinates(targetId, section);
    return () => deregisterTarget(targetId);
  }, [targetId, measureCoordinates, deregisterTarget]);

  return (
    <View
      ref={section}
      onLayout={(event) => {
        measureCoordinates(targetId, section);
        onLayout?.(event);
      }}
      // A jump to the section moves the focus here.
      {...webOnlyProps({ tabIndex: -1 })}
      {...props}
      style={[withoutOutline, style]}
    />
  );
}

const withoutOutline = webOnlyStyles({ outlineStyle: 'none' });

export type ScrollspyNavProps = ComponentProps<typeof ScrollView> & {
  /** The space between the links, in px. */
  gap?: number;
  /** The space before the first link and after the last, in px. */
  stagePadding?: number;
};

/** The row of links to the sections. */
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

/** The links' touch areas are higher than the links. Without this space, the row would cut them off. */
const REACH = SIZES[2];

export type ScrollspyNavItemPressableProps = Omit<
  ComponentProps<typeof Pressable>,
  keyof ScrollspyLinkProps | 'style' | 'children' | 'ref'
> &
  ScrollspyLinkProps & { style?: StyleProp<ViewStyle>; children?: ReactNode };

/** A link of the navigation. The caller draws its content. */
export function ScrollspyNavItemPressable({
  targetId,
  isActive = false,
  navScrollViewRef,
  onPress,
  onLayout,
  style,
  ...props
}: ScrollspyNavItemPressableProps) {
  const { linkRef, bringIntoView } = useBringIntoView(isActive, navScrollViewRef);
  return (
    <Pressable
      ref={linkRef}
      role="button"
      {...getCurrentProps(isActive)}
      {...props}
      onPress={() => onPress?.(targetId)}
      onLayout={(event) => {
        bringIntoView();
        onLayout?.(event);
      }}
      style={({ pressed }) => [focusRing, pressed && styles.pressed, style]}
    />
  );
}

export type ScrollspyOptions = {
  /** The section to start with: the list scrolls there as soon as it can. */
  defaultTargetId?: string;
  /** Called with each section that becomes the active one. */
  onActiveTargetIdChange?: (targetId: string) => void;
};

/** Connects a list of sections to the navigation above it. Pass the returned values to the parts of `Scrollspy`. */
export function useScrollspy({ defaultTargetId, onActiveTargetIdChange }: ScrollspyOptions = {}) {
  const isStill = useReduceMotionStatus() === 'enabled';
  const scrollViewRef = useAnimatedRef<ScrollViewInstance>();
  const navScrollViewRef = useRef<ScrollViewInstance>(null);
  const scrollOffset = useScrollOffset(scrollViewRef);
  const [activeTargetId, setActiveTargetId] = useState(defaultTargetId);
  const [{ follow, scrollTo, ...handlers }] = useState(() =>
    makeScrollspy({ scrollViewRef, defaultTargetId, onActiveTargetIdChange: setActiveTargetId }),
  );

  useAnimatedReaction(
    () => scrollOffset.get(),
    (offset) => scheduleOnRN(follow, offset),
  );

  const reportedTargetId = useRef(defaultTargetId);
  const report = useEffectEvent((targetId: string | undefined) => {
    if (targetId === undefined || targetId === reportedTargetId.current) return;
    reportedTargetId.current = targetId;
    onActiveTargetIdChange?.(targetId);
  });
  useEffect(() => report(activeTargetId), [activeTargetId]);

  return {
    ...handlers,
    activeTargetId,
    scrollViewRef,
    navScrollViewRef,
    /** The list's scroll offset, as a shared value. */
    scrollOffset,
    /** Without `animated`, it jumps. That is for a list that the guest doesn't see meanwhile. */
    scrollTo: (targetId: string, { animated = true } = {}) => scrollTo(targetId, animated && !isStill),
  };
}

export type ScrollspyState = ReturnType<typeof useScrollspy>;

type ScrollspyLinkProps = {
  /** The section that the link leads to. */
  targetId: string;
  isActive?: boolean;
  /** The ref of the navigation, which scrolls to keep the active link visible. */
  navScrollViewRef?: NavScrollViewRef;
  onPress?: (targetId: string) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
};

export type ScrollspyNavItemProps = Omit<ButtonProps, keyof ScrollspyLinkProps> & ScrollspyLinkProps;

/** A link of the strip, drawn as a button. */
export function ScrollspyNavItem({
  targetId,
  isActive = false,
  navScrollViewRef,
  onPress,
  onLayout,
  children,
  ...props
}: ScrollspyNavItemProps) {
  const { linkRef, bringIntoView } = useBringIntoView(isActive, navScrollViewRef);
  return (
    <View
      ref={linkRef}
      onLayout={(event) => {
        bringIntoView();
        onLayout?.(event);
      }}
    >
      <Button
        size="large"
        palette={isActive ? 'primary' : 'secondary'}
        {...getCurrentProps(isActive)}
        {...props}
        onPress={() => onPress?.(targetId)}
        style={styles.button}
      >
        <Text maxFontSizeMultiplier={1.3}>{children}</Text>
      </Button>
    </View>
  );
}

type NavScrollViewRef = RefObject<ScrollViewInstance | null>;

/** In px. A link that is closer to an edge of the navigation counts as out of view. */
const EDGE_MARGIN = 48;

/** How long the platforms take for such a scroll, in ms. */
const SCROLL_TIME = 600;

/** Scrolls the strip to a link that becomes active, unless it is well in view already. */
function useBringIntoView(isActive: boolean, navScrollViewRef: NavScrollViewRef | undefined) {
  const isStill = useReduceMotionStatus() === 'enabled';
  const linkRef = useRef<HostInstance>(null);
  useKeptInView(true, undefined, linkRef);

  const bringIntoView = async () => {
    const strip = navScrollViewRef?.current;
    const link = linkRef.current;
    if (!isActive || !strip || !link) return;
    const stripBox = strip.getBoundingClientRect();
    const linkBox = link.getBoundingClientRect();
    const left = linkBox.x - stripBox.x;
    if (left >= EDGE_MARGIN && left + linkBox.width <= stripBox.width - EDGE_MARGIN) return;
    const position = await findPositionInParent(strip, link);
    if (position) strip.scrollTo({ x: Math.max(0, position.x - EDGE_MARGIN), animated: !isStill });
  };

  const follow = useEffectEvent(bringIntoView);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another link, or another strip
  useEffect(() => {
    follow();
    // The navigation may still be scrolling to the previous link, and end with this one out of view.
    const secondLook = setTimeout(() => follow(), SCROLL_TIME);
    return () => clearTimeout(secondLook);
  }, [isActive, navScrollViewRef]);

  return { linkRef, bringIntoView };
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginVertical: -REACH },
  content: { alignItems: 'center', paddingVertical: REACH },
  pressed: { opacity: 0.6 },
  button: { height: SIZES[8], paddingHorizontal: SIZES[3], borderWidth: 0 },
});
