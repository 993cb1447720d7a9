import type { LngLat } from './camera/getMapView';

/** Moves what the map shows. */
export interface CameraHandle {
  flyTo(options: { center: LngLat }): unknown;
  zoomTo(zoom: number, options: { duration: number }): unknown;
}

export interface MapHandle {
  getZoom(): number | Promise<number>;
}
