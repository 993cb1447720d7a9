/*
 * Builds a 1600 by 900 street scene as SVG from a slug alone. The slug seeds the random source,
 * and colours, positions and optional extras are drawn from it in a fixed order, so an added or
 * moved draw changes the scenes of existing slugs. Painting runs from back to front: sky,
 * neighbours and pavement, then the building and its fittings, then tree, plants and tables, and
 * last the haze. Positions are worked out once in drawRestaurant and handed to the helpers, which
 * keeps window, awning, door and sign aligned.
 */
import { Canvas } from './canvas.ts';
import { deeper, lighter, mix } from './colour.ts';
import { short } from './geometry.ts';
import { Random } from './random.ts';
import { box, type Daylight, daylights, neighbours, pavement, potted, sky, tree } from './street.ts';

const awnings = ['#2f6b4f', '#c2502e', '#d99a2b', '#3f6f8a', '#8a3f52', '#6d8a3a'];
const walls = ['#f3e6cf', '#e6d2b8', '#dfe3d2', '#e9d8cf', '#cfdcd6', '#b5694a'];
const wood = ['#7a5236', '#3f5a4c', '#2f4a57', '#8f4a33'];

/** Draws a striped awning with a scalloped hem, and its shadow on the wall. */
function awning(canvas: Canvas, x: number, y: number, width: number, colour: string): void {
  // A width of 768 gives 13 stripes of about 59. An odd number puts the coloured cloth at both
  // ends. The width must be at least 29, or the count rounds to zero and the step becomes
  // infinite.
  const stripes = Math.round(width / 58);
  const step = width / stripes;
  // The shadow goes first and ends at y + 138, while the scallops end at y + 128, so a strip of it
  // shows beneath the hem.
  canvas.fill(`M${x + 6} ${y + 96}h${width + 10}v42h${-width - 10}z`, '#2a1606', 0.2);
  for (let i = 0; i < stripes; i++) {
    const cloth = i % 2 ? '#fbf3e2' : colour;
    // The top edge is inset by 22 on both sides, so a stripe widens on its way down, from about
    // 55.7 to 59.1 at a width of 768, as if the cloth sloped towards the viewer.
    const [top, bottom] = [x + 22 + (i * (width - 44)) / stripes, x + i * step];
    const narrow = (width - 44) / stripes;
    const path =
      `M${short(top)} ${y}h${short(narrow)}L${short(bottom + step)} ${y + 92}v14` +
      `a${short(step / 2)} 22 0 0 1 ${short(-step)} 0v-14z`;
    canvas.fill(path, canvas.lit(lighter(cloth, 0.3), cloth, deeper(cloth, 0.2)));
  }
  canvas.line(`M${x} ${y + 93}h${width}`, '#2a1606', 3, 0.16);
  box(canvas, x + 16, y - 8, width - 32, 12, deeper(colour, 0.3), 4);
}

/** Draws a window with a view of lamps, a counter with bowls, and shelves with jars. */
function showWindow(
  canvas: Canvas,
  rng: Random,
  x: number,
  y: number,
  w: number,
  h: number,
  frame: string,
  light: Daylight,
): void {
  box(canvas, x - 14, y - 14, w + 28, h + 28, canvas.lit(lighter(frame, 0.25), frame, deeper(frame, 0.25)), 5);
  // The lamps value shifts the interior from brown to amber: the upper colour holds 0.2 of the
  // warm tone at 0 and 0.65 at 1.
  box(
    canvas,
    x,
    y,
    w,
    h,
    canvas.lit(mix('#6d5a46', '#ffd890', 0.2 + light.lamps * 0.45), mix('#4a3a2c', '#f0b060', light.lamps * 0.45)),
  );
  for (let shelf = 0; shelf < 2; shelf++) {
    const sy = y + h * (0.34 + shelf * 0.2);
    // Jars are 18 wide and start 24 to 40 apart, so they don't touch. The number of random draws
    // depends on w, so another window width also changes what is drawn after it.
    for (let jx = x + 18; jx < x + w - 24; jx += rng.between(24, 40)) {
      const size = rng.between(16, 32);
      const jar = rng.pick(['#7f9a4a', '#d9853a', '#e3c27a', '#a33c3a', '#c9d6c0', '#5d7f5a']);
      box(canvas, jx, sy - size, 18, size, canvas.lit(lighter(jar, 0.3), jar), 4);
    }
    box(canvas, x + 8, sy, w - 16, 7, '#a87a4c', 2);
  }
  // The counter starts at 0.74 of the height and fills the remaining 0.26. Bowls reach one unit
  // below its top edge, so it is painted after them to hide their undersides.
  const counter = y + h * 0.74;
  for (let bx = x + 44; bx < x + w - 30; bx += 78) {
    const food = rng.pick(['#7fb23f', '#f08a2c', '#d8281a', '#a5c25a', '#e3c384']);
    canvas.oval(bx, counter - 21, 27, canvas.round(lighter(food, 0.3), food, deeper(food, 0.2)), 12);
    canvas.fill(`M${short(bx - 30)} ${short(counter - 21)}h60a30 22 0 0 1 -60 0z`, canvas.lit('#fffaf0', '#d9cfba'));
  }
  box(canvas, x, counter, w, h * 0.26, canvas.lit('#c99a66', '#9a6a3e'));
  // At least two lamps, each in the middle of an equal share: a width of 700 gives four, at 87.5,
  // 262.5, 437.5 and 612.5 from the left.
  const lamps = Math.max(2, Math.round(w / 170));
  for (let i = 0; i < lamps; i++) {
    const lx = x + ((i + 0.5) / lamps) * w;
    canvas.line(`M${short(lx)} ${y}v34`, '#2a1c12', 3);
    canvas.oval(lx, y + 62, 120, canvas.haze('#ffe3a0', 0.35 + light.lamps * 0.5));
    canvas.fill(`M${short(lx - 24)} ${y + 58}a24 24 0 0 1 48 0z`, canvas.lit('#f3c25a', '#b9792a'));
    canvas.oval(lx, y + 60, 8, '#fff6d8');
  }
  // The street mirrors in the glass.
  canvas.fill(`M${x} ${y}h${short(w * 0.3)}L${short(x + w * 0.1)} ${y + h}H${x}z`, '#ffffff', 0.12);
  canvas.fill(
    `M${short(x + w * 0.42)} ${y}h${short(w * 0.1)}L${short(x + w * 0.32)} ${y + h}h${short(-w * 0.1)}z`,
    '#ffffff',
    0.1,
  );
  // Bars divide the pane into equal parts: 700 gives four parts and so three bars. A pane narrower
  // than 285 gets none. They come last, as they stand in front of the view and the reflections.
  for (let i = 1; i < Math.round(w / 190); i++) box(canvas, x + (i * w) / Math.round(w / 190) - 4, y, 8, h, frame);
}

/**
 * The position is the top left corner of the 140 by 340 leaf. The frame juts out by 12 at the top
 * and sides but ends level with the leaf at the foot, where the door meets the ground.
 */
function door(canvas: Canvas, x: number, y: number, frame: string, light: Daylight): void {
  box(canvas, x - 12, y - 12, 164, 352, canvas.lit(lighter(frame, 0.25), deeper(frame, 0.2)), 5);
  box(canvas, x, y, 140, 340, canvas.lit(lighter(frame, 0.12), frame));
  box(
    canvas,
    x + 18,
    y + 20,
    104,
    220,
    canvas.lit(mix('#8fa3a0', '#ffd890', 0.3 + light.lamps * 0.6), mix('#5d6a64', '#f0b060', light.lamps * 0.6)),
    4,
  );
  canvas.fill(`M${x + 18} ${y + 20}h50l-34 220h-16z`, '#ffffff', 0.16);
  box(canvas, x + 18, y + 258, 104, 62, deeper(frame, 0.14), 4);
  box(canvas, x + 124, y + 150, 8, 56, canvas.lit('#fbe3a0', '#b98a3a'), 4);
}

/** Draws the sign, which has no words: a bowl with a leaf. */
function sign(canvas: Canvas, x: number, y: number, colour: string): void {
  canvas.oval(x + 5, y + 8, 58, canvas.haze('#2a1606', 0.5, 0.7));
  canvas.oval(x, y, 50, canvas.lit('#fffaf0', '#f3e8d2'));
  canvas.fill(`M${x - 30} ${y + 4}h60a30 27 0 0 1 -60 0z`, canvas.lit(lighter(colour, 0.15), deeper(colour, 0.15)));
  canvas.fill(`M${x - 2} ${y}c-24 -12 -14 -34 14 -36c2 20 -2 32 -14 36z`, '#6fa83e');
}

/**
 * Only x can be chosen, as the heights are fixed to suit the pavement. With its chairs a table
 * reaches about 117 to either side, so two of them need some 234 between their centres.
 */
function table(canvas: Canvas, x: number, colour: string): void {
  canvas.oval(x + 8, 822, 112, canvas.haze('#2a1606', 0.55), 13);
  canvas.line(`M${x} 726V816M${x - 26} 820L${x} 806L${x + 26} 820`, '#3f3a34', 7);
  // The sign of side mirrors the chair, which puts both backs on the outside, facing the table.
  for (const side of [-1, 1]) {
    const seat = x + side * 84;
    canvas.line(`M${seat - 22} 770l-4 50M${seat + 22} 770l4 50M${seat + side * 24} 770l${side * 6} -80`, '#3f3a34', 6);
    box(canvas, seat - 28, 762, 56, 11, canvas.lit(lighter(colour, 0.3), deeper(colour, 0.15)), 5);
    box(canvas, seat + side * 28 - 5, 686, 10, 46, canvas.lit(lighter(colour, 0.3), deeper(colour, 0.15)), 4);
  }
  box(canvas, x - 56, 718, 112, 12, canvas.lit('#e0b47c', '#a87644'), 6);
  canvas.fill(`M${x - 24} 702h44a22 17 0 0 1 -44 0z`, canvas.lit('#ffffff', '#d9cfba'));
  canvas.oval(x - 2, 702, 20, '#7fb23f', 7);
}

/** Draws a storefront. Awning, wall, plants and time of day differ from town to town. */
export function drawRestaurant(slug: string): string {
  const canvas = new Canvas(slug);
  const rng = new Random(slug);
  const light = rng.pick(daylights);
  // The wall takes on the colour of the air in proportion to the haze; awning and frame keep their
  // own. The three picks run from left to right, so their order here matters to the seed.
  const [cloth, wall, frame] = [rng.pick(awnings), mix(rng.pick(walls), light.air, light.haze * 0.7), rng.pick(wood)];
  sky(canvas, rng, light);
  neighbours(canvas, rng, light);
  pavement(canvas, light);

  // With left between 230 and 330, a width of 1040 leaves the same range free on the right for
  // tree and plants.
  const [left, width, top] = [rng.between(230, 330), 1040, 150];
  const right = left + width;
  box(canvas, left + 14, top + 10, width + 12, 600, '#2a1606', 0, ' fill-opacity=".18"');
  box(canvas, left, top, width, 604, canvas.lit(lighter(wall, 0.4), wall, deeper(wall, 0.12)));
  let bricks = '';
  // Heights snap to 32 courses, 18 apart, so the scattered dashes read as brickwork. Those low on
  // the wall are covered by the base strip painted after them.
  for (let i = 0; i < 70; i++)
    bricks += `M${short(rng.between(left + 10, right - 60))} ${short(top + 30 + Math.floor(rng.next() * 32) * 18)}h42`;
  canvas.line(bricks, deeper(wall, 0.2), 9, 0.16);
  box(canvas, left - 16, top - 22, width + 32, 30, canvas.lit(lighter(wall, 0.6), deeper(wall, 0.14)), 5);
  box(canvas, left, 716, width, 38, deeper(wall, 0.3));

  // Either order leaves 70 between door and window: 210 to 280 from the left edge, or 760 to 830.
  const doorFirst = rng.chance(0.5);
  const doorX = doorFirst ? left + 70 : right - 210;
  const windowX = doorFirst ? left + 280 : left + 60;
  showWindow(canvas, rng, windowX, 372, 700, 322, frame, light);
  door(canvas, doorX, 410, frame, light);
  // Overhangs the 700 wide window by 34 on both sides, and must follow it because the hem hangs
  // over its upper edge.
  awning(canvas, windowX - 34, 272, 768, cloth);
  sign(canvas, doorX + 70, 306, cloth);

  const glaze = rng.pick(['#c9714a', '#8fa297', '#e3d6be', '#5d6f78']);
  tree(canvas, rng, rng.chance(0.5) ? 120 : 1490, light);
  potted(canvas, rng, doorX - 36, 790, 92, glaze);
  potted(canvas, rng, doorX + 178, 794, 104, glaze);
  table(canvas, windowX + 190, cloth);
  if (rng.chance(0.7)) table(canvas, windowX + 500, cloth);
  // The extra pot stands at the far end from the door, which already has one on either side.
  if (rng.chance(0.6)) potted(canvas, rng, doorFirst ? right + 30 : left - 30, 800, 130, glaze);
  // The veil covers the whole scene, so it has to follow everything it should dim. The glow before
  // the window comes after it, or the haze would dull the light too.
  if (light.haze > 0.1) {
    box(canvas, 0, 0, 1600, 900, light.air, 0, ` fill-opacity="${light.haze * 0.4}"`);
    canvas.oval(windowX + 350, 790, 470, canvas.haze('#ffd98a', light.lamps * 0.45), 90);
  }
  return canvas.toSvg(1600, 900);
}
