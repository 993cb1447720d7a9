/*
 * Paints cheeses, looked up by ingredient slug. Crumbled and ball-shaped ones hand their spot to
 * the shared chunk and ball painters and differ in settings such as size, gap and colours. The
 * shaved sheets are built here, from random measures through outline, shadow and fill to edge and
 * grain. Random numbers come from the caller's generator, so an added or moved draw changes what
 * is painted after it.
 */
import type { Drawings } from './draw.ts';
import { type Point, pile, placed, ring, smooth } from './geometry.ts';
import { balls } from './shapes/ball.ts';
import { chunks } from './shapes/chunk.ts';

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
          // Centres the vein on a slanting line through the piece, in the piece's own turned
          // frame. For a size of 30 the first vein is centred at (9, 5.4), and ring gets 11.7 and
          // 4.5.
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
    for (const [x, y] of pile(rng, spot, spot.loose ? 54 : 52)) {
      // Thin sheets with crumbly edges; they bend, so that one side is bright and the other in half shade.
      const [long, wide, angle] = [rng.between(48, 68), rng.between(22, 32), rng.turn()];
      const bend = rng.spread(0.3);
      // Bends the sheet along a parabola: the middle stays put and the ends move by long * bend.
      // With 60 and 0.2 that is 12 at the ends and 3 halfway out.
      const sheet = ring(rng, long, wide, 0.13, 13).map(([u, v]): Point => [u, v + (u / long) ** 2 * long * bend]);
      const outline = smooth(placed(sheet, x, y, angle));
      const [from, to] = placed(
        [
          [-long * 0.5, -wide],
          [long * 0.35, wide],
        ],
        x,
        y,
        angle,
      );
      if (!from || !to) continue;
      canvas.shadow(outline, 7, 0.34);
      canvas.fill(outline, canvas.along(from, to, '#fffaea', '#fdf0c6', '#f0d892', '#fbeab8'));
      canvas.line(outline, '#fffcf0', 2.2, 0.75);
      // Here u is a fraction of the length, so the bend term is the same parabola as in the sheet.
      // Change both together, or the grain no longer follows the sheet.
      const grain = [-0.3, 0.25].map((v) => {
        const line: Point[] = [-0.7, 0, 0.7].map((u) => [u * long, v * wide + u * u * long * bend]);
        return smooth(placed(line, x, y, angle), false);
      });
      canvas.line(grain.join(''), '#d9b866', 2, 0.4);
    }
  },
};
