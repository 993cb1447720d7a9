import { unstable_createElement as createElement } from 'react-native-web';

import type { ArtworkViewProps } from './ArtworkViewProps';

/** Icons stand on the first screen and by the hundred: plain elements draw them in a fraction of the time. */
export function ArtworkView({ artwork, tint, strokeWidth, style, ...props }: ArtworkViewProps) {
  const [gridWidth, gridHeight] = artwork.grid;
  return createElement('svg', {
    viewBox: `0 0 ${gridWidth} ${gridHeight}`,
    ...props,
    style: [{ flexShrink: 0 }, style],
    children: artwork.paths.map(({ d, lineWidth, hasHoles, color = tint }) =>
      lineWidth ? (
        <path
          key={`${lineWidth}${d}`}
          d={d}
          fill="none"
          stroke={color}
          strokeWidth={strokeWidth ?? lineWidth}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      ) : (
        <path key={d} d={d} fill={color} fillRule={hasHoles ? 'evenodd' : undefined} />
      ),
    ),
  });
}
