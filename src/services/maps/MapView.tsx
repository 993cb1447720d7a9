import { type RefObject, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadingDots } from '@/plinth/loading/LoadingDots';
import { COLORS } from '@/plinth/theme/colors';

import { type CameraView, type EdgePadding, getCameraView, rememberRegion } from './camera/getCameraView';
import type { CameraHandle, MapHandle } from './MapHandles';
import type { MapPin } from './MapPin';
import type { MapRegion } from './MapRegion';
import { checkIfPinHasValidCoordinates } from './pins/checkIfPinHasValidCoordinates';
import { findActivePin } from './pins/findActivePin';
import { getPinImages } from './pins/getPinImages';
import { useMapCanvas } from './useMapCanvas';

/** What a pressed callout stands for. */
export interface CalloutPlace {
  restaurantId: string;
  restaurantName?: string;
  restaurantSlug?: string;
}

export interface MapViewProps {
  pins: readonly MapPin[];
  /** Where to look, unless the map fits its pins. */
  region: MapRegion;
  isAutoFitBoundsEnabled?: boolean;
  edgePadding?: EdgePadding;
  /** The map stays where it is, for as long as its pins and its region are about to change. */
  isCameraHeld?: boolean;
  /** Without a key the sandbox draws the ground. */
  publishableKey?: string;
  /** The pin with the callout. */
  activePinId?: string;
  customerPositionPin?: MapPin;
  cameraRefNative?: RefObject<CameraHandle | null>;
  mapRefNative?: RefObject<MapHandle | null>;
  /** Each time the map has come to rest, whoever moved it. */
  onRegionChange?: (region: MapRegion) => void;
  /** Anywhere but on a pin. */
  onMapPress?: () => void;
  onPinPress?: (pinId: string) => void;
  onCalloutPress?: (place: CalloutPlace) => void;
}

/** A map with pins. It fills its parent, and loads when it is first shown. */
export function MapView({
  pins,
  region,
  isAutoFitBoundsEnabled,
  edgePadding,
  isCameraHeld = false,
  publishableKey = '',
  activePinId,
  customerPositionPin,
  cameraRefNative,
  mapRefNative,
  onRegionChange,
  onMapPress,
  onPinPress,
  onCalloutPress,
}: MapViewProps) {
  const ownCameraRef = useRef<CameraHandle>(null);
  const ownMapRef = useRef<MapHandle>(null);
  const cameraRef = cameraRefNative ?? ownCameraRef;
  const canvas = useMapCanvas(publishableKey);

  const placedPins = pins.filter(checkIfPinHasValidCoordinates);
  const shownPins = placedPins.filter(({ isMinimized }) => !isMinimized);
  const customerPin =
    customerPositionPin && checkIfPinHasValidCoordinates(customerPositionPin) ? customerPositionPin : undefined;
  const activePin = findActivePin({ activePinId, customerPositionPin: customerPin, pins: shownPins });

  const wantedView = JSON.stringify(getCameraView({ region, pins: shownPins, isAutoFitBoundsEnabled, edgePadding }));
  const [viewText, setViewText] = useState(wantedView);
  if (viewText !== wantedView && !isCameraHeld) setViewText(wantedView);
  // By its content: a view that is given once more must not pull back a map that the guest has moved.
  const view = useMemo((): CameraView => JSON.parse(viewText), [viewText]);

  const pressPin = (pinId: string) => {
    onPinPress?.(pinId);
    const pin = placedPins.find(({ id }) => id === pinId);
    if (pin) cameraRef.current?.flyTo({ center: [pin.lng, pin.lat] });
  };
  const pressCallout = () => {
    if (!activePin) return;
    const { id, name, restaurantSlug } = activePin;
    onCalloutPress?.({ restaurantId: id, restaurantName: name, restaurantSlug });
  };

  return (
    <View style={styles.ground}>
      {!canvas && <LoadingDots />}
      {/* Without a map the ground stays empty: its places are also in words. */}
      {canvas && canvas !== 'failed' && (
        <canvas.MapCanvas
          styleUrl={canvas.styleUrl}
          view={view}
          pins={shownPins}
          customerPin={customerPin}
          activePin={activePin}
          images={getPinImages(shownPins)}
          cameraRef={cameraRef}
          mapRef={mapRefNative ?? ownMapRef}
          onRegionChange={(shown) => {
            rememberRegion(shown);
            onRegionChange?.(shown);
          }}
          onMapPress={() => onMapPress?.()}
          onPinPress={pressPin}
          onCalloutPress={pressCallout}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, overflow: 'hidden', backgroundColor: COLORS.APP_BACKGROUND },
});
