/** The brand's hexagon. It stands on a corner, and fills the height of a 24-unit grid. */
export const HEXAGON =
  'M10.59 .38a2.8 2.8 0 0 1 2.82 0l7.85 4.59a2.8 2.8 0 0 1 1.39 2.42v9.22a2.8 2.8 0 0 1-1.39 2.42l-7.85 4.59a2.8 2.8 0 0 1-2.82 0l-7.85-4.59a2.8 2.8 0 0 1-1.39-2.42v-9.22a2.8 2.8 0 0 1 1.39-2.42z';

/** The hexagon lying on a side, which leaves the most space for a code. It fills a grid of 215 by 196. */
export const LYING_HEXAGON =
  'M209.3 78.4Q220.7 98 209.3 117.6L175.4 176.4Q164.1 196 141.4 196L73.6 196Q50.9 196 39.6 176.4L5.7 117.6Q-5.7 98 5.7 78.4L39.6 19.6Q50.9 0 73.6 0L141.4 0Q164.1 0 175.4 19.6z';
