/**
 * Turns the drawings of the illustrations into the pictures that the app packs, one for each pixel ratio: phones show no
 * SVG file where a picture is asked for. `node scripts/makeIllustrations.ts` after a drawing was changed or added.
 */
import { mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { join, parse } from 'node:path';
import sharp from 'sharp';

const illustrations = join(import.meta.dirname, '../src/plinth/illustrations');
const drawings = join(illustrations, 'drawings');
const pictures = join(illustrations, 'pictures');
const PIXEL_RATIOS = [1, 2, 3];
/** At this density one unit of an SVG is one pixel. */
const DENSITY = 72;

rmSync(pictures, { recursive: true, force: true });
mkdirSync(pictures);
for (const file of readdirSync(drawings)) {
  const drawing = readFileSync(join(drawings, file));
  await Promise.all(
    PIXEL_RATIOS.map((ratio) => {
      const name = parse(file).name + (ratio === 1 ? '' : `@${ratio}x`);
      // Few flat colours: a palette makes the files a third as large.
      return sharp(drawing, { density: DENSITY * ratio })
        .png({ palette: true, effort: 10 })
        .toFile(join(pictures, `${name}.png`));
    }),
  );
}
