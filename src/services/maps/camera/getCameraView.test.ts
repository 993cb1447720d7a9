/*
 * Checks which bounds or center the camera gets for given pins and regions, and how much padding.
 * Regions that a map has reported are remembered for the whole module and are not forgotten
 * between tests. The last test reports the corner of a region that an earlier one expects with
 * padding, so their order matters.
 */
import type { MapPin } from '../MapPin';
import type { MapRegion } from '../MapRegion';
import { type EdgePadding, getCameraView, rememberRegion } from './getCameraView';

const market: MapPin = { id: 'market', lat: 40.72, lng: -74 };
const pier: MapPin = { id: 'pier', lat: 40.74, lng: -74.02 };
const lost: MapPin = { id: 'lost', lat: Number.NaN, lng: -74 };
const center = { lat: 40.7, lng: -73.9, zoom: 12 };
const southWest = { latitude: 40.6, longitude: -74.1 };
const northEast = { latitude: 40.8, longitude: -73.9 };
const area: MapRegion = { ...center, topLeft: southWest, bottomRight: northEast };
const edges = (edgePadding: EdgePadding = {}) => ({ top: 40, right: 40, bottom: 40, left: 40, ...edgePadding });

// A single pin gets 0.003 degrees on each side: 40.72 becomes 40.717 to 40.723. The two pins are
// 0.02 degrees apart, more than twice that reach, so their bounds are not widened.
it.each([
  ['all pins that have a place', { pins: [market, lost, pier], region: area }, [-74.02, 40.72, -74, 40.74]],
  ['the streets around a single pin', { pins: [market], region: area }, [-74.003, 40.717, -73.997, 40.723]],
  ['the region without a pin', { pins: [lost], region: area }, [-74.1, 40.6, -73.9, 40.8]],
  [
    'the region between any two corners',
    { pins: [], region: { ...center, topLeft: northEast, bottomRight: southWest } },
    [-74.1, 40.6, -73.9, 40.8],
  ],
])('shows %s', (_, wish, bounds) => {
  const view = getCameraView({ ...wish, isAutoFitBoundsEnabled: true, edgePadding: { top: 100 } });
  // The bounds come from sums of fractions, so they are compared to six decimals.
  expect(view).toEqual({ bounds: bounds.map((degrees) => expect.closeTo(degrees, 6)), padding: edges({ top: 100 }) });
});

it.each([
  ['the center of a region without corners', center, { center: [-73.9, 40.7], zoom: 12 }],
  ['the whole country without any place', { lat: Number.NaN, lng: 0 }, { center: [-95.7129, 37.0902], zoom: 3.2 }],
])('shows %s, whatever pins there are', (_, region, view) => {
  expect(getCameraView({ pins: [market], region })).toEqual(view);
});

it('shows a region that a map has reported without moving', () => {
  expect(getCameraView({ pins: [], region: area })).toMatchObject({ padding: edges() });
  rememberRegion(area);
  // The copy has another zoom but the same topLeft object, and that object is what is remembered.
  // A corner with equal numbers in a new object would still get the padding.
  expect(getCameraView({ pins: [], region: { ...area, zoom: 3 } })).toMatchObject({ padding: { top: 0, left: 0 } });
});
