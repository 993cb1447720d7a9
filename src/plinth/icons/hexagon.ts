/** The house's six-sided shape: it stands on its point and fills the height of a 24-unit grid. */
export const HEXAGON =
  'M10.59 .38a2.8 2.8 0 0 1 2.82 0l7.85 4.59a2.8 2.8 0 0 1 1.39 2.42v9.22a2.8 2.8 0 0 1-1.39 2.42l-7.85 4.59a2.8 2.8 0 0 1-2.82 0l-7.85-4.59a2.8 2.8 0 0 1-1.39-2.42v-9.22a2.8 2.8 0 0 1 1.39-2.42z';
