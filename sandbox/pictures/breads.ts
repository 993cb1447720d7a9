/*
 * Draws two breads in layers, each painted over the one before: shadow, body, browning, then pores
 * or rosemary. An outline is used for several layers, so that they line up.
 */
import type { Drawings } from './draw.ts';
import { type Point, pair, pile, placed, points, ring, smooth } from './geometry.ts';

/**
 * Points around 0,0 in units of the bread's size; `placed` moves, turns and scales them.
 */
const slice: readonly Point[] = points(
  '-.95 .1, -.9 -.35, -.5 -.6, 0 -.68, .5 -.6, .9 -.35, .95 .1, .84 .5, .3 .56, -.3 .56, -.84 .5',
);

export const breads: Drawings = {
  sourdough: (canvas, rng, spot) => {
    const size = spot.r * 1.02;
    // Scale 1 is the crust and 0.92 the crumb, which leaves a brown rim. The dark copy, shifted by
    // 4 and 9, shows as thickness at the lower right.
    const at = (scale: number, dx = 0, dy = 0) =>
      smooth(placed(slice, spot.x + dx, spot.y + dy, spot.angle, size * scale));
    canvas.shadow(at(1), 16, 0.4);
    canvas.fill(at(1, 4, 9), '#7a3f14');
    canvas.fill(at(1), canvas.lit('#c98340', '#a65f24', '#7f4116'));
    canvas.fill(at(0.92), canvas.lit('#fbe7bd', '#f3d195', '#e5b56c'));
    canvas.browned(rng, at(0.92), { ...spot, r: size }, '#c9822f', 0.6, size * 0.2);
    canvas.browned(rng, at(0.9), { ...spot, r: size }, '#94501a', 0.22, size * 0.1);
    // Collects all pores in one path, drawn first wide and dark, then thin, light and slightly
    // shifted, like a lit edge.
    let pores = '';
    for (const [x, y] of pile(rng, { ...spot, r: size * 0.62 }, size * 0.15))
      pores += `M${pair(x, y)}l${pair(rng.spread(9), rng.spread(5))}`;
    canvas.line(pores, '#8f5a22', size * 0.042, 0.55);
    canvas.line(pores, '#fff3d4', size * 0.014, 0.8, [2, 4]);
  },
  'rosemary-flatbread': (canvas, rng, spot) => {
    // `ring` takes the `rng`, so the outline is made once and reused; a second call could give a
    // different shape.
    const outline = smooth(placed(ring(rng, spot.r * 1.02, spot.r * 0.72, 0.04, 10), spot.x, spot.y, spot.angle));
    canvas.shadow(outline, 13, 0.4);
    canvas.fill(outline, canvas.round('#fbe9c4', '#f0cd8f', '#dcaa5e', '#b97c34'));
    canvas.browned(rng, outline, spot, '#a85a1c', 0.32, spot.r * 0.14);
    for (const [x, y] of pile(rng, { ...spot, r: spot.r * 0.62 }, spot.r * 0.3)) {
      const sprig: Point[] = points('-11 0, 0 2, 12 -1');
      canvas.thread(smooth(placed(sprig, x, y, rng.turn()), false), '#54733a', 4.5, 0.3);
    }
  },
};
