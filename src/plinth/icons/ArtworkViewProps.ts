import type { SvgProps } from 'react-native-svg';

import type { Artwork } from './Drawing';

export type ArtworkViewProps = Omit<SvgProps, 'color' | 'viewBox' | 'children' | 'strokeWidth'> & {
  artwork: Artwork;
  /** The colour of every path that has none of its own. */
  tint: string;
  /** Another width for the lines, on the artwork's grid. */
  strokeWidth?: number;
};
