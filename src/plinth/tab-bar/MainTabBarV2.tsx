import type { ComponentProps } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useInsets } from '../headers/useInsets';
import type { IconName } from '../icons/allIcons';
import { Icon } from '../icons/Icon';
import { useKeptInView } from '../notices/noticeRoom';
import { getTabKeyProps } from '../tabs/tabProps';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { OPACITY } from '../theme/opacity';
import { SIZES } from '../theme/sizes';

/** The settings by which a tab's screen appears in the bar. */
export type MainTabOptions = {
  /** The tab's label. Without one, the tab isn't in the bar. */
  title?: string;
  iconName?: IconName;
  tabBarButtonTestID?: string;
  tabBarTestID?: string;
  tabBarAccessibilityLabel?: string;
  /** Runs before the tab opens. */
  onPress?: () => void;
};

/** The part of the router's emitter that is used here. The event tells whether a screen has prevented its effect. */
type TabEventEmitter = {
  emit(event: { type: 'tabPress'; target: string; canPreventDefault: true }): object;
  emit(event: { type: 'tabLongPress'; target: string }): object;
};

/** The part of the router's tab bar props that is used here. */
export type MainTabBarV2Props = ComponentProps<typeof View> & {
  state: { index: number; routes: readonly { key: string; name: string }[] };
  descriptors: Readonly<Record<string, { options: MainTabOptions }>>;
  emitter: TabEventEmitter;
  navigateToTab: (routeKey: string) => void;
  /** The names of the routes that get a badge. */
  tabsDisplayingBadge?: readonly string[];
};

const MAX_FONT_SCALE = 1.25;

/** The bar at the bottom of a phone's screen. */
export function MainTabBarV2({
  state,
  descriptors,
  emitter,
  navigateToTab,
  tabsDisplayingBadge = [],
  style,
  ...props
}: MainTabBarV2Props) {
  const press = (routeKey: string, onPress: MainTabOptions['onPress']) => {
    const event = emitter.emit({ type: 'tabPress', target: routeKey, canPreventDefault: true });
    if ('defaultPrevented' in event && event.defaultPrevented) return;
    onPress?.();
    navigateToTab(routeKey);
  };

  const bar = useKeptInView();
  return (
    <View ref={bar} role="tablist" {...getTabKeyProps({ opens: false })} {...props} style={[styles.bar, style]}>
      {state.routes.map(({ key, name }, index) => {
        const options = descriptors[key]?.options;
        if (!options?.title) return null;
        return (
          <MainTabBarItem
            // The router's key changes when a tab first opens. With it, the item would mount again and lose the focus.
            key={name}
            title={options.title}
            iconName={options.iconName}
            testID={options.tabBarButtonTestID ?? options.tabBarTestID}
            accessibilityLabel={options.tabBarAccessibilityLabel}
            isActive={index === state.index}
            hasBadge={tabsDisplayingBadge.includes(name)}
            maxFontSizeMultiplier={MAX_FONT_SCALE}
            onPress={() => press(key, options.onPress)}
            onLongPress={() => emitter.emit({ type: 'tabLongPress', target: key })}
          />
        );
      })}
    </View>
  );
}

export type MainTabBarItemProps = {
  testID?: string;
  iconName?: IconName;
  title: string;
  /** By default the title. */
  accessibilityLabel?: string;
  accessibilityHint?: string;
  isActive?: boolean;
  hasBadge?: boolean;
  maxFontSizeMultiplier?: number;
  onPress?: () => void;
  onLongPress?: () => void;
};

export function MainTabBarItem({
  testID,
  iconName,
  title,
  accessibilityLabel = title,
  accessibilityHint,
  isActive = false,
  hasBadge = false,
  maxFontSizeMultiplier,
  onPress,
  onLongPress,
}: MainTabBarItemProps) {
  const { bottom } = useInsets();
  const color = isActive ? COLORS.KALE : COLORS.CHARCOAL;
  return (
    <Pressable
      role="tab"
      aria-selected={isActive}
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={accessibilityHint}
      testID={testID}
      onPress={onPress}
      onLongPress={onLongPress}
      style={({ pressed }) => [
        styles.item,
        { paddingBottom: bottom > SIZES[3] ? bottom + 10 : SIZES[3] },
        pressed && styles.pressed,
      ]}
    >
      <View style={styles.column}>
        {iconName && (
          <View style={styles.icon}>
            <Icon name={iconName} color={color} strokeWidth={1.5} />
          </View>
        )}
        <View style={iconName ? styles.titleUnderIcon : styles.title}>
          <BodyText sizeMatch={['12']} maxFontSizeMultiplier={maxFontSizeMultiplier} style={[styles.text, { color }]}>
            {title}
          </BodyText>
          {hasBadge && <NavbarLinkBadge badgeType="mobile" testID={testID && `${testID}.badge`} />}
        </View>
        <View style={[styles.indicator, isActive && styles.activeIndicator]} />
      </View>
    </Pressable>
  );
}

export type NavbarLinkBadgeProps = {
  /** "mobile" is for the tab bar; by default the badge sits beside a link of a wide screen's bar. */
  badgeType?: string;
  testID?: string;
};

const SIZE = 7;

/** A badge that shows that there is something new behind a link. */
export function NavbarLinkBadge({ badgeType, testID }: NavbarLinkBadgeProps) {
  return (
    <View testID={testID} style={[styles.badge, badgeType === 'mobile' ? styles.mobile : styles.desktop]}>
      <Icon name="IconHexagon" color={COLORS.GRAPEFRUIT} width={SIZE} height={SIZE} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    backgroundColor: COLORS.APP_BACKGROUND,
    borderTopWidth: 1,
    borderTopColor: OPACITY.DARK_KALE.DARK,
  },
  // All items have the same width, however long their titles are.
  item: { flexGrow: 1, flexBasis: 0, paddingTop: SIZES[3], paddingHorizontal: 2, ...focusRing, outlineOffset: -2 },
  pressed: { backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT },
  column: { alignItems: 'center', paddingTop: SIZES[1] },
  icon: { marginBottom: SIZES[1] },
  title: { marginVertical: SIZES[2] },
  titleUnderIcon: { marginBottom: SIZES[1] },
  text: { textAlign: 'center', paddingHorizontal: SIZES[2] },
  indicator: { width: SIZES[6], height: 1 },
  activeIndicator: { backgroundColor: COLORS.KALE },
  badge: { position: 'absolute' },
  mobile: { top: -2, right: -2 },
  desktop: { top: 0, right: 0, transform: [{ rotate: '30deg' }, { translateX: SIZE }, { translateY: -SIZE }] },
});
