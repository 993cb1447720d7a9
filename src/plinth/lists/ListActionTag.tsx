/*
 * Renders body text with margins at its sides, or nothing without children. The caller's style
 * comes last and so can override margin and colour.
 */
import { StyleSheet } from 'react-native';

import { BodyText, type BodyTextProps } from '../text/BodyText';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';

/** A quiet word beside the title. */
export function ListActionTag({ style, ...props }: BodyTextProps) {
  return props.children ? <BodyText size={5} {...props} style={[styles.tag, style]} /> : null;
}

const styles = StyleSheet.create({ tag: { marginHorizontal: SIZES[2], color: COLORS.CHARCOAL } });
