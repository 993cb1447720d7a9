import type { Canvas } from '../canvas.ts';
import { deeper, lighter } from '../colour.ts';
import { type Point, pair, pile, placed, ring, rows, type Spot, smooth } from '../geometry.ts';
import type { Random } from '../random.ts';

export interface DiscLook {
  size: number;
  rim: string;
  /** Share of the radius that is rim. */
  rimWidth: number;
  /** The flesh's colours, from the middle outwards. */
  flesh: readonly string[];
  wobble?: number;
  detail?: (x: number, y: number, angle: number, size: number) => void;
  /** Lies in a heap, rather than in overlapping rows; the space between two, in shares of the size. */
  heap?: number;
}

/** Draws a round slice. Its lower edge shows the skin, and so its thickness. */
export function disc(canvas: Canvas, rng: Random, x: number, y: number, look: DiscLook): void {
  const size = look.size * rng.vary(0.08);
  const squash = rng.between(0.9, 1);
  const angle = rng.turn();
  const shape = ring(rng, size, size * squash, look.wobble ?? 0.015, 9);
  const outline = smooth(placed(shape, x, y, angle));
  canvas.shadow(outline, size * 0.16, 0.34);
  canvas.fill(smooth(placed(shape, x + size * 0.03, y + size * 0.07, angle)), deeper(look.rim, 0.3));
  canvas.fill(outline, canvas.lit(lighter(look.rim, 0.3), look.rim, deeper(look.rim, 0.15)));
  canvas.fill(smooth(placed(shape, x, y, angle, 1 - look.rimWidth)), canvas.centred(...look.flesh));
  look.detail?.(x, y, angle, size);
  // Wet slices catch the light in a streak near the upper left edge.
  const arc: Point[] = [-2.9, -2.5, -2.1, -1.75].map((t) => [
    Math.cos(t) * size * 0.74,
    Math.sin(t) * size * 0.74 * squash,
  ]);
  canvas.line(smooth(placed(arc, x, y, 0), false), '#ffffff', size * 0.09, 0.5);
}

export function discs(canvas: Canvas, rng: Random, spot: Spot, look: DiscLook): void {
  const { size, heap } = look;
  const places = heap ? pile(rng, spot, size * heap) : rows(rng, spot, size * 1.02, size * 1.42);
  for (const [x, y] of places) disc(canvas, rng, x, y, look);
}

/** Seeds around the middle of a slice. */
export function seedWheel(
  canvas: Canvas,
  x: number,
  y: number,
  angle: number,
  reach: number,
  count: number,
  colour: string,
  width: number,
): void {
  let path = '';
  for (let i = 0; i < count; i++) {
    const turn = angle + (i / count) * Math.PI * 2 + (i % 3 ? 0.12 : -0.12);
    const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
    path += `M${pair(x + cos * reach * 0.5, y + sin * reach * 0.5)}l${pair(cos * reach * 0.36, sin * reach * 0.36)}`;
  }
  canvas.line(path, colour, width, 0.85);
}
