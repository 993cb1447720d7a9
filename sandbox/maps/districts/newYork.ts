/*
 * Lists the New York districts as data for layStreets, which turns them into streets. A district
 * has a ring of corners, the bearing of its avenues in degrees clockwise from north, and functions
 * that yield its rows. The first three entries share one origin and one set of streets, so their
 * grids join at the borders; the others take their rows from blocks. Earlier entries keep their
 * ground, so the order of the list matters.
 */
import { blocks, type District, rowsAt, rowsEvery } from '../District.ts';

/**
 * Gives the key into endings: 42 selects two, 23 selects few and 111 selects other, so the teens
 * need no case of their own.
 */
const ordinalRules = new Intl.PluralRules('en', { type: 'ordinal' });
const endings: Readonly<Record<string, string>> = { one: 'st', two: 'nd', few: 'rd', other: 'th' };
/**
 * Street numbers, not row indexes. A street listed here becomes main, so it is drawn broader and
 * placeKnown leaves it where it is.
 */
const broadStreets = new Set([14, 23, 34, 42, 57, 72, 79, 86, 96, 110, 125, 145, 155]);

/** Manhattan's grid is counted from Fifth Avenue and 42nd Street. */
const manhattan = {
  origin: [-73.9808, 40.7536],
  bearing: 29,
  streets: rowsEvery(78.9, (index) => {
    // Row 0 is 42nd Street, because the origin lies there: index -28 gives 14 and index 68 gives
    // 110.
    const number = index + 42;
    return { name: `${number}${endings[ordinalRules.select(number)]} St`, isMain: broadStreets.has(number) };
  }),
} as const;

/**
 * Metres to the right of Fifth Avenue, which is at 0; avenues west of it have negative numbers.
 * The third district repeats 610 and 800 on its own, so moving Third or Second Avenue means
 * changing both places to keep the avenues in line.
 */
const eastSide = { 'Madison Ave': 150, 'Park Ave': 305, 'Lexington Ave': 455, 'Third Ave': 610, 'Second Ave': 800 };

/**
 * Corners are longitude and latitude in turn, without repeating the first pair, because toRing
 * closes the ring. An entry without an origin counts its rows from its first corner, so starting
 * with another corner shifts the grid. Entries may overlap, as the earlier one wins. The last one
 * spans the whole region and fills what the others leave, so an entry added after it would get
 * ground only outside its corners.
 */
export const newYorkDistricts: readonly District[] = [
  // Manhattan, from north to south
  {
    ...manhattan,
    corners: [-74.01, 40.773, -73.955, 40.89, -73.9, 40.89, -73.93, 40.79, -73.955, 40.757, -73.9819, 40.7681],
    avenues: rowsAt({
      ...eastSide,
      'First Ave': 1005,
      'York Ave': 1210,
      'Fifth Ave': 0,
      'Central Park West': -768,
      'Columbus Ave': -1012,
      'Amsterdam Ave': -1256,
      'West End Ave': -1500,
    }),
  },
  {
    ...manhattan,
    corners: [-74.02, 40.742, -74.01, 40.773, -73.9819, 40.7681, -73.955, 40.757, -73.965, 40.727, -73.9985, 40.7381],
    avenues: rowsAt({
      ...eastSide,
      'First Ave': 1005,
      'Fifth Ave': 0,
      'Avenue of the Americas': -280,
      'Seventh Ave': -524,
      'Eighth Ave': -768,
      'Ninth Ave': -1012,
      'Tenth Ave': -1256,
      'Eleventh Ave': -1500,
    }),
  },
  {
    ...manhattan,
    corners: [-73.9985, 40.7381, -73.965, 40.727, -73.972, 40.7185, -73.9972, 40.7255],
    avenues: rowsAt({
      'Second Ave': 800,
      'First Ave': 1005,
      'Avenue A': 1200,
      'Avenue B': 1390,
      'Avenue C': 1580,
      'Avenue D': 1760,
      'Third Ave': 610,
      'University Pl': 150,
      'Fifth Ave': 0,
    }),
  },
  {
    corners: [-74.012, 40.743, -73.9985, 40.7381, -73.9985, 40.7335, -74.003, 40.7285, -74.013, 40.729],
    bearing: 352,
    ...blocks(75, 140),
  },
  {
    corners: [
      -74.013, 40.729, -74.003, 40.7285, -73.9972, 40.7255, -73.993, 40.7245, -73.999, 40.7135, -74.015, 40.717,
    ],
    bearing: 28,
    ...blocks(135, 85),
  },
  {
    corners: [-73.993, 40.7245, -73.972, 40.7185, -73.975, 40.7085, -73.999, 40.7075, -73.999, 40.7135],
    bearing: 22,
    ...blocks(110, 80),
  },
  {
    corners: [-74.02, 40.717, -73.999, 40.7135, -73.999, 40.7075, -74.013, 40.699, -74.02, 40.703],
    bearing: 38,
    ...blocks(95, 85),
  },

  // Brooklyn
  {
    corners: [-74.001, 40.704, -73.972, 40.706, -73.969, 40.681, -73.9785, 40.6835, -73.999, 40.69],
    bearing: 353,
    ...blocks(150, 85),
  },
  {
    corners: [-73.967, 40.74, -73.938, 40.739, -73.928, 40.72, -73.947, 40.701, -73.972, 40.706],
    bearing: 28,
    ...blocks(80, 190),
  },
  {
    corners: [-73.947, 40.701, -73.928, 40.72, -73.895, 40.7, -73.903, 40.679],
    bearing: 48,
    ...blocks(190, 80),
  },
  {
    corners: [-73.972, 40.706, -73.947, 40.701, -73.903, 40.679, -73.9, 40.66, -73.961, 40.656, -73.969, 40.681],
    bearing: 354,
    ...blocks(80, 240),
  },
  {
    corners: [
      -74.02, 40.69, -73.999, 40.69, -73.9785, 40.6835, -73.965, 40.66, -73.979, 40.645, -74.0, 40.615, -74.05, 40.61,
    ],
    bearing: 31,
    ...blocks(80, 215),
  },
  {
    corners: [-74.02, 40.615, -73.979, 40.645, -73.961, 40.656, -73.94, 40.657, -73.92, 40.565, -74.02, 40.565],
    bearing: 354,
    ...blocks(245, 80),
  },
  { corners: [-73.94, 40.66, -73.86, 40.685, -73.85, 40.62, -73.92, 40.58], bearing: 336, ...blocks(200, 82) },

  // Queens
  {
    corners: [-73.965, 40.752, -73.925, 40.79, -73.897, 40.785, -73.9, 40.745, -73.94, 40.737, -73.965, 40.737],
    bearing: 36,
    ...blocks(205, 82),
  },
  { corners: [-73.9, 40.79, -73.855, 40.79, -73.85, 40.735, -73.9, 40.735], bearing: 352, ...blocks(205, 82) },
  { corners: [-73.938, 40.739, -73.85, 40.735, -73.83, 40.69, -73.9, 40.69], bearing: 32, ...blocks(90, 200) },
  { corners: [-73.855, 40.8, -73.7, 40.8, -73.7, 40.735, -73.845, 40.735], bearing: 344, ...blocks(190, 90) },
  { corners: [-73.86, 40.735, -73.7, 40.735, -73.72, 40.59, -73.86, 40.63], bearing: 28, ...blocks(190, 90) },

  // Around them
  { corners: [-73.94, 40.92, -73.78, 40.92, -73.78, 40.795, -73.935, 40.795], bearing: 18, ...blocks(200, 90) },
  { corners: [-74.27, 40.53, -74.21, 40.53, -74.21, 40.49, -74.27, 40.49], bearing: 28, ...blocks(150, 95) },
  { corners: [-74.27, 40.655, -74.05, 40.655, -74.05, 40.52, -74.21, 40.49], bearing: 42, ...blocks(210, 120) },
  { corners: [-74.045, 40.76, -74.018, 40.765, -74.02, 40.73, -74.042, 40.732], bearing: 10, ...blocks(80, 120) },
  {
    corners: [-74.15, 40.64, -74.02, 40.73, -73.98, 40.86, -74.05, 40.86, -74.14, 40.72],
    bearing: 26,
    ...blocks(190, 90),
  },
  { corners: [-74.7, 40.25, -74.7, 41.1, -73.2, 41.1, -73.2, 40.25], bearing: 12, ...blocks(420, 330) },
];
