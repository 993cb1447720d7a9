import type { KeyboardEvent } from 'react';

import { webOnlyProps } from '@/device/platform/platform';

function pressBySpace(event: KeyboardEvent<HTMLElement>) {
  if (event.key !== ' ') return;
  event.preventDefault();
  if (!event.repeat) event.currentTarget.click();
}

/** For an element that isn't a button, such as a radio. In a browser, the space bar only presses buttons. */
export const spaceKeyProps = webOnlyProps({ onKeyDown: pressBySpace });

function followByEnter({ key, repeat, target, currentTarget }: KeyboardEvent<HTMLElement>) {
  if (key !== 'Enter' || repeat || target !== currentTarget) return;
  if (currentTarget.matches('[role="link"]:not([href])')) currentTarget.click();
}

/** For a link that may have no address. The toolkit leaves the enter key to the browser, which needs an address. */
export const linkKeyProps = webOnlyProps({ onKeyDown: followByEnter });
