/*
 * Shows the options in a scroll view of fixed height, between two shadows that cover its upper and
 * lower edge. The caller owns the ref, which goes both to the scroll view and to
 * useScrollToActiveOption; that hook gets the value and the active index as well, and the props it
 * returns are spread onto the scroll view.
 */
import type { ReactNode, RefObject } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';

import type { OptionValue } from './Option';
import { PickerGradientShadow, SHADOW_GRADIENT_HEIGHT } from './PickerGradientShadow';
import {
  PICKER_OPTIONS_WRAPPER_GAP_SM,
  PICKER_OPTIONS_WRAPPER_HEIGHT,
  PICKER_OPTIONS_WRAPPER_TOP_OFFSET_SM,
} from './pickerMetrics';
import { useScrollToActiveOption } from './useScrollToActiveOption';

export type PickerScrollViewProps = {
  ref: RefObject<ScrollViewInstance | null>;
  value?: OptionValue;
  activeOptionIndex: number;
  children: ReactNode;
};

/** A plain list that one may look through without choosing anything. */
export function PickerScrollView({ ref, value, activeOptionIndex, children }: PickerScrollViewProps) {
  // The handlers are spread before the styles, so a style among them would be overridden.
  const scrollHandlers = useScrollToActiveOption(ref, { value, activeOptionIndex });
  return (
    <>
      <PickerGradientShadow.Top />
      <ScrollView
        ref={ref}
        nestedScrollEnabled
        {...scrollHandlers}
        style={[styles.window, scrollPadding]}
        contentContainerStyle={styles.content}
      >
        <View role="list" style={styles.list}>
          {children}
        </View>
      </ScrollView>
      <PickerGradientShadow.Bottom />
    </>
  );
}

// A row that the arrow keys reach stops clear of the shadows.
const scrollPadding = webOnlyStyles({ scrollPaddingBlock: SHADOW_GRADIENT_HEIGHT });

/**
 * The small top offset counts twice above the first row, once in the content and once in the list,
 * but only once below the last. Without flexGrow 0 the scroll view could stretch beyond its set
 * height.
 */
const styles = StyleSheet.create({
  window: { height: PICKER_OPTIONS_WRAPPER_HEIGHT, flexGrow: 0 },
  content: { paddingVertical: PICKER_OPTIONS_WRAPPER_TOP_OFFSET_SM },
  list: { paddingTop: PICKER_OPTIONS_WRAPPER_TOP_OFFSET_SM, gap: PICKER_OPTIONS_WRAPPER_GAP_SM, zIndex: 1 },
});
