import { AttributionControl, Map as BrowserMap, setWorkerUrl } from 'maplibre-gl';

import { MAX_ZOOM_LEVEL } from '../camera/getCameraView';

// The bundler can't pack the worker: `scripts/copyMapFiles.ts` puts it beside the app's page.
setWorkerUrl('/maplibre/worker.js');

/** Opens the browser's map in an element. It can't be rotated, like the map on a phone. */
export function openMap(container: HTMLElement, style: string, locale: Record<string, string>): BrowserMap {
  const map = new BrowserMap({
    container,
    style,
    locale,
    maxZoom: MAX_ZOOM_LEVEL,
    dragRotate: false,
    touchPitch: false,
    attributionControl: false,
  });
  map.touchZoomRotate.disableRotation();
  map.keyboard.disableRotation();
  // The other corners belong to the app's own controls.
  map.addControl(new AttributionControl({ compact: true }), 'bottom-left');
  return map;
}
