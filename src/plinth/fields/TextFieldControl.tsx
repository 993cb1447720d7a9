import type { ComponentProps } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';

import { focusRing } from '../theme/focusRing';
import { getTouchReach } from '../theme/getTouchReach';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';

export type TextFieldControlProps = Omit<ComponentProps<typeof Pressable>, 'style'> & {
  /** In px: whatever is drawn, a thumb finds it. */
  drawnHeight: number;
};

/** The area for the thumb reaches over the field's other parts: the ring stays close to what is drawn. */
const closeRing = webOnlyStyles({ outlineOffset: -SIZES[2], borderRadius: RADIUS.large });

/** Something to press at the end of the field's row. */
export function TextFieldControl({ drawnHeight, ...props }: TextFieldControlProps) {
  return (
    <Pressable
      role="button"
      {...props}
      style={({ pressed }) => [focusRing, closeRing, getTouchReach(drawnHeight), pressed && styles.pressed]}
    />
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.5 } });
