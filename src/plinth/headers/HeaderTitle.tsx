/*
 * Draws a centered title of at most two lines for a navigation header, narrow enough to leave room
 * for the buttons beside it.
 */
import type { ReactNode } from 'react';
import type { ColorValue } from 'react-native';

import { BodyText } from '../text/texts';
import { useResponsive } from '../theme/useResponsive';

/** The width of the buttons on both sides of a navigation header. */
const BUTTONS_WIDTH = 130;

export type HeaderTitleProps = { children: ReactNode; tintColor?: ColorValue };

export function HeaderTitle({ children, tintColor }: HeaderTitleProps) {
  // The width follows the screen: at 390 px, the title gets at most 260.
  const { width } = useResponsive().screenDimensions;
  return (
    <BodyText
      testID="ot-scrollview.header.title"
      size={1}
      numberOfLines={2}
      maxFontSizeMultiplier={1.1}
      style={[{ maxWidth: width - BUTTONS_WIDTH, textAlign: 'center' }, tintColor ? { color: tintColor } : undefined]}
    >
      {children}
    </BodyText>
  );
}
