import { webOnlyStyles } from '@/device/platform/platform';

import { COLORS } from './colors';

/** Browsers show an outline only to those who move by keyboard; this is how it looks. */
export const focusRing = webOnlyStyles({ outlineColor: COLORS.SPINACH, outlineWidth: 2, outlineOffset: 2 });
