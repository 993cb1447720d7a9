import type { Canvas } from '../canvas.ts';
import { lighter } from '../colour.ts';
import { type Point, pair, pile, placed, ring, type Spot, smooth } from '../geometry.ts';
import type { Random } from '../random.ts';

export interface GrainLook {
  /** Thickness of a grain, and its length beyond that. */
  width: number;
  length: number;
  colours: readonly string[];
  gap?: number;
  shine?: number;
  /** Draws a mound below the grains, so that no gap shows the bowl. */
  ground?: string;
}

/**
 * Thousands of grains in a few paths: a grain is a very short line with round ends, which is the cheapest
 * shape there is.
 */
export function grains(canvas: Canvas, rng: Random, spot: Spot, look: GrainLook): void {
  // The heap isn't a perfect circle, as a spoon never leaves one.
  const lean = rng.turn();
  const bulge = (x: number, y: number) => {
    const angle = Math.atan2(y - spot.y, x - spot.x);
    return look.ground && spot.r < 300
      ? 1.04 + 0.05 * Math.sin(angle * 3 + lean) + 0.04 * Math.cos(angle * 2 - lean)
      : 1;
  };
  const spread = ([x, y]: Point): Point => {
    const [reach, stray] = [bulge(x, y), look.width * 0.45];
    return [spot.x + (x - spot.x) * reach + rng.spread(stray), spot.y + (y - spot.y) * reach + rng.spread(stray)];
  };
  if (look.ground) {
    const mound = placed(ring(rng, spot.r * 0.96, spot.r * 0.96, 0.01, 16), spot.x, spot.y, 0);
    canvas.fill(smooth(mound.map(spread)), look.ground);
  }
  const places = pile(rng, spot, look.gap ?? look.width * 1.3).map(spread);
  const layers = spot.loose ? 3 : 6;
  const paths = Array.from({ length: layers }, () => '');
  for (const [x, y] of places) {
    const angle = rng.turn();
    const length = look.length * rng.vary(0.2) + 0.1;
    const [dx, dy] = [Math.cos(angle) * length, Math.sin(angle) * length];
    // Neighbouring grains belong to different layers, without a visible pattern.
    const layer = Math.floor(rng.next() * layers);
    paths[layer] += `M${pair(x - dx / 2, y - dy / 2)}l${pair(dx, dy)}`;
  }
  paths.forEach((path, layer) => {
    if (!path) return;
    const colour = look.colours[layer % look.colours.length] ?? '#ffffff';
    const width = look.width * rng.vary(0.08);
    canvas.line(path, '#2a1606', width * 1.1, 0.34, [width * 0.2, width * 0.38]);
    canvas.line(path, colour, width);
    canvas.line(path, lighter(colour, 0.75), width * 0.4, look.shine ?? 0.6, [-width * 0.16, -width * 0.18]);
  });
  if (look.ground) canvas.mound(spot);
}
