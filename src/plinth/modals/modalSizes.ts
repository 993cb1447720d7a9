import type { ViewStyle } from 'react-native';

export const MODAL_SIZE_SMALL = 480;
export const MODAL_SIZE_MEDIUM = 584;
export const MODAL_SIZE_LARGE = 800;
export const MODAL_SIZE_FULL = '100%';
export const MODAL_SIZE_DRAWER = 480;
export const MODAL_MAX_HEIGHT = 672;

export type ModalSize = 'small' | 'medium' | 'large' | 'full' | 'drawer';

/** The drawer stands at the right edge; the others in the middle. */
export const ModalSizesStyles: Readonly<Record<ModalSize, ViewStyle>> = {
  small: { width: MODAL_SIZE_SMALL, maxHeight: MODAL_MAX_HEIGHT },
  medium: { width: MODAL_SIZE_MEDIUM, maxHeight: MODAL_MAX_HEIGHT },
  large: { width: MODAL_SIZE_LARGE, maxHeight: MODAL_MAX_HEIGHT },
  full: { width: MODAL_SIZE_FULL, height: MODAL_SIZE_FULL, paddingVertical: 0 },
  drawer: {
    position: 'absolute',
    right: 0,
    width: MODAL_SIZE_DRAWER,
    maxWidth: '100%',
    height: '100%',
    paddingVertical: 0,
  },
};

/** Such as "10%". */
export type ModalOffset = `${number}%`;

/** What is left of the window in either direction. */
export function getOffsetSize(offset: ModalOffset): `${number}%` {
  return `${100 - Number.parseInt(offset, 10)}%`;
}
