import { StyleSheet, View } from 'react-native';

import { Icon } from '../icons/Icon';
import { COLORS } from '../theme/colors';

export type NavbarLinkBadgeProps = {
  /** "mobile" is for the tab bar; by default the badge sits beside a link of a wide screen's bar. */
  badgeType?: string;
  testID?: string;
};

const SIZE = 7;

/** Says that there is something new behind a link. */
export function NavbarLinkBadge({ badgeType, testID }: NavbarLinkBadgeProps) {
  return (
    <View testID={testID} style={[styles.badge, badgeType === 'mobile' ? styles.mobile : styles.desktop]}>
      <Icon name="IconHexagon" color={COLORS.GRAPEFRUIT} width={SIZE} height={SIZE} />
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { position: 'absolute' },
  mobile: { top: -2, right: -2 },
  desktop: { top: 0, right: 0, transform: [{ rotate: '30deg' }, { translateX: SIZE }, { translateY: -SIZE }] },
});
