/*
 * Closes a dialog with a row that keeps its distance from the lower edge and, unless told
 * otherwise, has a line above it.
 */
import type { ViewProps } from 'react-native';

import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { ModalRow } from './ModalRow';
import { useModalBottomSpacingStyle } from './useModalBottomSpacingStyle';

export type ModalFooterProps = ViewProps & { withoutTopBorder?: boolean };

/** The last row of a dialog, for its buttons. */
export function ModalFooter({ withoutTopBorder = false, style, ...props }: ModalFooterProps) {
  const { match } = useResponsive();
  const bottomSpacing = useModalBottomSpacingStyle();
  // Without the line there is no padding above either, so the buttons follow the content directly.
  const top = withoutTopBorder
    ? { paddingTop: 0 }
    : { paddingTop: match([SIZES[4], SIZES[6]]), borderTopWidth: 1, borderTopColor: COLORS.LIGHT };
  return <ModalRow {...props} style={[top, bottomSpacing, style]} />;
}
