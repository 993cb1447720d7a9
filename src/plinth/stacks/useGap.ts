import { BREAKPOINTS } from '../theme/breakpoints';
import { getBreakpointPosition } from '../theme/getBreakpointPosition';
import { matchBreakpoint } from '../theme/matchBreakpoint';
import { useWindowReading } from '../theme/useWindowReading';

/** The gap that is asked for, or else the gutter of the current breakpoint. */
export function useGap(gap: number | undefined): number {
  return useWindowReading(() => gap ?? matchBreakpoint(getBreakpointPosition(), BREAKPOINTS).GUTTER);
}
