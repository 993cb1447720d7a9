/*
 * Answers lookups by ingredient slug: the record, the look of a sauce and the function that draws
 * it. The drawings of the separate food groups are merged into one table, and records from the
 * kitchen data decide which fallback applies when a slug has no entry there.
 */
import { ingredients } from '../kitchen/ingredients.ts';
import type { IngredientRecord } from '../kitchen/types.ts';
import { bases } from './bases.ts';
import { breads } from './breads.ts';
import { cheeses } from './cheeses.ts';
import type { Draw, Drawings } from './draw.ts';
import { dressings, ramekin } from './dressings.ts';
import { fruit } from './fruit.ts';
import { garnish } from './garnish.ts';
import { premiums } from './premiums.ts';
import { seafood } from './seafood.ts';
import { balls } from './shapes/ball.ts';
import { chunks } from './shapes/chunk.ts';
import { vegetables } from './vegetables.ts';

/**
 * If two groups share a slug, the one spread later wins.
 */
const own: Drawings = { ...bases, ...premiums, ...seafood, ...cheeses, ...vegetables, ...fruit, ...garnish, ...breads };

/** How a new ingredient looks until it has a drawing of its own. */
const byKind: Readonly<Record<Exclude<IngredientRecord['kind'], 'DRESSING'>, Draw | undefined>> = {
  BASE: bases['spring-mix'],
  PREMIUM: (canvas, rng, spot) =>
    chunks(canvas, rng, spot, { size: 44, colours: ['#d9a05a', '#cf9048'], edge: '#8f5420', shine: 0.3 }),
  TOPPING: (canvas, rng, spot) =>
    balls(canvas, rng, spot, { size: 22, colours: ['#9cbf52', '#e0a03c', '#d2603a'], gap: 36 }),
};

const records = new Map(ingredients.map((record) => [record.slug, record]));

/**
 * An unknown sauce gets a plain opaque look, without flecks or taste, so callers need no check.
 */
export const sauceOf = (slug: string) => dressings[slug] ?? { colour: '#e6cf96' };

/**
 * A slug without a record can still have a drawing, but has no kind to fall back on, so the result
 * may be undefined. Dressings become a pot of sauce before the table is asked; other kinds use
 * their own drawing first, then the one for their kind.
 */
export function drawingOf(slug: string): Draw | undefined {
  const kind = records.get(slug)?.kind;
  if (!kind) return own[slug];
  if (kind === 'DRESSING') return (canvas, rng, spot) => ramekin(canvas, rng, spot, sauceOf(slug));
  return own[slug] ?? byKind[kind];
}

export const recordOf = (slug: string): IngredientRecord | undefined => records.get(slug);
