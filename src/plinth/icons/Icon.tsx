import { ArtworkView } from './ArtworkView';
import type { ArtworkViewProps } from './ArtworkViewProps';
import { allIcons, type IconName } from './allIcons';
import type { Artwork, Drawing } from './Drawing';
import { reportMissingIcon } from './reportMissingIcon';

export type IconProps = Omit<ArtworkViewProps, 'artwork' | 'tint'> & {
  name: IconName;
  /** By default the drawing's own colour, or black. */
  color?: string;
  /** Of icons that are plain lines, such as carets, at their own size. */
  strokeWidth?: number;
};

const OWN_HEIGHT = 24;

function getArtwork(drawing: Drawing): Artwork {
  return typeof drawing === 'string' ? { grid: [256, 256], paths: [{ d: drawing }] } : drawing;
}

/** The pictogram of that name, 24 px high unless told otherwise; a length given alone brings the other with it. */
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
