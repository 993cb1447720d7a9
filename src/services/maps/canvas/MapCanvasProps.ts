import type { RefObject } from 'react';

import type { SingleImageSource } from '@/plinth/images/ImageSource';

import type { CameraView, LngLat } from '../camera/getCameraView';
import type { PlacedPin } from '../MapPin';
import type { MapRegion } from '../MapRegion';
import type { PinImageKey } from '../pins/pinImages';

/** Moves what the map shows. */
export interface CameraHandle {
  flyTo(options: { center: LngLat; zoom?: number }): unknown;
  zoomTo(zoom: number, options: { duration: number }): unknown;
}

export interface MapHandle {
  getZoom(): number | Promise<number>;
}

/** What the phone's map and the browser's both do. */
export interface MapCanvasProps {
  styleUrl: string;
  view: CameraView;
  pins: readonly PlacedPin[];
  customerPin: PlacedPin | undefined;
  /** The one with the callout. */
  activePin: PlacedPin | undefined;
  images: Partial<Record<PinImageKey, SingleImageSource>>;
  cameraRef: RefObject<CameraHandle | null>;
  mapRef: RefObject<MapHandle | null>;
  /** There is something to see, or there never will be more than pins. */
  onReady: () => void;
  /** The map has come to rest. */
  onRegionChange: (region: MapRegion) => void;
  /** Anywhere but on a pin. */
  onMapPress: () => void;
  onPinPress: (pinId: string) => void;
  onCalloutPress: () => void;
}
