import { recordOf } from './drawings.ts';
import type { Spot } from './geometry.ts';
import type { Random } from './random.ts';

/** Goes on top of everything, a little everywhere. */
export const strewn: ReadonlySet<string> = new Set([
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

export interface Parts {
  bases: string[];
  sections: string[];
  strewn: string[];
  sauces: string[];
  breads: string[];
}

/** Tells what the parts of a recipe do on the plate. */
export function sort(recipe: readonly string[]): Parts {
  const parts: Parts = { bases: [], sections: [], strewn: [], sauces: [], breads: [] };
  for (const slug of recipe) {
    const record = recordOf(slug);
    if (!record) continue;
    if (record.kind === 'BASE') parts.bases.push(slug);
    else if (record.kind === 'DRESSING') parts.sauces.push(slug);
    else if (record.isBread) parts.breads.push(slug);
    else if (strewn.has(slug)) parts.strewn.push(slug);
    else parts.sections.push(slug);
  }
  return parts;
}

export const isHero = (slug: string) => recordOf(slug)?.kind === 'PREMIUM';

/** How much room something gets: what guests pay for gets more, crumbled cheese needs less. */
function weigh(slug: string, first: boolean): number {
  if (crumbled.has(slug)) return 0.8;
  if (!isHero(slug)) return 1;
  return first ? 1.8 : 1.25;
}

/** Shares a circle among sections. The hero lies almost in the middle, over the edges of the others. */
export function around(rng: Random, slugs: readonly string[], reach: number): { slug: string; spot: Spot }[] {
  const weights = slugs.map((slug) => weigh(slug, slug === slugs[0]));
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  let angle = rng.between(-2.9, -2.2);
  return slugs.map((slug, i) => {
    const weight = weights[i] ?? 1;
    const share = (weight / total) * Math.PI * 2;
    const middle = angle + share / 2;
    angle += share;
    const hero = weight > 1.5;
    const distance = reach * (hero ? 0.38 : 0.57);
    const r = reach * Math.min(hero ? 0.52 : slugs.length < 3 ? 0.46 : 0.42, 0.76 * Math.sin(Math.min(share, 2.4) / 2));
    const [x, y] = [500 + Math.cos(middle) * distance, 500 + Math.sin(middle) * distance];
    return { slug, spot: { x, y, r, angle: middle + Math.PI / 2 } };
  });
}

/** The direction in which a second base shows best. */
export function freeSide(spots: readonly Spot[]): number {
  const room = (angle: number) => {
    const [x, y] = [500 + Math.cos(angle) * 240, 500 + Math.sin(angle) * 240];
    return Math.min(...spots.map((spot) => Math.hypot(spot.x - x, spot.y - y) - spot.r));
  };
  const sides = Array.from({ length: 16 }, (_, i) => (i / 8) * Math.PI);
  return sides.reduce((best, side) => (room(side) > room(best) ? side : best));
}
