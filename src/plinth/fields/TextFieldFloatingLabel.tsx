/*
 * Draws a field's label and moves it between an idle place inside the field and a raised one above
 * it. The first render is invisible, because the raised position depends on the label's size;
 * onLayout then stores that size, and the next render shows the label in its place. After that,
 * isFieldActive alone switches position and scale.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import { BodyText, type BodyTextProps } from '../text/texts';
import { COLORS } from '../theme/colors';
import { calculatedFloatingLabelPosition, type LabelOffset } from './calculatedFloatingLabelPosition';
import { MovingLabel } from './MovingLabel';
import { LABEL_IDLE_SCALE } from './textFieldConstants';

export type TextFieldFloatingLabelProps = {
  label?: string;
  labelOffset?: number | LabelOffset;
  labelStyle?: StyleProp<TextStyle>;
  isFieldActive: boolean;
  nativeID: string;
  sizeMatch?: BodyTextProps['sizeMatch'];
};

/** A label that lies in the empty field like a placeholder, and rises above it when the guest uses the field. */
export function TextFieldFloatingLabel({
  label,
  labelOffset,
  labelStyle,
  isFieldActive,
  nativeID,
  sizeMatch = ['16'],
}: TextFieldFloatingLabelProps) {
  const [size, setSize] = useState({ width: 0, height: 0 });
  // This return has to stay below useState, because hooks must run in the same order on each
  // render.
  if (!label) return null;

  const isMeasured = size.height > 0;
  const offset = typeof labelOffset === 'object' ? labelOffset : {};
  const raised = calculatedFloatingLabelPosition(size, offset);
  const idle = { positionX: offset.idle?.left ?? 0, positionY: offset.idle?.top ?? 0 };
  const { positionX, positionY } = isFieldActive ? raised : idle;

  return (
    <View
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      style={[styles.label, { opacity: isMeasured ? 1 : 0, transform: [{ translateY: -size.height / 2 }] }]}
    >
      {/* The new key remounts the label once its size is known, so that it doesn't move into its place. */}
      <MovingLabel
        key={isMeasured ? 'placed' : 'measured'}
        x={isMeasured ? positionX : 0}
        y={isMeasured ? positionY : 0}
        scale={isFieldActive ? LABEL_IDLE_SCALE : 1}
      >
        <BodyText id={nativeID} sizeMatch={sizeMatch} numberOfLines={1} style={[styles.text, labelStyle]}>
          {label}
        </BodyText>
      </MovingLabel>
    </View>
  );
}

/**
 * The top edge starts at half the field's height, and the translateY above lifts it by half the
 * label's own: a label 20 px high moves up by 10. Presses go through to the input beneath.
 */
const styles = StyleSheet.create({
  label: { position: 'absolute', top: '50%', left: 0, maxWidth: '100%', pointerEvents: 'none' },
  text: { color: COLORS.CHARCOAL },
});
