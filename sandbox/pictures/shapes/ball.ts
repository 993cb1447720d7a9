/*
 * Paints small round foods, one at a time or as a heap filling a spot. Each ball varies its size,
 * turn and shade, then goes down as shadow, body, optional detail and glint, so the glint lies
 * over whatever the detail drew.
 */
import type { Canvas } from '../canvas.ts';
import { deeper, lighter, tone } from '../colour.ts';
import { pile, placed, ring, type Spot, smooth } from '../geometry.ts';
import type { Random } from '../random.ts';

export interface BallLook {
  /** Half the length, and half the width when it isn't round. */
  size: number;
  width?: number;
  colours: readonly string[];
  wobble?: number;
  shine?: number;
  gap?: number;
  /** Draws what distinguishes it from other small round things. */
  detail?: (x: number, y: number, angle: number, size: number, colour: string) => void;
}

export function ball(canvas: Canvas, rng: Random, x: number, y: number, look: BallLook): void {
  const size = look.size * rng.vary(0.1);
  const width = (look.width ?? look.size) * rng.vary(0.1);
  const angle = rng.turn();
  // Rounding leaves five shades, from -0.12 to 0.12 in steps of 0.06.
  const colour = tone(rng.pick(look.colours), Math.round(rng.spread(2)) * 0.06);
  const outline = smooth(placed(ring(rng, size, width, look.wobble ?? 0.05, 7), x, y, angle));
  canvas.shadow(outline, look.size * 0.28, 0.32);
  canvas.fill(outline, canvas.round(lighter(colour, 0.42), colour, deeper(colour, 0.14), deeper(colour, 0.36)));
  look.detail?.(x, y, angle, size, colour);
  // A shine of 0 is kept and turns the glint off; only a missing one becomes 0.5.
  const shine = look.shine ?? 0.5;
  if (shine) {
    const glint = placed(ring(rng, width * 0.26, width * 0.14, 0.1, 5), x - width * 0.34, y - width * 0.4, -0.7);
    canvas.fill(smooth(glint), '#fffdf2', shine);
  }
}

/**
 * The default gap is a little under the diameter, which packs neighbours close together.
 */
export function balls(canvas: Canvas, rng: Random, spot: Spot, look: BallLook): void {
  for (const [x, y] of pile(rng, spot, look.gap ?? look.size * 1.95)) ball(canvas, rng, x, y, look);
}
