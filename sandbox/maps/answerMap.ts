/*
 * Serves the map's style, ground, streets and font from a fixed table of paths. Each entry pairs a
 * content type with a function that makes the content when its path is asked for.
 */
import { readFileSync } from 'node:fs';
import type { ServerResponse } from 'node:http';

import { BadRequest } from '../http/readJson.ts';
import { getGround } from './drawGround.ts';
import { makeMapStyle } from './mapStyle.ts';

const geoJson = 'application/geo+json';

/** The map's files by path. The style names all the others. */
const files: Readonly<Record<string, { type: string; read: (origin: string) => string | Buffer }>> = {
  '/maps/styles/radar-default-v1': {
    type: 'application/json',
    // The style depends on the origin of the request, so it is made each time.
    read: (origin) => JSON.stringify(makeMapStyle(origin)),
  },
  '/maps/ground.geojson': { type: geoJson, read: () => getGround().ground },
  '/maps/streets.geojson': { type: geoJson, read: () => getGround().streets },
  '/maps/font.ttf': {
    type: 'font/ttf',
    // The path is relative, so the server has to be started from the folder that holds
    // `node_modules`.
    read: () => readFileSync('node_modules/@expo-google-fonts/encode-sans/500Medium/EncodeSans_500Medium.ttf'),
  },
};

/** Plays the server that provides the map. */
export function answerMap({ origin, pathname }: URL, response: ServerResponse): void {
  const file = files[pathname];
  // Thrown before the header is written, so the caller can still answer with an error.
  if (!file) throw new BadRequest(404, 'The map has no such part.');
  response.writeHead(200, { 'content-type': file.type });
  response.end(file.read(origin));
}
