/*
 * Draws underlined text that acts as a button and changes colour under the pointer. The ref ties
 * the rendered text to `usePressableState`, whose hover flag adds the second colour.
 */
import { type ComponentRef, useRef } from 'react';
import { StyleSheet, type Text } from 'react-native';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';

import { BodyText, type BodyTextProps } from '../../text/BodyText';
import { COLORS } from '../../theme/colors';
import { focusRing } from '../../theme/focusRing';
import { getTouchReach } from '../../theme/getTouchReach';
import { BODY } from '../../theme/typeScales';
import { usePressableState } from '../../theme/usePressableState';

/**
 * The component needs the ref for itself, so callers cannot pass one.
 */
export type LoyaltyOfferCardPressableTextProps = Omit<BodyTextProps, 'ref'>;

/** Stands in a text or alone. */
export function LoyaltyOfferCardPressableText({ style, ...props }: LoyaltyOfferCardPressableTextProps) {
  const text = useRef<ComponentRef<typeof Text>>(null);
  const { isHovered } = usePressableState(text);
  // `ref` and `style` follow the spread props. A caller's style is merged last and wins over the
  // other looks, the hover colour included.
  return (
    <BodyText
      sizeMatch={['16']}
      underline
      accessibilityRole="button"
      {...props}
      ref={text}
      style={[styles.text, getTouchReach(BODY[16].lineHeight), innerRing, isHovered && styles.hovered, style]}
    />
  );
}

// Close to the text, though the area that takes the presses is larger.
const innerRing = [focusRing, webOnlyStyles({ outlineColor: COLORS.CREAM, outlineOffset: -8 })];

const styles = StyleSheet.create({ text: { color: COLORS.CREAM }, hovered: { color: COLORS.GRAY } });
