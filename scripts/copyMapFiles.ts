import { copyFileSync, mkdirSync } from 'node:fs';

/**
 * Copies the worker and the stylesheet of the browser's map beside the app's page. The bundler can't pack the worker,
 * and would load the stylesheet with the first screen.
 */
export function copyMapFiles(): void {
  mkdirSync('public/maplibre', { recursive: true });
  // With this ending, every server sends the file as a script.
  copyFileSync('node_modules/maplibre-gl/dist/maplibre-gl-worker.mjs', 'public/maplibre/worker.js');
  copyFileSync('node_modules/maplibre-gl/dist/maplibre-gl.css', 'public/maplibre/maplibre-gl.css');
}
