import { copyFileSync, mkdirSync } from 'node:fs';

/**
 * Puts the worker and the stylesheet of the browser's map beside the app's page: the bundler can't pack the one and would
 * load the other with the first screen.
 */
export function copyMapFiles(): void {
  mkdirSync('public/maplibre', { recursive: true });
  // Under this ending every server knows it for a script.
  copyFileSync('node_modules/maplibre-gl/dist/maplibre-gl-worker.mjs', 'public/maplibre/worker.js');
  copyFileSync('node_modules/maplibre-gl/dist/maplibre-gl.css', 'public/maplibre/maplibre-gl.css');
}
