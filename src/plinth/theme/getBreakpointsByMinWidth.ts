/*
 * Flags every breakpoint whose minimum the width reaches, so several can be true.
 */
import { type BreakpointFlags, LG, MD, SM, XS } from './breakpoints';

export function getBreakpointsByMinWidth(width: number): BreakpointFlags {
  return { isXS: width >= XS.MIN, isSM: width >= SM.MIN, isMD: width >= MD.MIN, isLG: width >= LG.MIN };
}
