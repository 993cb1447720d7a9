import sharp from 'sharp';

import { ingredients } from '../kitchen/ingredients.ts';
import { drawPicture } from './index.ts';

/** Whether a drawing reaches the picture's edge, beyond which it is cut off. A shadow may. */
async function checkIfCut(slug: string): Promise<boolean> {
  const size = 100;
  const svg = Buffer.from(drawPicture('ingredient', slug) ?? '');
  const pixels = await sharp(svg).resize(size, size).ensureAlpha().extractChannel('alpha').raw().toBuffer();
  return pixels.some((alpha, place) => {
    const [x, y] = [place % size, Math.floor(place / size)];
    return alpha > 200 && (x % (size - 1) === 0 || y % (size - 1) === 0);
  });
}

it('shows each ingredient whole', async () => {
  const cut: string[] = [];
  for (const { slug } of ingredients) if (await checkIfCut(slug)) cut.push(slug);
  expect(cut).toEqual([]);
});
