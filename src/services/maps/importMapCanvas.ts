/** This is in a file of its own, so that tests can replace it. */
export const importMapCanvas = () => import('./canvas/MapCanvas');
