/*
 * Draws the button that shows the chosen option and tells whether its list is open. It keeps no
 * state: text and open state come in as props, and presses and the row's layout go out through
 * callbacks. Two refs separate the element that takes the focus from the row that can be seen, so
 * a caller can focus the one and measure the other.
 */
import type { Ref } from 'react';
import { type HostInstance, type LayoutChangeEvent, Pressable, StyleSheet, View } from 'react-native';

import { webOnlyProps } from '@/device/platform/webOnlyProps';

import type { UiEventState } from '../buttons/isPressy';
import { CollapseIndicatorIcon } from '../collapse/CollapseIndicatorIcon';
import { FadeView } from '../images/FadeView';
import { LoadingPlaceholder } from '../loading/LoadingPlaceholder';
import { BodyText } from '../text/BodyText';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { getAriaState } from '../theme/getAriaState';
import { getTouchReach } from '../theme/getTouchReach';
import { OPACITY } from '../theme/opacity';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';

export type SelectTriggerProps = {
  /** Of what takes the press and the focus. */
  ref: Ref<HostInstance>;
  /** Of the visible row. */
  rowRef: Ref<HostInstance>;
  /**
   * Without it the row keeps its minimum size, and only the caret is drawn in it.
   */
  selectedOption?: string;
  /**
   * Drives both the expanded state for screen readers and the direction of the caret.
   */
  opened: boolean;
  accessibilityLabel?: string;
  /** The id of the list. */
  selectId: string;
  variation: 'standard' | 'box';
  isLoading: boolean;
  /**
   * Is attached to the visible row, so the width it reports leaves out anything the pressable adds
   * around it.
   */
  onLayout: (event: LayoutChangeEvent) => void;
  onPress: () => void;
};

/**
 * One height for the row, its placeholder and the touch reach; changing it in just one place would
 * let them drift apart.
 */
const TRIGGER_BOX_HEIGHT = SIZES[8];

export function SelectTrigger({
  ref,
  rowRef,
  selectedOption,
  opened,
  accessibilityLabel,
  selectId,
  variation,
  isLoading,
  onLayout,
  onPress,
}: SelectTriggerProps) {
  const isBox = variation === 'box';
  // Must be unique on the screen, as aria-describedby finds the chosen text by it. It is so as
  // long as selectId is: an id of "a" gives "a-chosen".
  const textId = `${selectId}-chosen`;
  const iconSize = isBox ? SIZES[4] : SIZES[6];
  return (
    <Pressable
      ref={ref}
      role="button"
      accessibilityLabel={accessibilityLabel}
      accessibilityValue={{ text: selectedOption }}
      aria-describedby={textId}
      {...getAriaState({ expanded: opened })}
      {...webOnlyProps({ 'aria-controls': selectId })}
      onPress={onPress}
      style={[styles.pressable, focusRing, getTouchReach(TRIGGER_BOX_HEIGHT, true)]}
    >
      {({ hovered, pressed }: UiEventState) => (
        <View>
          <FadeView show={Boolean(hovered || pressed)} style={[styles.hoverLayer, !isBox && styles.wideLayer]} />
          {isLoading && (
            <LoadingPlaceholder palette="cream" borderRadius={RADIUS.small} rowHeight={TRIGGER_BOX_HEIGHT} floating />
          )}
          <View ref={rowRef} onLayout={onLayout} style={[styles.row, isBox && styles.box]}>
            <BodyText id={textId} size={4} bold={!isBox} style={styles.text}>
              {selectedOption}
            </BodyText>
            <CollapseIndicatorIcon
              collapsed={!opened}
              iconColor={COLORS.TEXT_COLOR}
              width={iconSize}
              height={iconSize}
              style={styles.caret}
            />
          </View>
        </View>
      )}
    </Pressable>
  );
}

/**
 * The hover layer fills the area behind the row, and wideLayer extends it by SIZES[2] on both
 * sides when there is no box. The styles of box override the padding and radius of row, because
 * they come later in the list.
 */
const styles = StyleSheet.create({
  pressable: { borderRadius: RADIUS.medium },
  hoverLayer: {
    ...StyleSheet.absoluteFill,
    borderRadius: RADIUS.medium,
    backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
  wideLayer: { left: -SIZES[2], right: -SIZES[2] },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minWidth: 100,
    minHeight: TRIGGER_BOX_HEIGHT,
    paddingVertical: SIZES[1],
    borderRadius: RADIUS.medium,
  },
  box: {
    paddingVertical: 0,
    paddingLeft: SIZES[2],
    paddingRight: 6,
    borderWidth: 1,
    borderColor: COLORS.GRAY,
    borderRadius: RADIUS.small,
  },
  text: { flexShrink: 1 },
  caret: { alignSelf: 'center' },
});
