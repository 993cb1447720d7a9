import type { ViewStyle } from 'react-native';

import { useInsets } from '../headers/useInsets';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { useStyle } from '../theme/useStyle';

/** Gives the space below a dialog's last row. On phones, it includes the panel's own space for the system's bar. */
export function useModalBottomSpacingStyle(): ViewStyle {
  const { isXS } = useResponsive().currentBreakpoint;
  const { bottom } = useInsets();
  const paddingBottom = Math.max(0, SIZES[6] - (isXS ? bottom : 0));
  return useStyle(() => ({ paddingBottom }), [paddingBottom]);
}
