/**
 * Maps each palette name to itself, so that one list serves both as values at run time and as a
 * union type.
 */
export const ButtonPalette = {
  primary: 'primary',
  primaryLime: 'primaryLime',
  primaryOutline: 'primaryOutline',
  secondary: 'secondary',
  sweetCorn: 'sweetCorn',
  caution: 'caution',
  cautionFill: 'cautionFill',
  lime: 'lime',
  limeOutline: 'limeOutline',
  limeOutlineFull: 'limeOutlineFull',
  limeOnGreen: 'limeOnGreen',
  kale: 'kale',
  kaleLightest: 'kaleLightest',
  forest: 'forest',
  oatmeal: 'oatmeal',
  quinoa: 'quinoa',
  light: 'light',
  cream: 'cream',
  outline: 'outline',
  white: 'white',
  black: 'black',
  muted: 'muted',
  premium: 'premium',
  spinach: 'spinach',
  spinachMuted: 'spinachMuted',
  spinachOutline: 'spinachOutline',
  khakiMuted: 'khakiMuted',
} as const;

/**
 * Shares its name with the constant. `boxStyles` and `contentColors` are records over it, so a new
 * name compiles only once both have an entry.
 */
export type ButtonPalette = keyof typeof ButtonPalette;

/** The palettes' names, to check a text from outside, such as from a content entry. */
export const ValidButtonPalettes: ReadonlySet<string> = new Set(Object.keys(ButtonPalette));
