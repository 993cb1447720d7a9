import type { ComponentProps } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { focusRing } from '../theme/focusRing';
import { getTouchReach } from '../theme/getTouchReach';
import { RADIUS } from '../theme/radius';

export type TextFieldControlProps = Omit<ComponentProps<typeof Pressable>, 'style'> & {
  /** In px: whatever is drawn, a thumb finds it. */
  drawnHeight: number;
};

/** Something to press at the end of the field's row. */
export function TextFieldControl({ drawnHeight, ...props }: TextFieldControlProps) {
  return <Pressable role="button" {...props} style={[styles.control, focusRing, getTouchReach(drawnHeight)]} />;
}

const styles = StyleSheet.create({ control: { borderRadius: RADIUS.small } });
