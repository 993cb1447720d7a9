import type { ServerResponse } from 'node:http';

import { paint } from '../pictures/paint.ts';
import { compositions, drawDressings, drawHero } from './drawHero.ts';

/** Painted in few widths, so that nobody can fill the disk by asking for each. */
const widths = { tall: [383, 766, 1149], wide: [960, 1920], banner: [960, 1920] } as const;

const checkIfShape = (text: string | undefined): text is keyof typeof widths => text !== undefined && text in widths;

/**
 * `/content/pictures/<tall|wide|banner>/<dish>.webp?w=766` and `/content/pictures/wide/dressings.webp`: the next width up.
 * Tells whether there is such a picture.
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
