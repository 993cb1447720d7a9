/**
 * Draws the map's pins around icons of the Phosphor set. Run `node scripts/makeMapPins.ts` after a change of the table.
 * The pictures are committed, so that a build doesn't need the set.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';

const kale = '#00473c';
const white = '#ffffff';
const lime = '#e6ff55';
const stone = '#8b8f84';

/** For each picture: the pin's color, the icon's color, and the icon. */
const pins: Record<string, [string, string, string]> = {
  pickup: [kale, lime, 'bowl-food'],
  'pickup-closed': [stone, white, 'bowl-food'],
  outpost: ['#2d6b52', white, 'buildings'],
  'outpost-closed': [stone, white, 'buildings'],
  home: [white, kale, 'house'],
  work: [white, kale, 'briefcase'],
  custom: [white, kale, 'heart'],
  location: [lime, kale, 'star'],
  customer: ['#414bc8', white, 'user'],
  courier: ['#d1480a', white, 'moped'],
};
const dots: Record<string, string> = { 'minimized-open': kale, 'minimized-closed': stone };

const root = join(import.meta.dirname, '..');
const set = join(root, 'node_modules/@phosphor-icons/core/assets/fill');
const pictures = join(root, 'src/services/maps/pins/pictures');

function readPath(glyph: string): string {
  return / d="([^"]+)"/.exec(readFileSync(join(set, `${glyph}-fill.svg`), 'utf8'))?.[1] ?? '';
}

/** The map places the middle of a picture's lower edge on the spot, so the pin's tip is there. */
function drawPin([color, ink, glyph]: [string, string, string]): string {
  const rim = color === white || color === lime ? kale : white;
  return `
    <path d="M48 95C44 84 12 68 12 38a36 36 0 0 1 72 0c0 30-32 46-36 57Z" fill="${rim}"/>
    <path d="M48 88C43 77 16 64 16 38a32 32 0 0 1 64 0c0 26-27 39-32 50Z" fill="${color}"/>
    <path transform="translate(27 17) scale(0.164)" d="${readPath(glyph)}" fill="${ink}"/>`;
}

const drawDot = (color: string) =>
  `<circle cx="48" cy="78" r="17" fill="${white}"/><circle cx="48" cy="78" r="13" fill="${color}"/>`;

const drawings = [
  ...Object.entries(pins).map(([name, pin]) => [name, drawPin(pin)]),
  ...Object.entries(dots).map(([name, color]) => [name, drawDot(color)]),
];
for (const [name, drawing] of drawings) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96">${drawing}</svg>`;
  // Browsers load the first size. Phones have sharper screens and load the second.
  for (const [suffix, scale] of [['', 1] as const, ['@2x', 2] as const]) {
    await sharp(Buffer.from(svg), { density: 72 * scale })
      .png({ palette: true, effort: 10 })
      .toFile(join(pictures, `${name}${suffix}.png`));
  }
}
