/*
 * Turns an artwork into SVG paths: those with a line width become round-ended lines, the others
 * filled shapes. A path's own color goes before `tint`, and `strokeWidth` affects lines only.
 */
import Svg, { Path } from 'react-native-svg';

import type { ArtworkViewProps } from './ArtworkViewProps';

/** Draws an icon on a phone. A browser uses plain elements instead (`ArtworkView.web.tsx`). */
export function ArtworkView({ artwork, tint, strokeWidth, ...props }: ArtworkViewProps) {
  // The view box spans the grid, so the paths scale to the size in `props`.
  const [gridWidth, gridHeight] = artwork.grid;
  return (
    <Svg viewBox={`0 0 ${gridWidth} ${gridHeight}`} {...props}>
      {artwork.paths.map(({ d, lineWidth, hasHoles, color = tint }) =>
        lineWidth ? (
          <Path
            key={`${lineWidth}${d}`}
            d={d}
            fill="none"
            stroke={color}
            strokeWidth={strokeWidth ?? lineWidth}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        ) : (
          <Path key={d} d={d} fill={color} fillRule={hasHoles ? 'evenodd' : undefined} />
        ),
      )}
    </Svg>
  );
}
