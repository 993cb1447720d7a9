import type { KeyboardEvent } from 'react';

import { webOnlyProps } from '@/device/platform/platform';

function pressBySpace(event: KeyboardEvent<HTMLElement>) {
  if (event.key !== ' ') return;
  event.preventDefault();
  if (!event.repeat) event.currentTarget.click();
}

/** For what is pressed but is no button, such as a radio: in a browser the space bar presses buttons only. */
export const spaceKeyProps = webOnlyProps({ onKeyDown: pressBySpace });
