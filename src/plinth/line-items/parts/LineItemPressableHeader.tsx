/*
 * Draws a product name that can be pressed, with an underline under the pointer. Role, label,
 * underline and the enabled state all follow one flag, so a name without a handler looks and reads
 * as plain text.
 */
import type { ComponentProps } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { BodyText } from '../../text/texts';
import { focusRing } from '../../theme/focusRing';
import { getTouchReach } from '../../theme/pressables';
import { SIZES } from '../../theme/sizes';
import type { LineItemHeaderProps } from './LineItemParts';

type LineItemPressableHeaderProps = LineItemHeaderProps & Omit<ComponentProps<typeof Pressable>, 'children' | 'style'>;

/**
 * Goes to `getTouchReach`, which gets the height of one line even when the name takes two.
 */
const LINE_HEIGHT = 18;

export function LineItemPressableHeader({
  productSlug,
  productName,
  disabled,
  onPress,
  accessibilityLabel,
  ...props
}: LineItemPressableHeaderProps) {
  // `disabled` wins over a handler: with both given, the press target is off and has no button
  // role.
  const isInteractive = !disabled && Boolean(onPress);
  return (
    <Pressable
      {...props}
      {...(isInteractive && { accessibilityRole: 'button', accessibilityLabel })}
      disabled={!isInteractive}
      onPress={onPress}
      style={[styles.target, getTouchReach(LINE_HEIGHT)]}
    >
      {({ hovered = false }: { hovered?: boolean }) => (
        <BodyText
          size={4}
          bold
          underline={isInteractive && hovered}
          numberOfLines={2}
          testID={`ot-line-item-card-product-name-${productSlug}`}
          style={styles.name}
        >
          {productName}
        </BodyText>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  target: { alignSelf: 'flex-start', ...focusRing },
  name: { marginBottom: SIZES[1] },
});
