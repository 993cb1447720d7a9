/*
 * Describes the street grids of Boston and its surroundings as data for the map. Each district has
 * an outline, a bearing and rules for its rows of streets. Most take both rules from `blocks`:
 * with `blocks(95, 120)` the streets are 95 m apart and the avenues 120 m, and every eighth is a
 * main one.
 */
import { blocks, type District, rowsAt, rowsEvery } from '../District.ts';

/** The names of the Back Bay's cross streets follow the alphabet. */
const backBay = ['Arlington', 'Berkeley', 'Clarendon', 'Dartmouth', 'Exeter', 'Fairfield', 'Gloucester', 'Hereford'];

/**
 * The order matters where outlines overlap. The last district is a rectangle around all the others
 * and fills what they leave open, so it has to stay last. The first one names its streets. Its
 * avenues are counted from the origin, with negative numbers to the left, hence the minus sign:
 * index -3, at -525 m, is Dartmouth St. Indexes above 0 or below -7 find no name, and those
 * avenues stay nameless. Its `rowsAt` distances likewise lie on both sides of the origin.
 */
export const bostonDistricts: readonly District[] = [
  {
    corners: [-71.0745, 42.3585, -71.0713, 42.3517, -71.0725, 42.3478, -71.091, 42.3462, -71.0925, 42.3535],
    origin: [-71.0718, 42.3541],
    bearing: 342,
    avenues: rowsEvery(175, (index) => ({ name: backBay[-index] && `${backBay[-index]} St` })),
    streets: rowsAt({ 'Beacon St': 250, 'Marlborough St': 125, 'Newbury St': -125, 'Boylston St': -250 }),
  },
  // Downtown, Beacon Hill and the North End
  {
    corners: [-71.073, 42.369, -71.046, 42.369, -71.046, 42.356, -71.058, 42.346, -71.0713, 42.3517, -71.0745, 42.3585],
    bearing: 28,
    ...blocks(95, 120),
  },
  {
    corners: [-71.058, 42.349, -71.045, 42.356, -71.018, 42.347, -71.02, 42.343, -71.058, 42.3425],
    bearing: 23,
    ...blocks(140, 150),
  },
  { corners: [-71.06, 42.3425, -71.008, 42.344, -71.008, 42.326, -71.058, 42.326], bearing: 14, ...blocks(85, 150) },
  {
    corners: [-71.0713, 42.3517, -71.058, 42.346, -71.06, 42.333, -71.08, 42.327, -71.097, 42.338, -71.091, 42.3462],
    bearing: 40,
    ...blocks(160, 90),
  },
  { corners: [-71.091, 42.352, -71.111, 42.351, -71.115, 42.33, -71.088, 42.339], bearing: 350, ...blocks(110, 170) },

  // Across the water
  {
    corners: [-71.071, 42.37, -71.12, 42.353, -71.16, 42.365, -71.16, 42.39, -71.105, 42.376, -71.078, 42.373],
    bearing: 322,
    ...blocks(85, 175),
  },
  {
    corners: [-71.078, 42.373, -71.105, 42.376, -71.16, 42.39, -71.12, 42.43, -71.075, 42.395],
    bearing: 58,
    ...blocks(90, 180),
  },
  { corners: [-71.08, 42.387, -71.045, 42.387, -71.045, 42.366, -71.068, 42.369], bearing: 48, ...blocks(85, 150) },
  { corners: [-71.045, 42.387, -71.013, 42.387, -71.015, 42.362, -71.045, 42.362], bearing: 36, ...blocks(90, 170) },

  // To the south and west
  { corners: [-71.105, 42.351, -71.18, 42.36, -71.18, 42.325, -71.115, 42.33], bearing: 12, ...blocks(110, 190) },
  { corners: [-71.06, 42.333, -71.1, 42.335, -71.095, 42.305, -71.06, 42.305], bearing: 30, ...blocks(105, 170) },
  { corners: [-71.1, 42.33, -71.14, 42.33, -71.145, 42.27, -71.095, 42.28], bearing: 24, ...blocks(110, 185) },
  { corners: [-71.1, 42.326, -71.03, 42.326, -71.03, 42.26, -71.1, 42.26], bearing: 8, ...blocks(105, 190) },
  { corners: [-71.25, 42.475, -71.18, 42.475, -71.18, 42.43, -71.25, 42.43], bearing: 28, ...blocks(240, 260) },
  { corners: [-71.6, 42, -71.6, 42.75, -70.5, 42.75, -70.5, 42], bearing: 22, ...blocks(450, 380) },
];
