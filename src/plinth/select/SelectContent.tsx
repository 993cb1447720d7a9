/*
 * Renders the options in a list that is placed at the trigger's row and scrolls when it gets too
 * high. Position flows through two shared values: useAutomaticPlacement receives them, and
 * AutomaticallyPlacedView reads them. The focus is tracked apart from the selection, with refs to
 * the rows and the index of the one focused last, from which the arrow keys go on. Pressing a row
 * hands its value to onSelect; closing is left to the parent.
 */
import { type RefObject, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { type HostInstance, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';

import type { UiEventState } from '../buttons/isPressy';
import { FocusScope } from '../focus/FocusScope';
import { focusOnElement } from '../focus/focusOnElement';
import { FadeView } from '../images/FadeView';
import { getArrowKeyProps, getSpokenLabel, type OptionValue } from '../pickers/options';
import { innerFocusRing } from '../pickers/pickerLook';
import { AutomaticallyPlacedView } from '../placement/AutomaticallyPlacedView';
import { type Placement, useAutomaticPlacement } from '../placement/useAutomaticPlacement';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { OPACITY } from '../theme/opacity';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { ListBox } from './ListBox';
import { ListBoxOption } from './ListBoxOption';
import type { SelectOption } from './SelectOption';

type SelectContentProps<Value extends OptionValue> = {
  selectId: string;
  /**
   * The element to place the list at. Select passes the visible row here, not the pressable.
   */
  triggerRef: RefObject<HostInstance | null>;
  width: number;
  /**
   * Kept by the parent, because this component is unmounted whenever the list closes and would
   * forget it.
   */
  placement: Placement;
  setPlacement: (placement: Placement) => void;
  value?: Value;
  options: readonly SelectOption<Value>[];
  accessibilityLabel?: string;
  onSelect: (value: Value) => void;
};

/** The open list. It is placed at the trigger, and has the same width. */
export function SelectContent<Value extends OptionValue>({
  selectId,
  triggerRef,
  width,
  placement,
  setPlacement,
  value,
  options,
  accessibilityLabel,
  onSelect,
}: SelectContentProps<Value>) {
  const window = useWindowDimensions();
  const contentRef = useRef<HostInstance>(null);
  // Filled by the refs of the rows, at the same index as in options. Disabled options are
  // included, so the arrow keys stop at them as well.
  const rows = useRef<(HostInstance | null)[]>([]);
  // A ref, so that moving the focus does not render the list again.
  const focusedIndex = useRef(0);
  const placementX = useSharedValue(0);
  const placementY = useSharedValue(0);
  const { updatePlacement, updatePlacementDebounced } = useAutomaticPlacement({
    placementX,
    placementY,
    triggerRef,
    contentRef,
    placement,
    setCurrentPlacement: setPlacement,
  });

  // As an effect event it calls the updatePlacement of the latest render, without making the
  // layout effect run again whenever that function changes.
  const place = useEffectEvent(updatePlacement);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the trigger moves when the window changes
  useLayoutEffect(() => place(), [window.width, window.height, width]);

  const focusOnRow = (index: number) => {
    // Past either end there is no row: one step up from row 0 asks for index -1, and null is
    // passed on.
    focusOnElement({ current: rows.current[index] ?? null });
  };
  const focusOnFirstRow = useEffectEvent(() => focusOnRow(0));
  // Runs once for each opening, since the list is mounted anew. The focus starts on the first row,
  // whichever option is selected.
  useLayoutEffect(() => focusOnFirstRow(), []);

  return (
    <AutomaticallyPlacedView
      placementX={placementX}
      placementY={placementY}
      offsetY={placement === 'top' ? -SIZES[1] : SIZES[1]}
    >
      <FadeView show duration={100}>
        <FocusScope enabled>
          <ListBox
            ref={contentRef}
            id={selectId}
            onLayout={updatePlacementDebounced}
            {...getArrowKeyProps((step) => focusOnRow(focusedIndex.current + step))}
            style={[styles.list, { width }]}
          >
            <ScrollView style={styles.scroll}>
              {options.map((option, index) => (
                <ListBoxOption
                  key={option.value}
                  ref={(row) => {
                    // React passes null when a row goes away, so no removed element is kept here.
                    rows.current[index] = row;
                  }}
                  isSelected={option.value === value}
                  disabled={option.disabled}
                  accessibilityLabel={getSpokenLabel(accessibilityLabel, option.label)}
                  onFocus={() => {
                    // Follows the focus however it got here, by Tab or a press as well, so the
                    // next arrow key counts from the right row. After focus on row 2, a step of 1
                    // leads to row 3.
                    focusedIndex.current = index;
                  }}
                  onPress={() => onSelect(option.value)}
                  style={({ hovered, pressed }: UiEventState) => [
                    innerFocusRing,
                    styles.row,
                    hovered && styles.hovered,
                    pressed && styles.pressed,
                    option.value === value && styles.selected,
                    option.disabled && styles.disabled,
                  ]}
                >
                  <BodyText size={4} style={option.disabled && styles.disabledText}>
                    {option.label}
                  </BodyText>
                </ListBoxOption>
              ))}
            </ScrollView>
          </ListBox>
        </FocusScope>
      </FadeView>
    </AutomaticallyPlacedView>
  );
}

/**
 * The height limit is on the inner ScrollView, so the border stays put while the rows scroll. In
 * each row, selected comes after hovered and pressed and covers their colours, and disabled comes
 * last and covers all three.
 */
const styles = StyleSheet.create({
  list: {
    overflow: 'hidden',
    backgroundColor: COLORS.KHAKI_3,
    borderWidth: 1,
    borderColor: COLORS.GREEN_1,
    borderRadius: RADIUS.medium,
  },
  scroll: { maxHeight: 200 },
  row: { minHeight: SIZES[11], justifyContent: 'center', paddingHorizontal: SIZES[3], paddingVertical: 10 },
  hovered: { backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT },
  pressed: { backgroundColor: OPACITY.DARK_KALE.LIGHTER },
  selected: { backgroundColor: OPACITY.KALE.LIGHTER },
  disabled: { backgroundColor: OPACITY.TRANSPARENT, cursor: 'auto' },
  disabledText: { color: OPACITY.DARK_KALE.LIGHT },
});
