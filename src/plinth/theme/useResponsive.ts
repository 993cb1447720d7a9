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
  /** True only for the current breakpoint. */
  currentBreakpoint: BreakpointFlags;
  /** True for every breakpoint that the window is wide enough for. */
  minWidth: BreakpointFlags;
  /**
   * The breakpoint of the window's height, measured like a width. A wide window with `isSM` is a tablet in landscape.
   */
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
 * A browser's address bar and keyboard change the window's height while the guest scrolls or types. So components
 * render again only for a new width, or for a new breakpoint of the height.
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
