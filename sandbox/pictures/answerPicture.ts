/*
 * Serves WebP pictures by kind and slug. A path is checked against the known slugs, the wished
 * width is rounded up to one of a few sizes, and the painting is kept in memory as a promise. An
 * unknown picture throws a 404 before anything is written to the response.
 */
import type { ServerResponse } from 'node:http';

import { BadRequest } from '../http/readJson.ts';
import { ingredients } from '../kitchen/ingredients.ts';
import { products } from '../kitchen/products.ts';
import { restaurantRecords } from '../restaurants/restaurantRecords.ts';
import { giftCardDesigns } from './giftCards.ts';
import { drawPicture, type PictureKind } from './index.ts';
import { paint } from './paint.ts';

const slugsOf = (records: readonly { slug: string }[]) => new Set(records.map(({ slug }) => slug));

/**
 * The `Record` type demands a set for each `PictureKind`. The sets are built once, when the module
 * loads.
 */
const kinds: Readonly<Record<PictureKind, ReadonlySet<string>>> = {
  'gift-card': new Set(giftCardDesigns),
  product: slugsOf(products),
  ingredient: slugsOf(ingredients),
  restaurant: slugsOf(restaurantRecords),
};

/** Height divided by width, for pictures that aren't square. */
const shapes: Partial<Record<PictureKind, number>> = { 'gift-card': 4 / 3, restaurant: 9 / 16 };

/** Only a few widths are painted, so that a caller can't fill the disk by asking for each one. */
const widths = [160, 343, 500, 700, 1000, 1300, 1600] as const;
const usualWidth = 700;

/** Chooses the next larger width. Without a valid wish, it is the usual one. */
function readWidth(text: string | null): number {
  // A missing width becomes 0 and a text like 'abc' becomes NaN. The negated comparison catches
  // both, while `wanted <= 0` would let NaN through.
  const wanted = Number(text);
  if (!(wanted > 0)) return usualWidth;
  // 343 stays 343, 344 becomes 500, and anything above 1600 gets 1600.
  return widths.find((width) => width >= wanted) ?? 1600;
}

const finished = new Map<string, Promise<Buffer>>();

function pictureOf(kind: PictureKind, slug: string, width: number): Promise<Buffer> {
  const key = `${kind}/${slug}/${width}`;
  const known = finished.get(key);
  if (known) return known;
  const svg = drawPicture(kind, slug);
  if (!svg) throw notFound();
  // At a width of 700 a gift card is 933 high, a restaurant 394, and a product 700.
  const height = Math.round(width * (shapes[kind] ?? 1));
  const picture = paint(svg, width, height);
  // Stored before the painting is done, so that requests arriving meanwhile wait for the same one.
  finished.set(key, picture);
  // A failed painting is forgotten, so the next request tries again. The present caller still gets
  // the error through the returned promise.
  picture.catch(() => finished.delete(key));
  return picture;
}

const notFound = () => new BadRequest(404, 'There is no such picture.');

/** `/pictures/<product|ingredient|restaurant|gift-card>/<slug>.webp?w=343` */
export async function answerPicture(
  pathname: string,
  searchParams: URLSearchParams,
  response: ServerResponse,
): Promise<void> {
  // Without a match the array is empty, `kind` is undefined, and the next check answers with a
  // 404.
  const [, kind, slug = ''] =
    /^\/pictures\/(product|ingredient|restaurant|gift-card)\/([a-z0-9-]+)\.webp$/.exec(pathname) ?? [];
  if (!kind || !kinds[kind as PictureKind].has(slug)) throw notFound();
  const picture = await pictureOf(kind as PictureKind, slug, readWidth(searchParams.get('w')));
  response.writeHead(200, {
    'content-type': 'image/webp',
    'content-length': picture.length,
    'cache-control': 'public, max-age=604800',
  });
  response.end(picture);
}
