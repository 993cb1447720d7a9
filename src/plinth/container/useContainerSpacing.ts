import { LG, XS } from '../theme/breakpoints';
import { useFluidSize } from '../theme/fluidSizes';

/** What a page keeps free on either side of its content. */
export function useContainerSpacing(): number {
  return useFluidSize()(XS.MARGIN, LG.MARGIN);
}
