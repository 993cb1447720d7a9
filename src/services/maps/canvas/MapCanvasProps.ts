import type { RefObject } from 'react';

import type { SingleImageSource } from '@/plinth/images/ImageSource';

import type { CameraView, LngLat } from '../camera/getCameraView';
import type { PlacedPin } from '../MapPin';
import type { MapRegion } from '../MapRegion';
import type { PinImageKey } from '../pins/pinImages';

/** Moves the map's view. */
export interface CameraHandle {
  flyTo(options: { center: LngLat; zoom?: number }): unknown;
  zoomTo(zoom: number, options: { duration: number }): unknown;
}

export interface MapHandle {
  getZoom(): number | Promise<number>;
}

/** The props that the phone's map and the browser's both support. */
export interface MapCanvasProps {
  styleUrl: string;
  view: CameraView;
  pins: readonly PlacedPin[];
  customerPin: PlacedPin | undefined;
  /** The pin with the callout. */
  activePin: PlacedPin | undefined;
  images: Partial<Record<PinImageKey, SingleImageSource>>;
  cameraRef: RefObject<CameraHandle | null>;
  mapRef: RefObject<MapHandle | null>;
  /** In browsers, one finger then scrolls the page, and two move the map. */
  shouldScrollPage: boolean;
  /** Called when the map can be seen, or when it will never show more than its pins. */
  onReady: () => void;
  /** Called when the map has stopped moving. */
  onRegionChange: (region: MapRegion) => void;
  /** Called for a press anywhere except on a pin. */
  onMapPress: () => void;
  onPinPress: (pinId: string) => void;
  onCalloutPress: () => void;
}
