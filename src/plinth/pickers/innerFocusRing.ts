import { webOnlyStyles } from '@/device/platform/webOnlyStyles';

import { focusRing } from '../theme/focusRing';

/** For rows whose list cuts off what stands out at its sides. */
export const innerFocusRing = [focusRing, webOnlyStyles({ outlineOffset: -2 })];
