import { Dimensions } from 'react-native';

import {
  BREAKPOINTS,
  type BreakpointFlags,
  getBreakpointPosition,
  LG,
  MD,
  matchBreakpoint,
  SM,
  XS,
} from './breakpoints';
import { useWindowReading } from './useWindowReading';

export type Responsive = {
  /** Picks the value for the current breakpoint: one to four of them, the narrowest first, the last one reused. */
  match: <Value>(values: readonly Value[]) => Value;
  /** Only the flag of the current breakpoint is true. */
  currentBreakpoint: BreakpointFlags;
  /** True for every breakpoint that the window is wide enough for. */
  minWidth: BreakpointFlags;
  /** The window's height, measured like a width: `isSM` beside a wide window is a tablet on its side. */
  currentHeight: BreakpointFlags;
  screenDimensions: { width: number; height: number };
};

const matchers = BREAKPOINTS.map(
  (_, position) =>
    <Value>(values: readonly Value[]) =>
      matchBreakpoint(position, values),
);

const flags = BREAKPOINTS.map(
  (_, position): BreakpointFlags => ({
    isXS: position === 0,
    isSM: position === 1,
    isMD: position === 2,
    isLG: position === 3,
  }),
);

function describeWindow(): Responsive {
  const { width, height } = Dimensions.get('window');
  const position = getBreakpointPosition(width);
  return {
    match: matchBreakpoint(position, matchers),
    currentBreakpoint: matchBreakpoint(position, flags),
    minWidth: getBreakpointsByMinWidth(width),
    currentHeight: matchBreakpoint(getBreakpointPosition(height), flags),
    screenDimensions: { width, height },
  };
}

let latest: Responsive | undefined;

/**
 * A browser's address bar and keyboard change the window's height while one scrolls or types. Screens are drawn again
 * only for another width, or for a height of another class.
 */
function readWindow(): Responsive {
  const current = describeWindow();
  const isSame =
    latest?.screenDimensions.width === current.screenDimensions.width && latest.currentHeight === current.currentHeight;
  if (!latest || !isSame) latest = current;
  return latest;
}

export function useResponsive(): Responsive {
  return useWindowReading(readWindow);
}

export function getBreakpointsByMinWidth(width: number): BreakpointFlags {
  return { isXS: width >= XS.MIN, isSM: width >= SM.MIN, isMD: width >= MD.MIN, isLG: width >= LG.MIN };
}
