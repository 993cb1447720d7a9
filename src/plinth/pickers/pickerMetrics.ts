import { SIZES } from '../theme/sizes';

/** Every row is this high, whatever it holds: a wheel finds its rows by counting. */
export const PICKER_OPTION_HEIGHT = 40;
export const PICKER_OPTIONS_WRAPPER_HEIGHT = 200;
/** Puts the first row into the middle of the wheel. */
export const PICKER_OPTIONS_WRAPPER_TOP_OFFSET = 80;
export const PICKER_OPTIONS_WRAPPER_TOP_OFFSET_SM = SIZES[6];
export const PICKER_OPTIONS_WRAPPER_GAP_SM = SIZES[1];
