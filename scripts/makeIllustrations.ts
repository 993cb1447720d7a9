/**
 * Turns the drawings of the illustrations into the pictures that the app packs, as phones show no SVG file where a
 * picture is asked for. `node scripts/makeIllustrations.ts` after a drawing was changed or added.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join, parse } from 'node:path';
import sharp from 'sharp';

const illustrations = join(import.meta.dirname, '../src/plinth/illustrations');
const drawings = join(illustrations, 'drawings');
const pictures = join(illustrations, 'pictures');
/** At this density one unit of a drawing is three pixels: sharp on every screen, and browsers load no other variant. */
const DENSITY = 72 * 3;

for (const file of readdirSync(drawings)) {
  await sharp(readFileSync(join(drawings, file)), { density: DENSITY })
    .png({ palette: true, effort: 10 })
    .toFile(join(pictures, `${parse(file).name}.png`));
}
