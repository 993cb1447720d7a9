import type { Canvas } from '../canvas.ts';
import { deeper, lighter, tone } from '../colour.ts';
import { type Point, pair, placed, smooth } from '../geometry.ts';
import type { Random } from '../random.ts';

export interface LeafLook {
  length: number;
  width: number;
  colours: readonly string[];
  vein: string;
  /** How far along the leaf it is widest, 0 to 1. */
  widest?: number;
  /** Depth of the waves of its edge, 0 to 1. */
  ruffle?: number;
  /** How many waves each side has. */
  waves?: number;
  /** Length of the bare stem, in shares of the leaf. */
  stem?: number;
  /** The leaf's edge folds up and over, all around. */
  curly?: boolean;
  /** Width of the midrib. */
  rib?: number;
}

const lightX = -0.6;
const lightY = -0.8;

export function leaf(canvas: Canvas, rng: Random, x: number, y: number, angle: number, look: LeafLook): void {
  const { widest = 0.45, ruffle = 0.06, waves = 3, stem = 0.12, rib = 3.5 } = look;
  const length = look.length * rng.vary(0.18);
  const width = look.width * rng.vary(0.18);
  const colour = tone(rng.pick(look.colours), Math.round(rng.spread(2.4)) * 0.05);
  const bend = rng.spread(0.16) * length;
  const power = Math.log(0.5) / Math.log(widest);
  const steps = waves > 3 ? waves * 2 + 1 : 7;

  const spineAt = (t: number): Point => [(t - 0.5) * length, Math.sin(t * Math.PI) * bend];
  const edge = (side: number): Point[] =>
    Array.from({ length: steps }, (_, i): Point => {
      const t = (i + 0.6) / (steps + 0.2);
      const [sx, sy] = spineAt(t);
      const wave = i % 2 ? 1 - ruffle : 1 + ruffle;
      const half = (Math.sin(t ** power * Math.PI) ** 0.75 * width * 0.5 * wave + 1) * rng.vary(0.05 + ruffle * 0.2);
      return [sx + rng.spread(length * ruffle * 0.08), sy + side * half];
    });

  const upper = edge(-1);
  const lower = edge(1);
  const spine = [0, 0.25, 0.5, 0.75, 1].map(spineAt);
  const outline = smooth(placed([spineAt(0), ...upper, spineAt(1), ...lower.toReversed()], x, y, angle));
  canvas.shadow(outline, 6, 0.3);
  canvas.fill(outline, canvas.lit(lighter(colour, 0.2), colour, deeper(colour, 0.24)));

  // The half that faces the light is brighter: this folds the leaf along its rib.
  const upperFacesLight = Math.sin(angle) * lightX - Math.cos(angle) * lightY > 0;
  const half = upperFacesLight ? upper : lower;
  canvas.fill(smooth(placed([...spine, ...half.toReversed()], x, y, angle)), lighter(colour, 0.55), 0.24);

  if (look.curly) {
    const folds = [upper, lower].map((side) => {
      const fold = side.map(([px, py], i): Point => [px, py * (i % 2 ? 0.72 : 0.86)]);
      return smooth(placed(fold, x, y, angle), false);
    });
    canvas.line(folds.join(''), lighter(colour, 0.42), 4, 0.6);
  }

  let veins = '';
  for (let i = 1; i < steps - 1; i += waves > 3 ? 2 : 1) {
    const from = spineAt(i / steps);
    for (const side of [upper, lower]) {
      const to = side[i];
      if (!to) continue;
      const [a, b] = placed(
        [from, [from[0] + (to[0] - from[0]) * 0.9 + length * 0.05, from[1] + (to[1] - from[1]) * 0.78]],
        x,
        y,
        angle,
      );
      if (a && b) veins += `M${pair(...a)}L${pair(...b)}`;
    }
  }
  canvas.line(veins, look.vein, 1.5, 0.42);
  canvas.line(smooth(placed([spineAt(-stem), ...spine.slice(0, -1)], x, y, angle), false), look.vein, rib, 0.85);
}
