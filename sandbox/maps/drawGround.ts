/*
 * Builds the map's GeoJSON from ground files and the districts' street grids. For each city, the
 * shapes are read and rounded off, then layStreets fills the land with streets, and the results
 * are joined with the country's features. The whole is split into two texts, one with the narrow
 * streets and one with the rest, and kept for later calls.
 */
import { readFileSync } from 'node:fs';

import type { District } from './District.ts';
import { bostonDistricts } from './districts/boston.ts';
import { chicagoDistricts } from './districts/chicago.ts';
import { newYorkDistricts } from './districts/newYork.ts';
import { type Area, type Point, smooth, toArea } from './geometry.ts';
import { layStreets } from './layStreets.ts';
import { knownStreets } from './streetNames.ts';

interface Feature {
  type: 'Feature';
  properties: { kind: string; name?: string; rank?: number };
  geometry:
    | { type: 'Point'; coordinates: Point }
    | { type: 'LineString'; coordinates: Point[] }
    | { type: 'MultiLineString' | 'Polygon'; coordinates: Point[][] };
}

interface FeatureCollection {
  type: 'FeatureCollection';
  features: Feature[];
}

/**
 * Each key is also the name of the city's file in the ground folder.
 */
const cities: Readonly<Record<string, readonly District[]>> = {
  'new-york': newYorkDistricts,
  boston: bostonDistricts,
  chicago: chicagoDistricts,
};

/**
 * The path is relative to the working directory, so the process has to start in the folder that
 * holds sandbox.
 */
const readFile = (name: string): FeatureCollection =>
  JSON.parse(readFileSync(`sandbox/maps/ground/${name}.geojson`, 'utf8'));

const squareKinds = new Set(['sea', 'park']);

function soften(feature: Feature): Feature {
  const { geometry, properties } = feature;
  if (geometry.type === 'LineString') {
    return { ...feature, geometry: { ...geometry, coordinates: smooth(geometry.coordinates) } };
  }
  if (geometry.type !== 'Polygon' || squareKinds.has(properties.kind)) return feature;
  return { ...feature, geometry: { ...geometry, coordinates: geometry.coordinates.map((ring) => smooth(ring)) } };
}

function areasOf(features: readonly Feature[], ...kinds: string[]): Area[] {
  return features.flatMap(({ geometry, properties }) =>
    geometry.type === 'Polygon' && kinds.includes(properties.kind) ? geometry.coordinates.map(toArea) : [],
  );
}

function drawCity(name: string, districts: readonly District[]): Feature[] {
  // Softening comes first, so that the streets end at the same rounded shore that is drawn.
  const shapes = readFile(name).features.map(soften);
  // Known streets that the city's file already draws are left out below, or they would be on the
  // map twice.
  const drawn = new Set(shapes.map(({ properties }) => properties.name));
  const streets = layStreets(
    { land: areasOf(shapes, 'land'), open: areasOf(shapes, 'water', 'park'), districts },
    knownStreets.filter((street) => !drawn.has(street.name)),
  );
  return [
    ...shapes,
    ...streets.map(
      ({ name, isMain, parts }): Feature => ({
        type: 'Feature',
        properties: { kind: isMain ? 'main' : 'street', name },
        geometry: { type: 'MultiLineString', coordinates: parts },
      }),
    ),
  ];
}

const write = (features: readonly Feature[]) =>
  // Five decimals are exact to about a metre.
  JSON.stringify({ type: 'FeatureCollection', features }, (_, value) =>
    typeof value === 'number' ? Number(value.toFixed(5)) : value,
  );

function drawGround() {
  const features = [
    ...readFile('country').features,
    ...Object.entries(cities).flatMap(([name, districts]) => drawCity(name, districts)),
  ];
  // Main streets count as ground, because they show from zoom 10.5, while the narrow ones wait
  // until 12.5.
  const checkIfNarrow = ({ properties }: Feature) => properties.kind === 'street';
  return {
    /** The features that are visible when the map is zoomed out. */
    ground: write(features.filter((feature) => !checkIfNarrow(feature))),
    streets: write(features.filter(checkIfNarrow)),
  };
}

let drawn: ReturnType<typeof drawGround> | undefined;

/** The map as GeoJSON. Drawing it takes a moment, so it is drawn when the first map asks for it. */
export function getGround(): ReturnType<typeof drawGround> {
  // If drawing throws, drawn stays undefined and the next call tries again. After a success,
  // changes to the files show only in a new process.
  drawn ??= drawGround();
  return drawn;
}
