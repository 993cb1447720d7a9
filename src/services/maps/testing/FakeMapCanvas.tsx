import { useEffect, useImperativeHandle } from 'react';
import { Pressable, View } from 'react-native';

import { Callout } from '../Callout';
import type { CameraView } from '../camera/getCameraView';
import { describeRegion } from '../canvas/describeRegion';
import type { MapCanvasProps } from '../canvas/MapCanvasProps';

/** The places to which the map was moved, the last one at the end. */
export const cameraMoves: unknown[] = [];

/** Each view that the map has got. */
export const givenViews: CameraView[] = [];

/**
 * Replaces the map in tests, which can't draw it. Such a test begins with `jest.mock('@/services/maps/importMapCanvas',
 * () => require('@/services/maps/testing/FakeMapCanvas'))`.
 */
function MapCanvas({ view, pins, customerPin, activePin, cameraRef, mapRef, ...on }: MapCanvasProps) {
  useImperativeHandle(mapRef, () => ({ getZoom: async () => 12 }));
  useImperativeHandle(cameraRef, () => ({
    flyTo: (options) => cameraMoves.push(options),
    zoomTo: (zoom) => cameraMoves.push({ zoom }),
  }));
  useEffect(() => void givenViews.push(view), [view]);
  const { onReady } = on;
  useEffect(() => onReady(), [onReady]);
  return (
    <View>
      <Pressable role="button" aria-label="ground" onPress={on.onMapPress} />
      <Pressable
        role="button"
        aria-label="move"
        onPress={() => on.onRegionChange(describeRegion([-74, 40.7], 12, [-74.1, 40.6, -73.9, 40.8]))}
      />
      {[...pins, ...(customerPin ? [customerPin] : [])].map(({ id, name }) => (
        <Pressable key={id} role="button" aria-label={name} onPress={() => on.onPinPress(id)} />
      ))}
      {activePin?.name && <Callout title={activePin.name} onPress={on.onCalloutPress} />}
    </View>
  );
}

export const importMapCanvas = async () => ({ MapCanvas });
