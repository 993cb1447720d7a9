import { type ComponentType, type RefObject, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';
import { isSourceList, type SingleImageSource } from '@/plinth/images/ImageSource';
import { LoadingDots } from '@/plinth/motion/LoadingDots';
import { COLORS } from '@/plinth/theme/colors';
import { TRANSITIONS } from '@/plinth/theme/transitions';
import { createRadarStyleURL, initializeRadarIfNeeded } from '@/services/geofencing/radar';

import { type CameraView, type EdgePadding, getCameraView, rememberRegion } from './camera/getCameraView';
import type { CameraHandle, MapCanvasProps, MapHandle } from './canvas/MapCanvasProps';
import { importMapCanvas } from './importMapCanvas';
import type { MapPin, PlacedPin } from './MapPin';
import type { MapRegion } from './MapRegion';
import { mapLog } from './mapLog';
import { checkIfPinHasValidCoordinates, getPinImageKey, PIN_IMAGES, type PinImageKey } from './pins/pinImages';

/** The place of a callout that was pressed. */
export interface CalloutPlace {
  restaurantId: string;
  restaurantName?: string;
  restaurantSlug?: string;
}

export interface MapViewProps {
  pins: readonly MapPin[];
  /** The area to show, unless the map fits its pins. */
  region: MapRegion;
  isAutoFitBoundsEnabled?: boolean;
  edgePadding?: EdgePadding;
  /** Keeps the map where it is, while its pins and its region are about to change. */
  isCameraHeld?: boolean;
  /** For a map within a page that scrolls: in browsers, one finger then scrolls the page, and two move the map. */
  shouldScrollPage?: boolean;
  /** Without a key, the map comes from the sandbox. */
  publishableKey?: string;
  /** The pin with the callout. */
  activePinId?: string;
  customerPositionPin?: MapPin;
  cameraRefNative?: RefObject<CameraHandle | null>;
  mapRefNative?: RefObject<MapHandle | null>;
  /** Called each time the map has stopped moving, also when the guest hasn't moved it. */
  onRegionChange?: (region: MapRegion) => void;
  /** Called for a press anywhere except on a pin. */
  onMapPress?: () => void;
  onPinPress?: (pinId: string) => void;
  onCalloutPress?: (place: CalloutPlace) => void;
}

/** When a piece of the ground is missing for this long, the rest is shown with its pins. */
const PATIENCE_MS = 5000;

/** A map with pins. It fills its parent, and loads when it is first shown. */
export function MapView({
  pins,
  region,
  isAutoFitBoundsEnabled,
  edgePadding,
  isCameraHeld = false,
  shouldScrollPage = false,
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
  const [isReady, setIsReady] = useState(false);

  useEffect(() => {
    if (!canvas) return;
    const timer = setTimeout(() => setIsReady(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [canvas]);

  const placedPins = pins.filter(checkIfPinHasValidCoordinates);
  const shownPins = placedPins.filter(({ isMinimized }) => !isMinimized);
  const customerPin =
    customerPositionPin && checkIfPinHasValidCoordinates(customerPositionPin) ? customerPositionPin : undefined;
  const activePin = findActivePin({ activePinId, customerPositionPin: customerPin, pins: shownPins });

  const wantedView = JSON.stringify(getCameraView({ region, pins: shownPins, isAutoFitBoundsEnabled, edgePadding }));
  const [viewText, setViewText] = useState(wantedView);
  if (viewText !== wantedView && !isCameraHeld) setViewText(wantedView);
  // The view is compared by its content: the same one, passed again, must not move the map back.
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
      {!isReady && canvas !== 'failed' && <LoadingDots />}
      {/* When the map fails to load, its space stays empty. The screen also lists the places as text. */}
      {canvas && canvas !== 'failed' && (
        // On a slow network, the map at first shows only water, so it is hidden until it is ready.
        <View style={[StyleSheet.absoluteFill, appearing, !isReady && styles.hidden]}>
          <canvas.MapCanvas
            styleUrl={canvas.styleUrl}
            view={view}
            pins={shownPins}
            customerPin={customerPin}
            activePin={activePin}
            images={getPinImages(shownPins)}
            cameraRef={cameraRef}
            mapRef={mapRefNative ?? ownMapRef}
            shouldScrollPage={shouldScrollPage}
            onReady={() => setIsReady(true)}
            onRegionChange={(shown) => {
              rememberRegion(shown);
              onRegionChange?.(shown);
            }}
            onMapPress={() => onMapPress?.()}
            onPinPress={pressPin}
            onCalloutPress={pressCallout}
          />
        </View>
      )}
    </View>
  );
}

/** The pins' pictures by key. There is only one brand picture: that of the first pin with its own. */
export function getPinImages(pins: readonly MapPin[]): Partial<Record<PinImageKey, SingleImageSource>> {
  const brand = pins.find((pin) => getPinImageKey(pin) === 'pin-brand')?.brandIconSrc;
  const picture = isSourceList(brand) ? brand[0] : brand;
  return picture === undefined ? PIN_IMAGES : { ...PIN_IMAGES, 'pin-brand': picture };
}

interface Pins {
  activePinId: string | undefined;
  customerPositionPin: PlacedPin | undefined;
  pins: readonly PlacedPin[];
}

/** Finds the pin that gets the callout: the one that the map names, or else one with `active`. */
function findActivePin({ activePinId, customerPositionPin, pins }: Pins): PlacedPin | undefined {
  const candidates = customerPositionPin ? [...pins, customerPositionPin] : pins;
  return candidates.find(({ id, active }) => (activePinId === undefined ? active : id === activePinId));
}

interface LoadedCanvas {
  MapCanvas: ComponentType<MapCanvasProps>;
  styleUrl: string;
}

async function loadCanvas(publishableKey: string): Promise<LoadedCanvas> {
  const findStyle = async () => {
    await initializeRadarIfNeeded(publishableKey);
    return createRadarStyleURL(publishableKey);
  };
  const [{ MapCanvas }, styleUrl] = await Promise.all([importMapCanvas(), findStyle()]);
  return { MapCanvas, styleUrl };
}

/** Loads the map, which no other screen needs, and the address of its style. Undefined until both are there. */
function useMapCanvas(publishableKey: string): LoadedCanvas | 'failed' | undefined {
  const [canvas, setCanvas] = useState<LoadedCanvas | 'failed'>();

  useEffect(() => {
    let isCurrent = true;
    loadCanvas(publishableKey).then(
      (loaded) => {
        if (isCurrent) setCanvas(loaded);
      },
      (error) => {
        mapLog.error('The map did not load', error);
        if (isCurrent) setCanvas('failed');
      },
    );
    return () => {
      isCurrent = false;
    };
  }, [publishableKey]);

  return canvas;
}

const appearing = webOnlyStyles({ transition: TRANSITIONS.presets.opacity });

const styles = StyleSheet.create({
  hidden: { opacity: 0, pointerEvents: 'none' },
  ground: { flex: 1, overflow: 'hidden', backgroundColor: COLORS.APP_BACKGROUND },
});
