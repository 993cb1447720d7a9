/*
 * Draws one tab of the bar: an optional icon, the title with an optional badge, and a thin line
 * below. It holds no state of its own: the caller says whether it is active and handles presses.
 * The active flag sets the colours and what assistive technology hears as selected.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { useInsets } from '../headers/useInsets';
import type { IconName } from '../icons/allIcons';
import { Icon } from '../icons/Icon';
import { BodyText } from '../text/BodyText';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { OPACITY } from '../theme/opacity';
import { SIZES } from '../theme/sizes';
import { NavbarLinkBadge } from './NavbarLinkBadge';

export type MainTabBarItemProps = {
  testID?: string;
  /**
   * Without an icon, the title gets a margin above and below instead of only below.
   */
  iconName?: IconName;
  title: string;
  /** By default the title. */
  accessibilityLabel?: string;
  accessibilityHint?: string;
  isActive?: boolean;
  /**
   * The badge's test id derives from the item's: "tab.menu" gives "tab.menu.badge", and without
   * one the badge has none either.
   */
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
  // Keeps the content clear of the screen's lower edge. An inset above SIZES[3] gets 10 more, so
  // 34 would give 44; a smaller one, including 0, is replaced by SIZES[3].
  const { bottom } = useInsets();
  // Shared by icon and title. The line below is coloured only when active, but takes its height of
  // 1 either way, so nothing shifts when tabs change.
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

const styles = StyleSheet.create({
  // Equal shares, however long the titles are.
  item: { flexGrow: 1, flexBasis: 0, paddingTop: SIZES[3], paddingHorizontal: 2, ...focusRing, outlineOffset: -2 },
  pressed: { backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT },
  column: { alignItems: 'center', paddingTop: SIZES[1] },
  icon: { marginBottom: SIZES[1] },
  title: { marginVertical: SIZES[2] },
  titleUnderIcon: { marginBottom: SIZES[1] },
  text: { textAlign: 'center', paddingHorizontal: SIZES[2] },
  indicator: { width: SIZES[6], height: 1 },
  activeIndicator: { backgroundColor: COLORS.KALE },
});
