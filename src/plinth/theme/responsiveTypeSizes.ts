/**
 * Lists four sizes for each nominal one, from the narrowest breakpoint to the widest: 64 becomes
 * 32, 40, 64 and 64, while 14 and below stay the same.
 */
type SizeByBreakpoint = readonly [xs: string, sm: string, md: string, lg: string];

/** The size of a scale that a nominal size has at each breakpoint. */
export const RESPONSIVE_TYPE_SIZE_MAP = {
  120: ['48', '64', '80', '120'],
  80: ['40', '64', '80', '80'],
  64: ['32', '40', '64', '64'],
  56: ['40', '40', '56', '56'],
  48: ['32', '40', '48', '48'],
  40: ['24', '32', '40', '40'],
  32: ['24', '24', '32', '32'],
  24: ['18', '18', '24', '24'],
  18: ['16', '16', '18', '18'],
  16: ['14', '16', '16', '16'],
  14: ['14', '14', '14', '14'],
  12: ['12', '12', '12', '12'],
  10: ['10', '10', '10', '10'],
} as const satisfies Record<number, SizeByBreakpoint>;

/**
 * The keys as texts, such as '64', because the template turns numbers into strings.
 */
export type ResponsiveTypeSize = `${keyof typeof RESPONSIVE_TYPE_SIZE_MAP}`;
