/**
 * Makes see-through colors by putting one text of three channels into eight fixed alpha steps: '0,
 * 71, 60' gives 'rgba(0, 71, 60, 0.4)' as `DARK`. The text must not contain an alpha, since each
 * step adds its own. `BLACK` is written out with six of the steps, and has neither `DARKEST` nor
 * `LIGHTER`.
 */
function makeRamp(rgb: string) {
  return {
    DARKEST: `rgba(${rgb}, 0.8)`,
    DARKER: `rgba(${rgb}, 0.64)`,
    DARK: `rgba(${rgb}, 0.4)`,
    LIGHT: `rgba(${rgb}, 0.24)`,
    LIGHTER: `rgba(${rgb}, 0.16)`,
    LIGHTEST: `rgba(${rgb}, 0.08)`,
    ALMOST_TRANSPARENT: `rgba(${rgb}, 0.04)`,
    TRANSPARENT: `rgba(${rgb}, 0)`,
  } as const;
}

/** Transparent colors, from the strongest to the weakest. */
export const OPACITY = {
  TRANSPARENT: 'transparent',
  DARK_KALE: makeRamp('14, 21, 14'),
  KALE: makeRamp('0, 71, 60'),
  FOREST: makeRamp('0, 51, 43'),
  SPINACH: { ...makeRamp('45, 107, 82'), NEAR_LIGHTEST: 'rgba(45, 107, 82, 0.12)' },
  CUCUMBER: makeRamp('216, 229, 214'),
  QUINOA: makeRamp('232, 220, 198'),
  OATMEAL: makeRamp('244, 243, 231'),
  CAUTION: makeRamp('171, 55, 38'),
  CREAM: makeRamp('248, 247, 240'),
  KHAKI: makeRamp('172, 153, 126'),
  WHITE: makeRamp('255, 255, 255'),
  BLACK: {
    TRANSPARENT: 'rgba(0, 0, 0, 0)',
    ALMOST_TRANSPARENT: 'rgba(0, 0, 0, 0.04)',
    LIGHTEST: 'rgba(0, 0, 0, 0.08)',
    LIGHT: 'rgba(0, 0, 0, 0.24)',
    DARK: 'rgba(0,0,0, 0.4)',
    DARKER: 'rgba(0,0,0, 0.64)',
  },
} as const;
