import { unstable_createElement as createElement } from 'react-native-web';

import type { ArtworkViewProps } from './ArtworkViewProps';

/** Draws an icon without the drawing library: screens have hundreds of icons, and the first one loads faster. */
export function ArtworkView({ artwork, tint, strokeWidth, style, focusable: _, ...props }: ArtworkViewProps) {
  const [gridWidth, gridHeight] = artwork.grid;
  return createElement('svg', {
    viewBox: `0 0 ${gridWidth} ${gridHeight}`,
    // An icon without a name is only decoration, which a screen reader would call "image".
    'aria-hidden': !(props['aria-label'] ?? props.accessibilityLabel),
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
