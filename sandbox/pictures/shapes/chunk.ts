/*
 * Paints flat-sided pieces with a visible thickness, singly or heaped over a spot. One random
 * polygon serves as the top, as a dropped copy for the base and, scaled down, as rim and
 * highlight, so these line up.
 */
import type { Canvas } from '../canvas.ts';
import { deeper, lighter, tone } from '../colour.ts';
import { hull, type Point, pile, placed, rounded, type Spot } from '../geometry.ts';
import type { Random } from '../random.ts';

export interface ChunkLook {
  size: number;
  colours: readonly string[];
  /** Colour of roasted edges. */
  edge?: string;
  /** Height, in shares of the size. */
  height?: number;
  /** How uneven the cut is; crumbled cheese is very uneven. */
  rough?: number;
  corners?: number;
  gap?: number;
  shine?: number;
  detail?: (x: number, y: number, angle: number, size: number) => void;
}

/** Something cut or broken into pieces with flat sides. */
export function chunk(canvas: Canvas, rng: Random, x: number, y: number, look: ChunkLook): void {
  const { height = 0.3, rough = 0.12, corners = 4 } = look;
  const size = look.size * rng.vary(0.14);
  const colour = tone(rng.pick(look.colours), Math.round(rng.spread(2)) * 0.05);
  const angle = rng.turn();
  // Corners are spaced evenly and then strayed: with four corners and a rough of 0.12, by up to
  // 10.8 degrees. Rough must stay below 0.5, or neighbouring corners could swap and fold the
  // outline.
  const shape = Array.from({ length: corners }, (_, i): Point => {
    const turn = ((i + rng.spread(rough)) / corners) * Math.PI * 2;
    const reach = size * rng.vary(rough);
    return [Math.cos(turn) * reach, Math.sin(turn) * reach * 0.94];
  });
  const path = (dx: number, dy: number, scale = 1) => rounded(placed(shape, x + dx, y + dy, angle, scale), size * 0.24);
  const drop = size * height;
  const top = path(0, 0);
  // The sides of the chunk, visible below and to the right, lie in the shade.
  const upper = placed(shape, x, y, angle);
  const lower = placed(shape, x + drop * 0.3, y + drop, angle);
  // The hull around the upper and lower copies fills the space between them, so the sides join up
  // at any turn. A size of 46 and a height of 0.42 drop the base by about 19.
  const sides = rounded(hull([...upper, ...lower]), size * 0.2);
  canvas.shadow(sides, size * 0.2, 0.4);
  canvas.fill(sides, canvas.lit(deeper(colour, 0.08), deeper(colour, 0.22), deeper(colour, 0.48)));
  // With an edge colour, the top is filled with it first and a copy at 0.84 goes over it, leaving
  // a roasted rim.
  if (look.edge) {
    canvas.fill(top, canvas.lit(tone(look.edge, 0.12), look.edge));
    canvas.fill(
      path(-size * 0.02, -size * 0.03, 0.84),
      canvas.lit(lighter(colour, 0.3), colour, deeper(colour, 0.1)),
      0.94,
    );
  } else {
    canvas.fill(top, canvas.lit(lighter(colour, 0.45), colour, deeper(colour, 0.14)));
  }
  look.detail?.(x, y, angle, size);
  // Unlike a ball, a chunk has no highlight unless shine is given.
  if (look.shine) canvas.fill(path(-size * 0.22, -size * 0.26, 0.34), '#fffbe8', look.shine);
}

export function chunks(canvas: Canvas, rng: Random, spot: Spot, look: ChunkLook): void {
  for (const [x, y] of pile(rng, spot, look.gap ?? look.size * 1.55)) chunk(canvas, rng, x, y, look);
}
