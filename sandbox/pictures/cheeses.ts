import { deeper } from './colour.ts';
import type { Drawings } from './draw.ts';
import { type Point, pile, placed, ring, smooth } from './geometry.ts';
import { balls } from './shapes/ball.ts';
import { chunks } from './shapes/chunk.ts';
import { piece } from './shapes/piece.ts';

const shaving: readonly Point[] = [
  [-1, -0.35],
  [-0.5, -0.6],
  [0.1, -0.5],
  [0.6, -0.62],
  [1, -0.2],
  [0.85, 0.3],
  [0.3, 0.42],
  [-0.2, 0.6],
  [-0.8, 0.4],
];

export const cheeses: Drawings = {
  'goat-cheese': (canvas, rng, spot) =>
    chunks(canvas, rng, spot, {
      size: 27,
      colours: ['#fffdf6', '#fbf6e8'],
      corners: 6,
      rough: 0.3,
      height: 0.26,
      gap: 42,
    }),
  feta: (canvas, rng, spot) =>
    chunks(canvas, rng, spot, { size: 34, colours: ['#fffefa', '#f8f5ea'], rough: 0.16, height: 0.5, gap: 50 }),
  'blue-cheese': (canvas, rng, spot) =>
    chunks(canvas, rng, spot, {
      size: 31,
      colours: ['#fbf5dd', '#f5edcc'],
      corners: 5,
      rough: 0.26,
      gap: 46,
      detail: (x, y, angle, size) => {
        for (const [along, thick] of [
          [0.3, 0.3],
          [-0.25, 0.2],
          [0.05, 0.14],
        ] as const) {
          const [middle] = placed([[along * size, (along - 0.1) * size * 0.9]], x, y, angle);
          if (!middle) continue;
          const vein = placed(ring(rng, size * thick * 1.3, size * thick * 0.5, 0.45, 7), ...middle, angle + along * 5);
          canvas.fill(smooth(vein), '#54788a', 0.62);
        }
      },
    }),
  mozzarella: (canvas, rng, spot) =>
    balls(canvas, rng, spot, { size: 40, colours: ['#fffefa', '#fcfaf2'], gap: 70, wobble: 0.025, shine: 0.9 }),
  'shaved-parmesan': (canvas, rng, spot) => {
    for (const [x, y] of pile(rng, spot, spot.loose ? 52 : 58)) {
      piece(canvas, rng, x, y, rng.turn(), {
        shape: shaving,
        size: 48,
        colours: ['#fbe9b4', '#fdf0cb', '#f7e2a4'],
        wobble: 0.16,
        depth: 0.13,
        detail: (at, colour, size) => {
          // One end curls up: a bright ridge with its own shade behind it.
          const ridge = smooth(
            at([
              [0.5, -0.56],
              [0.42, -0.1],
              [0.5, 0.34],
            ]),
            false,
          );
          canvas.line(ridge, deeper(colour, 0.3), size * 0.2, 0.45, [-size * 0.08, size * 0.04]);
          canvas.line(ridge, '#fffaea', size * 0.13, 0.95);
          canvas.line(
            smooth(
              at([
                [-0.7, -0.2],
                [0.1, -0.26],
              ]),
              false,
            ),
            '#fffdf2',
            size * 0.05,
            0.7,
          );
        },
      });
    }
  },
};
