import { type Ref, useImperativeHandle, useRef } from 'react';
import { type HostInstance, type ScrollViewInstance, View } from 'react-native';

import { useResponsive } from '../theme/useResponsive';
import { getArrowKeyProps } from './getArrowKeyProps';
import type { Option, OptionValue } from './Option';
import { PickerOption } from './PickerOption';
import { PickerScrollView } from './PickerScrollView';
import { PickerWheelView } from './PickerWheelView';
import { type ScrollPosition, usePickerGesturesEventsHandler } from './usePickerGesturesEventsHandler';

export type PickerControlHandle = { scrollTo: (position: ScrollPosition) => void };

export type PickerControlProps<Value extends OptionValue> = {
  ref?: Ref<PickerControlHandle>;
  value?: Value;
  options?: readonly Option<Value>[];
  /** The corners of the band: two wheels side by side share one. */
  selectionBorderRadius?: 'left' | 'right' | 'rounded';
  accessibilityLabel?: string;
  /** The id of a text that describes the wheel. */
  accessibilityDescribedBy?: string;
  dataSet?: Record<string, string>;
  onChange: (value: Value) => void;
};

const NO_OPTIONS: readonly never[] = [];

/** One choice out of a list: a wheel on a phone, a list to scroll where there is room for a pointer. */
export function PickerControl<Value extends OptionValue>({
  ref,
  value,
  options = NO_OPTIONS,
  selectionBorderRadius = 'rounded',
  accessibilityLabel,
  accessibilityDescribedBy,
  dataSet,
  onChange,
}: PickerControlProps<Value>) {
  const { isSM: isScrolled } = useResponsive().minWidth;
  const activeOptionIndex = options.findIndex((option) => option.value === value);
  const wheel = usePickerGesturesEventsHandler({ options, activeOptionIndex, onChange });
  const scrollView = useRef<ScrollViewInstance>(null);
  const rows = useRef<(HostInstance | null)[]>([]);

  useImperativeHandle(ref, () => ({
    scrollTo: (position) => (scrollView.current ?? wheel).scrollTo(position),
  }));

  const arrowKeyProps = getArrowKeyProps((step) => {
    wheel.selectOptionByIndex(activeOptionIndex + step);
    rows.current[activeOptionIndex + step]?.focus();
  });

  const list = options.map((option, index) => (
    <View key={option.value} role="listitem">
      <PickerOption
        ref={(row) => {
          rows.current[index] = row;
        }}
        index={index}
        activeOptionIndex={activeOptionIndex}
        label={option.label}
        swipedDistance={wheel.swipedDistance}
        accessibilityLabel={accessibilityLabel}
        accessibilityDescribedBy={accessibilityDescribedBy}
        selectOptionByIndex={wheel.selectOptionByIndex}
        transition={isScrolled ? 'none' : 'scale-and-fade'}
      />
    </View>
  ));

  return (
    <View {...(dataSet && { dataSet })} {...arrowKeyProps}>
      {isScrolled ? (
        <PickerScrollView ref={scrollView} value={value} activeOptionIndex={activeOptionIndex}>
          {list}
        </PickerScrollView>
      ) : (
        <PickerWheelView wheel={wheel} selectionBorderRadius={selectionBorderRadius}>
          {list}
        </PickerWheelView>
      )}
    </View>
  );
}
