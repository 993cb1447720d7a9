/*
 * Turns a product or a single ingredient into an SVG picture seen from above. For a dish, the
 * recipe is sorted into groups, the vessel is drawn, and a fill function for that vessel works out
 * spots and hands them to the ingredient drawings. Later drawing covers earlier drawing, so the
 * order of calls decides what lies on top. One canvas and one random generator, both created from
 * the slug, are passed through every step, so moving a step also changes the random numbers that
 * later steps get.
 */
import type { ProductRecord } from '../kitchen/types.ts';
import { Canvas } from './canvas.ts';
import { drawingOf, recordOf, sauceOf } from './drawings.ts';
import { drizzle, ramekin } from './dressings.ts';
import type { Spot } from './geometry.ts';
import { Random } from './random.ts';
import { board, bowl, plate, pot } from './shapes/vessel.ts';

/** Ingredients that are strewn over the whole dish, on top of everything. */
const strewn: ReadonlySet<string> = new Set([
  'basil',
  'cilantro',
  'crisp-onions',
  'dill',
  'dried-cranberries',
  'jalapeno',
  'maple-walnuts',
  'mint',
  'pomegranate',
  'pumpkin-seeds',
  'roasted-peanuts',
  'scallions',
  'shaved-parmesan',
  'sliced-almonds',
  'sunflower-seeds',
  'toasted-sesame',
]);

const crumbled = new Set(['blue-cheese', 'feta', 'goat-cheese']);

/**
 * Holds slugs in recipe order, repeats included. The order counts: the first base fills the whole
 * bowl, and the first section is the one that can get the main place.
 */
interface Parts {
  bases: string[];
  sections: string[];
  strewn: string[];
  sauces: string[];
  breads: string[];
}

/** Sorts a recipe's ingredients by where they lie on the plate. */
function sort(recipe: readonly string[]): Parts {
  const parts: Parts = { bases: [], sections: [], strewn: [], sauces: [], breads: [] };
  for (const slug of recipe) {
    const record = recordOf(slug);
    // An ingredient without a record is left out, and the rest of the dish is drawn as usual.
    if (!record) continue;
    // The first match wins, so kind comes before the bread flag and that before the strewn set. A
    // premium that is also in the strewn set is therefore strewn and gets no section.
    if (record.kind === 'BASE') parts.bases.push(slug);
    else if (record.kind === 'DRESSING') parts.sauces.push(slug);
    else if (record.isBread) parts.breads.push(slug);
    else if (strewn.has(slug)) parts.strewn.push(slug);
    else parts.sections.push(slug);
  }
  return parts;
}

const isHero = (slug: string) => recordOf(slug)?.kind === 'PREMIUM';

/** How much room an ingredient gets. Those that guests pay for get more; crumbled cheese needs less. */
function weigh(slug: string, first: boolean): number {
  // Tested before the premium check, so a crumbled cheese gets 0.8 even if it is a premium and
  // comes first.
  if (crumbled.has(slug)) return 0.8;
  if (!isHero(slug)) return 1;
  return first ? 1.8 : 1.25;
}

/** Divides a circle among the ingredients. The main one lies almost in the middle, over the edges of the others. */
function around(rng: Random, slugs: readonly string[], reach: number): { slug: string; spot: Spot }[] {
  const weights = slugs.map((slug) => weigh(slug, slug === slugs[0]));
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  let angle = rng.between(-2.9, -2.2);
  return slugs.map((slug, i) => {
    const weight = weights[i] ?? 1;
    // Turns a weight into a slice of the circle in radians. Weights of 1.8, 1 and 1 add up to 3.8
    // and give slices of about 2.98, 1.65 and 1.65, which together make the full turn.
    const share = (weight / total) * Math.PI * 2;
    const middle = angle + share / 2;
    angle += share;
    // Of the weights that weigh returns, just the 1.8 of a leading premium passes this. Other
    // premiums, at 1.25, are placed like ordinary sections.
    const hero = weight > 1.5;
    const distance = reach * (hero ? 0.38 : 0.57);
    // The smaller of a fixed size and what the slice has room for. With a reach of 400, three
    // equal slices give 168, but eight give about 116, because 0.76 * sin(0.39) is below 0.42. The
    // cap of 2.4 keeps the sine from falling again: a lone ingredient owns the full turn, and
    // sin(π) would shrink it to nothing.
    const r = reach * Math.min(hero ? 0.52 : slugs.length < 3 ? 0.46 : 0.42, 0.76 * Math.sin(Math.min(share, 2.4) / 2));
    const [x, y] = [500 + Math.cos(middle) * distance, 500 + Math.sin(middle) * distance];
    // The angle is the direction from the centre plus a quarter turn, so the ingredient lies
    // across its slice. The plate subtracts the quarter turn again to place sauce pots.
    return { slug, spot: { x, y, r, angle: middle + Math.PI / 2 } };
  });
}

/** Finds the direction in which a second base is most visible. */
function freeSide(spots: readonly Spot[]): number {
  // Measures from a point 240 away from the centre to the nearest edge of a spot; inside a spot
  // the result is negative. Without spots every side gives Infinity, none beats another, and the
  // first side, angle 0, is kept.
  const room = (angle: number) => {
    const [x, y] = [500 + Math.cos(angle) * 240, 500 + Math.sin(angle) * 240];
    return Math.min(...spots.map((spot) => Math.hypot(spot.x - x, spot.y - y) - spot.r));
  };
  const sides = Array.from({ length: 16 }, (_, i) => (i / 8) * Math.PI);
  return sides.reduce((best, side) => (room(side) > room(best) ? side : best));
}

function lay(canvas: Canvas, rng: Random, slug: string, spot: Spot): void {
  drawingOf(slug)?.(canvas, rng, spot);
}

function fillBowl(canvas: Canvas, rng: Random, parts: Parts): void {
  const [first, ...others] = parts.bases;
  const sections = around(rng, parts.sections, 400);
  const covered = sections.map(({ spot }) => spot);
  // The first base goes under everything at full size. It also gets the spots of the sections, so
  // that its drawing can know what will be covered.
  if (first) lay(canvas, rng, first, { x: 500, y: 500, r: 408, angle: 0, covered });
  for (const slug of others) {
    const side = freeSide(sections.map(({ spot }) => spot));
    const [x, y] = [500 + Math.cos(side) * 165, 500 + Math.sin(side) * 165];
    lay(canvas, rng, slug, { x, y, r: 232, angle: side, covered });
  }
  // Runs backwards so that the first section, which may be the main one, is painted last and
  // overlaps its neighbours.
  for (const { slug, spot } of sections.toReversed()) {
    canvas.seat(spot.x, spot.y, spot.r * 0.84, 0.36);
    lay(canvas, rng, slug, spot);
    if (!isHero(slug)) canvas.modelled(spot, 0.12);
  }
  canvas.modelled({ x: 500, y: 500, r: 400, angle: 0 }, 0.07);
  const top = { x: 500, y: 500, r: 320, angle: 0 };
  // Sauce follows the sections and strewn toppings follow the sauce; swapping the two loops would
  // bury the seeds and herbs under the threads.
  for (const slug of parts.sauces) drizzle(canvas, rng, top, sauceOf(slug));
  for (const slug of parts.strewn) lay(canvas, rng, slug, { ...top, loose: true });
}

function fillPlate(canvas: Canvas, rng: Random, parts: Parts): void {
  const served = [...parts.sections, ...parts.breads, ...parts.bases, ...parts.sauces];
  const heroes = served.filter(isHero);
  // Premiums move to the front because around gives the large middle place to the first slug
  // alone.
  const sections = [...heroes, ...served.filter((slug) => !isHero(slug))];
  if (sections.length === 1) {
    for (const slug of sections) lay(canvas, rng, slug, { x: 500, y: 500, r: 270, angle: 0 });
    return;
  }
  const places = around(rng, sections, 350).toReversed();
  // Two passes over the same places: food first, sauce pots second, so that no neighbour is
  // painted over a pot.
  for (const { slug, spot } of places) {
    if (recordOf(slug)?.kind === 'DRESSING') continue;
    if (!isHero(slug)) canvas.seat(spot.x, spot.y, spot.r * 0.84, 0.24);
    lay(canvas, rng, slug, spot);
  }
  for (const { slug, spot } of places) {
    if (recordOf(slug)?.kind !== 'DRESSING') continue;
    // Undoes the quarter turn that around added, which leaves the direction from the centre. The
    // pot stands 262 out with a radius of 82, so it ends at 344, just within the reach of 350.
    const outwards = spot.angle - Math.PI / 2;
    const [x, y] = [500 + Math.cos(outwards) * 262, 500 + Math.sin(outwards) * 262];
    ramekin(canvas, rng, { ...spot, x, y, r: 82 }, sauceOf(slug));
  }
  for (const slug of parts.strewn) lay(canvas, rng, slug, { x: 500, y: 500, r: 230, angle: 0, loose: true });
}

/** Lays bread on a board. Later pieces lie on top, and a dip comes last, in its own pot. */
function fillBoard(canvas: Canvas, rng: Random, parts: Parts): void {
  const spots: Spot[] = [
    { x: 395, y: 355, r: 265, angle: -0.35 },
    { x: 585, y: 640, r: 270, angle: 0.15 },
    { x: 640, y: 330, r: 200, angle: 0 },
  ];
  // A bread listed twice takes two places, while a repeated dip is drawn once. Places are handed
  // out in this order, and whatever comes after the third is not drawn.
  const served = [...parts.breads, ...new Set(parts.sections)];
  served.forEach((slug, i) => {
    const spot = spots[i];
    if (!spot) return;
    if (!recordOf(slug)?.isBread) pot(canvas, spot);
    lay(canvas, rng, slug, spot);
  });
}

/** Fills a bowl with one ingredient. */
function fillSide(canvas: Canvas, rng: Random, parts: Parts): void {
  for (const slug of new Set(parts.sections)) lay(canvas, rng, slug, { x: 500, y: 500, r: 255, angle: 0 });
  const top = { x: 500, y: 500, r: 210, angle: 0 };
  for (const slug of parts.sauces) drizzle(canvas, rng, top, sauceOf(slug));
  for (const slug of parts.strewn) lay(canvas, rng, slug, { ...top, loose: true });
}

/** Seasonal dishes come in a bowl or on a plate; the slug of the latter says so. */
const isOnPlate = ({ category, customType, slug }: ProductRecord) =>
  category === 'plates' || customType === 'PLATE' || slug.endsWith('-plate');

/** Draws a dish from above, with the drawings of its ingredients. */
export function drawDish(product: ProductRecord): string {
  const canvas = new Canvas(product.slug);
  const rng = new Random(product.slug);
  const parts = sort(product.ingredients);
  // The plate test comes first, so a side that is marked as a plate is served on one. Bread leads
  // to a board for sides alone; elsewhere it does not change the vessel.
  if (isOnPlate(product)) {
    plate(canvas, '#efe9dc');
    canvas.zoomed(1.17, () => fillPlate(canvas, rng, parts));
  } else if (parts.breads.length && product.category === 'sides') {
    board(canvas);
    fillBoard(canvas, rng, parts);
  } else if (product.category === 'sides') {
    bowl(canvas, '#e9e2d2');
    canvas.zoomed(1.45, () => fillSide(canvas, rng, parts));
  } else {
    bowl(canvas, product.isSalad ? '#e9e2d2' : '#8fa297');
    fillBowl(canvas, rng, parts);
  }
  return canvas.toSvg(1000, 1000);
}

/** Their pieces are so large that they reach far beyond their place. */
const bulky = new Set(['crisp-tofu', 'orange-segments', 'roasted-broccoli', 'shaved-parmesan']);

/** Seeds and herbs are so small that they need a closer look. */
function closeUp(slug: string) {
  // Must come before the strewn test: shaved parmesan is in both sets and would otherwise get the
  // zoom of 3 meant for seeds.
  if (bulky.has(slug)) return { zoom: 2.2, r: 150 };
  return strewn.has(slug) ? { zoom: 3, r: 118 } : { zoom: 2.2, r: 172 };
}

function drawPot(canvas: Canvas, rng: Random, slug: string): void {
  // Splits off the taste, since the pot needs just the look. With a taste to show, the pot moves
  // up and to the left by 12 to make room for it at the lower right, where it is painted over the
  // pot.
  const { taste, ...look } = sauceOf(slug);
  const middle = taste ? 488 : 500;
  canvas.zoomed(2.65, () => ramekin(canvas, rng, { x: middle, y: middle, r: 155, angle: 0 }, look));
  if (taste) canvas.zoomed(2.3, () => drawingOf(taste)?.(canvas, rng, { x: 606, y: 600, r: 54, angle: -0.5 }));
}

/** Draws one ingredient alone. */
export function drawIngredient(slug: string): string | undefined {
  const record = recordOf(slug);
  if (!record) return undefined;
  const canvas = new Canvas(slug);
  const rng = new Random(slug);
  const { zoom, r } = closeUp(slug);
  if (record.kind === 'DRESSING') drawPot(canvas, rng, slug);
  else canvas.zoomed(zoom, () => lay(canvas, rng, slug, { x: 500, y: 500, r, angle: -0.5 }));
  return canvas.toSvg(1000, 1000);
}
