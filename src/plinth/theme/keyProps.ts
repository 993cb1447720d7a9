import type { KeyboardEvent } from 'react';

import { webOnlyProps } from '@/device/platform/platform';

function pressBySpace(event: KeyboardEvent<HTMLElement>) {
  if (event.key !== ' ') return;
  event.preventDefault();
  if (!event.repeat) event.currentTarget.click();
}

/** For what is pressed but is no button, such as a radio: in a browser the space bar presses buttons only. */
export const spaceKeyProps = webOnlyProps({ onKeyDown: pressBySpace });

function followByEnter({ key, repeat, target, currentTarget }: KeyboardEvent<HTMLElement>) {
  if (key !== 'Enter' || repeat || target !== currentTarget) return;
  if (currentTarget.matches('[role="link"]:not([href])')) currentTarget.click();
}

/** For what may be a link without an address: the toolkit leaves the enter key to the browser, which follows addresses. */
export const linkKeyProps = webOnlyProps({ onKeyDown: followByEnter });
