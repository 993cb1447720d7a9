import type { ServerResponse } from 'node:http';

import { products } from '../kitchen/products.ts';
import { Canvas } from '../pictures/canvas.ts';
import { drawingOf } from '../pictures/drawings.ts';
import { drawPicture } from '../pictures/index.ts';
import { paint } from '../pictures/paint.ts';
import { Random } from '../pictures/random.ts';

/** Where an ingredient of the dish floats, and how large it looks. */
type Piece = readonly [ingredient: number, x: number, y: number, zoom: number];

interface Composition {
  width: number;
  height: number;
  dish: { x: number; y: number; size: number };
  pieces: readonly Piece[];
}

/**
 * The tall one leaves room for texts above the dish, the banner on its left. The wide one may be cut off on both sides.
 */
const compositions = {
  tall: {
    width: 1000,
    height: 2225,
    dish: { x: 640, y: 1650, size: 1500 },
    pieces: [
      [2, 835, 870, 2.3],
      [0, 950, 735, 2.8],
      [1, 745, 925, 2.2],
      [1, 80, 985, 2.2],
    ],
  },
  wide: {
    width: 1920,
    height: 1080,
    dish: { x: 1060, y: 556, size: 1060 },
    pieces: [
      [2, 632, 258, 1.7],
      [0, 700, 130, 2.2],
      [1, 620, 905, 1.9],
      [2, 1500, 190, 2],
      [0, 1490, 880, 2.4],
    ],
  },
  banner: {
    width: 1920,
    height: 900,
    dish: { x: 1500, y: 450, size: 1040 },
    pieces: [
      [0, 960, 90, 1.9],
      [1, 1000, 790, 1.7],
      [2, 840, 845, 1.4],
    ],
  },
} as const satisfies Record<string, Composition>;

/** Ingredients that look good alone. A single shred looks lost, and a slice of tomato looks like an eye. */
const soloists: ReadonlySet<string> = new Set([
  'apple',
  'basil',
  'cucumber',
  'edamame',
  'mint',
  'orange-segments',
  'pomegranate',
  'radish',
  'sliced-almonds',
  'strawberries',
  'sunflower-seeds',
]);

/** Draws the dish, with some of its ingredients floating around. The app has its own background. */
function drawHero(slug: string, shape: keyof typeof compositions): string | undefined {
  const product = products.find((each) => each.slug === slug);
  if (!product) return undefined;
  const { width, height, dish, pieces } = compositions[shape];
  const canvas = new Canvas(`hero-${slug}`);
  const rng = new Random(slug);

  canvas.oval(dish.x + 40, dish.y + 70, dish.size * 0.56, canvas.haze('#001a14', 0.75, 0.6));
  const corner = `${dish.x - dish.size / 2} ${dish.y - dish.size / 2}`;
  canvas.add(`<g transform="translate(${corner}) scale(${dish.size / 1000})">${drawPicture('product', slug)}</g>`);

  const loose = product.ingredients.filter((each) => soloists.has(each));
  for (const [index, x, y, zoom] of pieces) {
    const draw = drawingOf(loose[index % loose.length] ?? '');
    canvas.add(`<g transform="translate(${x} ${y}) scale(${zoom})">`);
    canvas.oval(10, 18, 48, canvas.haze('#001a14', 0.5));
    draw?.(canvas, rng, { x: 0, y: 0, r: 18, angle: rng.turn() });
    canvas.add('</g>');
  }
  return canvas.toSvg(width, height);
}

const bowls = [
  ['herb-avocado', 960, 560, 500],
  ['yogurt-dill', 615, 270, 370],
  ['honey-mustard', 1290, 235, 420],
  ['aged-balsamic', 640, 850, 390],
  ['miso-ginger', 1335, 845, 460],
] as const;

/** Bowls of dressing from above, near enough to the middle to be seen however the sides are cut off. */
function drawDressings(): string {
  const { width, height } = compositions.wide;
  const canvas = new Canvas('dressings');
  for (const [slug, x, y, size] of bowls) {
    const corner = `${x - size / 2} ${y - size / 2}`;
    // The picture's shadow reaches beyond its edge, so it must not be clipped.
    const picture = drawPicture('ingredient', slug)?.replace('<svg', '<svg overflow="visible"');
    canvas.add(`<g transform="translate(${corner}) scale(${size / 1000})">${picture}</g>`);
  }
  return canvas.toSvg(width, height);
}

/** Only a few widths are painted, so that a caller can't fill the disk by asking for each one. */
const widths = { tall: [383, 766, 1149], wide: [960, 1920], banner: [960, 1920] } as const;

const checkIfShape = (text: string | undefined): text is keyof typeof widths => text !== undefined && text in widths;

/**
 * Answers `/content/pictures/<tall|wide|banner>/<dish>.webp?w=766` and `/content/pictures/wide/dressings.webp` with the
 * next larger width. Returns whether the picture exists.
 */
export async function answerHeroPicture(url: URL, response: ServerResponse): Promise<boolean> {
  const [, shape, dish = ''] = /^\/content\/pictures\/([a-z]+)\/([a-z0-9-]+)\.webp$/.exec(url.pathname) ?? [];
  if (!checkIfShape(shape)) return false;
  const drawing = shape === 'wide' && dish === 'dressings' ? drawDressings() : drawHero(dish, shape);
  if (!drawing) return false;

  const wanted = Number(url.searchParams.get('w'));
  const width = widths[shape].find((each) => each >= wanted) ?? Math.max(...widths[shape]);
  const height = Math.round((width * compositions[shape].height) / compositions[shape].width);
  const picture = await paint(drawing, width, height);
  response.writeHead(200, { 'content-type': 'image/webp', 'cache-control': 'public, max-age=604800' }).end(picture);
  return true;
}
