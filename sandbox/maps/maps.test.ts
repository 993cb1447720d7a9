/*
 * Checks the maps through answerMap, without a server or a renderer. One test follows the links in
 * the style, and the other measures how far known addresses are from the drawn lines that bear
 * their street's name.
 */
import type { ServerResponse } from 'node:http';

import { answerMap } from './answerMap.ts';
import { checkIfInside, type Point, toArea } from './geometry.ts';
import { knownStreets } from './streetNames.ts';

interface Feature {
  properties: { kind: string; name?: string };
  geometry: { type: string; coordinates: Point[][] };
}

/**
 * Works only while answerMap answers at once: body is returned right after the call, so a later
 * end would be lost.
 */
function read(path: string): string | Buffer {
  let body: string | Buffer = '';
  const response = { writeHead: () => {}, end: (text: string) => (body = text) };
  answerMap(new URL(path, 'http://sandbox'), response as unknown as ServerResponse);
  return body;
}

const readFeatures = (url: string): Feature[] => JSON.parse(String(read(url))).features;

test('the style leads to all that it needs', () => {
  const style = String(read('/maps/styles/radar-default-v1'));
  const urls = [...style.matchAll(/"(http[^"]+)"/g)].map(([, url = '']) => url);
  // The two sources and the font.
  expect(urls).toHaveLength(3);
  for (const url of urls) expect(read(url).length).toBeGreaterThan(10_000);
});

/** Metres from a place to a line of two points. */
function measureDistance([x, y]: Point, [[fromX, fromY], [toX, toY]]: [Point, Point]): number {
  const east = 111_320 * Math.cos((y * Math.PI) / 180);
  const [lineX, lineY] = [(toX - fromX) * east, (toY - fromY) * 111_320];
  const [placeX, placeY] = [(x - fromX) * east, (y - fromY) * 111_320];
  // The share is held between 0 and 1, so that beyond an end the distance to that end counts: for
  // a line from 0, 0 to 100, 0, a place at 130, 40 is 50 metres away.
  const share = Math.min(1, Math.max(0, (placeX * lineX + placeY * lineY) / (lineX ** 2 + lineY ** 2)));
  return Math.hypot(placeX - share * lineX, placeY - share * lineY);
}

test('each address in the sandbox is on dry ground, beside the street of that name', () => {
  const ground = readFeatures('/maps/ground.geojson');
  const roads = [...ground, ...readFeatures('/maps/streets.geojson')];
  // This leaves out Boston, which lies east of -72 degrees.
  const inCities = knownStreets.filter(({ place: [longitude] }) => longitude < -72);
  expect(inCities.length).toBeGreaterThan(20);

  const lost = inCities.flatMap(({ name, place }) => {
    const isWet = ground.some(
      ({ properties, geometry }) =>
        properties.kind === 'water' && checkIfInside(place, toArea(geometry.coordinates[0] ?? [])),
    );
    const lines = roads
      .filter(({ properties, geometry }) => properties.name === name && /Line/.test(geometry.type))
      .flatMap(({ geometry }) =>
        geometry.type === 'LineString' ? [geometry.coordinates as unknown as Point[]] : geometry.coordinates,
      );
    const distances = lines.flatMap((line) =>
      line.slice(1).map((to, index) => measureDistance(place, [line[index] ?? to, to])),
    );
    // Without a line of that name the minimum is Infinity, so the address counts as lost.
    const nearest = Math.round(Math.min(...distances));
    return isWet || nearest > 60 ? [{ name, isWet, nearest }] : [];
  });
  expect(lost).toEqual([]);
});
