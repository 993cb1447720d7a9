/*
 * Holds the looks of the sauces and paints them in two ways: as a thread swung over the food, or
 * in a small round pot. The thread starts as a few turning points, becomes a dense middle line
 * with a width at every point, and ends as nested ribbons in lighter and lighter tones. The pot is
 * a stack of circles with a swirl, optional flecks and a glint. Both take their colours from one
 * base colour, so a new sauce needs just an entry in the table.
 */
import type { Canvas } from './canvas.ts';
import { deeper, lighter } from './colour.ts';
import { dash, type Point, placed, ring, type Spot, smooth } from './geometry.ts';
import type { Random } from './random.ts';

export interface SauceLook {
  colour: string;
  /** Thin sauces are clear, and the food shines through. */
  clear?: boolean;
  /** The colour of herbs, seeds or flakes in it. */
  flecks?: string;
  /** The ingredient that it tastes of. It is drawn beside the pot, since many sauces have the same colour. */
  taste?: string;
}

export const dressings: Readonly<Record<string, SauceLook>> = {
  'lemon-olive-oil': { colour: '#e3c23a', clear: true, taste: 'lemon' },
  'aged-balsamic': { colour: '#4a1f17', clear: true },
  'anchovy-parmesan': { colour: '#f3e7c4', flecks: '#6d5a38', taste: 'shaved-parmesan' },
  'buttermilk-chive': { colour: '#fbf6e6', flecks: '#5f9638', taste: 'scallions' },
  'miso-ginger': { colour: '#cf9240', flecks: '#fff0c0', taste: 'toasted-sesame' },
  'lemon-tahini': { colour: '#efdcb0', taste: 'lemon' },
  'herb-avocado': { colour: '#a5c25a', flecks: '#4f7f2a', taste: 'avocado' },
  'basil-pesto': { colour: '#7a9a34', flecks: '#3c6a1e', taste: 'basil' },
  'peanut-lime': { colour: '#c98a48', flecks: '#f3d8a4', taste: 'roasted-peanuts' },
  'honey-mustard': { colour: '#e8ac2e', flecks: '#8a5a14' },
  'smoked-pepper': { colour: '#d8592a', flecks: '#8f2c10', taste: 'roasted-peppers' },
  'yogurt-dill': { colour: '#fbfaf2', flecks: '#6a9a45', taste: 'dill' },
  'chili-crisp': { colour: '#a52410', flecks: '#f0a040', taste: 'crisp-onions' },
  'fermented-hot-sauce': { colour: '#d93616' },
};

/**
 * A thread of sauce from a spoon that swings to and fro: thick where the spoon turns, thin where it hurries, and torn
 * here and there.
 */
export function drizzle(canvas: Canvas, rng: Random, spot: Spot, look: SauceLook): void {
  const tilt = rng.between(0.45, 1);
  const bends = 9;
  const turns = Array.from({ length: bends }, (_, i): Point => {
    // Spreads the turns over 1.7 radii from top to bottom, with some jitter. For a radius of 320
    // they run from about -272 to 272 in steps of 68.
    const v = ((i + rng.spread(0.32)) / (bends - 1) - 0.5) * 1.7 * spot.r;
    // Half the width of the circle at height v, shortened at random, which keeps the turns inside
    // the spot. At v = 272 and a radius of 320 that is at most about 169. The Math.max stops a
    // height outside the circle from giving NaN.
    const reach = Math.sqrt(Math.max(0, spot.r ** 2 - v ** 2)) * rng.between(0.45, 1);
    return [(i % 2 ? 1 : -1) * reach, v];
  });
  const stretch = 12;
  const steps = (bends - 1) * stretch;
  const middle: Point[] = [];
  const widths: number[] = [];
  const torn = turns.map(() => rng.chance(0.45));
  const sways = turns.map(() => rng.spread(16));
  for (let i = 0; i <= steps; i++) {
    // The last step, 96, would open a ninth leg that has no end point. The limit keeps it in the
    // eighth, where t becomes exactly 1.
    const leg = Math.min(bends - 2, Math.floor(i / stretch));
    const t = i / stretch - leg;
    const [from, to] = [turns[leg] ?? [0, 0], turns[leg + 1] ?? [0, 0]];
    // The spoon is slow at both ends of its way, where more sauce falls.
    const ease = (1 - Math.cos(t * Math.PI)) / 2;
    // Sideways movement is eased while the way down is even, which rounds the turns. The sway is
    // zero at t = 0 and t = 1, so neighbouring legs still meet.
    middle.push([
      from[0] + (to[0] - from[0]) * ease,
      from[1] + (to[1] - from[1]) * t + Math.sin(t * Math.PI) * (sways[leg] ?? 0),
    ]);
    // Is 1 at a turn and 0 halfway between two. A whole leg thins to 0.45 there; a torn one
    // reaches zero for the middle third, from t = 1/3 to 2/3, which makes the gap.
    const gathered = Math.abs(t - 0.5) * 2;
    const thread = torn[leg] ? Math.max(0, gathered * 1.5 - 0.5) : 0.45 + gathered * 0.55;
    // Tapers the first and last six steps to a point, since i / 6 and its mirror start from zero.
    widths.push(5.6 * thread * Math.min(1, i / 6, (steps - i) / 6) * rng.vary(0.16));
  }
  const line = placed(middle, spot.x, spot.y, tilt);
  // Moves the middle line to one side, at right angles to the direction between its two
  // neighbours. At the ends the point stands in for its missing neighbour, and the fallback length
  // of 1 avoids a division by zero where points coincide.
  const edge = (side: number, share: number) =>
    line.map(([x, y], i): Point => {
      const [ax, ay] = line[Math.max(0, i - 1)] ?? [x, y];
      const [bx, by] = line[Math.min(steps, i + 1)] ?? [x, y];
      const length = Math.hypot(bx - ax, by - ay) || 1;
      const half = (widths[i] ?? 0) * side * share;
      return [x - ((by - ay) / length) * half, y + ((bx - ax) / length) * half];
    });
  // Goes down one side and back up the other, so the points form a single closed outline.
  const ribbon = (share: number) => smooth([...edge(1, share), ...edge(-1, share).toReversed()]);
  const body = ribbon(1);
  canvas.shadow(body, 4, 0.24);
  canvas.fill(body, deeper(look.colour, 0.12), look.clear ? 0.62 : 0.96);
  const shift = (path: string, dx: number, dy: number, colour: string, opacity: number) =>
    canvas.add(`<path d="${path}" fill="${colour}" fill-opacity="${opacity}" transform="translate(${dx} ${dy})"/>`);
  // Narrower ribbons, moved slightly up and to the left, leave a darker edge at the lower right
  // and so make the thread look round.
  shift(ribbon(0.72), -0.6, -0.9, lighter(look.colour, 0.12), look.clear ? 0.5 : 1);
  shift(ribbon(0.2), -1.4, -2, lighter(look.colour, 0.9), 0.6);
}

/** A small pot of sauce beside the food. */
export function ramekin(canvas: Canvas, rng: Random, { x, y, r }: Spot, look: SauceLook): void {
  const circle = (radius: number, fill: string, dy = 0) => canvas.oval(x, y + dy, radius, fill);
  canvas.seat(x, y, r * 0.96, 0.5);
  // From the outside in, each circle covers the middle of the last, leaving rings of wall and rim.
  // The sauce comes last, a touch lower than the pot.
  circle(r, canvas.lit('#ffffff', '#eee8da', '#c9bfa9'));
  circle(r * 0.965, canvas.lit('#ffffff', '#faf6ec', '#e5ddcb'));
  circle(r * 0.87, canvas.lit('#b5aa92', '#d8cfba', '#fbf7ee'));
  circle(r * 0.83, canvas.lit(deeper(look.colour, 0.3), look.colour, lighter(look.colour, 0.22)), r * 0.015);
  // A spiral inwards: nine points whose distance from the centre falls from 0.62 to 0.18 of the
  // radius.
  const swirl: Point[] = Array.from({ length: 9 }, (_, i) => {
    const turn = 2.4 + i * 0.62;
    return [x + Math.cos(turn) * r * (0.62 - i * 0.055), y + Math.sin(turn) * r * (0.62 - i * 0.055)];
  });
  canvas.line(smooth(swirl, false), deeper(look.colour, 0.25), r * 0.07, 0.35, [2, 3]);
  canvas.line(smooth(swirl, false), lighter(look.colour, 0.45), r * 0.05, 0.5);
  if (look.flecks) {
    let path = '';
    for (let i = 0; i < 46; i++) {
      // The square root spreads the flecks evenly over the surface; without it they would crowd in
      // the middle. A draw of 0.25 lands at half the reach, 0.38 r. The limit of 0.76 keeps their
      // centres within the sauce, which ends at 0.83.
      const [turn, reach] = [rng.turn(), r * 0.76 * Math.sqrt(rng.next())];
      const [dx, dy] = [rng.spread(r * 0.03), rng.spread(r * 0.03)];
      path += dash(x + Math.cos(turn) * reach, y + Math.sin(turn) * reach, dx, dy);
    }
    canvas.line(path, look.flecks, r * 0.032, 0.9);
  }
  const glint = smooth(placed(ring(rng, r * 0.2, r * 0.055, 0.08, 7), x - r * 0.4, y - r * 0.42, -0.8));
  canvas.fill(glint, '#ffffff', 0.75);
}
