/*
 * Lets a caller move a map and ask for its zoom, which may come as a promise.
 */
import type { LngLat } from './camera/getCameraView';

/** Moves what the map shows. */
export interface CameraHandle {
  flyTo(options: { center: LngLat; zoom?: number }): unknown;
  zoomTo(zoom: number, options: { duration: number }): unknown;
}

export interface MapHandle {
  getZoom(): number | Promise<number>;
}
