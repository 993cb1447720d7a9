import { theme } from '@/plinth/theme';

const outline =
  'M70 2.4a18 18 0 0 1 18 0l61 35.5a18 18 0 0 1 9 15.6v71.1a18 18 0 0 1-9 15.5l-61 35.5a18 18 0 0 1-18 0l-61-35.5a18 18 0 0 1-9-15.5v-71.1a18 18 0 0 1 9-15.6z';
const bowl =
  'M123.9 92.5a45 45 0 0 1-89.8 0h19.5a25.7 25.7 0 0 0 50.8 0zm-89.8-7a45 45 0 0 1 40.7-41.3 34 34 0 0 1-40.7 41.3zm89.8 0a45 45 0 0 0-40.7-41.3 34 34 0 0 0 40.7 41.3z';

const grid = [158, 178] as const;

export const hexagon = { grid, paths: [{ d: outline }] };

/** The brand's mark: a bowl with two leaves on a hexagon. */
export const mark = { grid, paths: [{ d: outline }, { d: bowl, color: theme.colors.KALE }] };
