import type { Canvas } from './canvas.ts';
import type { Spot } from './geometry.ts';
import type { Random } from './random.ts';

/** Draws one portion of an ingredient on its spot. */
export type Draw = (canvas: Canvas, rng: Random, spot: Spot) => void;

export type Drawings = Readonly<Record<string, Draw>>;
