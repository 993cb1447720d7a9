/*
 * Holds the drawings of leaves, grains and noodles that serve as beds. `leaves` and `bed` each
 * turn a look into a `Draw` function, while the soba noodles have one of their own. Shapes added
 * later cover earlier ones, so the order of the steps matters. The variety comes from the passed
 * `rng`, and adding or moving one of its calls changes what the later calls give.
 */
import type { Draw, Drawings } from './draw.ts';
import { type Point, pile, placed, ring, smooth } from './geometry.ts';
import { type GrainLook, grains } from './shapes/grains.ts';
import { type LeafLook, leaf } from './shapes/leaf.ts';
import { curl } from './shapes/strands.ts';

/** Draws a bed of leaves that roughly point outwards. */
function leaves(gap: number, ...looks: readonly LeafLook[]): Draw {
  return (canvas, rng, spot) => {
    // Above a radius of 300 the bed counts as wide: its dark ground reaches further out, it gets a
    // rim of leaves, and the gap between the others grows by 8%. Smaller spots have no rim leaves.
    const wide = spot.r > 300;
    canvas.oval(spot.x, spot.y, spot.r * (wide ? 0.96 : 0.74), '#3c5418');
    // A bowl looks full when its leaves reach the rim all around.
    const rim = Array.from({ length: wide ? 30 : 0 }, (_, i): Point => {
      // Thirty leaves stand 12 degrees apart at 0.9 of the radius; for a radius of 400 that is 360
      // from the middle.
      const turn = (i / 30) * Math.PI * 2;
      return [spot.x + Math.cos(turn) * spot.r * 0.9, spot.y + Math.sin(turn) * spot.r * 0.9];
    });
    // The rim comes first, so that the piled leaves lie over it.
    for (const [x, y] of [...rim, ...pile(rng, { ...spot, r: spot.r * 0.9 }, wide ? gap * 1.08 : gap)]) {
      const outwards = Math.atan2(y - spot.y, x - spot.x);
      // A look that is listed twice has two chances. In 'spring-mix' `redLeaf` is one entry of
      // five, `spinach` and `paleLeaf` are two each.
      leaf(canvas, rng, x, y, outwards + rng.spread(1.3), rng.pick(looks));
    }
  };
}

/**
 * Fixes the look and leaves canvas, `rng` and spot to the caller, so that grains fit the `Draw`
 * type just as `leaves` does.
 */
const bed =
  (look: GrainLook): Draw =>
  (canvas, rng, spot) =>
    grains(canvas, rng, spot, look);

const spinach: LeafLook = { length: 140, width: 92, colours: ['#4f8a2c', '#3f7a27', '#5d9a35'], vein: '#b9d98a' };
const redLeaf: LeafLook = {
  length: 150,
  width: 84,
  colours: ['#7d2c3a', '#6b2433', '#8c3d3f'],
  vein: '#d99a9a',
  ruffle: 0.14,
  waves: 5,
};
const paleLeaf: LeafLook = {
  length: 155,
  width: 88,
  colours: ['#93c04a', '#a8cf5c', '#7fb23f'],
  vein: '#e9f4c2',
  ruffle: 0.16,
  waves: 5,
  rib: 5,
};
const romaine: LeafLook = {
  length: 145,
  width: 112,
  colours: ['#8fc04a', '#a9d160', '#78ae3c', '#c3dd84'],
  vein: '#f1f6d4',
  ruffle: 0.1,
  waves: 4,
  rib: 13,
  widest: 0.55,
};
const kale: LeafLook = {
  length: 124,
  width: 98,
  colours: ['#4a8240', '#3b7338', '#5c944a', '#427a3c'],
  vein: '#c0dba0',
  ruffle: 0.11,
  waves: 5,
  rib: 6,
  curly: true,
};
const arugula: LeafLook = {
  length: 150,
  width: 66,
  colours: ['#5b9a34', '#4b8a2c', '#6aa83d'],
  vein: '#cfe6a0',
  ruffle: 0.42,
  waves: 4,
  widest: 0.66,
  stem: 0.3,
};
const napa: LeafLook = {
  length: 140,
  width: 62,
  colours: ['#dbe8a4', '#eef0c8', '#c6dc86', '#f3f3d8'],
  vein: '#fffef0',
  ruffle: 0.16,
  waves: 5,
  rib: 14,
};

export const bases: Drawings = {
  romaine: leaves(64, romaine),
  'baby-spinach': leaves(62, spinach),
  'spring-mix': leaves(66, spinach, paleLeaf, paleLeaf, redLeaf, spinach),
  'shredded-kale': leaves(62, kale),
  arugula: leaves(62, arugula),
  'napa-cabbage': leaves(60, napa),
  'golden-quinoa': bed({
    width: 12,
    length: 0,
    colours: ['#f0d79c', '#f8e6b8', '#e6c583', '#f4dfaa', '#fbeecb', '#dba868'],
    ground: '#c08f4a',
    gap: 15.5,
  }),
  'wild-rice': bed({
    width: 8.5,
    length: 22,
    colours: ['#4a3020', '#e2cda2', '#6b452a', '#2f1f18', '#d8bd8c', '#57371f'],
    gap: 13,
    ground: '#3a2617',
  }),
  'jasmine-rice': bed({
    width: 9.5,
    length: 17,
    colours: ['#fbf8ec', '#f3eddb', '#fffdf5'],
    gap: 13,
    ground: '#cfc4a4',
  }),
  farro: bed({ width: 15, length: 13, colours: ['#dcae6c', '#ecc88e', '#cf9b56'], gap: 18, ground: '#8a5c28' }),
  'pearl-couscous': bed({
    width: 21,
    length: 0,
    colours: ['#efd9a4', '#f7e8c2', '#e6c988'],
    gap: 20,
    ground: '#b08d4c',
  }),
  'soba-noodles': (canvas, rng, spot) => {
    const r = spot.r * (spot.r > 300 ? 1 : 0.84);
    canvas.fill(smooth(placed(ring(rng, r * 0.94, r * 0.94, 0.02, 14), spot.x, spot.y, 0)), '#8f7052');
    // The length grows with the radius up to 300, which it reaches at a radius of 240.
    const length = Math.min(300, r * 1.25);
    // The strands start within 0.7 of the radius, which leaves room for their length. The gap is
    // 0.14 of the radius but at least 26, a limit that applies below a radius of about 186.
    for (const [x, y] of pile(rng, { ...spot, r: r * 0.7, covered: [] }, Math.max(26, r * 0.14))) {
      // Each bends around the middle, so that its ends stay in the heap; those in the middle lie as they fell.
      const inner = Math.hypot(x - spot.x, y - spot.y) < r * 0.36;
      // Adding a quarter turn to the outward direction makes the outer strands run along the edge
      // instead of over it.
      const heading = inner ? rng.turn() : Math.atan2(y - spot.y, x - spot.x) + Math.PI / 2 + rng.spread(0.4);
      // Outer strands always bend the same way, around the middle. Only inner ones may bend the
      // other way.
      const side = inner && rng.chance(0.5) ? -1 : 1;
      // Two strands per place, the second moved by 13, run almost side by side. Joined into one
      // path, they share a colour and a shadow.
      const path = [0, 1].map((i) => {
        const [px, py] = [x + rng.spread(26) + i * 13, y + rng.spread(26)];
        const turn = rng.between(1.6, 3.2) * side;
        return smooth(curl(px, py, heading + rng.spread(0.2), length * rng.vary(0.2), turn), false);
      });
      canvas.thread(path.join(''), rng.pick(['#cdb191', '#b99b7a', '#dcc5a5', '#a98a69', '#c4a583']), 12.5, 0.6);
    }
    // Comes last, because its light and shade have to lie over the noodles.
    canvas.mound(spot);
  },
};
