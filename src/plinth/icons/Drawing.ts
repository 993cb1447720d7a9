/** A path of a drawing: a filled shape or, with a line width, a line. Without a color, it has the icon's. */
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
  /** The drawing's own color, used when the caller gives none. */
  color?: string;
  paths: readonly DrawnPath[];
};

/** A drawing of our own, or a Phosphor icon: the single filled path of a drawing of 256 by 256. */
export type Drawing = Artwork | string;
