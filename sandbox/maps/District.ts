import type { Point } from './geometry.ts';

/** One street of a grid. */
export interface Row {
  /** Metres to the right of the district's origin; negative to its left. */
  at: number;
  name?: string;
  /** A main street is broad enough to be seen when the map is zoomed out. */
  isMain?: boolean;
}

/** Gives the streets between two distances from the origin. */
export type Rows = (from: number, to: number) => Row[];

/** A part of a city whose streets cross at right angles. */
export interface District {
  /** Longitudes and latitudes in turn. Where two districts overlap, the one that is listed first counts. */
  corners: readonly number[];
  /** The district's origin; by default its first corner. */
  origin?: Point;
  /** The direction of the avenues, in degrees clockwise from north. */
  bearing: number;
  avenues: Rows;
  streets: Rows;
}

/** Streets at equal distances. `describe` gets each street's number, counted from the origin. */
export function rowsEvery(metres: number, describe: (index: number) => Omit<Row, 'at'> = () => ({})): Rows {
  return (from, to) => {
    const first = Math.ceil(from / metres);
    const count = Math.max(0, Math.floor(to / metres) - first + 1);
    return Array.from({ length: count }, (_, index) => ({
      at: (first + index) * metres,
      ...describe(first + index),
    }));
  };
}

/** Broad streets, each at its own distance. */
export function rowsAt(names: Readonly<Record<string, number>>): Rows {
  const rows = Object.entries(names).map(([name, at]) => ({ name, at, isMain: true }));
  return (from, to) => rows.filter(({ at }) => at > from && at < to);
}

/** Narrow streets around blocks of houses, with a broader street now and then. */
export function blocks(depth: number, length: number): Pick<District, 'avenues' | 'streets'> {
  return {
    avenues: rowsEvery(length, (index) => ({ isMain: index % 8 === 0 })),
    streets: rowsEvery(depth, (index) => ({ isMain: index % 8 === 0 })),
  };
}
