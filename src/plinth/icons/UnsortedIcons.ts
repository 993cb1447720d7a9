import { COLORS } from '../theme/colors';
import { drawLine } from './drawLine';
import { unsortedGlyphs } from './glyphs';

export const UnsortedIcons = {
  ...unsortedGlyphs,
  IconFractionHalf: drawLine(
    'M5.5 6L8 4.5V11.5M18.5 4.5L5.5 19.5M14.5 14.8C14.5 12.7 19 12.7 19 15.1C19 16.7 14.5 18 14.5 20H19.25',
    2,
  ),
  IconOstrel: {
    grid: [24, 24],
    color: COLORS.KALE,
    paths: [
      {
        d: 'M22.47 12.82a10.5 10.5 0 0 1-20.94 0h4.53a5.99 5.99 0 0 0 11.88 0zm-20.94-1.64a10.5 10.5 0 0 1 9.5-9.63 7.94 7.94 0 0 1-9.5 9.63zm20.94 0a10.5 10.5 0 0 0-9.5-9.63 7.94 7.94 0 0 0 9.5 9.63z',
      },
    ],
  },
} as const;
