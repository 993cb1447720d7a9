/*
 * Builds drawings for progress signs: three poses of one winged bowl, and two hexagons on a grid
 * of 24. The poses share greens, bowl and face and differ only in the feathers passed in, so
 * swapping one pose for another moves nothing but the wings.
 */
import { COLORS } from '../theme/colors';
import type { Artwork } from './Drawing';
import { HEXAGON } from './hexagon';

const greens = 'M52 47C50 36 58 30 66 33C69 24 80 22 86 29C94 24 107 31 107 47Z';
/**
 * The second part, the foot, is left open at the top. A fill closes it by itself, while the
 * outline draws no edge between x 92 and 68, just below the bowl.
 */
const bowl = 'M44 47H116V50C116 70 100 84 80 84S44 70 44 50ZM68 84.5L66 91H94L92 84.5';
/**
 * Each eye is a line only 0.1 long but 5 wide, so its look depends on the line's ends.
 */
const eyes = 'M71 62V62.1M89 62V62.1';
const smile = 'M75 69Q80 73.5 85 69';

/** A flying bowl. Each pair of feathers is drawn over the previous one, and the bowl over all. */
function drawFlappyBowl(...feathers: string[]): Artwork {
  // Each string gives two paths, a fill and then its outline. Three strings thus make six paths,
  // ahead of the six for greens, bowl and face.
  return {
    grid: [160, 100],
    color: COLORS.KALE,
    paths: [
      ...feathers.flatMap((d) => [
        { d, color: COLORS.LIME },
        { d, lineWidth: 3 },
      ]),
      { d: greens, color: COLORS.AVOCADO },
      { d: greens, lineWidth: 3 },
      { d: bowl, color: COLORS.OATMEAL },
      { d: bowl, lineWidth: 3 },
      { d: eyes, lineWidth: 5 },
      { d: smile, lineWidth: 2.5 },
    ],
  };
}

/**
 * Each feather string holds a right and a left feather, mirrored about x = 80, the middle of the
 * grid: 107 pairs with 53, and 103.6 with 56.4. A change on one side needs 160 - x on the other.
 */
export const ProgressIcons = {
  IconFlappyBowl1: drawFlappyBowl(
    'M107 56C103.6 42.5 113.1 27.2 127 21.4C129.3 34.2 119.8 49.5 107 56ZM53 56C56.4 42.5 46.9 27.2 33 21.4C30.7 34.2 40.2 49.5 53 56Z',
    'M107 56C114.6 45.1 130.7 43.5 142.6 51C134.9 60.6 118.8 62.2 107 56ZM53 56C45.4 45.1 29.3 43.5 17.4 51C25.1 60.6 41.2 62.2 53 56Z',
    'M107 56C110.7 40.9 128.2 29.9 145.1 30.3C140.7 44.3 123.1 55.2 107 56ZM53 56C49.3 40.9 31.8 29.9 14.9 30.3C19.3 44.3 36.9 55.2 53 56Z',
  ),
  IconFlappyBowl2: drawFlappyBowl(
    'M107 56C110.8 42.6 126.7 34.1 141.6 36C137.2 48.3 121.3 56.8 107 56ZM53 56C49.2 42.6 33.3 34.1 18.4 36C22.8 48.3 38.7 56.8 53 56Z',
    'M107 56C119 50.3 133.8 57 140.4 69.5C128.9 73.9 114.1 67.3 107 56ZM53 56C41 50.3 26.2 57 19.6 69.5C31.1 73.9 45.9 67.3 53 56Z',
    'M107 56C117.7 44.7 138.4 44 152.9 52.8C142.1 62.7 121.4 63.4 107 56ZM53 56C42.3 44.7 21.6 44 7.1 52.8C17.9 62.7 38.6 63.4 53 56Z',
  ),
  IconFlappyBowl3: drawFlappyBowl(
    'M107 56C117.7 47 135.6 48.9 146.9 58.8C136.3 66.5 118.4 64.6 107 56ZM53 56C42.3 47 24.4 48.9 13.1 58.8C23.7 66.5 41.6 64.6 53 56Z',
    'M107 56C120.1 58 128.6 71.8 127.1 85.8C115.1 83.1 106.6 69.3 107 56ZM53 56C39.9 58 31.4 71.8 32.9 85.8C44.9 83.1 53.4 69.3 53 56Z',
    'M107 56C122.2 52.7 139.8 63.6 146.8 79C132.3 81.1 114.8 70.2 107 56ZM53 56C37.8 52.7 20.2 63.6 13.2 79C27.7 81.1 45.2 70.2 53 56Z',
  ),
  IconOrderPlaybackHexagon: {
    grid: [24, 24],
    paths: [
      {
        d: 'M10.79 1.13a2.4 2.4 0 0 1 2.42 0l7.5 4.38a2.4 2.4 0 0 1 1.19 2.08v8.82a2.4 2.4 0 0 1-1.19 2.08l-7.5 4.38a2.4 2.4 0 0 1-2.42 0l-7.5-4.38a2.4 2.4 0 0 1-1.19-2.08v-8.82',
        lineWidth: 2,
      },
    ],
  },
  Progress4: {
    grid: [24, 24],
    paths: [
      {
        d: `${HEXAGON}M6.89 13.21l3.1 3.1a1 1 0 0 0 1.46-.04l5.9-6.6a1 1 0 0 0-1.5-1.34l-5.19 5.82-2.35-2.36a1 1 0 0 0-1.42 1.42z`,
        hasHoles: true,
      },
    ],
  },
} as const;
