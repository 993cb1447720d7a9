/**
 * Corner radii, smallest first; `3xLarge` starts with a digit, so it needs brackets.
 */
export const RADIUS = {
  small: 4,
  medium: 8,
  large: 16,
  xlarge: 24,
  xxlarge: 32,
  '3xLarge': 100,
} as const;
