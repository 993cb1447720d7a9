/**
 * Holds durations, and builds CSS transitions from the base one.
 */
const BASE = 240;

function makePreset(...properties: string[]): string {
  // Each property needs its own duration, and commas separate them: 'opacity 240ms ease-in-out' is
  // one such part.
  return properties.map((property) => `${property} ${BASE}ms ease-in-out`).join(', ');
}

/** Durations in milliseconds; the presets are CSS for `webOnlyStyles`. */
export const TRANSITIONS = {
  short: 140,
  base: BASE,
  long: 380,
  image: 120,
  presets: {
    colors: makePreset('background-color', 'color', 'border-color'),
    opacity: makePreset('opacity'),
    colorsAndOpacity: makePreset('background-color', 'color', 'border-color', 'opacity'),
  },
} as const;
