import type { Map as BrowserMap } from 'maplibre-gl';

import { type CameraView, type EdgePadding, MAX_ZOOM_LEVEL } from '../camera/getCameraView';

/** In a small map, wide margins would leave no space for the places. They get at most this share. */
const LARGEST_EDGES = 0.6;

function shrinkPadding({ top, right, bottom, left }: Required<EdgePadding>, width: number, height: number) {
  const across = Math.min(1, (width * LARGEST_EDGES) / (left + right || 1));
  const down = Math.min(1, (height * LARGEST_EDGES) / (top + bottom || 1));
  return { top: top * down, right: right * across, bottom: bottom * down, left: left * across };
}

/** Moves the browser's map to a view. When the guest asked for less motion, it jumps there. */
export function showView(map: BrowserMap, view: CameraView, duration: number): void {
  if ('center' in view) {
    map.easeTo({ ...view, duration });
    return;
  }
  const { clientWidth, clientHeight } = map.getContainer();
  const padding = shrinkPadding(view.padding, clientWidth, clientHeight);
  map.fitBounds(view.bounds, { padding, maxZoom: MAX_ZOOM_LEVEL, duration });
}
