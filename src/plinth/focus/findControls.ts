const CONTROLS = 'a[href], button, input, select, textarea, iframe, [tabindex]';

/** What frames a page or a dialog. On phones, a page that is a dialog elsewhere is a region. */
export const PAGES = 'main, [role="dialog"], [role="region"]';

/** Whether an element is shown, and neither disabled nor covered by another layer. */
export function checkIfInReach(element: Element): boolean {
  const isOpen = element.isConnected && !element.matches(':disabled, [inert], [inert] *');
  return isOpen && checkIfShown(element);
}

/** Browsers say of an element without a box of its own that it isn't visible, although its content is. */
function checkIfShown(element: Element): boolean {
  if (element.checkVisibility?.() ?? true) return true;
  const { parentElement } = element;
  return parentElement !== null && getComputedStyle(element).display === 'contents' && checkIfShown(parentElement);
}

export function canTakeFocus(element: HTMLElement): boolean {
  return element.tabIndex >= 0 && checkIfInReach(element);
}

/** All elements at which the tab key stops, inside a browser's element. */
export function findControls(region: Element): HTMLElement[] {
  return [...region.querySelectorAll<HTMLElement>(CONTROLS)].filter(canTakeFocus);
}
