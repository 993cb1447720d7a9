/*
 * Paints a row of overlapping slices from one end of the spot to the other. Each pass of the loop
 * works out the height, lean and centre of one slice, then maps all its parts through the same
 * local frame, where x runs across the slice and y along its height. The cut face takes the low x
 * side and the crust the rest. Later slices cover parts of earlier ones, so a slice has to be
 * finished before the next begins.
 */
import type { Canvas } from '../canvas.ts';
import { deeper, lighter } from '../colour.ts';
import { type Point, pair, placed, type Spot, smooth } from '../geometry.ts';
import type { Random } from '../random.ts';

export interface MeatLook {
  slices: number;
  /** Lit side, middle, shadow side of the roasted outside. */
  crust: readonly [string, string, string];
  /** Colours across the cut face. */
  inside: readonly string[];
  /** Share of a slice that shows its cut face. */
  cut: number;
  /** Colour of grill marks, if it has any. */
  char?: string;
  /** Colour of pepper and herbs on the crust. */
  spice: string;
}

/** Draws a roasted piece in slices that lean over, so that each shows some crust and some cut face. */
export function slicedMeat(canvas: Canvas, rng: Random, spot: Spot, look: MeatLook): void {
  const length = spot.r * 1.95;
  const step = length / look.slices;
  // Slices are thicker than the step between them, so they overlap. With a radius of 200 and 6
  // slices the length is 390, the step 65 and the thickness about 101.
  const thick = step * 1.55;
  for (let i = 0; i < look.slices; i++) {
    const t = (i + 0.5) / look.slices;
    // The sine argument runs between 0.16 and 0.82 of a half turn, so the sine stays positive; a
    // negative base would make the power 0.7 NaN. The middle slices come out tallest, near 0.66 of
    // the radius.
    const half = spot.r * 0.66 * Math.sin((0.16 + t * 0.66) * Math.PI) ** 0.7 * rng.vary(0.04);
    const angle = spot.angle + 0.2 + (t - 0.5) * 0.4 + rng.spread(0.05);
    const [centre] = placed([[(t - 0.5) * length, rng.spread(6)]], spot.x, spot.y, spot.angle);
    const [x, y] = centre ?? [spot.x, spot.y];
    const at = (points: readonly Point[]) => placed(points, x, y, angle);
    // Outlines a band between two local x values, with both sides bowed by a tenth of its width.
    // The inset lowers just the top and bottom points; the side points stay at 0.72 of the half
    // height.
    const slab = (from: number, to: number, inset: number): Point[] => {
      const [tall, low] = [half - inset, half * 0.72];
      const bulge = (to - from) * 0.1;
      return [
        [from + bulge, 6 - tall],
        [(from + to) / 2, -tall],
        [to - bulge, 7 - tall],
        [to + bulge, -low],
        [to + bulge, low],
        [to - bulge, tall - 7],
        [(from + to) / 2, tall],
        [from + bulge, tall - 6],
        [from - bulge * 0.4, low],
        [from - bulge * 0.4, -low],
      ];
    };
    const [light, middle, dark] = look.crust;
    const whole = smooth(at(slab(-thick / 2, thick / 2, 0)));
    canvas.shadow(whole, 9, 0.42);
    canvas.fill(whole, canvas.lit(light, middle, dark));

    // Local x where cut face and crust meet. A thickness of 100 with a cut of 0.4 gives -50 + 40 =
    // -10.
    const edge = -thick / 2 + thick * look.cut;
    const face = smooth(at(slab(-thick / 2 + 4, edge, 8)));
    const [near, far] = at([
      [-thick / 2, -half * 0.3],
      [edge + 4, half * 0.3],
    ]);
    if (near && far) canvas.fill(face, canvas.along(near, far, ...look.inside));
    let fibres = '';
    for (let v = -half * 0.7; v < half * 0.7; v += 13) {
      const [a, b] = at([
        [-thick / 2 + 6, v + rng.spread(4)],
        [edge - 4, v + 5 + rng.spread(4)],
      ]);
      if (a && b) fibres += `M${pair(...a)}L${pair(...b)}`;
    }
    canvas.line(fibres, lighter(look.inside[1] ?? light, 0.5), 2, 0.35);

    const [mid] = at([[(edge + thick / 2) / 2, 0]]);
    // From a cut of 0.6 on, the crust is a narrow strip and gets no browning.
    if (mid && look.cut < 0.6) {
      const crust = smooth(at(slab(edge, thick / 2, 2)));
      canvas.browned(rng, crust, { x: mid[0], y: mid[1], r: half, angle }, deeper(dark, 0.25), 0.5, 17);
    }
    if (look.char) {
      let marks = '';
      // The start moves 5 further down with each slice, so the marks of neighbouring slices do not
      // line up.
      for (let v = -half * 0.74 + i * 5; v < half * 0.86; v += 36) {
        const [a, b] = at([
          [edge + 5, v + 8],
          [thick / 2 - 1, v - 4],
        ]);
        if (a && b) marks += `M${pair(...a)}L${pair(...b)}`;
      }
      canvas.line(marks, look.char, 9, 0.62);
    }
    let spice = '';
    for (let k = 0; k < 9; k++) {
      const [dot] = at([[rng.between(edge + 3, thick / 2), rng.spread(half * 0.85)]]);
      if (dot) spice += `M${pair(...dot)}l2 1`;
    }
    canvas.line(spice, look.spice, 3.4, 0.8);
    const shine = at([
      [edge + 5, -half * 0.7],
      [edge + 2, -half * 0.2],
      [edge + 3, half * 0.4],
    ]);
    canvas.line(smooth(shine, false), lighter(light, 0.6), 3, 0.6);
  }
}
