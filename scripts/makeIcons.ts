/**
 * Takes the icons that the app shows out of the Phosphor set. Run `node scripts/makeIcons.ts` after a change of the
 * table. The result is committed, so that a build doesn't need the set.
 */
import { copyFileSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** For each group, our name of the icon and the set's. "fill" and "bold" are other weights of the set. */
const table: Record<string, Record<string, string>> = {
  standard: {
    IconAccount: 'user',
    IconAccountHover: 'user fill',
    IconBadgeAlert: 'warning-circle',
    IconBadgeCaretDown: 'caret-circle-down',
    IconBadgeCaretLeft: 'caret-circle-left',
    IconBadgeCaretRight: 'caret-circle-right',
    IconBadgeCaretUp: 'caret-circle-up',
    IconBadgeCheck: 'check-circle',
    IconBadgeClose: 'x-circle',
    IconBadgeHelp: 'question',
    IconBadgeInfo: 'info',
    IconBadgeMinus: 'minus-circle',
    IconBadgePlus: 'plus-circle',
    IconBagFill: 'handbag-simple fill',
    IconBagStroke: 'handbag-simple',
    IconBell: 'bell',
    IconCamera: 'camera',
    IconCar: 'car',
    IconCopy: 'copy',
    IconDots: 'dots-three bold',
    IconEdit: 'pencil-simple-line',
    IconEdit2: 'pencil-simple',
    IconFilter: 'sliders-horizontal',
    IconHeartFill: 'heart fill',
    IconHeartStroke: 'heart',
    IconList: 'list-bullets',
    IconLogout: 'sign-out',
    IconPhone: 'phone',
    IconProfileStroke: 'user',
    IconShare2: 'export',
    IconStarFill: 'star fill',
    IconStarStroke: 'star',
    IconText: 'chat-text',
    IconTrash: 'trash',
  },
  payment: {
    IconBadgeScan: 'qr-code',
    IconCredit: 'currency-circle-dollar',
    IconCreditCard: 'credit-card',
    IconPromo: 'gift',
  },
  social: {
    IconAttach: 'link-simple',
    IconEmail: 'envelope-simple',
    IconEmail2: 'envelope-simple fill',
    IconFacebook: 'facebook-logo',
    IconInstagram: 'instagram-logo',
    IconMessage: 'chat-circle',
    IconMessage2: 'chat-circle fill',
    IconMessenger: 'messenger-logo',
    IconSpotify: 'spotify-logo',
    IconTelegram: 'telegram-logo',
    IconTikTok: 'tiktok-logo',
    IconTwitter: 'twitter-logo',
    IconWhatsapp: 'whatsapp-logo',
  },
  mapLocations: {
    IconCustomStrokeSm: 'map-pin',
    IconHomeStrokeSm: 'house',
    IconOutpostStrokeSm: 'buildings',
    IconPickupStrokeSm: 'map-pin-line',
    IconWorkStrokeSm: 'briefcase',
  },
  map: {
    IconLocationPin: 'map-pin',
    IconMap: 'map-trifold',
    IconMapPin: 'map-pin',
    IconTarget: 'gps-fix',
  },
  unsorted: {
    IconAccountForgotToScan: 'receipt',
    IconBook: 'book-open-text',
    IconBowl: 'bowl-food',
    IconForkAndPlate: 'fork-knife',
    IconHomeAlternative: 'house',
    IconMenuBowl: 'bowl-food',
    IconOrderPlaybackItems: 'bowl-food',
    IconOrderPlaybackLocation: 'map-pin',
    IconOrderPlaybackTime: 'clock',
  },
};

/**
 * The paths start from this script's folder, so it doesn't matter where the command is run.
 */
const root = join(import.meta.dirname, '..');
const set = join(root, 'node_modules/@phosphor-icons/core');
const icons = join(root, 'src/plinth/icons');

/**
 * Turns an entry of the table into the data of the icon's one path. "user fill" is read from
 * fill/user-fill.svg, and "user", which names no weight, from regular/user.svg. A name that the
 * set doesn't have ends the run, since reading its file throws.
 */
function readPath(glyph: string): string {
  const [name, weight] = glyph.split(' ');
  const file = weight ? `${weight}/${name}-${weight}.svg` : `regular/${name}.svg`;
  const drawing = readFileSync(join(set, 'assets', file), 'utf8');
  // The space before the d keeps other attributes that end in this letter, such as id, from
  // matching.
  const paths = [...drawing.matchAll(/ d="([^"]+)"/g)].map(([, path]) => path);
  // Only the path's data is kept. A second path or another view box would be lost without notice,
  // and the icon would be drawn incomplete or at the wrong size.
  if (paths.length !== 1 || !drawing.includes('viewBox="0 0 256 256"')) throw new Error(`${file} is no single glyph`);
  return paths.join();
}

/**
 * Each group becomes a constant of its own: "map" gives mapGlyphs, with a line for each icon. The
 * names are written without quotes, so those in the table must be valid as property names. Two
 * names may share a glyph, as IconLocationPin and IconMapPin do; its path is then written twice.
 */
const groups = Object.entries(table).map(([group, names]) => {
  const lines = Object.entries(names).map(([name, glyph]) => `  ${name}: '${readPath(glyph)}',\n`);
  return `export const ${group}Glyphs = {\n${lines.join('')}} as const;\n`;
});

const note = '// Made by scripts/makeIcons.ts from the Phosphor icons, whose licence lies beside this file.\n\n';
// By now every glyph has been read, so a wrong entry in the table stops the run before this and
// leaves the former glyphs.ts whole.
writeFileSync(join(icons, 'glyphs.ts'), note + groups.join('\n'));
// The note at the top of glyphs.ts points to this copy, so the two belong together.
copyFileSync(join(set, 'LICENSE'), join(icons, 'glyphs.LICENSE'));
