/*
 * Paints nine foods as layered vector shapes and collects them in one table keyed by name. Four
 * are built up here point by point; the other five hand a set of sizes and colours to a shared
 * shape. The built-up ones model a piece around its own origin, move it to the spot with placed,
 * then paint from back to front: shadow, body, highlights. Random numbers come from the rng passed
 * in, so adding, dropping or reordering a draw from it changes what follows in the picture.
 */
import type { Draw, Drawings } from './draw.ts';
import { type Point, pair, pile, placed, points, ring, rounded, smooth } from './geometry.ts';
import { balls } from './shapes/ball.ts';
import { chunks } from './shapes/chunk.ts';
import { slicedMeat } from './shapes/sliced.ts';

/** A slice of an avocado quarter: round on the skin's side, hollow where the stone was. */
const avocadoSlice: readonly Point[] = points(
  '-.5 .2, -.42 -.14, -.2 -.42, .06 -.5, .32 -.38, .48 -.04, .5 .24, .34 .22, .12 .04, -.12 .04, -.34 .22',
);

/**
 * Fans seven slices along the spot's axis, later ones lying over earlier ones. Points are scaled
 * by size and thick first and turned afterwards, so the flattening follows the slice and not the
 * picture.
 */
const avocado: Draw = (canvas, rng, spot) => {
  const slices = 7;
  for (let i = 0; i < slices; i++) {
    // Runs from -0.5 to 0.5, so the fourth slice sits in the middle, and the fan opens by 0.55
    // radians from first to last, jitter aside.
    const t = i / (slices - 1) - 0.5;
    const angle = spot.angle + 0.25 + t * 0.55 + rng.spread(0.03);
    // The length is capped at 250 for large spots. The factor peaks at t = -0.1 and falls to 0.88
    // for the first slice and 0.82 for the last, which makes the fan slightly lopsided.
    const size = Math.min(spot.r * 1.7, 250) * (1 - Math.abs(t + 0.1) * 0.3);
    const thick = size * 0.5;
    const [centre] = placed([[t * 24, t * spot.r * 1.45]], spot.x, spot.y, spot.angle);
    const [x, y] = centre ?? [spot.x, spot.y];
    const at = (points: readonly Point[]) => placed(points, x, y, angle);
    const shape = avocadoSlice.map(([u, v]): Point => [u * size, v * thick]);
    const outline = smooth(at(shape));
    canvas.shadow(outline, 8, 0.4);
    // Two points across the slice give the gradient its direction. They turn with the slice, so
    // the dark green stays on the skin's side at any angle.
    const [skin, stone] = at([
      [0, -thick * 0.5],
      [0, thick * 0.12],
    ]);
    if (!skin || !stone) continue;
    canvas.fill(outline, canvas.along(skin, stone, '#5f8f22', '#93b83c', '#c9d863', '#ecea96', '#f9f1b4'));
    // The first seven of the eleven points run along the skin, the last four along the hollow.
    // Reordering avocadoSlice would put this dark line and the gleam below on the wrong edge.
    canvas.line(smooth(at(shape.slice(0, 7)), false), '#47701a', 4, 0.9);
    const gleam = shape.slice(1, 5).map(([u, v]): Point => [u * 0.8, v * 0.66]);
    canvas.line(smooth(at(gleam), false), '#fffde0', 5, 0.42);
  }
};

/**
 * Draws two halves, mirrored through the spot's centre by side, which is -1 and then 1.
 */
const softEgg: Draw = (canvas, rng, spot) => {
  const size = Math.min(spot.r * 0.62, 92);
  for (const side of [-1, 1]) {
    const [centre] = placed([[side * size * 0.95, side * size * 0.2]], spot.x, spot.y, spot.angle);
    const [x, y] = centre ?? [spot.x, spot.y];
    const angle = spot.angle + 1.2 + side * 0.3;
    // The ring is random, so it is drawn once and reused at scale 0.93 below. A second ring would
    // differ, and the rim between the two whites would become uneven.
    const white: Point[] = ring(rng, size * 1.16, size * 0.9, 0.012, 10);
    const outline = smooth(placed(white, x, y, angle));
    canvas.shadow(outline, 12, 0.4);
    canvas.fill(outline, canvas.lit('#ffffff', '#fbf8ee', '#ddd5c0'));
    canvas.fill(smooth(placed(white, x, y, angle, 0.93)), canvas.centred('#ffffff', '#fdfbf4', '#fbf8ef'));
    const yolk = ring(rng, size * 0.6, size * 0.56, 0.03, 9);
    // A slightly larger, shifted copy of the yolk stains the white around it. It has to come
    // before the yolk, which covers its middle.
    canvas.fill(smooth(placed(yolk, x + 2, y + 3, angle, 1.05)), '#f3c56a', 0.8);
    canvas.fill(smooth(placed(yolk, x, y, angle)), canvas.round('#ffc23c', '#fb9a12', '#f07f06', '#d96504'));
    // Offset and angle ignore the egg's own turn, so the light falls from the upper left on both
    // halves.
    const glint = placed(ring(rng, size * 0.2, size * 0.09, 0.1, 6), x - size * 0.2, y - size * 0.25, -0.6);
    canvas.fill(smooth(glint), '#fff6d8', 0.85);
  }
};

/**
 * Lays four slabs in a row, overlapping. With a radius of 100 the centres lie 45 apart while a
 * slab is 68 wide, so about 23 of each earlier slab is covered, before tilt and jitter.
 */
const halloumi: Draw = (canvas, rng, spot) => {
  const slabs = 4;
  for (let i = 0; i < slabs; i++) {
    const t = i / (slabs - 1) - 0.5;
    const [centre] = placed([[t * spot.r * 1.35, rng.spread(10)]], spot.x, spot.y, spot.angle);
    const [x, y] = centre ?? [spot.x, spot.y];
    const angle = spot.angle + 0.2 + rng.spread(0.12);
    const [w, h] = [spot.r * 0.34, spot.r * 0.66];
    const shape: Point[] = [
      [-w, -h],
      [w, -h * 0.96],
      [w * 1.02, h],
      [-w, h * 0.97],
    ];
    const face = rounded(placed(shape, x, y, angle), 14);
    canvas.shadow(face, 12, 0.4);
    // The same shape, moved down and to the right, shows as the slab's thickness once the face
    // covers the rest.
    canvas.fill(rounded(placed(shape, x + 4, y + 9, angle), 14), '#d9b877');
    canvas.fill(face, canvas.lit('#fbe6b4', '#f3cd84', '#e2ab55'));
    canvas.browned(rng, face, { x, y, r: h, angle }, '#c07820', 0.7, 24);
    let marks = '';
    // The step is a share of h, so there are five bars at any size: at -0.7, -0.34, 0.02, 0.38 and
    // 0.74 of h. The bars slant by 16 and stop at 0.86 of the half width, short of the edge.
    for (let v = -h * 0.7; v < h * 0.9; v += h * 0.36) {
      const [a, b] = placed(
        [
          [-w * 0.86, v + 8],
          [w * 0.86, v - 8],
        ],
        x,
        y,
        angle,
      );
      if (a && b) marks += `M${pair(...a)}L${pair(...b)}`;
    }
    canvas.line(marks, '#5c2d0e', 9, 0.75);
  }
};

const hummus: Draw = (canvas, rng, spot) => {
  const r = spot.r * 0.86;
  const outline = smooth(placed(ring(rng, r, r, 0.05, 10), spot.x, spot.y, 0));
  canvas.shadow(outline, 14, 0.36);
  canvas.fill(outline, canvas.round('#f6e4bd', '#ecd09a', '#dcb877', '#c99d58'));
  // Twenty-two points wind inwards through about 15.1 radians, some 2.4 turns, while the reach
  // shrinks from 0.86 to about 0.1 of the radius.
  const swirl: Point[] = Array.from({ length: 22 }, (_, i) => {
    const turn = i * 0.72;
    const reach = r * (0.86 - i * 0.036);
    return [spot.x + Math.cos(turn) * reach, spot.y + Math.sin(turn) * reach];
  });
  const path = smooth(swirl, false);
  // One path gives a raised ridge in three passes: a dark one offset down and right, a broad pale
  // one, and a thin bright one offset up and left.
  canvas.line(path, '#b98b45', r * 0.15, 0.5, [3, 5]);
  canvas.line(path, '#f2dcae', r * 0.13);
  canvas.line(path, '#fff5da', r * 0.045, 0.8, [-3, -4]);
  const pool = smooth(placed(ring(rng, r * 0.3, r * 0.24, 0.16, 8), spot.x, spot.y, 0));
  canvas.fill(pool, canvas.round('#f3d45a', '#d9a520', '#b37e10'), 0.9);
  let paprika = '';
  for (let i = 0; i < 60; i++) {
    // The square root spreads the dots evenly over the area; without it they would crowd the
    // middle. A draw of 0.25 lands halfway out, not a quarter.
    const [turn, reach] = [rng.turn(), r * 0.8 * Math.sqrt(rng.next())];
    paprika += `M${pair(spot.x + Math.cos(turn) * reach, spot.y + Math.sin(turn) * reach)}h.1`;
  }
  canvas.line(paprika, '#b8401a', 4, 0.8);
};

export const premiums: Drawings = {
  avocado,
  'soft-egg': softEgg,
  halloumi,
  hummus,
  'grilled-chicken': (canvas, rng, spot) =>
    slicedMeat(canvas, rng, spot, {
      slices: 6,
      crust: ['#f7cd80', '#e5a04a', '#c47a2e'],
      inside: ['#fdf0d8', '#fbe8c8', '#efd0a0'],
      cut: 0.24,
      char: '#5f2e10',
      spice: '#5a4a1c',
    }),
  'paprika-chicken': (canvas, rng, spot) =>
    slicedMeat(canvas, rng, spot, {
      slices: 6,
      crust: ['#f59a4a', '#db6122', '#a83a12'],
      inside: ['#fff2dd', '#fbe2c0', '#f0c190'],
      cut: 0.24,
      spice: '#6a1f0a',
    }),
  'pepper-steak': (canvas, rng, spot) =>
    slicedMeat(canvas, rng, spot, {
      slices: 7,
      crust: ['#8a5434', '#5c3320', '#3a1d12'],
      inside: ['#a8604a', '#d9655c', '#e2736a', '#d25a52', '#8f4a36'],
      cut: 0.74,
      spice: '#1f120c',
    }),
  'crisp-tofu': (canvas, rng, spot) =>
    chunks(canvas, rng, spot, {
      size: 46,
      colours: ['#e2a04a', '#d98e38', '#edb460'],
      edge: '#8f4a17',
      height: 0.42,
      gap: 66,
      shine: 0.55,
    }),
  'herb-falafel': (canvas, rng, spot) =>
    balls(
      canvas,
      rng,
      { ...spot, r: spot.r * 0.84 },
      {
        size: 60,
        colours: ['#b8782e', '#a96a26', '#c48538'],
        wobble: 0.06,
        gap: 92,
        shine: 0.1,
        // Called by ball after the body is filled and before the glint, with the size that this
        // ball was given after variation.
        detail: (x, y, angle, size) => {
          // Some are broken open: the green inside tells them from meatballs.
          const open = rng.chance(0.45);
          if (open) {
            const face = smooth(placed(ring(rng, size * 0.78, size * 0.66, 0.07, 10), x, y, angle));
            canvas.fill(face, canvas.round('#c9cf6c', '#a3b046', '#84933a'));
          }
          let crumbs = '';
          let herbs = '';
          // On an open ball the specks keep to 0.66 of the size, to stay about within the green
          // face; on a closed one they reach 0.88. About three in ten become herbs.
          for (const [px, py] of pile(rng, { x, y, r: size * (open ? 0.66 : 0.88), angle: 0 }, 12)) {
            if (rng.chance(0.3)) herbs += `M${pair(px, py)}h3`;
            else crumbs += `M${pair(px, py)}l2 1`;
          }
          canvas.line(crumbs, open ? '#6f7d28' : '#6b3a10', 7, 0.5, [1, 2]);
          canvas.line(crumbs, open ? '#dbe08e' : '#e2a450', 5, 0.75);
          canvas.line(herbs, '#4f7d22', 5, 0.85);
        },
      },
    ),
};
