import type { Canvas } from './canvas.ts';
import type { Spot } from './geometry.ts';
import type { Random } from './random.ts';

/** Lays one portion of something on its spot. */
export type Draw = (canvas: Canvas, rng: Random, spot: Spot) => void;

export type Drawings = Readonly<Record<string, Draw>>;
