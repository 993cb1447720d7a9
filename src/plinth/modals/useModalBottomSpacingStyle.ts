import type { ViewStyle } from 'react-native';

import { useInsets } from '../headers/useInsets';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { useStyle } from '../theme/useStyle';

/** Room below the last row of a dialog. On a phone the panel's own room for the system's bar is part of it. */
export function useModalBottomSpacingStyle(): ViewStyle {
  const { isXS } = useResponsive().currentBreakpoint;
  const { bottom } = useInsets();
  const paddingBottom = Math.max(0, SIZES[6] - (isXS ? bottom : 0));
  return useStyle(() => ({ paddingBottom }), [paddingBottom]);
}
