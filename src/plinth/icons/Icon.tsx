import { logger } from '@/common/logger/logger';

import { ArtworkView } from './ArtworkView';
import type { ArtworkViewProps } from './ArtworkViewProps';
import { allIcons, type IconName } from './allIcons';
import type { Artwork, Drawing } from './Drawing';

export type IconProps = Omit<ArtworkViewProps, 'artwork' | 'tint'> & {
  name: IconName;
  /** By default the drawing's own colour, or black. */
  color?: string;
  /** The line width, for icons that are plain lines, such as arrows. */
  strokeWidth?: number;
};

const OWN_HEIGHT = 24;

function getArtwork(drawing: Drawing): Artwork {
  return typeof drawing === 'string' ? { grid: [256, 256], paths: [{ d: drawing }] } : drawing;
}

/** Draws the icon with this name, by default 24 px high. When only one length is given, the other follows from it. */
export function Icon({ name, color, width, height, strokeWidth, ...props }: IconProps) {
  const drawing = allIcons[name];
  if (!drawing) {
    reportMissingIcon(name);
    return null;
  }
  const artwork = getArtwork(drawing);
  const proportion = artwork.grid[0] / artwork.grid[1];
  const ownHeight = typeof width === 'number' ? width / proportion : OWN_HEIGHT;
  const ownWidth = typeof height === 'number' ? height * proportion : OWN_HEIGHT * proportion;
  return (
    <ArtworkView
      artwork={artwork}
      tint={color ?? artwork.color ?? 'black'}
      width={width ?? ownWidth}
      height={height ?? ownHeight}
      strokeWidth={strokeWidth && (strokeWidth * artwork.grid[1]) / OWN_HEIGHT}
      {...props}
    />
  );
}

const reported = new Set<string>();

/** In development, warns once for each name without an icon. */
function reportMissingIcon(name: string): void {
  if (!__DEV__ || reported.has(name)) return;
  reported.add(name);
  logger.warn(`There is no icon named "${name}"`);
}
