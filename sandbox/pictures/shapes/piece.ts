/*
 * Draws small items from a silhouette given as points between -1 and 1. The scattering function
 * asks for places within a spot and has one item drawn at each, turned at random. For a single
 * item, size, colour and outline are varied first; then shadow, body and optional marks are
 * painted in that order, so the marks lie on top.
 */
import type { Canvas } from '../canvas.ts';
import { deeper, lighter, tone } from '../colour.ts';
import { type Point, pile, placed, type Spot, smooth } from '../geometry.ts';
import type { Random } from '../random.ts';

export interface PieceLook {
  /** The silhouette within -1 to 1. */
  shape: readonly Point[];
  size: number;
  colours: readonly string[];
  gap?: number;
  wobble?: number;
  depth?: number;
  /** Draws further marks, with points in the same measure as the silhouette. */
  detail?: (at: (points: readonly Point[]) => Point[], colour: string, size: number) => void;
}

/** Any small thing that is known by its silhouette. */
export function piece(canvas: Canvas, rng: Random, x: number, y: number, angle: number, look: PieceLook): void {
  const size = look.size * rng.vary(0.14);
  const wobble = look.wobble ?? 0.04;
  // Rounding keeps the tone to steps of 0.05: a spread of 1.3 becomes 1 and gives 0.05.
  const colour = tone(rng.pick(look.colours), Math.round(rng.spread(2)) * 0.05);
  // The outline and the detail callback share this mapping, so marks follow the item's place, turn
  // and varied size.
  const at = (points: readonly Point[]) => placed(points, x, y, angle, size);
  const outline = smooth(at(look.shape.map(([px, py]): Point => [px + rng.spread(wobble), py + rng.spread(wobble)])));
  canvas.shadow(outline, size * (look.depth ?? 0.16), 0.34);
  canvas.fill(outline, canvas.lit(lighter(colour, 0.4), colour, deeper(colour, 0.22)));
  look.detail?.(at, colour, size);
}

export function pieces(canvas: Canvas, rng: Random, spot: Spot, look: PieceLook): void {
  for (const [x, y] of pile(rng, spot, look.gap ?? look.size * 1.3)) piece(canvas, rng, x, y, rng.turn(), look);
}
