import { COLORS } from '../theme/colors';

/** The ground of a dialog. */
const grounds = {
  primary: COLORS.APP_BACKGROUND,
  neutral: COLORS.APP_BACKGROUND,
  secondary: COLORS.SPINACH,
  lime: COLORS.LIME,
  forest: COLORS.FOREST,
  'dark-kale': COLORS.DARK_KALE,
} as const;

export type ModalPalette = keyof typeof grounds;

type Colors = Readonly<Partial<Record<ModalPalette | 'muted', string>>>;

export const modalGrounds: Colors = grounds;

/** Texts keep their colour on the other grounds: who chooses a dark one of those colours the texts too. */
export const modalTextColors: Colors = { secondary: COLORS.WHITE };

export const modalIconColors: Colors = { ...modalTextColors, neutral: COLORS.BLACK };
