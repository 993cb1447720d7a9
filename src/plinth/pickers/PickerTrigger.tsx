/*
 * Shows the current choice in a pressable row, with an optional label above and icons at either
 * side. It holds no state: the caller supplies the text and whether the picker is open, and opens
 * it in onPress. The variation sets the border, the spacing and the default weight of the text,
 * while the screen's width only affects the icon on the right.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import type { IconName } from '../icons/allIcons';
import { Icon } from '../icons/Icon';
import { BodyText } from '../text/BodyText';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { getAriaState } from '../theme/getAriaState';
import { getTouchReach } from '../theme/getTouchReach';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { getSpokenLabel } from './getSpokenLabel';

export type PickerTriggerProps = {
  /** Stands above the trigger. */
  label?: string;
  /**
   * Is spoken before the choice: "Time" and "Today, 1:00PM" give "Time, Today, 1:00PM". The
   * visible label isn't part of that name, so a picker with only a label is announced by its
   * choice alone.
   */
  accessibilityLabel?: string;
  /** The text of what is chosen. */
  selectedOption?: string;
  /**
   * Only reported to assistive technology; the row looks the same open or closed.
   */
  expanded?: boolean;
  /**
   * The default of bold reads this prop, so it has to be destructured before bold.
   */
  variation?: 'standard' | 'box';
  iconLeft?: IconName;
  /** Takes the place of the caret. */
  iconRight?: IconName;
  /** By default the text is bold in a plain row and regular in a box. */
  bold?: boolean;
  onPress?: () => void;
};

/**
 * The size of iconLeft, iconRight and the caret that points down; the caret on XS is SIZES[6]
 * instead.
 */
const ICON_SIZE = 18;

/** The row that opens a picker. */
export function PickerTrigger({
  label,
  accessibilityLabel,
  selectedOption,
  expanded = false,
  variation = 'standard',
  iconLeft,
  iconRight,
  bold = variation === 'standard',
  onPress,
}: PickerTriggerProps) {
  // A given iconRight wins at any width. Without one, XS shows a caret to the right and wider
  // screens one that points down.
  const { isXS } = useResponsive().currentBreakpoint;
  // The size handed to getTouchReach equals the row's minimum height, SIZES[8] for a box and
  // SIZES[6] otherwise, so a change to one height belongs in both places.
  const isBox = variation === 'box';
  return (
    <View>
      {label ? (
        <BodyText size={4} style={isBox && styles.boxLabel}>
          {label}
        </BodyText>
      ) : null}
      <Pressable
        role="button"
        accessibilityLabel={getSpokenLabel(accessibilityLabel, selectedOption)}
        {...getAriaState({ expanded })}
        onPress={onPress}
        style={[focusRing, styles.pressable, getTouchReach(isBox ? SIZES[8] : SIZES[6], true)]}
      >
        <View style={[styles.row, isBox && styles.box]}>
          {iconLeft && <Icon name={iconLeft} width={ICON_SIZE} height={ICON_SIZE} />}
          <BodyText size={4} bold={bold} style={styles.text}>
            {selectedOption}
          </BodyText>
          <View style={styles.icon}>
            {iconRight || !isXS ? (
              <Icon name={iconRight ?? 'IconCaretDown'} width={ICON_SIZE} height={ICON_SIZE} color={COLORS.CHARCOAL} />
            ) : (
              <View style={styles.caret}>
                <Icon name="IconCaretRight" width={SIZES[6]} height={SIZES[6]} color={COLORS.CHARCOAL} />
              </View>
            )}
          </View>
        </View>
      </Pressable>
    </View>
  );
}

/**
 * The text takes up the free width and so pushes the icon to the far end. The negative margin
 * moves the larger XS caret outwards by SIZES[2].
 */
const styles = StyleSheet.create({
  boxLabel: { paddingBottom: SIZES[2] },
  pressable: { borderRadius: RADIUS.small },
  row: { flexDirection: 'row', alignItems: 'center', gap: SIZES[4], minHeight: SIZES[6] },
  box: {
    minHeight: SIZES[8],
    paddingHorizontal: SIZES[2],
    borderWidth: 1,
    borderColor: COLORS.GRAY,
    borderRadius: RADIUS.small,
  },
  text: { flex: 1 },
  icon: { pointerEvents: 'none' },
  caret: { marginRight: -SIZES[2] },
});
