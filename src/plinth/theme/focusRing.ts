import { webOnlyStyles } from '@/device/platform/platform';

import { COLORS } from './colors';

/** The outline of a focused element. Browsers show it only to guests who use the keyboard. */
export const focusRing = webOnlyStyles({ outlineColor: COLORS.SPINACH, outlineWidth: 2, outlineOffset: 2 });
