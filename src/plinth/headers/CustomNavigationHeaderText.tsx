/*
 * Draws the header's title, which fills the width that its row leaves free.
 */
import { StyleSheet } from 'react-native';

import { BodyText, type BodyTextProps } from '../text/BodyText';
import { COLORS } from '../theme/colors';

export type CustomNavigationHeaderTextProps = BodyTextProps & {
  textAlignment?: 'center' | 'left' | 'right';
  /** Looks like a link, for titles that can be pressed. */
  isLink?: boolean;
};

export function CustomNavigationHeaderText({
  textAlignment = 'center',
  isLink = false,
  style,
  ...props
}: CustomNavigationHeaderTextProps) {
  // A title that looks like a link gets no heading role here. The spread can still replace the
  // role, size and underline, while a caller's style is merged after the title's own.
  return (
    <BodyText
      role={isLink ? undefined : 'heading'}
      sizeMatch={['22']}
      maxFontSizeMultiplier={1}
      underline={isLink}
      {...props}
      style={[styles.title, { textAlign: textAlignment }, isLink && styles.link, style]}
    />
  );
}

const styles = StyleSheet.create({ title: { flex: 1 }, link: { color: COLORS.SPINACH } });
