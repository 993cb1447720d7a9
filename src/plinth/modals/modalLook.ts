import type { ViewStyle } from 'react-native';

import { webOnlyProps } from '@/device/platform/platform';

import { COLORS } from '../theme/colors';

/** A browser knows buttons, but none that are pictures. */
export const imageButtonRole = { accessibilityRole: 'imagebutton', ...webOnlyProps({ role: 'button' }) } as const;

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

export const MODAL_SIZE_SMALL = 480;

export const MODAL_SIZE_MEDIUM = 584;

export const MODAL_SIZE_LARGE = 800;

export const MODAL_SIZE_FULL = '100%';

export const MODAL_SIZE_DRAWER = 480;

export const MODAL_MAX_HEIGHT = 672;

export type ModalSize = 'small' | 'medium' | 'large' | 'full' | 'drawer';

/** On a phone, the room above a sheet would outweigh a vertical padding. */
const unpadded = { paddingVertical: 0, paddingTop: 0 } as const;

/** The drawer stands at the right edge; the others in the middle. */
export const ModalSizesStyles: Readonly<Record<ModalSize, ViewStyle>> = {
  small: { width: MODAL_SIZE_SMALL, maxHeight: MODAL_MAX_HEIGHT },
  medium: { width: MODAL_SIZE_MEDIUM, maxHeight: MODAL_MAX_HEIGHT },
  large: { width: MODAL_SIZE_LARGE, maxHeight: MODAL_MAX_HEIGHT },
  full: { width: MODAL_SIZE_FULL, height: MODAL_SIZE_FULL, ...unpadded },
  drawer: {
    position: 'absolute',
    right: 0,
    width: MODAL_SIZE_DRAWER,
    maxWidth: '100%',
    height: '100%',
    ...unpadded,
  },
};

/** Such as "10%". */
export type ModalOffset = `${number}%`;

/** What is left of the window in either direction. */
export function getOffsetSize(offset: ModalOffset): `${number}%` {
  return `${100 - Number.parseInt(offset, 10)}%`;
}
