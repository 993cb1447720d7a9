/*
 * Maps ingredient names to functions that draw them on a spot. Nearly all hand over to a shared
 * shape routine with fixed sizes and colours, and some add a detail callback for marks on a single
 * item. Those callbacks use the canvas and random source of the enclosing function. They come in
 * two forms: for pieces they receive a mapping from silhouette points to the canvas, for the other
 * shapes the position, angle and size of the item. Brussels sprouts use no shared routine and do
 * their own placing and layering.
 */
import type { Drawings } from './draw.ts';
import { type Point, pair, pile, placed, points, ring, smooth } from './geometry.ts';
import { balls } from './shapes/ball.ts';
import { chunks } from './shapes/chunk.ts';
import { discs, seedWheel } from './shapes/disc.ts';
import { florets } from './shapes/floret.ts';
import { pieces } from './shapes/piece.ts';
import { strands } from './shapes/strands.ts';

/**
 * The first six points run over the cap from its left rim to its right rim, and the others go
 * round the underside and stem. The detail of the mushrooms slices off those six, so adding or
 * moving points here changes that line too.
 */
const mushroom: readonly Point[] = points(
  '-.95 .1, -.8 -.45, -.3 -.8, .3 -.8, .8 -.45, .95 .1, .6 .22, .26 .2, .3 .75, 0 .86, -.3 .75, -.26 .2, -.6 .22',
);

/**
 * Runs along the upper edge from the left tip to the right one at 1, .06 and back along the lower
 * edge. The peas are placed by hand between these edges and have to be moved along with them.
 */
const pod: readonly Point[] = points(
  '-1 -.04, -.82 -.24, -.4 -.33, .1 -.35, .6 -.28, .9 -.12, 1 .06, .7 .17, .2 .2, -.35 .2, -.8 .12',
);

export const vegetables: Drawings = {
  cucumber: (canvas, rng, spot) =>
    discs(canvas, rng, spot, {
      size: 54,
      rim: '#3f7a2c',
      rimWidth: 0.09,
      flesh: ['#e4efb4', '#d9ebab', '#dcedb4', '#c3df94', '#b5d682'],
      // The wheel is a share of the size handed in, so it follows the slice: 54 gives about 36.7.
      detail: (x, y, angle, size) => seedWheel(canvas, x, y, angle, size * 0.68, 12, '#f7f8da', 5),
    }),
  radish: (canvas, rng, spot) =>
    discs(canvas, rng, spot, {
      size: 40,
      rim: '#d22f5c',
      rimWidth: 0.1,
      flesh: ['#fffdf8', '#fffafa', '#fdf0f1', '#f9dbe2'],
      wobble: 0.025,
    }),
  'cherry-tomatoes': (canvas, rng, spot) =>
    discs(canvas, rng, spot, {
      size: 44,
      rim: '#d8281a',
      rimWidth: 0.1,
      flesh: ['#f5703f', '#ee4a2a', '#f25a34', '#e23a20'],
      heap: 1.66,
      detail: (x, y, angle, size) => {
        // Steps of 2.1 radians are close to a third of a turn, so the three pockets sit evenly
        // around the slice.
        for (const side of [0, 2.1, 4.2]) {
          // Pocket centres lie 0.46 of the size from the middle, about 20 for a slice of 44.
          // Adding the slice's angle makes them turn with it.
          const [px, py] = [x + Math.cos(angle + side) * size * 0.46, y + Math.sin(angle + side) * size * 0.46];
          // The extra quarter turn lays the longer side of the pocket across the line to the
          // centre, so the pockets follow the rim instead of pointing at it.
          const pocket = smooth(placed(ring(rng, size * 0.3, size * 0.2, 0.06, 7), px, py, angle + side + Math.PI / 2));
          canvas.fill(pocket, canvas.round('#ffb25c', '#e8562a', '#c22a12'));
          // Two short strokes as seeds. Their offsets are plain canvas units, so they neither turn
          // nor scale with the slice.
          canvas.line(`M${pair(px - 4, py)}l3 -1M${pair(px + 4, py + 2)}l3 1`, '#ffe3a0', 4.5, 0.9);
        }
      },
    }),
  'carrot-ribbons': (canvas, rng, spot) =>
    strands(canvas, rng, spot, { width: 10, length: 110, colours: ['#f08a24', '#f59b35', '#e87a1a'], curl: 1.8 }),
  'red-cabbage': (canvas, rng, spot) =>
    strands(canvas, rng, spot, {
      width: 10,
      length: 95,
      colours: ['#8d2f7a', '#a5478f', '#7a2468', '#c98abd'],
      curl: 1.6,
    }),
  'pickled-onion': (canvas, rng, spot) =>
    strands(canvas, rng, spot, {
      width: 10,
      length: 115,
      colours: ['#e0508a', '#ee7aa8', '#d23c78', '#f6a9c6'],
      curl: 3.2,
      gap: 31,
      shine: 0.7,
    }),
  'roasted-peppers': (canvas, rng, spot) =>
    strands(canvas, rng, spot, {
      width: 31,
      length: 118,
      colours: ['#d93a1c', '#e6541f', '#f08a1e', '#c62c16'],
      curl: 1.2,
      gap: 50,
      shine: 0.5,
    }),
  'green-beans': (canvas, rng, spot) =>
    strands(canvas, rng, spot, {
      width: 19,
      length: 165,
      colours: ['#66a63c', '#549632', '#78b84a'],
      curl: 0.45,
      gap: 37,
    }),
  'sweet-potato': (canvas, rng, spot) =>
    chunks(canvas, rng, spot, {
      size: 38,
      colours: ['#f08a2c', '#e87a20', '#f59a3c'],
      edge: '#a34c14',
      height: 0.4,
      gap: 54,
      shine: 0.35,
    }),
  'roasted-beets': (canvas, rng, spot) =>
    chunks(canvas, rng, spot, {
      size: 38,
      colours: ['#8e1a3f', '#a02048', '#7a1436'],
      height: 0.36,
      gap: 52,
      shine: 0.5,
    }),
  'crisp-chickpeas': (canvas, rng, spot) =>
    balls(canvas, rng, spot, {
      size: 21,
      colours: ['#eab75a', '#f3c873', '#dea544'],
      gap: 35,
      detail: (x, y, angle, size) => {
        // A crease from just behind the centre towards one end. With a size of 21 it runs from
        // -2.1 to 15.75 along the item's own axis.
        const [a, b] = placed(
          [
            [-size * 0.1, 0],
            [size * 0.75, 0],
          ],
          x,
          y,
          angle,
        );
        if (a && b) canvas.line(`M${pair(...a)}L${pair(...b)}`, '#8f5a1c', 2.6, 0.55);
      },
    }),
  'black-beans': (canvas, rng, spot) =>
    balls(canvas, rng, spot, { size: 20, width: 13, colours: ['#3a2430', '#2c1b26', '#452b35'], gap: 29, shine: 0.75 }),
  'charred-corn': (canvas, rng, spot) =>
    balls(canvas, rng, spot, {
      size: 15,
      width: 12.5,
      colours: ['#f9c832', '#ffd84e', '#f2b520', '#f9c832', '#c98a1e'],
      wobble: 0.1,
      gap: 24,
    }),
  edamame: (canvas, rng, spot) =>
    balls(canvas, rng, spot, { size: 21, width: 14, colours: ['#8fc047', '#a3cf58', '#7db23c'], gap: 32 }),
  'kalamata-olives': (canvas, rng, spot) =>
    balls(canvas, rng, spot, {
      size: 30,
      width: 21,
      colours: ['#4b2236', '#5c2b40', '#3c1a2c'],
      gap: 50,
      shine: 0.75,
      detail: (x, y, angle, size) => {
        // The hole is moved 0.6 of the size along the olive's angle, 18 for a size of 30, so it
        // sits near one end and not in the middle.
        const hole = smooth(
          placed(
            ring(rng, size * 0.2, size * 0.24, 0.05, 6),
            x + Math.cos(angle) * size * 0.6,
            y + Math.sin(angle) * size * 0.6,
            angle,
          ),
        );
        canvas.fill(hole, '#1d0a14');
      },
    }),
  'roasted-broccoli': (canvas, rng, spot) =>
    florets(canvas, rng, spot, {
      size: 46,
      stalk: '#a9c867',
      colours: ['#4d8a32', '#3f7a2a', '#5b983a'],
      tips: '#5a3a12',
    }),
  'roasted-cauliflower': (canvas, rng, spot) =>
    florets(canvas, rng, spot, {
      size: 46,
      stalk: '#f0dfa6',
      colours: ['#f9d666', '#fce48e', '#f4c748'],
      tips: '#b0651a',
    }),
  'roasted-mushrooms': (canvas, rng, spot) =>
    pieces(canvas, rng, spot, {
      shape: mushroom,
      size: 52,
      colours: ['#e3bd8a', '#d6ab74', '#eccb9c'],
      gap: 62,
      // The colour is not needed here, but its place has to be kept because the size comes third.
      detail: (at, _colour, size) => {
        // Follows the cap of the plain silhouette, not the jittered outline that was filled. At a
        // size of 52 the line is about 7.3 wide, enough to cover the small differences between the
        // two.
        canvas.line(smooth(at(mushroom.slice(0, 6)), false), '#6b3f1c', size * 0.14, 0.85);
        canvas.line(smooth(at(points('-.6 0, 0 -.12, .6 0')), false), '#6b4526', size * 0.1, 0.6);
        canvas.line(smooth(at(points('-.45 -.35, 0 -.5, .4 -.38')), false), '#f3dfbd', size * 0.08, 0.7);
      },
    }),
  'brussels-sprouts': (canvas, rng, spot) => {
    // Keeps the places 62 apart, while a sprout is about 43 from its centre at the widest, so
    // neighbours can overlap and the shadow of the later one falls on the earlier.
    for (const [x, y] of pile(rng, spot, 62)) {
      const angle = rng.turn();
      const size = 40 * rng.vary(0.12);
      // One ring is made for each sprout and used again for its inner leaves, so their edges run
      // parallel to the outline.
      const shape = ring(rng, size * 1.08, size * 0.9, 0.04, 9);
      const outline = smooth(placed(shape, x, y, angle));
      canvas.shadow(outline, 8, 0.38);
      canvas.fill(outline, canvas.lit('#86b23e', '#5f9130', '#3f6a20'));
      // Darker and paler greens alternate, so that each leaf stands out against the one beneath
      // it.
      const layers = ['#8fb548', '#cfdc86', '#9cbd52', '#e3e7a4', '#b7cd6c', '#f0efc0'];
      layers.forEach((colour, i) => {
        // Leaves shrink from 0.9 to 0.25 of the ring and move up to 10 along the sprout's angle,
        // which puts the heart off centre. An eighth colour would bring the scale below zero and
        // flip the shape.
        canvas.fill(
          smooth(placed(shape, x + Math.cos(angle) * i * 2, y + Math.sin(angle) * i * 2, angle, 0.9 - i * 0.13)),
          colour,
        );
      });
      // Browning comes after the leaves; before them, their opaque fills would cover most of it.
      canvas.browned(rng, outline, { x, y, r: size, angle }, '#6b3a10', 0.42, 13);
    }
  },
  'snap-peas': (canvas, rng, spot) =>
    pieces(canvas, rng, spot, {
      shape: pod,
      size: 68,
      colours: ['#82c040', '#70b035', '#96cd52'],
      gap: 54,
      depth: 0.09,
      detail: (at, _colour, size) => {
        // Four places along the pod in silhouette units, so the peas turn and scale with it.
        const peas = at(points('-.55 -.05, -.2 -.06, .18 -.06, .54 -.02'));
        // A stroke of length 0.1 is little more than a dot, so the line width sets the size of the
        // pea. The dark dots are wider than the pale ones that follow, about 23 against 16 for a
        // size of 68, and remain visible as an edge.
        canvas.line(peas.map(([x, y]) => `M${pair(x, y)}h.1`).join(''), '#4c8a22', size * 0.34, 0.4, [1, 2]);
        canvas.line(peas.map(([x, y]) => `M${pair(x, y)}h.1`).join(''), '#b4de72', size * 0.24, 0.75, [-1, -2]);
      },
    }),
  jalapeno: (canvas, rng, spot) =>
    discs(canvas, rng, spot, {
      size: 30,
      rim: '#3f8a2a',
      rimWidth: 0.2,
      flesh: ['#dcebac', '#a9cf6c', '#c3dd88'],
      wobble: 0.04,
      heap: 1.6,
      // Works as for the cucumber, with a smaller share: a size of 30 gives 18.
      detail: (x, y, angle, size) => seedWheel(canvas, x, y, angle, size * 0.6, 6, '#fbf6d2', 6),
    }),
  scallions: (canvas, rng, spot) =>
    discs(canvas, rng, spot, {
      size: 15,
      rim: '#5da336',
      rimWidth: 0.26,
      flesh: ['#4f7f2a', '#9ecb62', '#d5e8a4'],
      wobble: 0.05,
      heap: 1.7,
    }),
};
