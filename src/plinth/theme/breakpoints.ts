import { Dimensions } from 'react-native';

export const XS = {
  NAME: 'XS',
  LONG_NAME: 'X_SMALL',
  ALIAS: 'MOBILE',
  MIN: 0,
  MAX: 719,
  GUTTER: 16,
  MARGIN: 16,
  BODY: 'SCALING',
} as const;

export const SM = {
  NAME: 'SM',
  LONG_NAME: 'SMALL',
  ALIAS: 'TABLET',
  MIN: 720,
  MAX: 1023,
  GUTTER: 24,
  MARGIN: 40,
  BODY: 'SCALING',
} as const;

export const MD = {
  NAME: 'MD',
  LONG_NAME: 'MEDIUM',
  ALIAS: 'DESKTOP',
  MIN: 1024,
  MAX: 1439,
  GUTTER: 24,
  MARGIN: 40,
  BODY: 'SCALING',
} as const;

/** The widest breakpoint has no upper bound: its `MAX` is 0. */
export const LG = {
  NAME: 'LG',
  LONG_NAME: 'LARGE',
  ALIAS: 'LARGE_DESKTOP',
  MIN: 1440,
  MAX: 0,
  GUTTER: 24,
  MARGIN: 40,
  BODY: 1360,
} as const;

/** From the narrowest to the widest. */
export const BREAKPOINTS = [XS, SM, MD, LG] as const;

export type BreakpointFlags = Readonly<Record<`is${(typeof BREAKPOINTS)[number]['NAME']}`, boolean>>;

/** The index in `BREAKPOINTS` for a length; by default for the window's width. */
export function getBreakpointPosition(length = Dimensions.get('window').width): number {
  return Math.max(
    0,
    BREAKPOINTS.findLastIndex(({ MIN }) => length >= MIN),
  );
}

/** In px. Up to this width, a window counts as a phone's, and all sizes are the smallest. */
const GROWTH_START = 480;

/** Sizes grow in steps, so that texts render only a few times while the guest resizes the window. */
const STEPS = 16;

/** How far the window has grown from a phone's (0) to a wide desktop's (1). */
export function getWindowGrowth(): number {
  const growth = (Dimensions.get('window').width - GROWTH_START) / (LG.MIN - GROWTH_START);
  return Math.round(Math.min(Math.max(growth, 0), 1) * STEPS) / STEPS;
}

export function getFluidSize(growth: number, smallest: number, largest: number): number {
  return growth === 1 ? largest : smallest + (largest - smallest) * growth;
}

/** Chooses the value for a breakpoint. Values begin with the narrowest; the last one serves all wider ones, too. */
export function matchBreakpoint<Value>(position: number, values: readonly Value[]): Value {
  return values[Math.min(position, values.length - 1)] as Value;
}
