/*
 * Gives the style that limits a column to 518 or 1520 px, or to 100% at the XS breakpoint.
 */
import type { ViewStyle } from 'react-native';

import { useResponsive } from '../theme/useResponsive';

const widths = { medium: 518, large: 1520 } as const;

export type ContainerSize = keyof typeof widths;

export function useContainerMaxWidth(size: ContainerSize): ViewStyle {
  const { isXS } = useResponsive().currentBreakpoint;
  return { maxWidth: isXS ? '100%' : widths[size] };
}
