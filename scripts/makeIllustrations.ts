/**
 * Turns the illustrations' drawings into the pictures that the app packs, as phones can't show an SVG file as a
 * picture. Run `node scripts/makeIllustrations.ts` after a drawing was changed or added.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join, parse } from 'node:path';
import sharp from 'sharp';

const illustrations = join(import.meta.dirname, '../src/plinth/illustrations');
const drawings = join(illustrations, 'drawings');
const pictures = join(illustrations, 'pictures');
/** One unit of a drawing becomes three pixels. That is sharp on every screen, and browsers load no other size. */
const DENSITY = 72 * 3;

for (const file of readdirSync(drawings)) {
  await sharp(readFileSync(join(drawings, file)), { density: DENSITY })
    .png({ palette: true, effort: 10 })
    .toFile(join(pictures, `${parse(file).name}.png`));
}
