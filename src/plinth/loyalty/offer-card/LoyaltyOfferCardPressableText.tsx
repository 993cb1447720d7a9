import { type ComponentRef, useRef } from 'react';
import { StyleSheet, type Text } from 'react-native';

import { BodyText, type BodyTextProps } from '../../text/BodyText';
import { COLORS } from '../../theme/colors';
import { focusRing } from '../../theme/focusRing';
import { usePressableState } from '../../theme/usePressableState';

export type LoyaltyOfferCardPressableTextProps = Omit<BodyTextProps, 'ref'>;

/** Stands in a text or alone. */
export function LoyaltyOfferCardPressableText({ style, ...props }: LoyaltyOfferCardPressableTextProps) {
  const text = useRef<ComponentRef<typeof Text>>(null);
  const { isHovered } = usePressableState(text);
  return (
    <BodyText
      sizeMatch={['16']}
      underline
      accessibilityRole="button"
      {...props}
      ref={text}
      style={[styles.text, focusRing, isHovered && styles.hovered, style]}
    />
  );
}

const styles = StyleSheet.create({ text: { color: COLORS.CREAM }, hovered: { color: COLORS.GRAY } });
