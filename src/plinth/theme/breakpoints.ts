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
