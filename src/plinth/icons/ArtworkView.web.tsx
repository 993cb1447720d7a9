import { unstable_createElement as createElement } from 'react-native-web';

import type { ArtworkViewProps } from './ArtworkViewProps';

/** Icons come by the hundred, on the first screen too: plain elements are faster and spare it the drawing library. */
export function ArtworkView({ artwork, tint, strokeWidth, style, focusable: _, ...props }: ArtworkViewProps) {
  const [gridWidth, gridHeight] = artwork.grid;
  return createElement('svg', {
    viewBox: `0 0 ${gridWidth} ${gridHeight}`,
    // Without a name it only decorates: a screen reader would say "image".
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
