/** What a placeholder is drawn in, and what it brightens or darkens to. */
export const placeholderPalettes = {
  darkestGray: { background: '#666666', foreground: '#999999' },
  darkGray: { background: '#f2f1e5', foreground: '#e2e1d5' },
  gray: { background: '#f3f3f3', foreground: '#ecebeb' },
  cream: { background: '#f0eee2', foreground: '#e7e6dd' },
  quinoa: { background: '#e8dcc6', foreground: '#f1eadc' },
  darkGreen: { background: '#00473c', foreground: '#9cb9a1' },
  lightGreen: { background: '#92b19a', foreground: '#9cb9a1' },
  cucumber: { background: '#cddbcc', foreground: '#d5e1d3' },
  lightestGreen: { background: '#d0d7c9', foreground: '#c5d2c4' },
  lightestKale: { background: '#e4e8e3', foreground: '#e8f1e7' },
  lightGray: { background: '#00000000', foreground: '#0e150e3d' },
} as const;

/**
 * Taken from the keys of the table, so the names are written down only once. Adding a palette
 * there allows its name here, and removing one makes the code that still names it fail the type
 * check.
 */
export type PlaceholderPalette = keyof typeof placeholderPalettes;
