export const Z_INDEX = {
  dropdown: 1000,
  sticky: 1020,
  fixed: 1030,
  modalBackdrop: 1040,
  offCanvas: 1050,
  modal: 1060,
  popover: 1070,
  tooltip: 1080,
  overModal: 99999,
} as const;

/**
 * For content that scrolls below a sticky header. A phone compares `zIndex` and shadows across views that exist only
 * for the layout. Without this, a raised card or stepper would cover the header.
 */
export const ownLevels = { isolation: 'isolate' } as const;
