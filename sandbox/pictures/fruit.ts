/*
 * Maps ingredient slugs to functions that draw fruit over a spot. Each one chooses colours, sizes
 * and spacing and lets a shared shape paint the pieces, while detail callbacks add peel, spokes,
 * seeds or folds to a piece at its own place and size. Only the apple slices get their places
 * here, through rows.
 */
import type { Draw, Drawings } from './draw.ts';
import { dash, type Point, pair, placed, points, rows, smooth } from './geometry.ts';
import { balls } from './shapes/ball.ts';
import { discs } from './shapes/disc.ts';
import { piece, pieces } from './shapes/piece.ts';

const wedge: readonly Point[] = points('-1 -.1, -.6 -.5, 0 -.66, .6 -.5, 1 -.1, .5 .1, 0 .16, -.5 .1');
const berry: readonly Point[] = points(
  '-.1 -.85, .4 -.8, .75 -.45, .62 .2, .25 .75, 0 .98, -.25 .75, -.62 .2, -.75 -.45, -.45 -.8',
);

interface CitrusLook {
  rim: string;
  flesh: readonly string[];
  spokes: string;
}

function citrusSlices({ rim, flesh, spokes }: CitrusLook): Draw {
  return (canvas, rng, spot) =>
    discs(canvas, rng, spot, {
      size: 58,
      rim,
      rimWidth: 0.04,
      flesh,
      detail: (x, y, angle, size) => {
        let path = '';
        for (let i = 0; i < 9; i++) {
          const [cos, sin] = [Math.cos(angle + i * 0.698), Math.sin(angle + i * 0.698)];
          // Each spoke starts a tenth of the size out and runs 0.82 further, ending at 0.92: from
          // 5.8 to 53.4 for a size of 58. That leaves the middle clear and stops short of the
          // edge.
          path += dash(x + cos * size * 0.1, y + sin * size * 0.1, cos * size * 0.82, sin * size * 0.82);
        }
        canvas.line(path, spokes, 3.4, 0.9);
      },
    });
}

export const fruit: Drawings = {
  apple: (canvas, rng, spot) => {
    // Slices are 132 long but turned about 80 degrees, so along a row each takes some 54 units,
    // and a step of 34 makes them overlap.
    for (const [x, y] of rows(rng, spot, 34, 92)) {
      piece(canvas, rng, x, y, spot.angle + 1.4 + rng.spread(0.2), {
        shape: wedge,
        size: 66,
        colours: ['#fdf3cf', '#fbeec0'],
        detail: (at, _colour, size) => {
          canvas.line(smooth(at(wedge.slice(0, 5)), false), '#c8283a', size * 0.12);
          canvas.line(smooth(at(points('-.7 -.42, -.2 -.62, .2 -.62')), false), '#f0808a', size * 0.04, 0.8);
        },
      });
    }
  },
  'orange-segments': citrusSlices({
    rim: '#f79a1e',
    flesh: ['#fff0c4', '#ffb43c', '#fb9a1c', '#f88a10'],
    spokes: '#ffe7b0',
  }),
  lemon: citrusSlices({ rim: '#f0c419', flesh: ['#fffbe0', '#fbe67a', '#f7da50', '#f3d03c'], spokes: '#fffbe0' }),
  strawberries: (canvas, rng, spot) =>
    pieces(canvas, rng, spot, {
      shape: berry,
      size: 48,
      colours: ['#e2263a', '#d41c30', '#ea3a46'],
      gap: 56,
      detail: (at, _colour, size) => {
        const [middle] = at([[0, -0.1]]);
        if (!middle) return;
        // Shrinking to 0.62 and lifting by 0.08 brings the tip from 0.98 to 0.53. The seeds below
        // lie in the red band between this core and the outline.
        const core = smooth(at(berry.map(([x, y]): Point => [x * 0.62, y * 0.62 - 0.08])));
        canvas.fill(core, canvas.centred('#fff0e6', '#fbb9a8', '#ef5a5a'), 0.9);
        const seeds = at(points('-.56 -.3, .58 -.3, -.46 .2, .46 .2, -.2 .64, .2 .62, 0 -.76'));
        canvas.line(seeds.map(([x, y]) => `M${pair(x, y)}l1 2`).join(''), '#ffd98a', size * 0.07, 0.95);
      },
    }),
  pomegranate: (canvas, rng, spot) =>
    balls(canvas, rng, spot, {
      size: 15,
      width: 11.5,
      colours: ['#c8102e', '#d9203c', '#b00c28'],
      wobble: 0.1,
      gap: 24,
      shine: 0.8,
    }),
  'dried-cranberries': (canvas, rng, spot) =>
    balls(canvas, rng, spot, {
      size: 19,
      width: 13,
      colours: ['#8e1426', '#a01c2e', '#74101f'],
      wobble: 0.16,
      gap: 30,
      shine: 0.35,
      detail: (x, y, angle, size) => {
        // Only the length follows size; the bend stays 2 or 3 units deep, since placed gets no
        // scale here.
        const fold = placed(
          [
            [-size * 0.5, 2],
            [0, -2],
            [size * 0.5, 3],
          ],
          x,
          y,
          angle,
        );
        canvas.line(smooth(fold, false), '#4f0814', 2.4, 0.6);
      },
    }),
};
