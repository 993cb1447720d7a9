type Rgb = readonly [number, number, number];

function parse(hex: string): Rgb {
  const value = Number.parseInt(hex.slice(1), 16);
  return [(value >> 16) & 255, (value >> 8) & 255, value & 255];
}

function format(rgb: Rgb): string {
  const value = rgb.map((part) =>
    Math.round(Math.min(255, Math.max(0, part)))
      .toString(16)
      .padStart(2, '0'),
  );
  return `#${value.join('')}`;
}

export function mix(from: string, to: string, share: number): string {
  const [r, g, b] = parse(from);
  const [r2, g2, b2] = parse(to);
  return format([r + (r2 - r) * share, g + (g2 - g) * share, b + (b2 - b) * share]);
}

/** Lightens a colour towards warm light. Pure white would look chalky on food. */
export const lighter = (hex: string, share: number): string => mix(hex, '#fff8dc', share);

/**
 * Darkens a colour as food in its own shadow: greens turn cool, other colours turn warm. Plain black would look dirty.
 */
export function deeper(hex: string, share: number): string {
  const [r, g, b] = parse(hex);
  const pale = Math.min(r, g, b) > 170;
  const green = g > r && g > b;
  const [red, middle, blue] = pale ? [0.42, 0.52, 0.7] : green ? [1.2, 0.82, 1.05] : [0.62, 1, 1.3];
  return format([r * (1 - share * red), g * (1 - share * middle), b * (1 - share * blue)]);
}

/** A positive number lightens the colour, a negative one darkens it. */
export const tone = (hex: string, by: number): string => (by >= 0 ? lighter(hex, by) : deeper(hex, -by));
