import { findRegionBounds } from '@/plinth/map-regions';

import type { MapPin } from '../MapPin';
import { COUNTRY_REGION, type MapRegion } from '../MapRegion';
import { checkIfPinHasValidCoordinates } from '../pins/pinImages';

export type LngLat = [longitude: number, latitude: number];
export type LngLatBounds = [west: number, south: number, east: number, north: number];

/** The space between the visible places and the map's edges, in points. */
export type EdgePadding = Partial<Record<'top' | 'right' | 'bottom' | 'left', number>>;

export const MAX_ZOOM_LEVEL = 17;
export const DEFAULT_EDGE_PADDING = 40;
const DEFAULT_EDGE_PADDINGS = {
  top: DEFAULT_EDGE_PADDING,
  right: DEFAULT_EDGE_PADDING,
  bottom: DEFAULT_EDGE_PADDING,
  left: DEFAULT_EDGE_PADDING,
};
const NO_PADDINGS = { top: 0, right: 0, bottom: 0, left: 0 };

/** In degrees. A single pin is shown with the streets around it. */
const SMALLEST_REACH = 0.003;

/** What the camera shows. */
export type CameraView =
  { bounds: LngLatBounds; padding: Required<EdgePadding> } | { center: LngLat; zoom: number | undefined };

const reportedCorners = new WeakSet<object>();

/** Remembers a region that a map has reported, so that the same region, given back, is shown without a margin. */
export function rememberRegion({ topLeft }: MapRegion): void {
  if (topLeft) reportedCorners.add(topLeft);
}

function getRegionView({ topLeft, bottomRight }: MapRegion, padding: Required<EdgePadding>): CameraView | undefined {
  const corners = [topLeft?.longitude, topLeft?.latitude, bottomRight?.longitude, bottomRight?.latitude];
  const [x, y, otherX, otherY] = corners.filter((degrees) => degrees !== undefined && Number.isFinite(degrees));
  // Coordinates come in pairs, so a missing one always makes the fourth undefined.
  if (x === undefined || y === undefined || otherX === undefined || otherY === undefined) return undefined;
  return {
    bounds: [Math.min(x, otherX), Math.min(y, otherY), Math.max(x, otherX), Math.max(y, otherY)],
    // The corners of a reported region are the map's edges. With padding, each search would zoom out a little.
    padding: topLeft && reportedCorners.has(topLeft) ? NO_PADDINGS : padding,
  };
}

function getPinsView(pins: readonly MapPin[], padding: Required<EdgePadding>): CameraView | undefined {
  const placed = pins.filter(checkIfPinHasValidCoordinates);
  if (placed.length === 0) return undefined;
  const { topLeft, bottomRight } = findRegionBounds(placed);
  const [west, south, east, north] = [topLeft.lng, bottomRight.lat, bottomRight.lng, topLeft.lat];
  const x = Math.max(0, SMALLEST_REACH - (east - west) / 2);
  const y = Math.max(0, SMALLEST_REACH - (north - south) / 2);
  return { bounds: [west - x, south - y, east + x, north + y], padding };
}

interface Wish {
  region: MapRegion;
  pins: readonly MapPin[];
  isAutoFitBoundsEnabled?: boolean;
  edgePadding?: EdgePadding;
}

export function getCameraView({ region, pins, isAutoFitBoundsEnabled = false, edgePadding }: Wish): CameraView {
  const padding = { ...DEFAULT_EDGE_PADDINGS, ...edgePadding };
  const view = (isAutoFitBoundsEnabled && getPinsView(pins, padding)) || getRegionView(region, padding);
  if (view) return view;
  const { lat, lng, zoom } = Number.isFinite(region.lat) && Number.isFinite(region.lng) ? region : COUNTRY_REGION;
  return { center: [lng, lat], zoom };
}
