import type { ServerResponse } from 'node:http';

import sharp from 'sharp';

import { products } from '../kitchen/products.ts';
import { drawPicture } from '../pictures/index.ts';
import { paint } from '../pictures/paint.ts';
import { packWebm } from './packWebm.ts';

const SIZE = 480;
const FRAMES_PER_SECOND = 12;
const FRAMES = 5 * FRAMES_PER_SECOND;

/** The size of the picture that the camera moves over, and of the part that it shows, in px. */
const GROUND = 1600;
const VIEW = 960;

/** The camera moves in a circle, so that the film's end leads to its beginning. */
function getCorner(frame: number) {
  const angle = (2 * Math.PI * frame) / FRAMES;
  const middle = (GROUND - VIEW) / 2;
  return { left: Math.round(middle + 120 * Math.cos(angle)), top: Math.round(middle + 80 * Math.sin(angle)) };
}

async function prepareCamera(slug: string): Promise<(frame: number, quality: number) => Promise<Buffer>> {
  const picture = await paint(drawPicture('product', slug) ?? '', GROUND, GROUND);
  const ground = await sharp(picture).flatten({ background: '#e8dcc6' }).raw().toBuffer({ resolveWithObject: true });
  const { width, height, channels } = ground.info;
  return (frame, quality) =>
    sharp(ground.data, { raw: { width, height, channels } })
      .extract({ ...getCorner(frame), width: VIEW, height: VIEW })
      .resize(SIZE, SIZE)
      .webp({ quality })
      .toBuffer();
}

async function shoot(slug: string): Promise<Buffer> {
  const takePicture = await prepareCamera(slug);
  const pictures = await Promise.all(Array.from({ length: FRAMES }, (_, frame) => takePicture(frame, 30)));
  return packWebm(pictures, { width: SIZE, height: SIZE, framesPerSecond: FRAMES_PER_SECOND });
}

const finished = new Map<string, Promise<Buffer>>();

function filmOf(slug: string): Promise<Buffer> {
  const film = finished.get(slug) ?? shoot(slug);
  finished.set(slug, film);
  film.catch(() => finished.delete(slug));
  return film;
}

/**
 * Answers `/content/films/<dish>.webm`, a close film of a dish, and `/content/films/<dish>.webp`, its first picture.
 * Returns whether the film exists.
 */
export async function answerFilm(url: URL, response: ServerResponse): Promise<boolean> {
  const [, slug, ending] = /^\/content\/films\/([a-z0-9-]+)\.(webm|webp)$/.exec(url.pathname) ?? [];
  if (!slug || !products.some((product) => product.slug === slug)) return false;
  const headers = { 'cache-control': 'public, max-age=604800', 'accept-ranges': 'bytes' };
  if (ending === 'webp') {
    const takePicture = await prepareCamera(slug);
    response.writeHead(200, { ...headers, 'content-type': 'image/webp' }).end(await takePicture(0, 70));
    return true;
  }
  const film = await filmOf(slug);
  // Players ask for parts of the film. Without such answers, they can't return to the beginning.
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(response.req.headers.range ?? '') ?? [];
  const start = Number(from ?? 0);
  const end = Math.min(Number(to || film.length - 1), film.length - 1);
  if (start > end) {
    response.writeHead(416, { 'content-range': `bytes */${film.length}` }).end();
    return true;
  }
  response.writeHead(from === undefined ? 200 : 206, {
    ...headers,
    'content-type': 'video/webm',
    'content-length': end - start + 1,
    ...(from !== undefined && { 'content-range': `bytes ${start}-${end}/${film.length}` }),
  });
  response.end(film.subarray(start, end + 1));
  return true;
}
