/** A path of a drawing: a filled shape or, with a line width, a line. It takes the icon's colour if it has none. */
type DrawnPath = {
  d: string;
  lineWidth?: number;
  color?: string;
  /** Shapes within shapes are holes. */
  hasHoles?: boolean;
};

export type Artwork = {
  /** Width and height of the grid that the paths are drawn on. */
  grid: readonly [number, number];
  /** For drawings that bring their own colour when the caller names none. */
  color?: string;
  paths: readonly DrawnPath[];
};

/** Artwork of our own, or a glyph: the one filled path of a drawing of 256 by 256. */
export type Drawing = Artwork | string;
