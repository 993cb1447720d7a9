/*
 * Builds two kinds of tab bar, underlined and pill-shaped, together with the panels they switch.
 * The screen owns the open tab's id: a press or an arrow key reports the new id through onChange,
 * and the screen hands it back as activeTabId to the bar and as isActive to the panels. Both bars
 * share one container, which carries the tablist role and the key handling. Tabs can name the
 * components before they are declared because function declarations are hoisted; the styles at the
 * end are read only when a component renders.
 */
import { type ComponentProps, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';

import { webOnlyStyles } from '@/device/platform/platform';

import { ChoicePressable } from '../choices/ChoicePressable';
import { useKeptInView } from '../notices/noticeRoom';
import { BodyText, LabelText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { OPACITY } from '../theme/opacity';
import { getTouchReach } from '../theme/pressables';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { TRANSITIONS } from '../theme/transitions';
import { getTabKeyProps, getTabProps, type TabItem } from './tabProps';

/** Each pair has the color of an inactive tab and of the active one. */
const onLight = {
  label: [COLORS.CHARCOAL, COLORS.DARK_KALE],
  underline: [OPACITY.TRANSPARENT, COLORS.DARK_KALE],
  border: COLORS.GRAY,
};

/**
 * The inactive underline and the border share KALE, so the underline of an inactive tab blends
 * into the row's line that it covers.
 */
const onDark = {
  label: [OPACITY.OATMEAL.DARKER, COLORS.OATMEAL],
  underline: [COLORS.KALE, COLORS.SWEET_CORN],
  border: COLORS.KALE,
};

/**
 * Four names lead to two objects: premium and dark-kale are the very same one, so a comparison by
 * identity treats them alike.
 */
export const tabPalettes = { primary: onLight, cream: onLight, premium: onDark, 'dark-kale': onDark };

export type TabPalette = keyof typeof tabPalettes;

/** Tabs that switch between parts of a screen. The screen stores the id of the open tab. */
export const Tabs = { Bar: TabBar, ButtonBar: TabButtonBar, Tab, BarContainer: TabBarContainer, Panel: TabPanel };

export type TabPanelProps = Omit<ComponentProps<typeof View>, 'id'> & {
  tabId: string;
  panelId: string;
  isActive: boolean;
};

/** The content of a tab. Only the open tab's content is mounted, so that the others take no space. */
export function TabPanel({ tabId, panelId, isActive, ...props }: TabPanelProps) {
  // Returning null unmounts the panel, so state inside its children is lost when another tab
  // opens. tabId must be the id of the tab that opens this panel, since aria-labelledby points to
  // it.
  return isActive ? <View id={panelId} role="tabpanel" aria-labelledby={tabId} {...props} /> : null;
}

export type TabButtonBarProps = Omit<TabBarProps, 'palette'> & {
  /** Makes the tabs share the row's width. */
  isFluid?: boolean;
};

export function TabButtonBar({ tabs, activeTabId, onChange, isFluid = false, style }: TabButtonBarProps) {
  // The bar's isFluid follows the spread item: a tab that asks for true still gets the bar's
  // false.
  return (
    <TabBarContainer style={[styles.bar, style]}>
      {tabs.map(({ 'aria-label': ariaLabel, ...tab }) => (
        <TabButton
          key={tab.id}
          {...tab}
          ariaLabel={ariaLabel}
          isFluid={isFluid}
          isActive={tab.id === activeTabId}
          onChange={onChange}
        />
      ))}
    </TabBarContainer>
  );
}

export type TabButtonProps = Omit<TabItem, 'aria-label'> & {
  ariaLabel?: string;
  isActive: boolean;
  /** Called with the tab's id, unless it is already open. */
  onChange?: (id: string) => void;
};

const AnimatedBodyText = Animated.createAnimatedComponent(BodyText);

const ANIMATION = { duration: TRANSITIONS.base };

/**
 * Minimum height of the pill and input to its touch reach; a change here moves both.
 */
const HEIGHT = 34;

/** A tab that looks like a pill. */
export function TabButton({
  label,
  ariaLabel,
  isActive,
  isFluid = false,
  isDisabled = false,
  onChange,
  ...tab
}: TabButtonProps) {
  const [isHovered, setIsHovered] = useState(false);
  // Progress for box and label: 0 is inactive, 1 active. On a switch the old tab runs from 1 to 0
  // while the new one runs from 0 to 1.
  const active = useDerivedValue(() => withTiming(isActive ? 1 : 0, ANIMATION));
  const boxStyle = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(active.get(), [0, 1], [OPACITY.DARK_KALE.TRANSPARENT, COLORS.DARK_KALE]),
  }));
  const labelStyle = useAnimatedStyle(() => ({
    color: interpolateColor(active.get(), [0, 1], [COLORS.DARK_KALE, COLORS.WHITE]),
  }));
  const hoverStyle = useAnimatedStyle(() => ({ opacity: withTiming(isHovered && !isDisabled ? 1 : 0, ANIMATION) }));

  // A fluid pill grows through flex on the pressable, and its box takes SIZES[2] instead of
  // SIZES[6] as side padding.
  return (
    <ChoicePressable
      {...getTabProps({ ...tab, isActive, isDisabled, 'aria-label': ariaLabel, onOpen: onChange })}
      onHoverIn={() => setIsHovered(true)}
      onHoverOut={() => setIsHovered(false)}
      style={[styles.tab, focusRing, getTouchReach(HEIGHT, true), isFluid && styles.fluid]}
    >
      <Animated.View style={[styles.box, isFluid && styles.fluidBox, isDisabled && styles.disabled, boxStyle]}>
        <Animated.View style={[StyleSheet.absoluteFill, styles.hoverLayer, hoverStyle]} />
        <AnimatedBodyText
          sizeMatch={['14']}
          maxFontSizeMultiplier={1.3}
          style={[styles.label, webOnlyStyles({ userSelect: 'none' }), labelStyle]}
        >
          {label}
        </AnimatedBodyText>
      </Animated.View>
    </ChoicePressable>
  );
}

export type TabBarProps = {
  tabs: readonly TabItem[];
  /**
   * Without it, or with an id that none of the tabs has, no tab is active and each enabled one
   * reports its press.
   */
  activeTabId?: string;
  onChange: (id: string) => void;
  palette?: TabPalette;
  style?: StyleProp<ViewStyle>;
};

export function TabBar({ tabs, activeTabId, onChange, palette = 'primary', style }: TabBarProps) {
  // Items are spread whole, so here each tab may set its own isFluid, unlike in TabButtonBar. The
  // caller's style follows the palette's border color and can override it.
  return (
    <TabBarContainer style={[{ borderBottomColor: tabPalettes[palette].border }, style]}>
      {tabs.map((tab) => (
        <Tab key={tab.id} {...tab} isActive={tab.id === activeTabId} onPress={onChange} palette={palette} />
      ))}
    </TabBarContainer>
  );
}

export type TabBarContainerProps = { style?: StyleProp<ViewStyle>; children?: ReactNode };

export function TabBarContainer({ style, children }: TabBarContainerProps) {
  const bar = useKeptInView();
  // Key presses bubble up from the focused tab to this row, where the handler looks up the enabled
  // tabs inside it. With three tabs and the middle one disabled, ArrowRight on the first focuses
  // the third and, since opens is true, clicks it too, which takes the same path as a press.
  return (
    <View ref={bar} role="tablist" {...getTabKeyProps({ opens: true })} style={[styles.row, style]}>
      {children}
    </View>
  );
}

export type TabProps = TabItem & {
  isActive: boolean;
  /** Called with the tab's id, unless it is already open. */
  onPress?: (id: string) => void;
  palette?: TabPalette;
};

const AnimatedLabelText = Animated.createAnimatedComponent(LabelText);

const tabANIMATION = { duration: TRANSITIONS.base };

/** An underlined tab. */
export function Tab({
  label,
  isActive,
  isFluid = true,
  isDisabled = false,
  onPress,
  palette = 'primary',
  ...tab
}: TabProps) {
  const [isHovered, setIsHovered] = useState(false);
  const colors = tabPalettes[palette];
  const active = useDerivedValue(() => withTiming(isActive ? 1 : 0, tabANIMATION));
  // Dims only an inactive tab under the pointer to 0.8; once that tab is active the target is 1
  // again, even if the pointer stays.
  const opacity = useDerivedValue(() => withTiming(isHovered && !isActive ? 0.8 : 1, tabANIMATION));
  const boxStyle = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    borderBottomColor: interpolateColor(active.get(), [0, 1], colors.underline),
  }));
  const labelStyle = useAnimatedStyle(() => ({ color: interpolateColor(active.get(), [0, 1], colors.label) }));

  // A disabled tab gets disabledBox and disabledLabel in place of the animated styles, so neither
  // hover nor progress shows. outlineColor comes after focusRing to set the palette's active
  // color, and the active tab has the default cursor because pressing it does nothing.
  return (
    <ChoicePressable
      testID={tab.id}
      {...getTabProps({ ...tab, isActive, isDisabled, onOpen: onPress })}
      onHoverIn={() => setIsHovered(true)}
      onHoverOut={() => setIsHovered(false)}
      style={[
        styles.underlinedTab,
        isFluid ? styles.fluid : styles.compact,
        focusRing,
        webOnlyStyles({ outlineColor: colors.label[1], cursor: isActive ? 'default' : undefined }),
      ]}
    >
      <Animated.View style={[styles.tabBox, isDisabled ? styles.disabledBox : boxStyle]}>
        <AnimatedLabelText
          size={2}
          maxFontSizeMultiplier={1.2}
          style={[styles.label, isDisabled ? styles.disabledLabel : labelStyle]}
        >
          {label}
        </AnimatedLabelText>
      </Animated.View>
    </ChoicePressable>
  );
}

/**
 * The row's gray border is a fallback: the container puts the caller's style last, so both bars
 * replace the color and keep the width of 1.
 */
const styles = StyleSheet.create({
  bar: {
    justifyContent: 'space-evenly',
    gap: SIZES[4],
    paddingBottom: SIZES[4],
    borderBottomColor: COLORS.DARK_KALE,
  },
  tab: { borderRadius: RADIUS.xlarge },
  fluid: { flex: 1 },
  box: {
    justifyContent: 'center',
    minHeight: HEIGHT,
    paddingVertical: SIZES[2],
    paddingHorizontal: SIZES[6],
    borderRadius: RADIUS.xlarge,
  },
  fluidBox: { paddingHorizontal: SIZES[2] },
  disabled: { opacity: 0.5 },
  hoverLayer: { borderRadius: RADIUS.xlarge, backgroundColor: OPACITY.DARK_KALE.LIGHTEST },
  label: { textAlign: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: SIZES[1],
    borderBottomWidth: 1,
    borderBottomColor: COLORS.GRAY,
  },
  // The tab's underline covers the line below the whole row, also when another tab's label has two lines.
  underlinedTab: { alignSelf: 'stretch', marginHorizontal: SIZES[3], marginBottom: -1 },
  compact: { minWidth: 126, maxWidth: '100%' },
  tabBox: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingVertical: SIZES[4],
    paddingHorizontal: SIZES[2],
    borderBottomWidth: 1,
  },
  disabledBox: { borderBottomColor: COLORS.LIGHT },
  disabledLabel: { color: COLORS.LIGHT },
});
