/*
 * Lets the user choose one option from rows that are built once and placed in one of two frames,
 * by window width. The chosen index is derived from value at each render, and the gesture hook
 * turns it, the options and onChange into a wheel object. Presses and arrow keys choose through
 * that object's selectOptionByIndex in both frames, while dragging chooses only in the wheel
 * frame, which attaches the gesture. A choice goes out through onChange and shows once the parent
 * passes the new value back. The list frame then scrolls to the row if needed.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, type Ref, type RefObject, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import {
  type HostInstance,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { webOnlyStyles } from '@/device/platform/platform';

import { COLORS } from '../theme/colors';
import { OPACITY } from '../theme/opacity';
import { RADIUS } from '../theme/radius';
import { useResponsive } from '../theme/useResponsive';
import { getArrowKeyProps, type Option, type OptionValue } from './options';
import { PickerOption } from './PickerOption';
import {
  PICKER_OPTION_HEIGHT,
  PICKER_OPTIONS_WRAPPER_GAP_SM,
  PICKER_OPTIONS_WRAPPER_HEIGHT,
  PICKER_OPTIONS_WRAPPER_TOP_OFFSET,
  PICKER_OPTIONS_WRAPPER_TOP_OFFSET_SM,
} from './pickerLook';
import { type ScrollPosition, usePickerGesturesEventsHandler, type Wheel } from './usePickerGesturesEventsHandler';

export type PickerControlHandle = { scrollTo: (position: ScrollPosition) => void };

export type PickerControlProps<Value extends OptionValue> = {
  ref?: Ref<PickerControlHandle>;
  value?: Value;
  options?: readonly Option<Value>[];
  /** Which corners of the band are rounded. Two wheels side by side share a band. */
  selectionBorderRadius?: 'left' | 'right' | 'rounded';
  accessibilityLabel?: string;
  /** The id of a text that describes the wheel. */
  accessibilityDescribedBy?: string;
  dataSet?: Record<string, string>;
  onChange: (value: Value) => void;
};

/**
 * One shared array, so that a missing options prop doesn't hand the hook a new array at each
 * render.
 */
const NO_OPTIONS: readonly never[] = [];

/** The choice of one option: a wheel on a phone, and a scrolling list on wider screens. */
export function PickerControl<Value extends OptionValue>({
  ref,
  value,
  options = NO_OPTIONS,
  selectionBorderRadius = 'rounded',
  accessibilityLabel,
  accessibilityDescribedBy,
  dataSet,
  onChange,
}: PickerControlProps<Value>) {
  const { isSM: isScrolled } = useResponsive().minWidth;
  // Is -1 while no option has this value. A step of 1 from there leads to index 0, so the down
  // arrow still reaches the first row.
  const activeOptionIndex = options.findIndex((option) => option.value === value);
  const wheel = usePickerGesturesEventsHandler({ options, activeOptionIndex, onChange });
  const scrollView = useRef<ScrollViewInstance>(null);
  // Row elements by index, kept for moving the focus.
  const rows = useRef<(HostInstance | null)[]>([]);

  // The scroll view's ref is null while the wheel is shown, so the call then goes to the wheel.
  // Without a dependency list the handle is renewed at each render and uses the latest wheel.
  useImperativeHandle(ref, () => ({
    scrollTo: (position) => (scrollView.current ?? wheel).scrollTo(position),
  }));

  // The focus moves along with the choice, so that the next key starts from the new row. Past
  // either end there is no element at that index, and the optional call leaves the focus where it
  // is.
  const arrowKeyProps = getArrowKeyProps((step) => {
    wheel.selectOptionByIndex(activeOptionIndex + step);
    rows.current[activeOptionIndex + step]?.focus();
  });

  const list = options.map((option, index) => (
    <View key={option.value} role="listitem">
      <PickerOption
        ref={(row) => {
          // React passes null when the row is removed, which clears its entry.
          rows.current[index] = row;
        }}
        index={index}
        activeOptionIndex={activeOptionIndex}
        label={option.label}
        swipedDistance={wheel.swipedDistance}
        accessibilityLabel={accessibilityLabel}
        accessibilityDescribedBy={accessibilityDescribedBy}
        selectOptionByIndex={wheel.selectOptionByIndex}
        transition={isScrolled ? 'none' : 'scale-and-fade'}
      />
    </View>
  ));

  return (
    <View {...(dataSet && { dataSet })} {...arrowKeyProps}>
      {isScrolled ? (
        <PickerScrollView ref={scrollView} value={value} activeOptionIndex={activeOptionIndex}>
          {list}
        </PickerScrollView>
      ) : (
        <PickerWheelView wheel={wheel} selectionBorderRadius={selectionBorderRadius}>
          {list}
        </PickerWheelView>
      )}
    </View>
  );
}

/**
 * Also the scroll padding of the list, so a focused row stops just clear of the gradient.
 */
export const SHADOW_GRADIENT_HEIGHT = 40;

/**
 * Solid at the upper edge and clear further in. RISING is its mirror image for the lower edge.
 */
const FADING = [COLORS.APP_BACKGROUND, OPACITY.OATMEAL.TRANSPARENT] as const;

const RISING = [OPACITY.OATMEAL.TRANSPARENT, COLORS.APP_BACKGROUND] as const;

function Top() {
  return <LinearGradient colors={FADING} locations={[0, 1]} style={[styles.shadow, styles.top]} />;
}

function Bottom() {
  return <LinearGradient colors={RISING} locations={[0, 1]} style={[styles.shadow, styles.bottom]} />;
}

/** Lets the rows of a scrolled list vanish into the page at its edges. */
export const PickerGradientShadow = { Top, Bottom };

type PickerScrollViewProps = {
  /**
   * Made by PickerControl, whose handle scrolls through the same ref as the hook in here.
   */
  ref: RefObject<ScrollViewInstance | null>;
  value?: OptionValue;
  activeOptionIndex: number;
  children: ReactNode;
};

/** A plain list. Scrolling it doesn't choose an option. */
function PickerScrollView({ ref, value, activeOptionIndex, children }: PickerScrollViewProps) {
  const scrollHandlers = useScrollToActiveOption(ref, { value, activeOptionIndex });
  return (
    <>
      <PickerGradientShadow.Top />
      <ScrollView
        ref={ref}
        nestedScrollEnabled
        {...scrollHandlers}
        style={[styles.window, scrollPadding]}
        contentContainerStyle={styles.content}
      >
        <View role="list" style={styles.list}>
          {children}
        </View>
      </ScrollView>
      <PickerGradientShadow.Bottom />
    </>
  );
}

// Keeps a row that the arrow keys have reached away from the shadows.
const scrollPadding = webOnlyStyles({ scrollPaddingBlock: SHADOW_GRADIENT_HEIGHT });

type PickerWheelViewProps = {
  wheel: Wheel;
  selectionBorderRadius: 'left' | 'right' | 'rounded';
  children: ReactNode;
};

/** The list turns behind a band that marks the choice. */
function PickerWheelView({ wheel, selectionBorderRadius, children }: PickerWheelViewProps) {
  const { swipedDistance, animatedGestureHandler } = wheel;
  // Reading the shared value in here moves the list with the finger without a React render for
  // each step.
  const listStyle = useAnimatedStyle(() => ({ transform: [{ translateY: swipedDistance.get() }] }));
  return (
    <GestureDetector gesture={animatedGestureHandler}>
      <View style={[styles.wheelViewWindow, clipped]}>
        <View style={[styles.band, bandCorners[selectionBorderRadius]]} />
        <Animated.View role="list" style={[styles.wheelViewList, listStyle]}>
          {children}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

// With `hidden`, a browser would still scroll the list to show a focused row.
const clipped = webOnlyStyles({ overflow: 'clip' });

const leftCorners = { borderTopLeftRadius: RADIUS.large, borderBottomLeftRadius: RADIUS.large };

const rightCorners = { borderTopRightRadius: RADIUS.large, borderBottomRightRadius: RADIUS.large };

/**
 * A left wheel rounds only its left corners and a right one only its right, so the halves meet
 * with straight edges.
 */
const bandCorners = { left: leftCorners, right: rightCorners, rounded: { ...leftCorners, ...rightCorners } };

type Choice = { value?: OptionValue; activeOptionIndex: number };

/**
 * The top of a row within the scrolled content. The offset counts twice because the content's
 * padding and the list's own top padding both lie above the first row. This has to change together
 * with those two styles and the list's gap.
 */
function getRowTop(index: number): number {
  return 2 * PICKER_OPTIONS_WRAPPER_TOP_OFFSET_SM + index * (PICKER_OPTION_HEIGHT + PICKER_OPTIONS_WRAPPER_GAP_SM);
}

/**
 * A row that shows only in part counts as in view. It is out once its whole height has passed the
 * upper edge, or its top has reached the lower one.
 */
function checkIfInView(index: number, scrolledBy: number): boolean {
  const top = getRowTop(index) - scrolledBy;
  return top > -PICKER_OPTION_HEIGHT && top < PICKER_OPTIONS_WRAPPER_HEIGHT;
}

/**
 * Scrolls to the chosen row at first, and again when a new value or new options have moved it out of view. It doesn't
 * scroll while the guest touches the list, or after they have scrolled away.
 */
function useScrollToActiveOption(scrollView: RefObject<ScrollViewInstance | null>, choice: Choice) {
  const { value, activeOptionIndex } = choice;
  const scrolledBy = useRef(0);
  const isTouched = useRef(false);
  // Undefined until the effect has run once, which is how the first run is told from later ones.
  const shown = useRef<Choice>(undefined);

  // A layout effect runs before the browser paints, so the list first appears at the chosen row
  // and doesn't jump there visibly.
  useLayoutEffect(() => {
    const previous = shown.current;
    // Stored before the early return below, so that the next run compares with the latest choice
    // even if this one doesn't scroll.
    shown.current = { value, activeOptionIndex };
    if (previous) {
      // A new value is followed wherever the list stands. If only the index has changed, because
      // the options did, the list follows only if the row was in view at its old index.
      const isLookedAt = previous.value !== value || checkIfInView(previous.activeOptionIndex, scrolledBy.current);
      if (isTouched.current || !isLookedAt || checkIfInView(activeOptionIndex, scrolledBy.current)) return;
    }
    // Leaves one top offset free above the row. For index 0 the same sum would give one offset, so
    // 0 is set to show the very top. Index 12 gives one offset plus twelve steps of row height and
    // gap.
    const y = activeOptionIndex === 0 ? 0 : getRowTop(activeOptionIndex) - PICKER_OPTIONS_WRAPPER_TOP_OFFSET_SM;
    scrollView.current?.scrollTo({ y, animated: false });
  }, [scrollView, value, activeOptionIndex]);

  const startTouch = () => {
    isTouched.current = true;
  };
  const endTouch = () => {
    isTouched.current = false;
  };
  return {
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      // Kept in a ref, as the position matters only when the next choice arrives and shouldn't
      // cause a render.
      scrolledBy.current = nativeEvent.contentOffset.y;
    },
    scrollEventThrottle: 16,
    onTouchStart: startTouch,
    onTouchEnd: endTouch,
    onTouchCancel: endTouch,
    // On a phone, the list's touch events end when it begins to scroll, so these events are needed, too.
    onScrollBeginDrag: startTouch,
    onScrollEndDrag: endTouch,
  };
}

/**
 * The wheel list's top padding equals the band's top, so at a swiped distance of 0 the first row
 * lies in the band. Change both together.
 */
const styles = StyleSheet.create({
  window: { height: PICKER_OPTIONS_WRAPPER_HEIGHT, flexGrow: 0 },
  content: { paddingVertical: PICKER_OPTIONS_WRAPPER_TOP_OFFSET_SM },
  list: { paddingTop: PICKER_OPTIONS_WRAPPER_TOP_OFFSET_SM, gap: PICKER_OPTIONS_WRAPPER_GAP_SM, zIndex: 1 },
  shadow: {
    position: 'absolute',
    left: 0,
    right: 0,
    zIndex: 10,
    height: SHADOW_GRADIENT_HEIGHT,
    pointerEvents: 'none',
  },
  top: { top: 0 },
  bottom: { bottom: 0 },
  wheelViewWindow: { height: PICKER_OPTIONS_WRAPPER_HEIGHT, overflow: 'hidden' },
  band: {
    position: 'absolute',
    top: PICKER_OPTIONS_WRAPPER_TOP_OFFSET,
    left: 0,
    right: 0,
    height: PICKER_OPTION_HEIGHT,
    backgroundColor: OPACITY.KALE.LIGHTEST,
  },
  wheelViewList: { paddingTop: PICKER_OPTIONS_WRAPPER_TOP_OFFSET, zIndex: 1 },
});
