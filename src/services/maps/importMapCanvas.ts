/** In a file of its own, so that a test can hand out another one. */
export const importMapCanvas = () => import('./canvas/MapCanvas');
