/*
 * Shows the place of a group order as an icon beside a name and up to two address lines. A plain
 * row and a pressable row wrap the same content, so a place reads alike in both. Each field may be
 * missing: its line is then left out, and without a channel a general pin takes the icon's place.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import type { OrderChannel } from '@/domain/store/channelMessages';
import { Icon, type IconName } from '@/plinth/icons';
import { BodyText } from '@/plinth/text';
import { OPACITY, theme } from '@/plinth/theme';
import { canHover } from '@/plinth/theme/canHover';
import { focusRing } from '@/plinth/theme/focusRing';

/** The text gets the order channel as `channel`. */
export const groupOrderLocationTitle = {
  id: 'group-ordering.location',
  defaultMessage:
    '{channel, select, pickup {Pickup location} outpost {Outpost location} delivery {Delivery location} other {Location}}',
} as const;

/**
 * The `Record` type makes the compiler ask for an icon as soon as a new channel is added.
 */
const channelIcons: Readonly<Record<OrderChannel, IconName>> = {
  delivery: 'IconDelivery',
  outpost: 'IconPickupStrokeSm',
  pickup: 'IconPickupStrokeSm',
};

export interface GroupOrderLocationInfoProps {
  orderChannel?: OrderChannel;
  /** The name of the restaurant or address. */
  label?: string | null;
  address?: string | null;
  /** City, state and zip code. */
  secondaryAddress?: string | null;
}

/** The place where a group order is picked up or delivered. */
export function GroupOrderLocationInfo(props: GroupOrderLocationInfoProps) {
  return (
    <View style={styles.row}>
      <GroupOrderLocationInfoContent {...props} />
    </View>
  );
}

interface PressableProps extends GroupOrderLocationInfoProps {
  /**
   * Required because screen readers read it in place of the texts inside the button.
   */
  accessibilityLabel: string;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * The press props are taken out first, so `info` carries only the location fields to the content.
 */
export function GroupOrderLocationInfoPressable({ accessibilityLabel, disabled, onPress, ...info }: PressableProps) {
  // Later styles win, so the pressed look is applied on top of the hovered one. A disabled row
  // gets no hover background.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed, hovered }) => [
        styles.row,
        styles.pressable,
        focusRing,
        hovered && canHover && !disabled && styles.hovered,
        pressed && styles.pressed,
      ]}
    >
      <GroupOrderLocationInfoContent {...info} />
      <Icon name="IconCaretRight" width={24} height={24} color={theme.colors.TEXT_COLOR} />
    </Pressable>
  );
}

function GroupOrderLocationInfoContent({
  orderChannel,
  label,
  address,
  secondaryAddress,
}: GroupOrderLocationInfoProps) {
  const icon = orderChannel && channelIcons[orderChannel];
  // The ternaries turn an empty string into null, because React Native doesn't accept bare text
  // inside a `View`.
  return (
    <>
      <Icon name={icon ?? 'IconLocationPin'} width={24} height={24} color={theme.colors.TEXT_COLOR} />
      <View style={styles.texts}>
        {label ? (
          <BodyText sizeMatch={['14']} bold>
            {label}
          </BodyText>
        ) : null}
        {[address, secondaryAddress].map((line) =>
          line ? (
            <BodyText key={line} sizeMatch={['14']}>
              {line}
            </BodyText>
          ) : null,
        )}
      </View>
    </>
  );
}

/**
 * `texts` takes the width left beside the icons, so a long address wraps and doesn't push the
 * caret out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  pressable: {
    minHeight: theme.spacing[16],
    padding: theme.spacing[4],
    borderWidth: 1,
    borderColor: theme.colors.GRAY,
    borderRadius: theme.radius.medium,
  },
  hovered: { backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT },
  pressed: { opacity: 0.75 },
  texts: { flex: 1 },
});
