import type { SvgProps } from 'react-native-svg';

import type { Artwork } from './Drawing';

export type ArtworkViewProps = Omit<SvgProps, 'color' | 'viewBox' | 'children' | 'strokeWidth'> & {
  artwork: Artwork;
  /** The colour of every path that has none of its own. */
  tint: string;
  /** Replaces the width of the lines, on the drawing's grid. */
  strokeWidth?: number;
};
