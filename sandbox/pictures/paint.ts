import { createHash } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { join } from 'node:path';

import sharp from 'sharp';

const cache = 'node_modules/.cache/sandbox-pictures';
const quality = 82;

/** The file is written under another name first, so that an interrupted start leaves no half picture behind. */
async function keep(file: string, picture: Buffer): Promise<void> {
  const unfinished = `${file}.${process.pid}`;
  await mkdir(cache, { recursive: true });
  await writeFile(unfinished, picture);
  await rename(unfinished, file);
}

/** Turns a drawing into a WebP picture. That takes up to a second, so pictures outlive the server. */
export async function paint(svg: string, width: number, height: number): Promise<Buffer> {
  const name = createHash('sha256').update(`${width} ${height} ${quality} ${svg}`).digest('hex');
  const file = join(cache, `${name}.webp`);
  const kept = await readFile(file).catch(() => null);
  if (kept) return kept;
  const picture = await sharp(Buffer.from(svg)).resize(width, height).webp({ quality }).toBuffer();
  await keep(file, picture).catch((error: unknown) => console.warn('A picture could not be kept.', error));
  return picture;
}
