/*
 * Draws what floats in a drink, with x and y as the middle of the piece. Some pieces are built
 * here from outlines and strokes, others go through the shared disc and piece shapes or borrow an
 * ingredient's drawing. Later strokes cover earlier ones, so the order of calls is part of each
 * picture.
 */
import type { Canvas } from './canvas.ts';
import { deeper, lighter } from './colour.ts';
import { drawingOf } from './drawings.ts';
import { type Point, pair, placed, points, ring, rounded, smooth } from './geometry.ts';
import type { Random } from './random.ts';
import { disc } from './shapes/disc.ts';
import { piece } from './shapes/piece.ts';

/** Something that floats in a drink of the given colour. */
export type Floating = (canvas: Canvas, rng: Random, x: number, y: number, colour: string) => void;

export const ice: Floating = (canvas, rng, x, y, colour) => {
  const size = 122 * rng.vary(0.1);
  const angle = rng.turn();
  // The corner radius of 24 is applied after scaling, so the inner square at 0.72 looks rounder
  // than the outer one at 1.03, whose extra 3 percent shows as a darker rim.
  const path = (scale: number) =>
    rounded(placed(points('-1 -1, 1 -.95, .96 1, -1 .96'), x, y, angle, size * scale), 24);
  canvas.fill(path(1.03), deeper(colour, 0.25), 0.35);
  canvas.fill(path(1), canvas.lit('#ffffff', lighter(colour, 0.5), lighter(colour, 0.2)), 0.62);
  canvas.fill(path(0.72), canvas.lit(lighter(colour, 0.15), '#ffffff'), 0.4);
  const edge = placed(points('-.82 .5, -.84 -.82, .5 -.84'), x, y, angle, size);
  canvas.line(edge.map((point, i) => `${i ? 'L' : 'M'}${pair(...point)}`).join(''), '#ffffff', 7, 0.75);
};

export function citrus(rim: string, flesh: string): Floating {
  return (canvas, rng, x, y) =>
    disc(canvas, rng, x, y, {
      size: 152,
      rim,
      rimWidth: 0.07,
      flesh: ['#fffbe6', lighter(flesh, 0.3), flesh, flesh, '#fffbe6'],
      detail: (cx, cy, angle, size) => {
        let spokes = '';
        for (let i = 0; i < 9; i++) {
          // Nine steps of 0.698 make 6.282, a hair under a full turn, so the spokes sit evenly, 40
          // degrees apart.
          const [cos, sin] = [Math.cos(angle + i * 0.698), Math.sin(angle + i * 0.698)];
          spokes += `M${pair(cx, cy)}l${pair(cos * size * 0.86, sin * size * 0.86)}`;
        }
        canvas.line(spokes, '#fffbe6', 6, 0.95);
      },
    });
}

/** A little of an ingredient that has a drawing already. */
export function some(slug: string, r: number): Floating {
  return (canvas, rng, x, y) => {
    canvas.add(`<g transform="translate(${pair(x, y)}) scale(2.7)">`);
    // The radius counts before scaling: an r of 20 covers 54 units in the drink. A slug without a
    // drawing leaves an empty group, which is still closed.
    drawingOf(slug)?.(canvas, rng, { x: 0, y: 0, r, angle: 0.4 });
    canvas.add('</g>');
  };
}

export const peach: Floating = (canvas, rng, x, y) =>
  piece(canvas, rng, x, y, rng.spread(0.9), {
    shape: points('-1 .1, -.62 -.34, 0 -.52, .62 -.34, 1 .1, .5 .16, 0 .08, -.5 .16'),
    size: 160,
    colours: ['#fbb03c'],
    detail: (at, _colour, size) => {
      const stroke = (text: string, colour: string, width: number) =>
        canvas.line(smooth(at(points(text)), false), colour, size * width, 0.8);
      stroke('-.94 .06, -.62 -.34, 0 -.52, .62 -.34, .94 .06', '#d9482a', 0.09);
      stroke('-.46 .12, 0 .05, .46 .12', '#d8381e', 0.1);
      stroke('-.5 -.16, 0 -.28, .4 -.2', '#ffe2a0', 0.07);
    },
  });

export const raspberry: Floating = (canvas, rng, x, y) =>
  piece(canvas, rng, x, y, rng.turn(), {
    shape: ring(rng, 1, 0.86, 0.03, 9),
    size: 84,
    colours: ['#d81f4a', '#c4143e'],
    detail: (at, tint, size) => {
      // The rim beads reach 0.66 plus half the widest stroke of 0.42, so 0.87, and stay within an
      // outline that reaches about 1.
      const rim = Array.from({ length: 9 }, (_, i): Point => [Math.cos(i * 0.698) * 0.66, Math.sin(i * 0.698) * 0.56]);
      const beads = at([...rim, [0.2, 0.05], [-0.2, -0.05]]);
      const dots = beads.map((bead) => `M${pair(...bead)}h.1`).join('');
      canvas.line(dots, deeper(tint, 0.3), size * 0.42, 0.8, [2, 3]);
      canvas.line(dots, lighter(tint, 0.15), size * 0.34);
      canvas.line(dots, '#ffd5dc', size * 0.09, 0.8, [-5, -6]);
    },
  });
