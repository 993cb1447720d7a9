import { LG, XS } from '../theme/breakpoints';
import { useFluidSize } from '../theme/fluidSizes';

/** The space that a page leaves at each side of its content. */
export function useContainerSpacing(): number {
  return useFluidSize()(XS.MARGIN, LG.MARGIN);
}
