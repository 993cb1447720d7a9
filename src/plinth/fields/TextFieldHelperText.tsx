/*
 * Draws the small text below a field, or nothing when there is no content. A style from the caller
 * replaces the default margin and colour instead of adding to them.
 */
import { StyleSheet } from 'react-native';

import { BodyText, type BodyTextProps } from '../text/texts';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';

export function TextFieldHelperText({ children, ...props }: BodyTextProps) {
  if (!children) return null;
  return (
    <BodyText size={5} style={styles.helperText} {...props}>
      {children}
    </BodyText>
  );
}

const styles = StyleSheet.create({ helperText: { marginTop: SIZES[2], color: COLORS.CHARCOAL } });
