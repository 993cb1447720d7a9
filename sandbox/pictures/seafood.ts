/*
 * Paints a fish fillet and a heap of curled shrimp. Both build an outline in local coordinates,
 * turn it into place through a small at helper, and add layers from the shadow up. The fillet's
 * markings overshoot and are clipped to its outline, while the shrimp's are computed from the same
 * curve as its body.
 */
import type { Draw, Drawings } from './draw.ts';
import { type Point, pair, pile, placed, points, smooth } from './geometry.ts';

const salmon: Draw = (canvas, rng, spot) => {
  const [length, width] = [spot.r * 2.15, spot.r * 1.2];
  const half: Point[] = points('-.5 -.26, -.34 -.45, -.05 -.5, .27 -.45, .48 -.24');
  // The second half is the first turned by 180 degrees, not mirrored, so the ten points run round
  // the outline in order. A mirrored half would need reversing, or the outline would cross itself.
  const shape = [...half, ...half.map(([u, v]): Point => [-u, -v * 0.95])].map(
    ([u, v]): Point => [u * length * rng.vary(0.03), v * width * rng.vary(0.03)],
  );
  const at = (points: readonly Point[]) => placed(points, spot.x, spot.y, spot.angle);
  const outline = smooth(at(shape));
  canvas.shadow(outline, 17, 0.42);
  // The shift is applied after placing, so the thick side shows below the fillet whatever its
  // angle.
  canvas.fill(smooth(at(shape).map(([x, y]): Point => [x + 4, y + 12])), canvas.lit('#f0936a', '#d9603c'));
  canvas.fill(outline, canvas.lit('#ffb98a', '#fb8f5c', '#ee7040'));
  // The fish is golden on top, and dark along the edges.
  canvas.inside(outline, () => {
    // Clipping hides the outer half of the strokes. The three overlap, so the edge gets all of
    // them and darkens most.
    canvas.line(outline, '#b9601c', width * 0.3, 0.22);
    canvas.line(outline, '#a34c14', width * 0.16, 0.3);
    canvas.line(outline, '#7f3810', width * 0.06, 0.35);
  });
  // Three patches overlap along the fillet: with a radius of 100 they lie about 56 apart and reach
  // 62 each.
  const sear = { ...spot, r: width * 0.52 };
  for (const side of [-0.26, 0, 0.26]) {
    const [middle] = at([[side * length, -width * 0.06]]);
    if (!middle) continue;
    const place = { ...sear, x: middle[0], y: middle[1] };
    canvas.browned(rng, outline, place, '#d27a22', 0.62, 27);
    canvas.browned(rng, outline, place, '#8f3f10', 0.2, 15);
  }
  canvas.inside(outline, () => {
    // The fat between the flakes runs in nested arrows, and each flake bulges a little.
    const flakes = 8;
    // Counting to flakes inclusive gives nine lines. Their ends lie at 0.54 of the width, beyond
    // the edge, so the clip trims them and no line stops short.
    for (let i = 0; i <= flakes; i++) {
      const x = (i / flakes - 0.54) * length;
      const arrow: Point[] = [-0.54, -0.3, -0.08, 0.1, 0.32, 0.54].map((v) => [
        x + (0.1 - Math.abs(v) * 0.42) * length + rng.spread(5),
        v * width,
      ]);
      const line = smooth(at(arrow), false);
      canvas.line(line, '#c9481c', 15, 0.2, [5, 6]);
      canvas.line(line, '#ffd0a8', 15, 0.28, [-8, -8]);
      canvas.line(line, '#ffe6d0', 4.5, 0.95);
    }
  });
  let pepper = '';
  for (let i = 0; i < 34; i++) {
    const [dot] = at([[rng.spread(length * 0.42), rng.spread(width * 0.38)]]);
    if (dot) pepper += `M${pair(...dot)}l2 1`;
  }
  canvas.line(pepper, '#4a2410', 3.6, 0.8);
  // The first five points are the half that wasn't turned, so the light catches one long edge
  // only.
  canvas.line(smooth(at(shape.slice(0, 5)), false), '#fff3e2', 5, 0.6, [4, 8]);
  const gleam = at([
    [-0.3 * length, -0.2 * width],
    [-0.16 * length, -0.26 * width],
    [0.02 * length, -0.25 * width],
  ]);
  canvas.line(smooth(gleam, false), '#fffaf0', 7, 0.5);
};

const shrimp: Draw = (canvas, rng, spot) => {
  for (const [x, y] of pile(rng, { ...spot, r: spot.r * 0.8 }, 82)) {
    const size = 62 * rng.vary(0.1);
    const angle = rng.turn();
    const sweep = 3.7;
    const steps = 9;
    // Traces a curve along the body: share 1 is the outer edge, 0 the middle and -1 the inner
    // edge. It uses no random numbers, so repeated calls fit together.
    const side = (share: number): Point[] =>
      Array.from({ length: steps }, (_, i): Point => {
        const t = i / (steps - 1);
        // The half thickness grows from 0.35 of the size at the head to 0.47 a quarter of the way
        // along, then tapers to 0.2.
        const thick = size * (0.56 - t * 0.36) * (0.62 + 0.38 * Math.sin(Math.min(1, t * 4) * Math.PI * 0.5));
        const reach = size * 0.72 + share * thick;
        return [Math.cos(t * sweep) * reach, Math.sin(t * sweep) * reach];
      });
    const at = (points: readonly Point[]) => placed(points, x, y, angle);
    // The fan is moved to the end of the middle curve and turned a quarter past the sweep, so it
    // continues the body's direction. The body is painted later and covers the joint.
    const tail = at(
      points('0 0, .5 -.22, .62 .02, .5 .26').map(([u = 0, v = 0]): Point => {
        const heading = sweep + Math.PI / 2;
        const [px, py] = [Math.cos(sweep) * size * 0.72, Math.sin(sweep) * size * 0.72];
        return [
          px + (Math.cos(heading) * u - Math.sin(heading) * v) * size,
          py + (Math.sin(heading) * u + Math.cos(heading) * v) * size,
        ];
      }),
    );
    canvas.fill(smooth(tail), canvas.lit('#f7814f', '#d94f28'));
    const outer = side(1);
    const inner = side(-1);
    // The inner edge is reversed so that the outline goes out along one side and back along the
    // other.
    const outline = smooth(at([...outer, ...inner.toReversed()]));
    canvas.shadow(outline, 9, 0.38);
    canvas.fill(outline, canvas.lit('#ffd3b4', '#fba47c', '#ee7a50'));
    for (let i = 1; i < steps - 1; i++) {
      const [a, b, c] = [outer[i], side(0)[i], inner[i]];
      if (!a || !b || !c) continue;
      const band = smooth(at([a, [b[0] * 1.02, b[1] * 1.02], c]), false);
      canvas.line(band, '#e4582f', size * 0.085, 0.55);
      canvas.line(band, '#fff0e2', size * 0.06, 0.75, [-3, -3]);
    }
    canvas.line(smooth(at(side(0.45).slice(1, 7)), false), '#ffffff', size * 0.05, 0.6);
  }
};

export const seafood: Drawings = { 'seared-salmon': salmon, 'garlic-shrimp': shrimp };
