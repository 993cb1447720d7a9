/*
 * Paints branching heads of buds, alone or in a heap. The stalk goes down first, then nine
 * overlapping heads hide its upper end, each with its own shadow, shading and buds. In a heap the
 * crowns point roughly away from the middle.
 */
import type { Canvas } from '../canvas.ts';
import { deeper, lighter, tone } from '../colour.ts';
import { pair, pile, placed, points, type Spot, smooth } from '../geometry.ts';
import type { Random } from '../random.ts';

export interface FloretLook {
  size: number;
  stalk: string;
  colours: readonly string[];
  /** Colour of the roasted tips. */
  tips: string;
  gap?: number;
}

/** A crown of many buds on a short stalk, lying on its side. */
export function floret(canvas: Canvas, rng: Random, x: number, y: number, angle: number, look: FloretLook): void {
  const size = look.size * rng.vary(0.16);
  const stalk = placed(points('-1.15 -.2, -1.2 .2, -.3 .42, .2 .5, .2 -.5, -.3 -.4'), x, y, angle, size);
  const stem = smooth(stalk);
  canvas.shadow(stem, size * 0.16, 0.34);
  canvas.fill(stem, canvas.lit(lighter(look.stalk, 0.4), look.stalk, deeper(look.stalk, 0.25)));
  const heads = 9;
  for (let i = 0; i < heads; i++) {
    const turn = angle - 2 + (i / (heads - 2)) * 4;
    // The first seven heads form an arc around the crown; the last two sit near its middle and,
    // painted last, cover the gap there.
    const reach = i >= heads - 2 ? size * 0.12 : size * rng.between(0.5, 0.66);
    const r = size * rng.between(0.34, 0.46);
    const hx = x + Math.cos(turn) * reach + size * 0.12 * Math.cos(angle);
    const hy = y + Math.sin(turn) * reach + size * 0.12 * Math.sin(angle);
    const colour = tone(rng.pick(look.colours), Math.round(rng.spread(2)) * 0.06);
    const bumps = Array.from({ length: 12 }, (_, k): [number, number] => {
      const bump = (k / 12) * Math.PI * 2;
      // Alternating radii of 1.08 and 0.88 give the head six soft bulges.
      const out = r * (k % 2 ? 1.08 : 0.88);
      return [hx + Math.cos(bump) * out, hy + Math.sin(bump) * out];
    });
    const outline = smooth(bumps);
    canvas.shadow(outline, size * 0.09, 0.3);
    canvas.fill(outline, canvas.round(lighter(colour, 0.25), colour, deeper(colour, 0.36)));
    let buds = '';
    let lit = '';
    for (const [bx, by] of pile(rng, { x: hx, y: hy, r: r * 0.85, angle: 0 }, size * 0.15)) {
      buds += `M${pair(bx, by)}h.1`;
      // Only buds towards the upper left get a light dot. With r at 20 the limit is 3: a bud at
      // -5, 4 from the centre sums to -1 and is lit, one at 5, 4 is not.
      if (bx - hx + by - hy < r * 0.15) lit += `M${pair(bx - 1, by - 1.4)}h.1`;
    }
    canvas.line(buds, deeper(colour, 0.42), size * 0.12, 0.45);
    canvas.line(lit, lighter(colour, 0.45), size * 0.085, 0.75);
    if (rng.chance(0.45)) {
      canvas.oval(hx, hy, r * 0.9, canvas.haze(look.tips, 0.75));
    }
  }
}

export function florets(canvas: Canvas, rng: Random, spot: Spot, look: FloretLook): void {
  for (const [x, y] of pile(rng, spot, look.gap ?? look.size * 1.5)) {
    // The stalk lies opposite to the angle, so it points back to the spot's centre, give or take
    // one radian.
    floret(canvas, rng, x, y, Math.atan2(y - spot.y, x - spot.x) + rng.spread(1), look);
  }
}
