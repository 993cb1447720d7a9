import { useImperativeHandle } from 'react';
import { Pressable, View } from 'react-native';

import { Callout } from '../Callout';
import type { LngLatBounds } from '../camera/getCameraView';
import { describeRegion } from '../canvas/describeRegion';
import type { MapCanvasProps } from '../canvas/MapCanvasProps';

/** What a map was told, the last at the end. */
export const cameraMoves: unknown[] = [];

export const shownBounds: LngLatBounds = [-74.1, 40.6, -73.9, 40.8];

/**
 * Stands in for the map in tests, where nothing can be drawn. They begin with
 * `jest.mock('@/services/maps/importMapCanvas', () => require('@/services/maps/testing/FakeMapCanvas'))`.
 */
function MapCanvas({ pins, customerPin, activePin, cameraRef, mapRef, ...on }: MapCanvasProps) {
  useImperativeHandle(mapRef, () => ({ getZoom: async () => 12 }));
  useImperativeHandle(cameraRef, () => ({
    flyTo: (options) => cameraMoves.push(options),
    zoomTo: (zoom) => cameraMoves.push({ zoom }),
  }));
  return (
    <View>
      <Pressable aria-label="ground" onPress={on.onMapPress} />
      <Pressable aria-label="move" onPress={() => on.onRegionChange(describeRegion([-74, 40.7], 12, shownBounds))} />
      {[...pins, ...(customerPin ? [customerPin] : [])].map(({ id, name }) => (
        <Pressable key={id} role="button" aria-label={name} onPress={() => on.onPinPress(id)} />
      ))}
      {activePin?.name && <Callout title={activePin.name} onPress={on.onCalloutPress} />}
    </View>
  );
}

export const importMapCanvas = async () => ({ MapCanvas });
