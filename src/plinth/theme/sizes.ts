/** Steps of 4 px. Lengths between the steps are left out on purpose, so that distances stay few. */
export const SIZES = {
  1: 4,
  2: 8,
  3: 12,
  4: 16,
  5: 20,
  6: 24,
  7: 28,
  8: 32,
  10: 40,
  11: 44,
  12: 48,
  14: 56,
  15: 60,
  16: 64,
  17: 68,
  18: 72,
  20: 80,
  24: 96,
  25: 100,
  30: 120,
  35: 140,
  40: 160,
} as const;

/** A step as a number, or as text where a prop contains it. */
export type SpacingStep = keyof typeof SIZES | `${keyof typeof SIZES}`;
