import { type ComponentProps, createContext, type ReactNode, use, useState } from 'react';
import { type LayoutChangeEvent, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  type DerivedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { webOnlyStyles } from '@/device/platform/platform';

import { Button, type ButtonProps } from '../buttons/Button';
import type { IconName } from '../icons/allIcons';
import { focusRing } from '../theme/focusRing';
import { getAriaState, getTouchReach } from '../theme/pressables';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { TRANSITIONS } from '../theme/transitions';
import { CollapseIndicatorIcon, type CollapseIndicatorIconProps } from './CollapseIndicatorIcon';

type CollapsibleOptions = { hideIcon?: boolean; iconName?: IconName };

type CollapsibleState = {
  collapsed: boolean;
  onCollapse: () => void;
  /** From 0, collapsed, to 1, expanded. */
  transition?: DerivedValue<number>;
  options: CollapsibleOptions;
};

/** The state that the root shares with its parts. */
const CollapsibleContext = createContext<CollapsibleState>({
  collapsed: true,
  onCollapse: () => {},
  options: {},
});

type CollapsibleSummaryProps = {
  testID?: string;
  style?: StyleProp<ViewStyle>;
  /** Added while the details are open. */
  expandedStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The row that opens and closes the details, without an arrow. Its content is also its name for the screen reader. */
function Container({ testID = 'ot-collapsible-summary', style, expandedStyle, children }: CollapsibleSummaryProps) {
  const { collapsed, onCollapse } = use(CollapsibleContext);
  return (
    <Pressable
      role="button"
      testID={testID}
      {...getAriaState({ expanded: !collapsed })}
      onPress={onCollapse}
      style={[styles.pressable, focusRing, getTouchReach(SIZES[6], true)]}
    >
      <View style={[styles.row, style, !collapsed && expandedStyle]}>{children}</View>
    </Pressable>
  );
}

/** The row that opens and closes the details, with an arrow beside its children. */
function Summary({ children, ...props }: CollapsibleSummaryProps) {
  const { collapsed, options } = use(CollapsibleContext);
  return (
    <Container {...props}>
      <View style={styles.content}>{children}</View>
      {!options.hideIcon && <CollapseIndicatorIcon collapsed={collapsed} iconName={options.iconName} />}
    </Container>
  );
}

const CollapsibleSummary = Object.assign(Summary, { Container });

export type CollapsibleProps = {
  style?: StyleProp<ViewStyle>;
  /** Settings of the arrow. */
  options?: CollapsibleOptions;
  /** Called with true when the details open. */
  onChange?: (isExpanded: boolean) => void;
  children?: ReactNode;
};

const NO_OPTIONS = {};

/** A summary that opens and closes its details. They are closed at first. */
function Root({ style, options = NO_OPTIONS, onChange, children }: CollapsibleProps) {
  const [collapsed, setCollapsed] = useState(true);
  const transition = useDerivedValue<number>(() => withTiming(collapsed ? 0 : 1, { duration: TRANSITIONS.base }));
  const onCollapse = () => {
    setCollapsed(!collapsed);
    onChange?.(collapsed);
  };
  return (
    <CollapsibleContext value={{ collapsed, onCollapse, transition, options }}>
      <View style={style}>{children}</View>
    </CollapsibleContext>
  );
}

/** The caret, for a summary that places it itself. */
function CollapsibleIcon(props: CollapseIndicatorIconProps) {
  const { collapsed } = use(CollapsibleContext);
  return <CollapseIndicatorIcon collapsed={collapsed} {...props} />;
}

export const Collapsible = Object.assign(Root, {
  Summary: CollapsibleSummary,
  Details: CollapsibleDetails,
  Button: CollapsibleButton,
  Icon: CollapsibleIcon,
});

type CollapsibleButtonProps = ButtonProps & {
  /** The style of the view around the button. */
  containerProps?: StyleProp<ViewStyle>;
};

/** A further button that opens and closes the details, for any place inside the root. */
function CollapsibleButton({ containerProps, accessibilityState, ...props }: CollapsibleButtonProps) {
  const { collapsed, onCollapse } = use(CollapsibleContext);
  return (
    <View style={containerProps}>
      <Button {...props} accessibilityState={{ expanded: !collapsed, ...accessibilityState }} onPress={onCollapse} />
    </View>
  );
}

type CollapsibleDetailsProps = ComponentProps<typeof View>;

/** The details, which grow to their content's height when they open. After closing, the children are unmounted. */
function CollapsibleDetails({ testID = 'ot-collapsible-details', onLayout, style, ...props }: CollapsibleDetailsProps) {
  const { collapsed, transition } = use(CollapsibleContext);
  const [isClosed, setIsClosed] = useState(collapsed);
  const height = useSharedValue(0);

  useAnimatedReaction(
    () => (transition?.get() ?? 0) === 0,
    (isNowClosed) => scheduleOnRN(setIsClosed, isNowClosed),
  );

  const openStyle = useAnimatedStyle(() => {
    const openness = transition?.get() ?? 0;
    return { opacity: openness, height: openness * height.get() };
  });

  const measure = (event: LayoutChangeEvent) => {
    onLayout?.(event);
    height.set(event.nativeEvent.layout.height);
  };

  return (
    <Animated.View testID={testID} style={[styles.outer, clipped, openStyle]}>
      {!(collapsed && isClosed) && (
        <View testID="ot-collapsible-details-inner" {...props} onLayout={measure} style={[styles.inner, style]} />
      )}
    </Animated.View>
  );
}

// Leaves space for the focus rings of elements at the edges.
const clipped = webOnlyStyles({ overflow: 'clip', overflowClipMargin: 4 });

const styles = StyleSheet.create({
  pressable: { borderRadius: RADIUS.small },
  row: { flexDirection: 'row', gap: SIZES[4] },
  content: { flex: 1 },
  outer: { overflow: 'hidden' },
  inner: { position: 'absolute', top: 0, left: 0, right: 0 },
});
