import type { ViewStyle } from 'react-native';

import { webOnlyProps } from '@/device/platform/platform';

import { COLORS } from '../theme/colors';

/** The role "imagebutton" doesn't exist in browsers, so they get "button". */
export const imageButtonRole = { accessibilityRole: 'imagebutton', ...webOnlyProps({ role: 'button' }) } as const;

/** A dialog's background, by palette. */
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

/** Only this palette sets the texts' color. With the other dark ones, the caller must set it. */
export const modalTextColors: Colors = { secondary: COLORS.WHITE };

export const modalIconColors: Colors = { ...modalTextColors, neutral: COLORS.BLACK };

export const MODAL_SIZE_SMALL = 480;

export const MODAL_SIZE_MEDIUM = 584;

export const MODAL_SIZE_LARGE = 800;

export const MODAL_SIZE_FULL = '100%';

export const MODAL_SIZE_DRAWER = 480;

export const MODAL_MAX_HEIGHT = 672;

export type ModalSize = 'small' | 'medium' | 'large' | 'full' | 'drawer';

/** On phones, a sheet's `paddingTop` would override `paddingVertical`, so both are reset. */
const unpadded = { paddingVertical: 0, paddingTop: 0 } as const;

/** A drawer is at the right edge; all other dialogs are in the middle. */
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

/** A percentage such as "10%". */
export type ModalOffset = `${number}%`;

/** Gives the part of the window that remains beside the offset. */
export function getOffsetSize(offset: ModalOffset): `${number}%` {
  return `${100 - Number.parseInt(offset, 10)}%`;
}
