import { useBrowserEventListener } from '@/device/useBrowserEventListener';

import { checkIfInReach } from './findControls';

const FIELDS = 'input, textarea, select, [contenteditable]';

/** In px, as far as browsers go themselves. */
const LINE = 40;

/** The part of what is on view by which a page key goes on. The rest stays on view, so that one finds the place again. */
const PAGE = 0.875;

/** The distance by which a key scrolls an area of this height, in px. */
function getDistance({ key, shiftKey }: KeyboardEvent, height: number): number | undefined {
  const distances: Readonly<Record<string, number>> = {
    PageDown: height * PAGE,
    PageUp: -height * PAGE,
    ' ': height * (shiftKey ? -PAGE : PAGE),
    ArrowDown: LINE,
    ArrowUp: -LINE,
    End: Number.MAX_SAFE_INTEGER,
    Home: -Number.MAX_SAFE_INTEGER,
  };
  return distances[key];
}

const checkIfScrolled = (element: Element) =>
  element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY);

/**
 * In browsers, keys scroll only what is around the focus. A page opens with the focus on its heading, which often stands
 * above the part that scrolls, or with no focus at all. From there, the keys scroll the page's largest part.
 */
export function useScrollKeys(): void {
  useBrowserEventListener(window, 'keydown', (event) => {
    const { target, key, defaultPrevented, ctrlKey, altKey, metaKey } = event;
    const isTaken = defaultPrevented || ctrlKey || altKey || metaKey;
    if (isTaken || !(target instanceof HTMLElement) || getDistance(event, 0) === undefined) return;
    // The space key presses a control.
    if (target.matches(FIELDS) || (key === ' ' && target.tabIndex >= 0)) return;
    for (let outer: Element | null = target; outer; outer = outer.parentElement) if (checkIfScrolled(outer)) return;

    const page = target.closest('[role="dialog"]') ?? document.body;
    const getSize = ({ clientWidth, clientHeight }: Element) => clientWidth * clientHeight;
    const [area] = [...page.querySelectorAll('*')]
      .filter((element) => checkIfScrolled(element) && checkIfInReach(element))
      .sort((one, other) => getSize(other) - getSize(one));
    if (!area) return;
    event.preventDefault();
    area.scrollBy({ top: getDistance(event, area.clientHeight) });
  });
}
