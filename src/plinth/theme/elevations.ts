/**
 * Builds shadow styles that hold both the `shadow` properties and the `elevation` that Android
 * draws from; the type parameter keeps each level as a literal, so `ELEVATIONS[4]` has elevation 4
 * and an offset of 2.
 */
function makeShadow<Level extends number>(
  elevation: Level,
  height: number,
  shadowOpacity: number,
  shadowRadius: number,
) {
  return { shadowColor: '#000', shadowOffset: { width: 0, height }, shadowOpacity, shadowRadius, elevation } as const;
}

/** Shadows by height above the ground, to be spread into a style. */
export const ELEVATIONS = {
  1: makeShadow(1, 1, 0.18, 1),
  2: makeShadow(2, 1, 0.2, 1.41),
  3: makeShadow(3, 1, 0.22, 2.22),
  4: makeShadow(4, 2, 0.23, 2.62),
  6: makeShadow(6, 3, 0.27, 4.65),
  8: makeShadow(8, 4, 0.3, 4.65),
  9: makeShadow(9, 4, 0.32, 5.46),
  12: makeShadow(12, 6, 0.37, 7.49),
  16: makeShadow(16, 8, 0.44, 10.32),
  24: makeShadow(24, 12, 0.58, 16),
} as const;
