/*
 * Paints the parts of a street scene 1600 wide, tinted by the chosen daylight. The functions share
 * no state apart from the canvas and the random source, but they rely on being called from back to
 * front. The sky reaches down to 760, the houses stand on 752 and the pavement starts at 742, so
 * each covers the lower edge of what came before. Trees and potted plants stand in front of these.
 */
import type { Canvas } from './canvas.ts';
import { deeper, lighter, mix } from './colour.ts';
import { dash, type Point, placed, points, ring, short, smooth } from './geometry.ts';
import type { Random } from './random.ts';
import { type LeafLook, leaf } from './shapes/leaf.ts';

/** What the time of day does to a street. */
export interface Daylight {
  /**
   * Gradient colours from the top of the sky down to the horizon.
   */
  sky: readonly [string, string, string];
  /** The tint of everything outdoors. */
  air: string;
  /**
   * Weight with which the air colour is mixed into stone, bark and leaves. House walls use 0.25
   * plus 0.4 of it, so 0.3 becomes 0.37 there.
   */
  haze: number;
  /** How strongly the lamps inside shine out. */
  lamps: number;
}

export const daylights: readonly Daylight[] = [
  { sky: ['#9fd0ea', '#cfe7ee', '#f8f0dc'], air: '#fff4dc', haze: 0.08, lamps: 0.25 },
  { sky: ['#7fc0e6', '#b5dcee', '#e8f2ea'], air: '#ffffff', haze: 0.04, lamps: 0.18 },
  { sky: ['#f3b98a', '#fbd8a4', '#fdeecb'], air: '#ffcf94', haze: 0.16, lamps: 0.55 },
  { sky: ['#4d5a8c', '#a877a0', '#f5b48e'], air: '#5d5488', haze: 0.3, lamps: 1 },
];

/**
 * Adds a rectangle. Position and size are shortened, but the corner radius, paint and extra
 * attributes go into the markup as they are, so the extra text has to begin with a space.
 */
export function box(
  canvas: Canvas,
  x: number,
  y: number,
  width: number,
  height: number,
  paint: string,
  rx = 0,
  more = '',
): void {
  const place = `x="${short(x)}" y="${short(y)}" width="${short(width)}" height="${short(height)}" rx="${rx}"`;
  canvas.add(`<rect ${place} fill="${paint}"${more}/>`);
}

export function sky(canvas: Canvas, rng: Random, { sky: colours }: Daylight): void {
  // Dividing by 2 puts three colours at 0, 0.5 and 1; a fourth would land at 1.5, beyond the end
  // of the gradient.
  const stops = colours.map((colour, i) => `<stop offset="${i / 2}" stop-color="${colour}"/>`).join('');
  // The fill has to use the id that comes back from the canvas, not the one written in the markup.
  const id = canvas.define(`<linearGradient id="ID" x2="0" y2="1">${stops}</linearGradient>`);
  box(canvas, 0, 0, 1600, 760, `url(#${id})`);
  for (let i = 0; i < 5; i++) {
    const [x, y, w] = [rng.between(0, 1600), rng.between(20, 200), rng.between(160, 380)];
    const paint = canvas.haze('#ffffff', 0.6);
    canvas.oval(x, y, w, paint, w * 0.14);
  }
}

/** The houses next door, paler than the restaurant so that they stay behind it. */
export function neighbours(canvas: Canvas, rng: Random, light: Daylight): void {
  let x = -40;
  // The row begins left of the picture and goes on until it passes the right edge, so the outer
  // houses are cut off and no gap shows at the sides.
  while (x < 1600) {
    const [w, h] = [rng.between(210, 330), rng.between(360, 600)];
    const wall = mix(
      rng.pick(['#d9b08c', '#c9a58f', '#b9b3a0', '#d8c3a0', '#a9b0a8']),
      light.air,
      0.25 + light.haze * 0.4,
    );
    // Measured up from 752, so houses of different heights share one base.
    const top = 752 - h;
    box(canvas, x, top, w, h, canvas.lit(lighter(wall, 0.3), wall, deeper(wall, 0.12)));
    box(canvas, x - 6, top - 12, w + 12, 18, deeper(wall, 0.16), 3);
    const columns = Math.floor(w / 74);
    // There are four rows whatever the height. In a house 360 high the lowest window frame reaches
    // 828, below the base, and the pavement painted later hides it.
    for (let row = 0; row < 4; row++) {
      for (let column = 0; column < columns; column++) {
        // Centres a window 38 wide in its column. A house 300 wide has 4 columns of 75, and the
        // first window starts 18.5 from its left edge.
        const [wx, wy] = [x + (w / columns) * (column + 0.5) - 19, top + 44 + row * 108];
        // Lamps at 1 light about half of the windows, and at 0.18 about 9 in 100.
        const lit = rng.chance(light.lamps * 0.5);
        box(canvas, wx - 4, wy - 4, 46, 72, lighter(wall, 0.45), 3);
        box(canvas, wx, wy, 38, 64, lit ? '#ffd98a' : mix('#7f97a0', wall, 0.3), 2);
        box(canvas, wx + 17, wy, 3, 64, lighter(wall, 0.45));
      }
    }
    x += w + 2;
  }
}

export function pavement(canvas: Canvas, light: Daylight): void {
  const stone = mix('#d9d0c0', light.air, light.haze);
  box(canvas, 0, 742, 1600, 158, canvas.lit(lighter(stone, 0.3), stone, deeper(stone, 0.1)));
  let joints = 'M0 790H1600M0 846H1600';
  // The joints spread out from the middle for depth. The one at 0 ends at -208, while the one at
  // 800 runs straight down.
  for (let i = 0; i <= 20; i++) joints += `M${i * 80} 742L${short((i * 80 - 800) * 1.26 + 800)} 846`;
  canvas.line(joints, deeper(stone, 0.22), 2, 0.6);
  box(canvas, 0, 866, 1600, 34, deeper(stone, 0.2));
  box(canvas, 0, 860, 1600, 9, lighter(stone, 0.4));
}

const foliage: LeafLook = { length: 62, width: 36, colours: ['#5d9a3c', '#4b8a32', '#74ac48'], vein: '#b9d98a' };

/** Leaves that fan out from the top of a pot. */
export function potted(canvas: Canvas, rng: Random, x: number, y: number, size: number, glaze: string): void {
  canvas.oval(x + 8, y, size * 0.62, canvas.haze('#2a1606', 0.6, 0.3), size * 0.1);
  for (let i = 0; i < 26; i++) {
    // Fans around straight up, as y grows downwards. The leaf is given the same angle, so it
    // points away from the pot.
    const turn = -Math.PI / 2 + rng.spread(1.35);
    const reach = size * rng.between(0.15, 0.85);
    leaf(canvas, rng, x + Math.cos(turn) * reach * 0.8, y - size * 0.62 + Math.sin(turn) * reach, turn, {
      ...foliage,
      length: size * 0.46,
      width: size * 0.22,
    });
  }
  // In shares of the size, with y at 0 for the foot, so the y passed in is the ground line. The
  // pot is painted after the leaves and hides their lower ends.
  const pot: Point[] = points('-.42 -.66, .42 -.66, .32 0, -.32 0');
  // Joins the corners with straight lines; smoothing would round them off.
  const path = placed(pot, x, y, 0, size).map(([px, py], i) => `${i ? 'L' : 'M'}${short(px)} ${short(py)}`);
  canvas.fill(`${path.join('')}z`, canvas.lit(lighter(glaze, 0.35), glaze, deeper(glaze, 0.3)));
  box(
    canvas,
    x - size * 0.46,
    y - size * 0.74,
    size * 0.92,
    size * 0.13,
    canvas.lit(lighter(glaze, 0.45), deeper(glaze, 0.1)),
    4,
  );
}

export function tree(canvas: Canvas, rng: Random, x: number, light: Daylight): void {
  const bark = mix('#8a6446', light.air, light.haze);
  canvas.oval(x + 24, 802, 120, canvas.haze('#2a1606', 0.5), 16);
  canvas.line(`M${x} 800C${x - 6} 640 ${x + 8} 520 ${x} 380`, bark, 26);
  canvas.line(`M${x - 6} 796C${x - 12} 640 ${x + 2} 520 ${x - 5} 380`, lighter(bark, 0.4), 6, 0.6);
  canvas.line(
    `M${x} 470C${x + 30} 420 ${x + 60} 400 ${x + 84} 350M${x} 500C${x - 40} 440 ${x - 60} 420 ${x - 80} 380`,
    bark,
    12,
  );
  for (let i = 0; i < 30; i++) {
    // The square root spreads the clumps evenly over the crown; a plain random reach would crowd
    // them near the middle.
    const [turn, reach] = [rng.turn(), Math.sqrt(rng.next())];
    const [cx, cy] = [x + Math.cos(turn) * reach * 140, 290 + Math.sin(turn) * reach * 130];
    const green = mix(rng.pick(['#5f9a3c', '#74ac48', '#4f8a34']), light.air, light.haze);
    const crown = smooth(placed(ring(rng, 62, 50, 0.12, 11), cx, cy, 0));
    canvas.fill(crown, canvas.round(lighter(green, 0.25), green, deeper(green, 0.3)), 0.96);
    // Dark marks are moved 6 right and down, and light ones, painted after them, 10 left and up,
    // so a clump looks lit from the upper left.
    for (const [shade, shift] of [
      [deeper(green, 0.3), 6],
      [lighter(green, 0.4), -10],
    ] as const) {
      let leaves = '';
      for (let k = 0; k < 26; k++) {
        const [way, far] = [rng.turn(), 56 * Math.sqrt(rng.next())];
        leaves += dash(cx + Math.cos(way) * far + shift, cy + Math.sin(way) * far + shift, rng.spread(7), 5);
      }
      canvas.line(leaves, shade, 7, 0.55);
    }
  }
}
