/*
 * Shows a code as a row of cells with one character each, and shakes the row when the code is
 * refused. The cells follow from the props, while a shared value holds the row's sideways offset,
 * which an effect animates and an animated style applies.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';

import { DisplayText } from '../../text/DisplayText';
import { OPACITY } from '../../theme/opacity';
import { SIZES } from '../../theme/sizes';

export type PinPromptInputDisplayProps = {
  /** Shown as it is: pass dots for what nobody should see. */
  value: string;
  maxLength: number;
  /** Shakes the row when it turns on. */
  isInvalid: boolean;
};

/**
 * Ends at 0, so the row comes to rest in its place. Four steps of 60 ms make a shake of 240 ms.
 */
const SHAKE = [15, -15, 15, 0];
const step = { duration: 60, easing: Easing.bounce };

export function PinPromptInputDisplay({ value, maxLength, isInvalid }: PinPromptInputDisplayProps) {
  const offset = useSharedValue(0);
  // Runs when isInvalid changes, so the caller must set it to false before another refusal can
  // shake the row.
  useEffect(() => {
    if (isInvalid) offset.set(withSequence(...SHAKE.map((place) => withTiming(place, step))));
  }, [isInvalid, offset]);
  const shake = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  return (
    <Animated.View style={[styles.row, shake]}>
      {Array.from({ length: maxLength }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place
        <View key={index} style={styles.cell}>
          <DisplayText sizeMatch={['48']} allowFontScaling={false} style={styles.character}>
            {value[index]}
          </DisplayText>
        </View>
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: SIZES[2], paddingVertical: SIZES[6] },
  cell: {
    width: 60,
    height: 70,
    alignItems: 'center',
    justifyContent: 'center',
    padding: SIZES[2],
    borderBottomWidth: 1,
    borderBottomColor: OPACITY.DARK_KALE.LIGHT,
  },
  character: { marginTop: SIZES[2] },
});
