/*
 * Shows the chosen option in a trigger and, once pressed, a list of options in a layer over the
 * window. Select holds what both halves share: whether the list is open, the measured width of the
 * row, the placement and the refs. The trigger reports its layout and presses upwards, and
 * SelectContent gets the width and the row's ref to place itself. A choice goes to onSelect first
 * and then closes the list, after which an effect returns the focus to the trigger. The value
 * itself stays with the caller.
 */
import { type Ref, useEffect, useRef, useState } from 'react';
import { type HostInstance, type LayoutChangeEvent, Pressable, StyleSheet, View } from 'react-native';

import { webOnlyProps, webOnlyStyles } from '@/device/platform/platform';

import type { UiEventState } from '../buttons/isPressy';
import { CollapseIndicatorIcon } from '../collapse/CollapseIndicatorIcon';
import { focusOnElement } from '../focus/focusOnElement';
import { FadeView } from '../images/FadeView';
import { LoadingPlaceholder } from '../loading/LoadingPlaceholder';
import { Overlay } from '../modals/Overlay';
import type { OptionValue } from '../pickers/options';
import type { Placement } from '../placement/useAutomaticPlacement';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { OPACITY } from '../theme/opacity';
import { getAriaState, getTouchReach } from '../theme/pressables';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { useUniqueNativeID } from '../theme/useUniqueNativeID';
import { SelectContent } from './SelectContent';
import type { SelectOption } from './SelectOption';

export type SelectProps<Value extends OptionValue> = {
  label?: string;
  /**
   * A value that none of the options has leaves the trigger without text, because the label is
   * looked up in options.
   */
  value?: Value;
  options: readonly SelectOption<Value>[];
  variation?: 'standard' | 'box';
  /**
   * Adds a placeholder to the trigger. The row is still rendered with it, so its width is measured
   * during loading too.
   */
  isLoading?: boolean;
  disabled?: boolean;
  /**
   * Names the trigger, and is also handed to the list for the spoken labels of its options.
   */
  accessibilityLabel?: string;
  onSelect: (value: Value) => void;
};

/** A drop-down list, for screens with space beside its trigger. */
export function Select<Value extends OptionValue>({
  label,
  value,
  options,
  variation = 'standard',
  isLoading = false,
  disabled = false,
  accessibilityLabel,
  onSelect,
}: SelectProps<Value>) {
  // Ties the parts together: the list takes it as its id, the trigger refers to it in
  // aria-controls, and the id of the chosen text is derived from it.
  const selectId = useUniqueNativeID('ot-select');
  const [isOpen, setIsOpen] = useState(false);
  // Stays 0 until the row has been laid out, and follows it when its size changes.
  const [width, setWidth] = useState(0);
  // This is stored, so that a list that had to open upwards keeps doing so.
  const [placement, setPlacement] = useState<Placement>('bottom');
  // Points at the pressable element, which gets the focus back.
  const triggerRef = useRef<HostInstance>(null);
  // Points at the visible row. The list is placed by this one, as the pressable around it can have
  // extra padding at the sides.
  const rowRef = useRef<HostInstance>(null);
  // True until the first press. It is a ref because changing it needs no new render.
  const isUntouched = useRef(true);

  useEffect(() => {
    // This effect also runs after the first render, when the list is closed too. Without the check
    // for a first press, each Select on a screen would grab the focus as it appears.
    if (!isOpen && !isUntouched.current) focusOnElement(triggerRef);
  }, [isOpen]);

  return (
    <View>
      {label ? (
        <BodyText size={4} style={variation === 'box' && styles.boxLabel}>
          {label}
        </BodyText>
      ) : null}
      <SelectTrigger
        ref={triggerRef}
        rowRef={rowRef}
        selectedOption={options.find((option) => option.value === value)?.label}
        opened={isOpen}
        accessibilityLabel={accessibilityLabel}
        selectId={selectId}
        variation={variation}
        isLoading={isLoading}
        disabled={disabled}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        onPress={() => {
          // Has to be set before the list can close, or the effect above would not return the
          // focus.
          isUntouched.current = false;
          setIsOpen(!isOpen);
        }}
      />
      {isOpen && (
        <Overlay dismiss={() => setIsOpen(false)}>
          <SelectContent
            selectId={selectId}
            triggerRef={rowRef}
            width={width}
            placement={placement}
            setPlacement={setPlacement}
            value={value}
            options={options}
            accessibilityLabel={accessibilityLabel}
            onSelect={(chosen) => {
              // The caller hears of the choice while the list is still open. If onSelect throws,
              // the list is not closed.
              onSelect(chosen);
              setIsOpen(false);
            }}
          />
        </Overlay>
      )}
    </View>
  );
}

type SelectTriggerProps = {
  /** The ref of the element that takes the presses and the focus. */
  ref: Ref<HostInstance>;
  /** The ref of the visible row. */
  rowRef: Ref<HostInstance>;
  /**
   * The label of the chosen option, not its value; undefined when there is none.
   */
  selectedOption?: string;
  opened: boolean;
  accessibilityLabel?: string;
  /** The id of the list. */
  selectId: string;
  variation: 'standard' | 'box';
  isLoading: boolean;
  /**
   * Fades the trigger and makes it ignore presses, so the list can't be opened from it.
   */
  disabled: boolean;
  /**
   * Gets the layout of the visible row, not that of the pressable around it.
   */
  onLayout: (event: LayoutChangeEvent) => void;
  onPress: () => void;
};

/**
 * Shared by the row's minimum height, the placeholder and the touch reach, so that these stay in
 * step.
 */
const TRIGGER_BOX_HEIGHT = SIZES[8];

function SelectTrigger({
  ref,
  rowRef,
  selectedOption,
  opened,
  accessibilityLabel,
  selectId,
  variation,
  isLoading,
  disabled,
  onLayout,
  onPress,
}: SelectTriggerProps) {
  const isBox = variation === 'box';
  // An accessibility label replaces the text inside a button for screen readers, so the chosen
  // text is also linked as its description through this id.
  const textId = `${selectId}-chosen`;
  const iconSize = isBox ? SIZES[4] : SIZES[6];
  return (
    <Pressable
      ref={ref}
      role="button"
      accessibilityLabel={accessibilityLabel}
      accessibilityValue={{ text: selectedOption }}
      aria-describedby={textId}
      {...getAriaState({ expanded: opened, disabled })}
      disabled={disabled}
      {...webOnlyProps({ 'aria-controls': selectId })}
      onPress={onPress}
      style={[
        styles.pressable,
        focusRing,
        getTouchReach(TRIGGER_BOX_HEIGHT),
        isBox ? boxRing : rowRing,
        disabled && styles.disabled,
      ]}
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

// The focus ring is drawn around the visible part, because the touch area also covers the label.
const boxRing = webOnlyStyles({ outlineOffset: -6 });

/** A row without a box begins with its first letter, so the ring needs space at the sides. */
const rowRing = { paddingHorizontal: 14, marginHorizontal: -14, ...webOnlyStyles({ outlineOffset: -8 }) };

/**
 * Later styles win: box comes after row in the list and so removes its vertical padding. Without a
 * box, wideLayer lets the hover colour reach past the text on both sides. The text may shrink, so
 * a long label makes room for the caret.
 */
const styles = StyleSheet.create({
  boxLabel: { paddingBottom: SIZES[2] },
  pressable: { borderRadius: RADIUS.medium },
  disabled: { opacity: 0.4 },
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
