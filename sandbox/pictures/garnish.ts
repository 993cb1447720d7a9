/*
 * Draws herbs, seeds, nuts and crunchy toppings over a spot. The table at the end is built once,
 * when the module loads, so its entries hold only looks and get the canvas, random source and spot
 * with each call. Leafy herbs and dill find their places here with pile; the others leave that to
 * the shared shapes.
 */
import type { Draw, Drawings } from './draw.ts';
import { type Point, pair, pile, points, smooth } from './geometry.ts';
import { balls } from './shapes/ball.ts';
import { chunks } from './shapes/chunk.ts';
import { grains } from './shapes/grains.ts';
import { type LeafLook, leaf } from './shapes/leaf.ts';
import { type PieceLook, pieces } from './shapes/piece.ts';
import { curl, strands } from './shapes/strands.ts';

const drop: readonly Point[] = points('-1 0, -.5 -.42, .2 -.5, .85 -.28, 1 0, .85 .28, .2 .5, -.5 .42');
const walnut: readonly Point[] = points(
  '-.9 -.1, -.7 -.6, -.2 -.5, .1 -.8, .7 -.6, .95 0, .65 .6, .2 .5, -.2 .75, -.75 .5',
);

/**
 * Takes detail as a function of the canvas, because a look is written before any canvas exists and
 * the piece's own callback isn't handed one. Without a detail, the spread adds no key at all.
 */
const strewn =
  (look: Omit<PieceLook, 'detail'>, detail?: (canvas: Parameters<Draw>[0]) => PieceLook['detail']): Draw =>
  (canvas, rng, spot) =>
    pieces(canvas, rng, spot, { ...look, ...(detail && { detail: detail(canvas) }) });

/** Herbs lie in small tufts of two or three leaves. */
function herb(gap: number, look: LeafLook): Draw {
  return (canvas, rng, spot) => {
    // A heap is narrowed so that leaves don't hang far over its edge, by 22.8 for basil. A spot of
    // radius 18 then gives -4.8, which pile squares when counting, so one tuft still appears.
    const r = spot.loose ? spot.r : spot.r - look.length * 0.3;
    for (const [x, y] of pile(rng, { ...spot, r }, gap)) {
      const angle = rng.turn();
      for (let i = 0; i < 3; i++) {
        // The three leaves point 0.95 radians apart, about 54 degrees, with the middle one along
        // the tuft's angle.
        const turn = angle + (i - 1) * 0.95;
        leaf(canvas, rng, x + Math.cos(turn) * look.length * 0.42, y + Math.sin(turn) * look.length * 0.42, turn, look);
      }
    }
  };
}

const dill: Draw = (canvas, rng, spot) => {
  for (const [x, y] of pile(rng, spot, 58)) {
    const heading = rng.turn();
    const spine = curl(x, y, heading, 92, rng.spread(0.8));
    let fronds = '';
    spine.forEach(([sx, sy], i) => {
      // Fronds get shorter by 4 with each point of the spine. At index 8 the reach would be -2 and
      // they would point backwards, so the spine needs fewer than nine points.
      const reach = 30 - i * 4;
      for (const turn of [-1.1, -0.75, -0.4, 0, 0.4, 0.75, 1.1]) {
        const way = heading + turn + rng.spread(0.12);
        fronds += `M${pair(sx, sy)}l${pair(Math.cos(way) * reach, Math.sin(way) * reach)}`;
      }
    });
    const green = rng.pick(['#5f9a35', '#4f8a2c', '#74ab45']);
    canvas.thread(fronds, green, 2.4, 0);
    // The stem goes on after the fronds and covers the places where they start.
    canvas.thread(smooth(spine, false), green, 3.4, 0.4);
  }
};

export const garnish: Drawings = {
  basil: herb(80, { length: 76, width: 52, colours: ['#4a9130', '#3a8028', '#5aa23a'], vein: '#a8d67c', ruffle: 0.02 }),
  mint: herb(66, {
    length: 58,
    width: 36,
    colours: ['#4fa04a', '#3f8f3e', '#62b058'],
    vein: '#b4e0a0',
    ruffle: 0.12,
    waves: 5,
  }),
  cilantro: herb(66, {
    length: 46,
    width: 44,
    colours: ['#5aa336', '#4b922c', '#6bb144'],
    vein: '#bfe096',
    ruffle: 0.3,
    waves: 4,
    widest: 0.64,
    stem: 0.4,
  }),
  dill,
  'toasted-sesame': (canvas, rng, spot) =>
    grains(canvas, rng, spot, { width: 7, length: 5, colours: ['#f3dfae', '#e8c987', '#f8ecc8'] }),
  'pumpkin-seeds': strewn({ shape: drop, size: 19, colours: ['#7f9a45', '#93ab55', '#6c8738'], gap: 25 }),
  'sunflower-seeds': strewn({ shape: drop, size: 14, colours: ['#e8d9b0', '#dac797', '#f1e6c6'], gap: 20 }),
  'sliced-almonds': strewn(
    { shape: drop, size: 27, colours: ['#f9ecc9', '#f3e0b2', '#fbf2d8'], gap: 34, depth: 0.12 },
    (canvas) => (at, _colour, size) => {
      canvas.line(smooth(at(drop)), '#b3702c', size * 0.09, 0.85);
    },
  ),
  'maple-walnuts': strewn(
    { shape: walnut, size: 31, colours: ['#b87433', '#a5642a', '#c88644'], gap: 42 },
    (canvas) => (at, _colour, size) => {
      // One crease runs the length of the nut and two cross it. The pale stroke comes last, so
      // that it lies over the crease it touches.
      canvas.line(smooth(at(points('-.7 0, -.2 .1, .2 -.1, .7 .05')), false), '#5f300e', size * 0.12, 0.7);
      canvas.line(
        smooth(
          at([
            [-0.4, -0.3],
            [-0.25, 0.4],
          ]),
          false,
        ),
        '#6b3812',
        size * 0.09,
        0.6,
      );
      canvas.line(
        smooth(
          at([
            [0.35, -0.5],
            [0.4, 0.35],
          ]),
          false,
        ),
        '#6b3812',
        size * 0.09,
        0.6,
      );
      canvas.line(
        smooth(
          at([
            [-0.5, -0.4],
            [-0.1, -0.34],
          ]),
          false,
        ),
        '#ffe2b0',
        size * 0.12,
        0.8,
      );
    },
  ),
  'roasted-peanuts': (canvas, rng, spot) =>
    balls(canvas, rng, spot, { size: 18, width: 12, colours: ['#efc884', '#e5b76c', '#f6d79c'], gap: 28 }),
  'crisp-onions': (canvas, rng, spot) =>
    strands(canvas, rng, spot, { width: 7, length: 52, colours: ['#c98a34', '#b06f22', '#dca24c'], curl: 4, gap: 21 }),
  'tortilla-strips': (canvas, rng, spot) =>
    strands(canvas, rng, spot, {
      width: 12,
      length: 72,
      colours: ['#f0c65e', '#e6b445', '#d9702c'],
      curl: 0.5,
      gap: 32,
    }),
  'sourdough-croutons': (canvas, rng, spot) =>
    chunks(canvas, rng, spot, {
      size: 37,
      colours: ['#f9dca0', '#f5d08c', '#fce6b6'],
      edge: '#c98434',
      height: 0.5,
      gap: 56,
      detail: (x, y, _angle, size) => {
        let pores = '';
        // All seven pores share one path and one stroke; at 2 long and 4.5 wide they read as
        // specks. The angle can be ignored, since their places are random anyway.
        for (let i = 0; i < 7; i++) pores += `M${pair(x + rng.spread(size * 0.45), y + rng.spread(size * 0.45))}h2`;
        canvas.line(pores, '#a5692a', 4.5, 0.5);
      },
    }),
};
