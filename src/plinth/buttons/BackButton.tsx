/*
 * Draws a row with an icon and, if there is one, a label on a single line. The whole row is one
 * Pressable, so icon and text share one press handler and one spoken name. The caller's
 * `containerStyle` comes last and can overrule the row's own layout and touch reach.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { IconName } from '../icons/allIcons';
import { Icon } from '../icons/Icon';
import { BodyText } from '../text/texts';
import { focusRing } from '../theme/focusRing';
import { getTouchReach } from '../theme/pressables';
import { SIZES } from '../theme/sizes';

export type BackButtonProps = {
  testID?: string;
  containerStyle?: StyleProp<ViewStyle>;
  label?: string;
  icon?: IconName;
  uppercase?: boolean;
  onPress?: () => void;
  /**
   * Falls back to `label`, and to "Go back" if that is missing too. An empty `label` draws no text
   * but still counts as the spoken name, because `??` only skips null and undefined.
   */
  accessibilityLabel?: string;
};

/** Draws the back button. Its caller decides what it does. */
export function BackButton({
  testID = 'ot-back-button',
  containerStyle,
  label,
  icon = 'IconLinkBack',
  uppercase,
  onPress,
  accessibilityLabel = label ?? 'Go back',
}: BackButtonProps) {
  return (
    <Pressable
      role="button"
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      onPress={onPress}
      style={[styles.row, focusRing, getTouchReach(SIZES[6]), containerStyle]}
    >
      <View style={styles.icon}>
        <Icon name={icon} width={SIZES[6]} height={SIZES[6]} />
      </View>
      {label ? (
        <BodyText
          testID={`${testID}label`}
          selectable={false}
          numberOfLines={1}
          style={[styles.label, uppercase && styles.uppercase]}
        >
          {label}
        </BodyText>
      ) : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  icon: { flexShrink: 0 },
  label: { marginLeft: SIZES[2] },
  uppercase: { textTransform: 'uppercase' },
});
