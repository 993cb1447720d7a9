/*
 * Draws the map on phones with MapLibre's native views. The ordinary pins are painted by one
 * symbol layer from GeoJSON, while the guest's own pin and the callout are real views on top. Its
 * parent moves the map through the view prop or the camera handle, and hears of presses and of the
 * region shown through callbacks. A map that fails to load also reports that it is ready, so that
 * nobody waits for it any longer.
 */
import {
  Camera,
  type CameraRef,
  GeoJSONSource,
  Images,
  Layer,
  type MapRef,
  Marker,
  Map as PhoneMap,
  ViewAnnotation,
  type ViewAnnotationRef,
} from '@maplibre/maplibre-react-native';
import { useImperativeHandle, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { PlatformImage } from '@/plinth/images/PlatformImage';
import { useReduceMotionStatus } from '@/plinth/motion/useReduceMotionStatus';

import { Callout } from '../Callout';
import { MAX_ZOOM_LEVEL } from '../camera/getCameraView';
import type { PlacedPin } from '../MapPin';
import { CALLOUT_HEIGHT, getPinImageKey, PIN_SIZE } from '../pins/pinImages';
import { describeRegion } from './describeRegion';
import type { MapCanvasProps, MapHandle } from './MapCanvasProps';

/**
 * A picture 100 wide is painted 40 wide. This applies to the symbol layer only, since the guest's
 * own pin gets its size from the styles.
 */
const PICTURE_SCALE = 0.4;

/**
 * The parent should pass the same view object until the camera has to move, as MapView does, so
 * that a mere redraw doesn't pull the map back. An active pin without a name still gets a marker,
 * but with an empty view instead of a callout.
 */
export function MapCanvas({
  styleUrl,
  view,
  pins,
  customerPin,
  activePin,
  images,
  cameraRef,
  mapRef,
  onReady,
  onRegionChange,
  onMapPress,
  onPinPress,
  onCalloutPress,
}: MapCanvasProps) {
  const camera = useRef<CameraRef>(null);
  const phoneMap = useRef<MapRef>(null);
  const customer = useRef<ViewAnnotationRef>(null);
  // When the guest asked for less motion, the map jumps to each new view.
  const still = useReduceMotionStatus() === 'enabled' ? ({ duration: 0, easing: undefined } as const) : undefined;
  // Hands out the native map itself, so getZoom is answered by MapLibre.
  useImperativeHandle<MapHandle | null, MapHandle | null>(mapRef, () => phoneMap.current);
  // Without a list of dependencies, the handle is renewed after each render, so it follows a
  // change of the motion setting. Before the camera is mounted, its methods do nothing.
  useImperativeHandle(cameraRef, () => ({
    // The values of still come last, to win over the caller's: a zoomTo with a duration of 300
    // runs with 0 when motion is reduced. Otherwise still is undefined and spreads to nothing.
    flyTo: (options) => camera.current?.flyTo({ ...options, ...still }),
    zoomTo: (zoom, options) => camera.current?.zoomTo(zoom, { ...options, ...still }),
  }));

  // An object such as { uri } is wrapped as { source: { uri } }, while a source of another type,
  // such as the number of a bundled picture, is passed on as it is.
  const pictures = Object.fromEntries(
    Object.entries(images).map(([key, source]) => [key, typeof source === 'object' ? { source } : source]),
  );
  // GeoJSON wants the longitude first. The layer finds each picture by iconImage, which must be a
  // key of the images, and _id brings the pin's id back when it is pressed.
  const features = pins.map((pin) => ({
    type: 'Feature' as const,
    properties: { _id: pin.id, title: pin.name, iconImage: getPinImageKey(pin) },
    geometry: { type: 'Point' as const, coordinates: [pin.lng, pin.lat] },
  }));

  return (
    <View style={StyleSheet.absoluteFill}>
      <PinList pins={pins} onPress={onPinPress} />
      <PhoneMap
        ref={phoneMap}
        mapStyle={styleUrl}
        touchRotate={false}
        touchPitch={false}
        compass={false}
        logo={false}
        attributionPosition={{ bottom: 8, left: 8 }}
        onPress={onMapPress}
        onDidFinishRenderingMapFully={onReady}
        onDidFailLoadingMap={onReady}
        onRegionDidChange={({ nativeEvent: { center, zoom, bounds } }) =>
          onRegionChange(describeRegion(center, zoom, bounds))
        }
      >
        <Camera ref={camera} {...view} {...still} maxZoom={MAX_ZOOM_LEVEL} />
        <Images images={pictures} />
        {features.length > 0 && (
          <GeoJSONSource
            id="points"
            data={{ type: 'FeatureCollection', features }}
            onPress={(event) => {
              // Keeps the press from reaching the map as well, where it would count as a press
              // beside the pins.
              event.stopPropagation();
              // Where pins overlap, several features may be reported, and the first one counts.
              // Without any, the id is undefined and the press is ignored.
              const pinId: unknown = event.nativeEvent.features[0]?.properties?._id;
              if (typeof pinId === 'string') onPinPress(pinId);
            }}
          >
            <Layer
              id="points-symbols"
              type="symbol"
              layout={{
                'icon-image': ['get', 'iconImage'],
                'icon-allow-overlap': true,
                'icon-ignore-placement': false,
                'icon-size': PICTURE_SCALE,
                'icon-anchor': 'bottom',
                'icon-pitch-alignment': 'map',
              }}
            />
          </GeoJSONSource>
        )}
        {customerPin && (
          <ViewAnnotation
            ref={customer}
            id={customerPin.id}
            title={customerPin.name}
            lngLat={[customerPin.lng, customerPin.lat]}
            anchor="bottom"
            onSelect={() => onPinPress(customerPin.id)}
          >
            <PlatformImage
              source={images[getPinImageKey(customerPin)]}
              alt={customerPin.name}
              contentFit="contain"
              // Android draws the view only once, perhaps before the picture has loaded, so it is refreshed then.
              onLoad={() => customer.current?.refresh()}
              style={styles.customer}
            />
          </ViewAnnotation>
        )}
        {activePin && (
          <Marker
            id="active-pin-callout"
            lngLat={[activePin.lng, activePin.lat]}
            anchor="bottom"
            offset={[0, -CALLOUT_HEIGHT]}
          >
            {activePin.name ? <Callout title={activePin.name} onPress={onCalloutPress} /> : <View />}
          </Marker>
        )}
      </PhoneMap>
    </View>
  );
}

interface PinListProps {
  pins: readonly PlacedPin[];
  onPress: (pinId: string) => void;
}

/** The phone's map paints its pins, so a screen reader can't find them. This invisible list gives them to it. */
function PinList({ pins, onPress }: PinListProps) {
  // An empty or missing name gives way to the address as the label. Pressing an entry does the
  // same as pressing the painted pin.
  return (
    <View style={styles.list}>
      {pins.map((pin) => (
        <Pressable
          key={pin.id}
          role="button"
          aria-label={pin.name || pin.address}
          onPress={() => onPress(pin.id)}
          style={styles.pin}
        />
      ))}
    </View>
  );
}

/**
 * The list is one point in size and clips its content. It takes up almost no space but stays in
 * the view tree, where a screen reader can find it.
 */
const styles = StyleSheet.create({
  customer: { width: PIN_SIZE, height: PIN_SIZE },
  list: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
  pin: { position: 'absolute', width: 1, height: 1 },
});
