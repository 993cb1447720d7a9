import { LG, XS } from './breakpoints';
import { useFluidSize } from './useFluidSize';

export function useResponsiveGutterSpacing(): number {
  return useFluidSize()(XS.GUTTER, LG.GUTTER);
}
