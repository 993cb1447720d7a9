/** Lengths in px. The label's size is one of `BodyText`. */
export const buttonSizes = {
  xsmall: { height: 26, paddingHorizontal: 12, label: '12', iconWidth: 16 },
  small: { height: 32, paddingHorizontal: 16, label: '14', iconWidth: 16 },
  medium: { height: 40, paddingHorizontal: 24, label: '14', iconWidth: 16 },
  large: { height: 48, paddingHorizontal: 24, label: '16', iconWidth: 24 },
  xlarge: { height: 100, paddingHorizontal: 32, label: '24', iconWidth: 32 },
  'large-wide': { height: 64, paddingHorizontal: 64, label: '18', iconWidth: 24 },
} as const;

/**
 * Follows the table's keys, so a new size needs only a new row. `getButtonLook` takes `height` as
 * a minimum: a `medium` button starts at 40 px and grows with wrapped text.
 */
export type ButtonSize = keyof typeof buttonSizes;
