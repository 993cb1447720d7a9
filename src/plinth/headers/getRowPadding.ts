/*
 * Computes the side padding of a header's row, so that its content keeps clear of the buttons.
 */
import {
  CUSTOM_NAVIGATION_HEADER_CONTENT_HORIZONTAL_PADDING,
  CUSTOM_NAVIGATION_HEADER_HORIZONTAL_PADDING,
} from './headerSizes';

/** The sides at which a header keeps room for a button. */
export type ButtonsReservedSpace = 'none' | 'left' | 'right' | 'left-and-right';

export function getRowPadding(buttonSize: number, reservedSpace: ButtonsReservedSpace) {
  if (reservedSpace === 'none') return undefined;
  const free = CUSTOM_NAVIGATION_HEADER_CONTENT_HORIZONTAL_PADDING;
  const reserved = CUSTOM_NAVIGATION_HEADER_HORIZONTAL_PADDING + buttonSize + free;
  // `'left'` pads the left by `reserved` and the right by `free`. `'none'` returned early and sets
  // no padding, not even `free`.
  return {
    paddingLeft: reservedSpace === 'right' ? free : reserved,
    paddingRight: reservedSpace === 'left' ? free : reserved,
  };
}
